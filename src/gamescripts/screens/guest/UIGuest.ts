/*
 * Lists the guests met, by type, in rows of three. setInfo fills the tabs and chooses the one for
 * everybody; from then on each choice of a tab fetches, sorts and shows its guests anew.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';

const columns = 3;
const everybody = 0;

/** The guests whom the restaurant has met. Those whose reward waits come first. */
export class UIGuest extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() btn_oringe!: Node;
  /** Nobody has come yet. */
  @part() node_none!: Node;

  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  private focusId: number | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override setInfo(guestId?: number): void {
    this.focusId = guestId;
    // Object.keys gives strings, whereas the tabs and the records work with numbers.
    const keys = Object.keys(GameMacro.guestShowTypes).map(Number);
    this.tabs.fill(keys.map((key) => ({ key, text: i18nMgr.getCfgTxt(`guestui_${key}`) })));
    this.choose(everybody);
  }

  choseClick(_touch: unknown, key: string): void {
    this.audioClick();
    this.choose(Number(key));
  }

  private choose(key: number): void {
    if (!this.tabs.choose(key)) return;
    const { records } = gd.room;
    // The lower state comes first, which puts unlock before rewardOver.
    const guests = records
      .getGuestUnlockByType(key)
      .sort((a, b) => records.unlockGuests.get(a)! - records.unlockGuests.get(b)!);
    this.node_none.active = guests.length === 0;
    this.tableView.setCellData(guests);
    if (!this.focusId) return;
    // A guest who isn't in this tab gives -1, raised to 0 for the first row. Index 7 leads to row
    // 2, as 7 / 3 is rounded down.
    const index = Math.max(0, guests.indexOf(this.focusId));
    this.tableView.scrollToIndex(Math.floor(index / columns));
  }
}
