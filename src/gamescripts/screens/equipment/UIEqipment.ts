/*
 * Lists the facilities of one page at a time and marks the tabs where something is affordable.
 * setInfo either opens the page of a given level or returns to the tab and offset that hide
 * stored. open fills the table, and show_id decides whether it scrolls to a facility or to an
 * offset. News about equipment refreshes the marks here, while the rows redraw themselves.
 */
import { CTableView_Out } from '#cfw/CTableView_Out';
import { i18nMgr } from '#cfw/i18nMgr';
import { type Node, type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import type { EqipmentEntry } from './PbEqipmentList';

/** Everything that stands in the restaurant, with the levels that can be bought. */
export class UIEqipment extends BaseTipNode {
  @part(CTableView_Out) tableView!: CTableView_Out;
  @part() btn_oringe!: Node;

  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  /** Where the player was when the screen closed. */
  private left: { tab: number; offset: Point } = { tab: 1, offset: { x: 0, y: 0 } };
  private show_id: number | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshEqipmentInfo) this.markTabs();
    });
  }

  /** Opens at a level of a facility, or where the player was last. */
  override setInfo(facilityId?: number): void {
    this.show_id = facilityId;
    const pages = Object.values(gd.config.facility_show);
    this.tabs.fill(
      pages.map(({ showOrder, typeName }) => ({ key: showOrder, text: i18nMgr.getCfgTxt(typeName) })),
    );
    this.markTabs();
    if (facilityId) this.open(pageOf(facilityId));
    else this.open(this.left.tab, this.left.offset);
  }

  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    // A click on the open tab would otherwise fill the list again and lose its scroll position.
    if (Number(tab) !== this.tabs.chosen) this.open(Number(tab));
  }

  private open(tab: number, offset: Point = { x: 0, y: 0 }): void {
    this.tabs.choose(tab);
    // placesOf returns a fresh array, so sorting in place leaves the config alone.
    const places = placesOf(tab).sort((a, b) => a.showOrder - b.showOrder);
    const { show_id: showId } = this;
    this.tableView.setCellData(places.map((info): EqipmentEntry => ({ showId, info })));
    if (showId) {
      const { position } = gd.config.facility_desk[showId]!;
      const row = places.findIndex(({ id }) => id === position);
      // show_id stays set as the player changes tabs. On a page without that facility findIndex
      // gives -1, and the list starts at row 0.
      this.tableView.scrollToIndex(Math.max(0, row));
    } else this.tableView.scrolltoPos(offset);
  }

  /** Where the player can afford something. */
  private markTabs(): void {
    this.tabs.mark((tab) => placesOf(tab).some(({ id }) => hasOffer(id)));
  }

  override hide(): void {
    // Tab and offset are noted before the base class hides the screen.
    this.left = { tab: this.tabs.chosen ?? 1, offset: this.tableView.getScrollOffset() };
    super.hide();
  }
}

function placesOf(tab: number) {
  // Tabs are keyed by showOrder, so each page's key in facility_show must equal its showOrder.
  const page = gd.config.facility_show[tab];
  return Object.values(gd.config.cave).filter(
    ({ showType, versionControl }) =>
      showType === page?.showType && GameMacro.isShowDailyTask(versionControl),
  );
}

function pageOf(facilityId: number): number {
  // The way leads from the level to its place, and from there by showType to the page. Page 1
  // stands in if none fits.
  const place = gd.config.cave[gd.config.facility_desk[facilityId]!.position];
  const page = Object.values(gd.config.facility_show).find(({ showType }) => showType === place?.showType);
  return page?.showOrder ?? 1;
}

/** Whether gold and stars reach any level to come. */
function hasOffer(pid: number): boolean {
  const { tableCave } = gd.room;
  const { stars, gold } = gd.player;
  const level = tableCave.findCaveByPid(pid)?.level ?? 0;
  // The list must run upwards from level 1: at level 2, slice(2) leaves level 3 and above. One
  // affordable level among them is enough, even if it isn't the next.
  return (tableCave.desks.posCfgMap.get(pid) ?? []).slice(level).some((id) => {
    const { unlocktStar, buyMoney } = gd.config.facility_desk[id]!;
    return unlocktStar <= stars && buyMoney <= gold;
  });
}
