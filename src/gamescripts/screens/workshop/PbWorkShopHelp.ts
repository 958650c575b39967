import { BaseNode } from '#cfw/BaseNode';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Explanations over the mill's window. A tap anywhere closes them. */
export class PbWorkShopHelp extends BaseNode {
  override initialize(): void {
    super.initialize();
    this.addBlockInputEvents();
    this.setSplashClick('clickHide');
  }

  clickHide(): void {
    GameAudioMgr.playClick();
    this.hide();
  }
}
