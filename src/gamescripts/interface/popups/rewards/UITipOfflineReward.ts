import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, part, RichText } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

const { Offline_reward } = GameMacro.AdSceneName;
const { R3 } = GameMacro.RewardVideoType;

/** Hours after which it is worth another look. */
const hours = 5;

/** What the piggy bank has saved: the player takes it, or twice as much after a video. */
export class UITipOfflineReward extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) showCountLbl!: Label;
  @part(Label) lab_title!: Label;
  @part(Label) lab_get!: Label;
  @part(RichText) lblDesc2!: RichText;
  @part(Label) lblHourTime!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdBtnSprite) adBtnIcon!: AdBtnSprite;

  override playShow(): void {
    super.playShow();
    this.showCountLbl.text = Functions.changeNumberToKMB(gd.room.records.offLineReward);
  }

  override setInfo(): void {
    this.lab_title.text = i18nMgr.getCfgTxt('offline_001');
    this.lab_get.text = i18nMgr.getCfgTxt('offline_003');
    this.lblDesc2.text = i18nMgr.getCfgTxt('offline_005');
    this.lblHourTime.text = hours + i18nMgr.getCfgTxt('businessRecords0029');
    this.freshTick(Offline_reward);
    this.adBtnIcon.freshBtn(true);
  }

  freshTick(scene: string): void {
    this.ticketNode.freshTick(scene);
  }

  onClickGet(): void {
    this.audioClick();
    this.take(false);
  }

  onClickAdGet(): void {
    this.audioClick();
    if (gd.room.records.offLineReward <= 0) return;
    NodeMgr.instance.showRewardVideo(Offline_reward, R3, () => this.take(true));
  }

  /** The gold flies from its number to the counter. The server says how much it really is. */
  private take(isDoubled: boolean): void {
    const amount = gd.room.records.offLineReward;
    // The window may have gone while the video ran, and takes its place along when it closes.
    const start = this.isValid ? this.toCenterVec(this.showCountLbl.node) : { x: 0, y: 0 };
    if (this.isValid) this.playHide();
    if (amount <= 0) return;
    gd.room.records.getOfflineReward(isDoubled);
    NodeMgr.instance.mainMutex.flights.showStartAggreStyle(start, eCurrencyId.Gold, amount);
  }

  override onDisable(): void {
    super.onDisable();
    NodeMgr.instance.firstMutex.destroyOflineReward();
  }
}
