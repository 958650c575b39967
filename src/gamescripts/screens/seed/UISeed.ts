/*
 * Shows the catalogue of seeds with one tab for each land. setInfo fills the tabs and opens a
 * land, either that of a given seed or the first, and a tap on a tab opens another through
 * choseClick. Both end in open, which sorts the seeds of the land, hands them to the table and
 * scrolls to the wanted seed. The two stocks in the foot follow the bag's events.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';

const columns = 4;
/** The bag's tab of seeds has all lands. */
const seedsTab = 1;

/** Every seed that there is, land by land. */
export class UISeed extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() btn_oringe!: Node;
  @part(Label) lab_ty_num!: Label;
  @part(Label) lab_lz_num!: Label;

  /**
   * The tab node is handed over as a function, so it is read when needed and not while the fields
   * are being set up.
   */
  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  private seedId: number | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshBagMax) this.freshMeans();
    });
  }

  /** Opens at a seed, if one is given. */
  override setInfo(seedId?: number): void {
    const lands = GameMacro.BagTypePicks[seedsTab]!;
    this.seedId = seedId;
    this.tabs.fill(lands.map((land) => ({ key: land, text: i18nMgr.getCfgTxt(`seedui_${land}`) })));
    // A seed without a package item falls back to land 0, and no seed at all to the first land.
    this.open(seedId ? (gd.config.getPackageItem(seedId)?.farmType ?? 0) : lands[0]!);
    this.freshMeans();
  }

  /** What makes seeds better. */
  private freshMeans(): void {
    this.lab_ty_num.text = String(gd.bag.propSunCount);
    this.lab_lz_num.text = String(gd.bag.propWaterCount);
  }

  choseClick(_touch: unknown, land: string): void {
    this.audioClick();
    this.open(Number(land));
  }

  private open(land: number): void {
    // When choose turns the land down, the list and its scroll position stay as they are.
    if (!this.tabs.choose(land)) return;
    const orderOf = (id: number): number => gd.config.getSeed(id)!.showOrder;
    // toSorted works on a copy, so the bag's own list keeps its order. A land without seeds gives
    // an empty table.
    const seeds = (gd.bag.seeds.allSeed_byType[land] ?? []).toSorted((a, b) => orderOf(a) - orderOf(b));
    this.tableView.setCellData(seeds);
    // The seed is found in its own land only; in others the index is -1 and nothing scrolls. As
    // seedId is kept, coming back to its land scrolls to it again.
    const index = seeds.indexOf(this.seedId ?? 0);
    if (index >= 0) this.tableView.scrollToItemIndex(index);
  }
}
