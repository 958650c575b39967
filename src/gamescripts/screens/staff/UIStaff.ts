/*
 * Shows the staff roster as tabbed pages of a two-column list. `setInfo` builds the tabs from
 * `staff_show`, marks those with somebody ready for a level, then opens either the page of one
 * member or the page and scroll offset that `hide` stored. Changes of page go through `choose`,
 * which also fills the list. A tab's key is its row's `showOrder` and is used to look the row up
 * in `staff_show` as well, so the two have to agree.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { staffWorkState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { StaffTool } from './StaffTool';

const { GuideTask, Guide_Line6 } = GameMacro;

const columns = 2;
const firstTab = 1;

/** Everybody whom the restaurant and the farm could have, hired or not. */
export class UIStaff extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() btn_oringe!: Node;
  @part(Label) lab_hadWork!: Label;

  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  /** Where the player was when the window closed. */
  private lastTab = firstTab;
  private lastOffset = 0;
  private focusId: number | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshStaffBtnState) this.markTabs();
    });
  }

  override setInfo(staffId?: number): void {
    const { guide, room } = gd;
    this.focusId = staffId;
    // This tutorial step overrules the id that was passed, and resets the page that `pageOf` falls
    // back on when it finds none.
    if (guide.isStep(GuideTask.Line_6, Guide_Line6.L6_First)) {
      this.focusId = guide.targets.getL6RoleId;
      this.lastTab = firstTab;
    }
    const pages = Object.values(gd.config.staff_show);
    this.tabs.fill(
      pages.map(({ showOrder, typeName }) => ({ key: showOrder, text: i18nMgr.getCfgTxt(typeName) })),
    );
    this.markTabs();
    if (this.focusId) this.choose(this.pageOf(this.focusId));
    else this.choose(this.lastTab, this.lastOffset);
    const atWork = room.staffs.getRolesByWorkState(staffWorkState.working).length;
    this.lab_hadWork.text = `${i18nMgr.getCfgTxt('staffui_000')}${atWork}/${room.staffs.staffMap.size}`;
  }

  private pageOf(staffId: number): number {
    const showType = StaffTool.getMoreInfo()[staffId]?.showType;
    const page = Object.values(gd.config.staff_show).findLast((row) => row.showType === showType);
    return page?.showOrder ?? this.lastTab;
  }

  /** Somebody there can reach the next level. */
  private markTabs(): void {
    const ready = gd.room.staffs.skills
      .getCanlevelStaffs()
      .map((id) => StaffTool.getMoreInfo()[id]!.showType);
    this.tabs.mark((key) => ready.includes(gd.config.staff_show[key]!.showType));
  }

  choseClick(_touch: unknown, key: string): void {
    this.audioClick();
    this.choose(Number(key));
  }

  private choose(key: number, offset = 0): void {
    // If the tab refuses, list and scroll position stay as they are.
    if (!this.tabs.choose(key)) return;
    const rows = StaffTool.getMoreInfo();
    const ids = gd.room.staffs
      .getRoleByType(gd.config.staff_show[key]!.showType)
      .sort((a, b) => rows[a]!.showOrder - rows[b]!.showOrder);
    this.tableView.setCellData(ids);
    if (this.focusId) {
      // Two members share a row, so index 5 scrolls to row 2. Somebody who isn't on this page
      // gives -1, raised to 0: a tab picked by hand while `focusId` is still set starts at the
      // top.
      const index = Math.max(0, ids.lastIndexOf(this.focusId));
      this.tableView.scrollToIndex(Math.floor(index / columns));
    } else this.tableView.scrolltoPos({ x: 0, y: offset });
  }

  override hide(): void {
    super.hide();
    // Kept for a later `setInfo` without an id; the offset belongs to this page and means nothing
    // on another.
    this.lastTab = this.tabs.chosen ?? firstTab;
    this.lastOffset = this.tableView.getScrollOffset().y;
  }
}
