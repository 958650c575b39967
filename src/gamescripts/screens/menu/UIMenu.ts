/*
 * Leads through the menu book by three nested choices: tab, sub-page and filter. openPage ends in
 * openSubPage, which sets the filter back to all and ends in select, and select alone fills the
 * list. The book opens at a given menu, or else on the page that hide remembered. Events redraw
 * marks and counters but not the entries.
 */
import { CTableView } from '#cfw/CTableView';
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, Pin, type Point, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eJumpType } from '#game/definitions/eJumpType';
import { menuType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { pointer } from '#game/interface/navigation/pointer';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { MenuFilter } from '#game/restaurant/menus/MenuMgr';
import { choosePill } from '#game/screens/shared/pills';
import { Tabs } from '#game/screens/shared/Tabs';
import { Strip } from '#kit';
import { firstDrink } from './menuSteps';

const columns = 3;
/** The filter after those of the model: what the restaurant recommends. */
const recommended = MenuFilter.notOwned + 1;

/** Where the list begins: at the top of its page, or below a row of sub-pages or counters. */
const listTop = 10;
const belowRow = 70;

/** The menu book: every dish and drink, what it costs and what it takes. */
export class UIMenu extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() btn_oringe!: Node;
  @part() btn_Type!: Node;
  @part(Label) lab_recommend!: Label;
  @parts() select_btns!: Node[];
  @part() node_tips!: Node;
  @part() node_none!: Node;
  @part(Label) lab_sp_num!: Label;
  @part() node_drinks!: Node;

  /**
   * Both get functions, so the nodes are looked up when they are needed and not while the fields
   * are being set.
   */
  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  private readonly subTabs = new Strip(() => this.btn_Type);
  private tab = 1;
  private subTab = 0;
  private filter = MenuFilter.all;
  /** The menu at which the book was opened. */
  private shownId: number | undefined;
  /** Where the book was left open; a height of 0: nowhere. */
  private left: { tab: number; subTab: number; offset: Point; height: number } = {
    tab: 1,
    subTab: 0,
    offset: { x: 0, y: 0 },
    height: 0,
  };

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.menuLackMetariRedPoint, () => this.freshReds());
    this.hear(eEventMap.recommendMenuUpdate, () => this.freshRecommended());
    this.hear(eEventMap.useGoodsFreshUI, () => this.freshScraps());
  }

  override setInfo(menuId?: number): void {
    const { Line_8 } = GameMacro.GuideTask;
    const { L8_First } = GameMacro.Guide_Line8;
    // In this step of the guide its own menu takes the place of the one asked for.
    this.shownId = gd.guide.isStep(Line_8, L8_First) ? gd.guide.targets.getL8MenuId : menuId;
    const pages = Object.values(gd.config.menuShow);
    this.tabs.fill(
      pages.map(({ showType, typeName }) => ({ key: showType, text: i18nMgr.getCfgTxt(typeName) })),
    );
    const shown = gd.config.menu_1[this.shownId ?? 0];
    // With sub-types 3 and 5 on the tab, a menu whose showType_2 is 5 opens sub-page 1. Its
    // sub-type has to be listed for the tab, as indexOf would otherwise give -1.
    if (shown?.showType) this.openPage(shown.showType, subTypesOf(shown.showType).indexOf(shown.showType_2));
    else this.openPage(this.left.tab, this.left.subTab);
    this.freshScraps();
  }

  /** The next opening without a menu shows the same page. */
  override hide(): void {
    const { tab, subTab, tableView } = this;
    // The filter is not kept: the book opens again with all menus of the page.
    this.left = { tab, subTab, offset: tableView.getScrollOffset(), height: tableView.contentHeight };
    super.hide();
  }

  // Pages

  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    this.openPage(Number(tab), 0);
  }

  typeClick(_touch: unknown, subTab: string): void {
    this.audioClick();
    this.openSubPage(Number(subTab));
  }

  SelectBtnClick(_touch: unknown, filter: string): void {
    this.audioClick();
    this.select(Number(filter));
  }

  private openPage(tab: number, subTab: number): void {
    this.tab = tab;
    this.tabs.choose(tab);
    const hasDrinks = tab === menuType.drinks;
    this.node_drinks.active = hasDrinks;
    // Leaving the drinks takes this button away. The filter cannot stay on it, because openSubPage
    // below goes back to all.
    this.select_btns[recommended]!.active = hasDrinks;
    this.freshRecommended();
    const subTypes = subTypesOf(tab);
    const hasSubPages = subTypes.length > 1;
    // A lone sub-page needs no buttons, and the empty list clears those of the page before. The
    // click carries the position, not the sub-type: with sub-types 4 and 7 the second button sends
    // '1'.
    this.subTabs.fill(hasSubPages ? subTypes : [], (button, subType, index) => {
      button.child('lab_name')!.get(Label)!.text = i18nMgr.getCfgTxt(`menuType_${subType}`);
      this.registButtonClick(button, 'typeClick', String(index));
    });
    const pin = this.tableView.get(Pin)!;
    // The new top is held before openSubPage fills and scrolls the list.
    pin.top = hasSubPages || hasDrinks ? belowRow : listTop;
    pin.hold();
    // Comes after the buttons are filled, since it sets the red dot on each of them.
    this.freshReds();
    this.openSubPage(subTab);
  }

  private openSubPage(subTab: number): void {
    this.subTab = subTab;
    choosePill(this.subTabs.cells, subTab);
    this.select(MenuFilter.all);
  }

  private select(filter: number): void {
    this.filter = filter;
    choosePill(this.select_btns, filter);
    const entries = this.entries();
    this.node_none.active = entries.length === 0;
    this.tableView.setCellData(entries);
    // Has to follow setCellData, because the index and the offset refer to the new entries.
    this.scrollToShown(entries);
    // Choosing the filter brings up the help by itself as long as syslocal asks for it.
    if (filter === recommended && gd.syslocal.isShowRecommendTips()) this.openTips();
  }

  private entries(): { id: number | null; state: number }[] {
    const { menus } = gd.room;
    // The model knows the filters up to notOwned. Recommended menus come whole from their own
    // list, whatever the sub-page.
    if (this.filter !== recommended) {
      return menus.getMenusByType(this.tab, subTypesOf(this.tab)[this.subTab]!, this.filter);
    }
    return menus.recommendMenus.map((id) => ({ id, state: menus.getMenuStateById(id) }));
  }

  private scrollToShown(entries: readonly { id: number | null }[]): void {
    const { shownId, left } = this;
    // shownId stays until the next setInfo, so each change of page or filter looks for the menu
    // again. If it is not among the entries, findIndex gives -1 and the list goes to its top.
    if (shownId) {
      const index = entries.findIndex(({ id }) => id === shownId);
      this.tableView.scrollToItemIndex(Math.max(0, index));
    } else if (left.height > 0) {
      this.tableView.scrolltoPos(left.offset);
      // Uses up the remembered offset; otherwise each later filter would jump back to it.
      left.height = 0;
    }
  }

  // Marks and counters

  /** Where a menu lacks ingredients. */
  private freshReds(): void {
    const lacking = [...gd.room.shortages.menuLackHintMap.keys()].map((id) => gd.config.menu_1[id]!);
    this.tabs.mark((tab) => lacking.some(({ showType }) => showType === tab));
    for (const [index, button] of this.subTabs.cells.entries()) {
      // The buttons stand in the order of subTypesOf, so the index leads back to the sub-type.
      const subType = subTypesOf(this.tab)[index];
      button.child('red')!.active = lacking.some(({ showType_2 }) => showType_2 === subType);
    }
  }

  private freshRecommended(): void {
    const { recommendMenus, maxRecommendNum } = gd.room.menus;
    this.lab_recommend.text = `${recommendMenus.length}/${maxRecommendNum}`;
  }

  private freshScraps(): void {
    this.lab_sp_num.text = Functions.changeNumberToKMB(gd.bag.propSPCount);
  }

  // Recommending

  showRecommendTips(): void {
    this.audioClick();
    this.openTips();
  }

  private openTips(): void {
    this.node_tips.active = true;
    // Help called up by the button is recorded as well, not only that which opens by itself.
    gd.syslocal.setlocalRecommendTips();
  }

  closeRecommendTips(): void {
    this.audioClick();
    this.node_tips.active = false;
  }

  /** Nothing is recommended yet: the first drink shows how. Who has none finds all that there are. */
  clickGoAdd(): void {
    this.audioClick();
    const drink = firstDrink();
    // Set before the jump, so that it is in place when the book opens at the drink. Without a
    // drink it is false.
    pointer.ismenuRecommendGuestFirst = drink !== undefined && gd.syslocal.isShowRecommendUse();
    Navigation.inst.JumpTo(eJumpType.UIMenu, drink);
  }

  clickShowSPTips(): void {
    this.audioClick();
    NodeMgr.instance.secondMutex.showMenuSPTips();
  }
}

/**
 * Its order numbers the sub-pages: subTab and the buttons' positions are indexes into it. It may
 * stand below the class because only methods call it, after the file has loaded.
 */
const subTypesOf = (tab: number): readonly number[] => GameMacro.MenuType[tab]!;
