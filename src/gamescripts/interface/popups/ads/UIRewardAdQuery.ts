/*
 * Puts the question and the ticket cost into the window, then waits for one of two buttons.
 * `setParam` keeps the request, whose listener runs only on the button for yes.
 */
import { part, RichText } from '#engine';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { AdTickCom } from './AdTickCom';

/** A video that the player may watch. */
export interface RewardAdQueryParam {
  /**
   * Also the key under which the ticket cost is looked up; a scene without an entry costs 1.
   */
  sceneName: string;
  /** The question, in the player's language. */
  des: string;
  okListener?: () => void;
}

/** Asks whether to watch a video. */
export class UIRewardAdQuery extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(RichText) rctDes1!: RichText;
  @part(AdTickCom) ticketNode!: AdTickCom;

  private m_param: RewardAdQueryParam | undefined;

  setParam(param: RewardAdQueryParam): void {
    this.m_param = param;
    this.rctDes1.text = `<color=#866648>${param.des}</color>`;
    this.freshTick(param.sceneName);
  }

  freshTick(scene: string): void {
    this.ticketNode.freshTick(scene);
  }

  onClickSure(): void {
    this.audioClick();
    // Runs before the window starts to hide; without a listener the window just closes.
    this.m_param?.okListener?.();
    this.playHide();
  }

  onClickCancle(): void {
    this.audioClick();
    this.playHide();
  }
}
