/*
 * Shows the next reward of money and lets the player claim it by watching a video. Opening sends a
 * request and draws at once from the reward already in `gd`; the update event then draws again
 * through the same `freshView`. The claim goes out in the video's callback, which also closes the
 * window.
 */
import { Functions } from '#cfw/Functions';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

const { Diamond, Gold } = eCurrencyId;
const scene = GameMacro.AdSceneName.Kobu_Money;

/** The gift of money that comes every few minutes, for a video. */
export class KobuMoneyUI extends BaseTipNode {
  @part() diamandNode!: Node;
  @part() moneyNode!: Node;
  @part(Label) lblAdd!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.KobuMoneyUIUpdate, () => this.freshView());
  }

  /** It takes its bundle along. */
  override onDisable(): void {
    super.onDisable();
    NodeMgr.instance.firstMutex.destroyKobuMoney();
  }

  override setInfo(): void {
    gd.activity.kobuMoney.sendGetKobuMoneyInfo();
    this.freshView();
    this.ticketNode.freshTick(scene);
  }

  private freshView(): void {
    // With no reward known yet, the amount falls back to 0 until an update event brings one.
    const { id, num } = gd.activity.kobuMoney.nextReward ?? { id: 0, num: 0 };
    // An id that is neither currency leaves both pictures as they were.
    if (id === Diamond || id === Gold) {
      this.diamandNode.active = id === Diamond;
      this.moneyNode.active = id === Gold;
    }
    // The amount is shortened, so 1234 reads "+1.23K".
    this.lblAdd.text = `+${Functions.changeNumberToKMB(num)}`;
    this.adIcon.freshBtn(true);
  }

  /** The money flies in when the answer comes. */
  onClickGetReward(): void {
    this.audioClick();
    // Hiding belongs in the callback: the window stays open behind the video until that callback
    // runs.
    NodeMgr.instance.showRewardVideo(scene, GameMacro.RewardVideoType.R18, () => {
      gd.activity.kobuMoney.getKobuMoneyReward();
      this.hide();
    });
  }

  onClickClose(): void {
    this.clickBlank();
  }
}
