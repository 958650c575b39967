/*
 * Lists the incomplete recipes on offer and shows how many scraps the player has. Opening fills
 * the list and the count. The cells send the purchases themselves; this window only reacts to the
 * news, with a new count when goods change and a display of the gain when a recipe has arrived.
 */
import { CTableView } from '#cfw/CTableView';
import { Functions } from '#cfw/Functions';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { ResearchPanel } from './ResearchPanel';

const columns = 4;

/** Incomplete recipes for sale, for recipe scraps. */
export class UIResearchExchange extends ResearchPanel {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_sp_num!: Label;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.useGoodsFreshUI, () => this.updataSPnum());
    this.hear(EventBagId, (news) => {
      // The news can come without `info`; there is then no recipe to show as gained.
      if (news.code === eEventMapBag.RspFreshBuyResearchMenus && news.info)
        PublicTool.showStartsChange(1, news.info.id);
    });
  }

  override setInfo(): void {
    this.playShow();
    this.updataSPnum();
    // The offers are read from the bag at each opening, not kept here.
    this.tableView.setCellData(gd.bag.research.getExchangeResearchMenu());
  }

  private updataSPnum(): void {
    this.lab_sp_num.text = Functions.changeNumberToKMB(gd.bag.propSPCount);
  }

  clickShowSPTips(): void {
    this.audioClick();
    NodeMgr.instance.secondMutex.showMenuSPTips();
  }
}
