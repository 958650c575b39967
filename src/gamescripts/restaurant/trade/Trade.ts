/*
 * Keeps the one trader and passes the server's answers, the ticks of the clock and the purchases
 * on to it. The first answer creates the trader, and each one, the first included, gives it the
 * times and offers of a visit. Until then the timers do nothing, nobody is rendered and every
 * purchase is turned down as too late. A purchase is checked here beforehand, but the offers
 * change only when the server accepts it.
 */
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { traderErrorState, traderState } from '#game/definitions/farmDefine';
import { PublicTool } from '#game/interface/PublicTool';
import { CMD, type GameMessages } from '#protocol';
import { Trader } from './Trader';

/** The visits of the travelling trader, and what the player buys then. */
export class Trade extends ModelPart {
  /** None before the server has told of a visit. */
  trader: Trader | null = null;

  sendGetTraderInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Trader_Info);
  }

  dealGetTraderInfo(answer: GameMessages['C2s_Rsp_Get_Trader_Info']): void {
    if (!this.trader) {
      // The trader gets a way to ask for visit data itself, so it can fetch its next visit without
      // knowing this class.
      this.trader = new Trader(() => this.sendGetTraderInfo());
      this.trader.init();
    }
    this.trader.initByServer(answer);
  }

  /** In each second, once the player has so many stars. */
  checkTrader(): void {
    if (!this.trader) return;
    this.trader.checkEnterTimer();
    this.trader.checkEnter();
    this.trader.checkSellOver();
  }

  /** In each frame. */
  moveTrader(dt: number): void {
    const state = this.trader?.state;
    // Only the two walking states need steps in each frame; in the others the trader isn't moved.
    if (state === traderState.walk2Point || state === traderState.go_out) this.trader!.scheduleFrame(dt);
  }

  get isTraderIn(): boolean {
    return this.trader?.isIn ?? false;
  }

  getNeedRenderTrader(): Trader | null {
    return this.isTraderIn ? this.trader : null;
  }

  /** `byAd`: for a rewarded video, not for goods. */
  checkBuyTradeItem(offerId: number, byAd: boolean): { res: true } | { res: false; err: traderErrorState } {
    const offer = this.trader?.getItemInfoById(offerId);
    // An unknown offer and a visit that is too near its end give the same error, and this comes
    // before the other checks.
    if (!offer || !this.trader!.checkCanBuyTime()) return { res: false, err: traderErrorState.timeOut };
    if (!(byAd ? offer.ad : offer.exchange)) return { res: false, err: traderErrorState.noActive };
    // Each item of the price has to be there in full: with 1 in the bag and 2 asked, the result is
    // noMatari. For a video the bag isn't looked at.
    const lacks = !byAd && offer.items_pay.some(({ id, num }) => gd.bag.getItemNum(id) < num);
    return lacks ? { res: false, err: traderErrorState.noMatari } : { res: true };
  }

  sendBuyTradeItem(id: number, ad = false): void {
    this.network.sendCmdData(CMD.C2s_Buy_Trader_Id, { id, ad, trans_id: gd.updata.rewardVideoTransId });
  }

  dealBuyTradeItem({ result, change_item }: GameMessages['C2s_Rsp_Buy_Trader_Id']): void {
    if (!isAccepted(result) || !this.trader || !change_item) return;
    // The offer is replaced before the events go out, so a listener that reads the trader finds
    // the new state.
    this.trader.updateGoodByServData(change_item);
    this.emitCenterEvent(eEventMap.traderGoodsItemUpdate, change_item.id);
    // This event carries just the first item received, while the tips below show all of them.
    this.emitCenterEvent(eEventMap.onGetReward, { goods: change_item.items_get[0] });
    PublicTool.showRewardsTips(change_item.items_get);
  }
}
