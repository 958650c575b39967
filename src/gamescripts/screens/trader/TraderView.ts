/*
 * Shows the trader's goods as a list and closes itself when a cell reports that his time is over.
 * The cells do the trading; this window hears of the reward afterwards and opens the popup for it.
 * The listeners are set in onEnable, and setInfo fills the text and the table.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { part, RichText } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** What the travelling trader has brought this time. */
export class TraderView extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part(RichText) lblDesc!: RichText;

  override initialize(): void {
    super.initialize();
    // One offer to a row, since a cell is as wide as the list.
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.traderViewClose, () => this.hide());
    this.hear(eEventMap.onGetReward, ({ goods }) => {
      // The event can come without goods, and then there is nothing to show.
      if (goods) this.showTraded(goods.id, goods.num);
    });
  }

  override onDisable(): void {
    super.onDisable();
    // Done on disabling and not in a click, so that closing by traderViewClose also lets go of the
    // window.
    NodeMgr.instance.firstMutex.destroyTrader();
  }

  override setInfo(): void {
    this.lblDesc.text = i18nMgr.getCfgTxt('MerchantExchange007');
    // Without a trader the table gets undefined instead of a list.
    this.tableView.setCellData(gd.room.trade.trader?.goods);
  }

  private showTraded(item: number, count: number): void {
    const title = i18nMgr.getCfgTxt('MerchantExchange008');
    NodeMgr.instance.secondMutex.showReward({ title, desc: '', item, count });
  }
}
