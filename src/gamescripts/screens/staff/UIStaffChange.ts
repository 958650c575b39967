/*
 * Lists the colleagues whose post somebody without one could take over. `setInfo` pairs the
 * newcomer's id with each candidate's, and the rows get these pairs as their data. The window
 * swaps nobody itself: it closes when `staffServFresh` is heard.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { StaffChange } from './PbStaffChangeItem';
import { StaffTool } from './StaffTool';

/** Somebody has no post: who makes room? */
export class UIStaffChange extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_info!: Label;
  @part(Label) lab_title!: Label;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    // The posts aren't what the list says any more.
    this.hear(eEventMap.staffServFresh, () => this.playHide());
  }

  override setInfo(role: StaffRole): void {
    const { id: newId } = role;
    // `newId` is the same in every pair and only `oriId` differs, so a row has both sides of the
    // swap without asking this window.
    const changes = gd.room.staffs.workPlaces
      .getAllChangeStaffId(role)
      .map((oriId): StaffChange => ({ newId, oriId }));
    this.lab_info.text = i18nMgr.getCfgTxt(StaffTool.getMoreInfo()[newId]!.job);
    this.lab_title.text = i18nMgr.getCfgTxt('staffui_008');
    this.tableView.setCellData(changes);
  }
}
