import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { mapModelType } from '../../../definitions/farmDefine';
import { BaseMapItem } from '../BaseMapItem';

/** A sunflower to pick. */
export class SunFlowerUI extends BaseMapItem {
  @part(UICusTouch) clickBtn!: UICusTouch;

  mapType = mapModelType.room;
  /** Its spot, numbered from 1. */
  posId = 0;

  override initialize(): void {
    this.clickBtn.endListener = () => this.onClick();
  }

  onClick(): void {
    GameAudioMgr.playFarm_R();
    gd.room.popular.flowers.onPickSunflower(this.mapType, this.posId);
    this.node.active = false;
  }
}
