/*
 * Shows the achievements in a table of one column. setInfo only asks for the list; refrashUi draws
 * it when the FreshAchievement news comes, and until then the table keeps its former rows.
 */
import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { byStatus } from './byStatus';

/** The page of the achievements. */
export class PbAchievementPart extends BaseNode {
  @part(CTableView) tableView!: CTableView;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshAchievement && this.refrashUi());
  }

  setInfo(): void {
    // What can be claimed stands first.
    this.tableView.scrollToIndex(0);
    gd.task.achievements.sendGetAchievement();
  }

  /**
   * Sorts anew on each news, so a row may change its place after a claim.
   */
  private refrashUi(): void {
    this.tableView.changeCellData(byStatus(gd.task.achievements.getAchievement_list()));
  }
}
