/*
 * Draws one offer of the trader in a table and sends the player's wish to trade it, either for the
 * goods asked or for a video. A click first goes through agrees(), which asks the trade model; a
 * refusal redraws the cell and shows a toast, and just an accepted wish reaches sendBuyTradeItem.
 * The cell doesn't change itself after a trade: it waits for the update of its offer or of the
 * bag, then reads the offer from the trader again.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { Button, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { traderErrorState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import type { TraderChangeItem } from '#protocol';
import { ChangeItemUI } from './ChangeItemUI';

/**
 * Text keys by the reason of a refusal. A new reason in traderErrorState that checkBuyTradeItem
 * can give needs an entry here, or the toast gets undefined.
 */
const refusals = {
  [traderErrorState.noMatari]: 'MerchantExchange009',
  [traderErrorState.noActive]: 'MerchantExchange014',
  [traderErrorState.timeOut]: 'MerchantExchange010',
};

/** An offer of the trader: goods for goods, or for a video. */
export class TradeChangeItemUI extends CTableViewCell<TraderChangeItem> {
  @part(ChangeItemUI) changeItem!: ChangeItemUI;
  @parts(ChangeItemUI) payItems!: ChangeItemUI[];
  /** Nothing of it is left. */
  @part() lblNoActive!: Node;
  @part(Button) getBtn!: Button;
  @part(Button) adGetBtn!: Button;
  @part(AdBtnSprite) adBtnLbl!: AdBtnSprite;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.traderGoodsItemUpdate, (id) => {
      // The event goes to the cells of other offers too, so the id decides whose it is.
      if (id === this.curData?.id) this.updateByServ();
    });
    // What is traded here may be the price there.
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshBagMax) this.updateByServ();
    });
  }

  override reload(_index: number, offer: TraderChangeItem): void {
    const { items_get, items_pay, exchange, ad } = offer;
    if (items_get[0]) this.changeItem.setItem(items_get[0]);
    // There may be more cells than prices: with one price and three cells, the last two are
    // hidden. They must be switched on again here too, as a cell can be reloaded with another
    // offer.
    for (const [index, cell] of this.payItems.entries()) {
      const price = items_pay[index];
      cell.node.active = !!price;
      if (price) cell.setItem(price, true);
    }
    // One way to trade is enough to keep both buttons visible. With exchange false and ad true,
    // the first is grey and the second isn't; with both false, the label takes their place.
    const isOpen = exchange || ad;
    this.lblNoActive.active = !isOpen;
    this.getBtn.node.active = isOpen;
    this.adGetBtn.node.active = isOpen;
    this.getBtn.grey = !exchange;
    this.adGetBtn.grey = !ad;
    if (isOpen) this.adBtnLbl.freshBtn(ad);
  }

  /**
   * Looks the offer up again by its id instead of redrawing curData, which may be outdated.
   * Without a trader, or when he no longer has that id, the cell stays as it is.
   */
  private updateByServ(): void {
    const offer = this.curData && gd.room.trade.trader?.getItemInfoById(this.curData.id);
    if (offer) this.reloadFresh(this.curIndex, offer);
  }

  /** Tells why not, if the trader doesn't agree. */
  private agrees(byAd: boolean): boolean {
    const { id } = this.curData!;
    const answer = gd.room.trade.checkBuyTradeItem(id, byAd);
    if (answer.res) return true;
    this.updateByServ();
    PublicTool.showGameToast(refusals[answer.err]);
    // The open TraderView hears this and hides; for the other reasons it stays open.
    if (answer.err === traderErrorState.timeOut) this.emitCenterEvent(eEventMap.traderViewClose);
    return false;
  }

  onClickExChange(): void {
    if (this.agrees(false)) gd.room.trade.sendBuyTradeItem(this.curData!.id, false);
  }

  onAdClickExChange(): void {
    // Asked before the video is offered, so that nobody watches one for an offer that is refused.
    if (!this.agrees(true)) return;
    // Kept apart from curData, because the cell may hold another offer by the time the video ends.
    const { id } = this.curData!;
    const sceneName = GameMacro.AdSceneName.Trade_BuyItem;
    const buy = () => gd.room.trade.sendBuyTradeItem(id, true);
    Navigation.inst.showRewardAdQuery({
      sceneName,
      des: i18nMgr.getCfgTxt('adGain0015'),
      okListener: () => NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R11, buy),
    });
  }
}
