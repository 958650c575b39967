import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { BaseMapItem } from './BaseMapItem';

/** The board on which the orders hang: a tap shows them. */
export class OrderBoardUI extends BaseMapItem {
  @part(UICusTouch) lookOrderLineBtn!: UICusTouch;

  override initialize(): void {
    this.lookOrderLineBtn.endListener = () => this.onClickOrderLine();
  }

  onClickOrderLine(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.firstMutex.showOrder();
  }
}
