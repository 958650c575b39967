/*
 * Draws one facility as a row with its name, its staff, a cleaning tag and a sideways table of its
 * levels. The outer table hands over an EqipmentEntry, reload links the inner table to the outer
 * one, and draw fills in the rest. News about the same place runs draw again, so what it shows is
 * read from the room each time.
 */
import { CTableView_Inner } from '#cfw/CTableView_Inner';
import type { CTableView_Out } from '#cfw/CTableView_Out';
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { facilityCaveType } from '#game/definitions/farmDefine';

type Position = (typeof gd.config.cave)[number];

export interface EqipmentEntry {
  /** The level at which the screen was opened. */
  showId: number | undefined;
  info: Position;
}

/** Pages of the facilities where staff work. */
const kitchen = 2;
const service = 5;

const { normalTable, huoguoTable, taocanTable } = facilityCaveType;
const diningTables: readonly number[] = [normalTable, huoguoTable, taocanTable];

/** The first levels are to be seen without scrolling. */
const inView = 2;

/** One facility with all its levels. */
export class PbEqipmentList extends CTableViewCell<EqipmentEntry> {
  @part(Label) lab_name!: Label;
  @part(CTableView_Inner) levels!: CTableView_Inner;
  @part(Label) lab_work!: Label;
  @part() node_laji!: Node;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // The news reaches all rows that listen, so a row has to pick out its own place.
      if (news.code !== eEventMapBag.FreshEqipmentInfo || news.pid !== this.curData?.info.id) return;
      this.draw();
    });
  }

  override reload(): void {
    this.levels.setOutView(this.tbview as CTableView_Out);
    this.levels.setLimitRow(1);
    this.draw();
  }

  private draw(): void {
    const { id, name, type, showType } = this.curData!.info;
    const { tableCave } = gd.room;
    const cave = tableCave.findCaveByPid(id);
    const isBuilt = !!cave?.checkCanUse();
    this.lab_name.text = i18nMgr.getCfgTxt(name);
    this.drawLevels(tableCave.desks.posCfgMap.get(id) ?? [], cave?.showId ?? 0);

    // An unbuilt facility has 0 posts, which also hides the label.
    const posts = isBuilt ? tableCave.getCaveFaNum(id) : 0;
    this.lab_work.node.active = posts > 0 && (showType === kitchen || showType === service);
    // One worker at two posts reads as 1/2 after the caption.
    this.lab_work.text = `${i18nMgr.getCfgTxt('facui_008')}${cave?.staffsNum ?? 0}/${posts}`;
    this.node_laji.active = isBuilt && diningTables.includes(type) && !!cave?.checkNeedClean();
  }

  private drawLevels(deskIds: readonly number[], shownId: number): void {
    const { showId: soughtId } = this.curData!;
    // This is -1 if none of the levels is in use, and then nothing scrolls below.
    const inUse = deskIds.indexOf(shownId);
    this.levels.setCellData(deskIds);
    // The sought level goes before the one in use. All rows get the same sought id, and those that
    // lack it start at their first level. Without a sought id, index 1 stays put and index 2 is
    // scrolled to.
    if (soughtId) this.levels.scrollToIndex(Math.max(0, deskIds.indexOf(soughtId)));
    else if (inUse >= inView) this.levels.scrollToIndex(inUse);
  }
}
