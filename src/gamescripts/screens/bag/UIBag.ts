/*
 * Shows the player's items filtered twice, by kind through the tabs and by source through the
 * pills. `openTab` picks the kind, rebuilds the pills and falls through to `pick(0)`, which fills
 * the list; a tap on a pill calls `pick` alone. The chosen kind is held in `tabs`, and both
 * `farmTypes` and `pick` read it from there.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, Pin, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { Place } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { choosePill } from '#game/screens/shared/pills';
import { Tabs } from '#game/screens/shared/Tabs';
import { Strip } from '#kit';

const columns = 4;

/** Room below the list for how much the player may hold. */
const aboveMost = 84;
/**
 * Used on tabs without the bar, so the list reaches down into its space.
 */
const aboveEdge = 8;

const { Seed, Product, Other, Activity, Menu } = GameMacro.ItemType;

/** The captions of the tabs. */
const kinds = [
  { key: Seed, caption: 'layout_bagSeeds' },
  { key: Product, caption: 'bagui_002' },
  { key: Other, caption: 'seedui_5' },
  { key: Activity, caption: 'seedui_6' },
  { key: Menu, caption: 'menuui_001' },
];

const drinks = 7;
/**
 * Type 7 has a caption of its own; another type is put into the key, so 3 gives "seedui_3".
 */
const captionOf = (farmType: number): string =>
  farmType === drinks ? 'quickmove_013' : `seedui_${farmType}`;

/** What the player owns, by kind and by where it comes from. */
export class UIBag extends BaseTipNode {
  @part() btn_tab!: Node;
  @part() btn_oringe!: Node;
  @part(CTableView) tableView!: CTableView;
  @part() node_max_value!: Node;
  @part(Label) lab_max_value!: Label;
  @part() node_empty!: Node;

  private readonly tabs = new Tabs(this, () => this.btn_tab);
  private readonly pickBtns = new Strip(() => this.btn_oringe);

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override setInfo(): void {
    // The tabs have to be filled before `openTab` chooses one of them.
    this.tabs.fill(kinds.map(({ key, caption }) => ({ key, text: i18nMgr.getCfgTxt(caption) })));
    this.openTab(Product);
    // Every product may be held as often as wheat.
    this.lab_max_value.text = String(gd.bag.getItemMaxValue(GameMacro.MatchWheatProductId));
    gd.bag.research.sendGetResearchMenu();
  }

  choseClick(_touch: unknown, kind: string): void {
    this.audioClick();
    this.openTab(Number(kind));
  }

  typeClick(_touch: unknown, index: string): void {
    this.audioClick();
    this.pick(Number(index));
  }

  /**
   * The sources for the chosen kind, in the order of the pills; it needs a chosen tab that has an
   * entry in the map.
   */
  private get farmTypes(): readonly number[] {
    return gd.bag.bagTypeMap[this.tabs.chosen!]!;
  }

  private openTab(kind: number): void {
    this.node_max_value.active = kind === Product;
    const pin = this.tableView.get(Pin)!;
    pin.bottom = this.node_max_value.active ? aboveMost : aboveEdge;
    // Applies the new margin now, before the list is filled below.
    pin.hold();
    // Must come before the pills are filled, because `farmTypes` looks up the tab chosen here.
    this.tabs.choose(kind);
    this.pickBtns.fill(this.farmTypes, (button, farmType, index) => {
      button.child('lab_name')!.get(Label)!.text = i18nMgr.getCfgTxt(captionOf(farmType));
      // The index travels as text and `typeClick` turns it back into a number for `pick`.
      this.registButtonClick(button, 'typeClick', String(index));
    });
    // The old index may not exist among the new pills, so each tab starts at its first.
    this.pick(0);
  }

  private pick(index: number): void {
    choosePill(this.pickBtns.cells, index);
    const kind = this.tabs.chosen!;
    // Recipes come from research and ignore the pill's source; the other kinds are asked for by
    // source and kind.
    const ids =
      kind === Menu
        ? gd.bag.research.getAllResearch()
        : gd.bag.getPickData(this.farmTypes[index]!, kind).map(({ id }) => id);
    // Without the comparison the ids would be sorted as text.
    ids.sort((a, b) => a - b);
    this.tableView.setCellData(ids);
    this.node_empty.active = ids.length === 0;
  }

  /** A better fridge holds more. */
  clickUpMax(): void {
    this.audioClick();
    this.hide();
    const levels = Object.values(gd.config.facility_desk).filter(
      ({ position }) => position === Place.coldStore,
    );
    // Sorted by number, so `ids[1]` is the second lowest id among the cold store's levels.
    const ids = levels.map(({ id }) => id).sort((a, b) => a - b);
    Navigation.inst.JumpTo(eJumpType.UIEqipment, ids[1]);
  }
}
