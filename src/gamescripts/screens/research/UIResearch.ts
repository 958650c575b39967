/*
 * Runs the laboratory's main screen: the player takes a recipe, fills its slots with products and
 * starts a timed attempt. The choice lives in `gd.bag.research`, shared with the cells, the slots
 * and the inner windows; this class draws from it and tells the others of changes by news. Opening
 * draws what the bag holds and then asks for the recipes. `clickWork` starts the wait, `endWork`
 * checks again and sends the attempt, and `onNews` shows the answer and empties the slots.
 */
import { CTableView } from '#cfw/CTableView';
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts, RichText } from '#engine';
import { nothingFound } from '#game/data/bag/BagResearch';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { EventPlayerDataId, eEventPlayerData } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import type { ScreenNews } from '#game/definitions/ScreenNews';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { lack } from '#game/screens/shared/lack';
import { percent } from '#game/screens/shared/percent';
import { Tabs } from '#game/screens/shared/Tabs';
import { GradeSign } from './GradeSign';
import { ResearchSlot } from './ResearchSlot';
import { recipeLook } from './recipeLook';
import { UIResearchExchange } from './UIResearchExchange';
import { UIResearchmenu } from './UIResearchmenu';
import { UIResearchTips } from './UIResearchTips';
import { UIResearcResult } from './UIResearcResult';

/** Seconds that an attempt takes. */
const workTime = 2.5;
const columns = 5;
/** The farm's four areas, whose products may belong into a recipe. */
const areas = GameMacro.BagTypePicks[2]!;
/** Where the alembic stands while there is something to do; else it is alone in the middle. */
const besideButtons = -262;

/** The laboratory: the player tries which ingredients belong into an incomplete recipe. */
export class UIResearch extends BaseTipNode {
  @part(Label) lab_menu_name!: Label;
  @part(RichText) lab_menu_cost!: RichText;
  @part(GradeSign) level_sp!: GradeSign;
  @part(Label) lab_num!: Label;
  @part() node_icon!: Node;
  @part(PbResSprite) img_icon!: PbResSprite;
  @parts(ResearchSlot) node_matials!: ResearchSlot[];
  @part() btn_tab!: Node;
  @part(CTableView) tableView!: CTableView;
  @part(Label) txt_gold!: Label;
  @part() sk_ani!: Node;
  @part() node_ani!: Node;
  @part(UIResearchTips) uiResearchTips!: UIResearchTips;
  @part(UIResearcResult) uiResearchResult!: UIResearcResult;
  @part(UIResearchmenu) uiResearchmenu!: UIResearchmenu;
  @part(UIResearchExchange) uiResearchExchange!: UIResearchExchange;
  @part() node_research!: Node;
  @part() node_researching!: Node;
  @part() node_reset!: Node;
  @part() node_noneMenu!: Node;
  @part(Label) lab_progress!: Label;

  /**
   * The node is passed as a function, so `btn_tab` is read when the tabs need it and not while
   * this object is being built. `typeClick` names the method that takes their clicks.
   */
  private readonly tabs = new Tabs(this, () => this.btn_tab, 'typeClick');
  /**
   * True from `clickWork` until `endWork` or until the screen is left. It blocks a second start.
   */
  private isWorking = false;

  override initialize(): void {
    super.initialize();
    // The inner windows belong to this screen's own prefab, so they are set up here, together with
    // it.
    const { uiResearchTips, uiResearchResult, uiResearchmenu, uiResearchExchange } = this;
    for (const panel of [uiResearchTips, uiResearchResult, uiResearchmenu, uiResearchExchange])
      panel.setupUi();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => this.onNews(news));
    this.hearModel(gd.player, EventPlayerDataId, ({ code }) => {
      if (code === eEventPlayerData.Gold) this.freshGold();
    });
  }

  /** Who leaves calls the attempt off. */
  override onDisable(): void {
    super.onDisable();
    // Without this the timer could still fire and send the attempt after the player has left. It
    // needs the very function that `after` was given, which is why `endWork` is a field and not a
    // method.
    this.cancel(this.endWork);
    this.setResearching(false);
  }

  /**
   * The exchange window is closed along with the screen, on this way out as well as in `playHide`.
   */
  override hide(): void {
    this.uiResearchExchange.playHide();
    super.hide();
  }

  override playHide(): void {
    this.uiResearchExchange.playHide();
    super.playHide();
  }

  override setInfo(): void {
    this.tabs.fill(areas.map((key) => ({ key, text: i18nMgr.getCfgTxt(`seedui_${key}`) })));
    this.setPickBtnState(areas[0]!);
    this.freshGold();
    // Draws from the bag at once, so the screen isn't blank while the request below is under way.
    this.setResearchMenu(gd.bag.research.getResearchFirst());
    gd.bag.research.sendGetResearchMenu();
  }

  private onNews(news: ScreenNews): void {
    const { FreshResearchSelect, FreshResearchInfo, RspResearchAdInfo, RspResearchEnd } = eEventMapBag;
    const { SelectResearchMenu, RspFreshBuyResearchMenus } = eEventMapBag;
    // These two change only what the slots show, so the ingredients put in so far are kept. The
    // branches that call `setResearchMenu` empty them.
    if (news.code === FreshResearchSelect || news.code === RspResearchAdInfo) this.drawSlots();
    else if (news.code === FreshResearchInfo) this.setResearchMenu(gd.bag.research.getResearchFirst());
    else if (news.code === SelectResearchMenu) this.setResearchMenu(news.info);
    else if (news.code === RspFreshBuyResearchMenus) this.recipeBought();
    else if (news.code === RspResearchEnd) {
      // Results up to `nothingFound` are real outcomes with a window of their own; anything above
      // is a refusal and gets a toast.
      if (news.info.result <= nothingFound) this.uiResearchResult.setInfo(news.info);
      else PublicTool.showGameToast('toast_research_refused', false, true);
      // After either outcome the table starts over with the bag's first recipe, since the one just
      // tried may be gone or finished.
      this.setResearchMenu(gd.bag.research.getResearchFirst());
    }
  }

  /** Who had none begins with it. */
  private recipeBought(): void {
    // With a recipe on the table only its number can have changed, so the slots are left as they
    // are.
    if (gd.bag.research.checkCanUse()) this.freshCount();
    else this.setResearchMenu(gd.bag.research.getResearchFirst());
  }

  private freshCount(): void {
    // Without a recipe this looks up id 0, which relies on no recipe having that id; the number
    // then reads 0.
    const { selectResearchMenuId, researchMenusMap } = gd.bag.research;
    this.lab_num.text = String(researchMenusMap[selectResearchMenuId ?? 0]?.num ?? 0);
  }

  private freshGold(): void {
    this.txt_gold.text = Functions.changeNumberToKMB(gd.player.gold);
  }

  // The recipe

  setResearchMenu(id: number | undefined): void {
    const { research } = gd.bag;
    // Stored before anything is drawn, because the count, the cost and the slots below all read
    // the selected recipe from the bag. The bag marks "none" with null, the callers here with
    // undefined.
    research.selectResearchMenuId = id ?? null;
    this.node_icon.active = id !== undefined;
    this.node_noneMenu.active = id === undefined;
    if (id !== undefined) {
      const { name, picture, level } = recipeLook(id);
      this.lab_menu_name.text = name;
      this.img_icon.freshRes(picture);
      this.level_sp.show(level);
      this.freshCount();
      const cost = Functions.changeNumberToKMB(research.getResearchCost());
      const saved = percent(research.getResearchDownValue());
      this.lab_menu_cost.text = `<color=#8E6544>${cost}</color><color=#5f9400> (-${saved})</color>`;
    }
    // Keeps a running attempt as it is, but works out the buttons anew, as they depend on whether
    // there is a recipe.
    this.setResearching(this.isWorking);
    this.emptySlots();
  }

  /**
   * Drops the choice and sizes it to the recipe, one place for each ingredient. The bag has to
   * change first: the news makes the product cells read their marks from it, and `drawSlots` reads
   * it too.
   */
  private emptySlots(): void {
    const { research } = gd.bag;
    const recipe = research.researchMenusMap[research.selectResearchMenuId ?? 0];
    research.setResearchInfo(recipe?.counts.length ?? 0);
    tellScreens(eEventMapBag.ResetResearchSelect);
    this.drawSlots();
  }

  private drawSlots(): void {
    const { research } = gd.bag;
    const next = research.getSelectIndex();
    // Goes through all six slots; those beyond the recipe's ingredients hide themselves. If `next`
    // matches no index, none is marked.
    for (const [index, slot] of this.node_matials.entries()) slot.show(index, index === next);
    this.lab_progress.text = `${research.getHadUpNum()}/${research.selectResearchInfo.length}`;
  }

  // What is put in

  typeClick(_touch: unknown, area: string): void {
    this.audioClick();
    // The tab hands its key over as text, while the bag's areas are numbers.
    this.setPickBtnState(Number(area));
  }

  private setPickBtnState(area: number): void {
    this.tabs.choose(area);
    const products = gd.bag.getPickData(area, GameMacro.ItemType.Product);
    // Sorted by id, so the order on screen doesn't depend on the order in the bag.
    this.tableView.setCellData(products.sort((a, b) => a.id - b.id));
  }

  /**
   * Takes the ingredient out of one slot. The news is for the product cells, which drop their
   * marks; `onNews` doesn't react to it, so the slots are redrawn directly.
   */
  clickDownItem(_touch: unknown, slot: string): void {
    gd.bag.research.clearUpItem(Number(slot));
    this.drawSlots();
    tellScreens(eEventMapBag.ResetResearchSelect);
  }

  clickResetMatials(): void {
    this.audioClick();
    this.emptySlots();
  }

  clickShowTips(_touch: unknown, slot: string): void {
    // The button is visible only in a slot of the recipe on the table, so an id is selected
    // whenever this runs.
    this.uiResearchTips.setInfo({ id: gd.bag.research.selectResearchMenuId!, slot: Number(slot) });
  }

  // An attempt

  clickWork(): void {
    // `canStart` tells the player the reason itself, so a refusal needs nothing more here.
    if (this.isWorking || !this.canStart()) return;
    this.audioClick();
    this.setResearching(true);
    // Only the wait starts now. The attempt is sent when the 2.5 seconds are over.
    this.after(workTime, this.endWork);
  }

  /**
   * Answers whether an attempt is possible and, if not, shows why. Gold equal to the cost is
   * enough: 500 pays for 500. Gold is checked first, so a player who lacks both hears only of the
   * gold.
   */
  private canStart(): boolean {
    const { research } = gd.bag;
    if (research.getResearchCost() > gd.player.gold) lack('toast_game_0012', eCurrencyId.Gold);
    else if (!research.checkCanResearch()) PublicTool.showGameToast('kobuDrink0029', false, true);
    else return true;
    return false;
  }

  /** Gold and ingredients may have gone meanwhile. */
  private readonly endWork = (): void => {
    // Comes before the check, so the buttons return even when the attempt can't be sent.
    this.setResearching(false);
    // The message gets a copy of the choice, so emptying the slots later can't change the list
    // that was handed over.
    const { research } = gd.bag;
    if (this.canStart())
      research.sendResearchMenu(research.selectResearchMenuId!, [...research.selectResearchInfo]);
  };

  /**
   * The one place that sets the look of rest and work. At rest with a recipe, both buttons show
   * and the alembic stands at -262; at rest without one, the buttons hide and it stands at 0. At
   * work the moving alembic and the caption replace them.
   */
  private setResearching(isWorking: boolean): void {
    this.isWorking = isWorking;
    const canWork = gd.bag.research.checkCanUse() && !isWorking;
    this.node_research.active = canWork;
    this.node_reset.active = canWork;
    this.node_researching.active = isWorking;
    this.sk_ani.active = isWorking;
    this.node_ani.active = !isWorking;
    this.node_ani.x = canWork ? besideButtons : 0;
  }

  // Its other windows

  clickMenu(): void {
    this.audioClick();
    this.uiResearchmenu.setInfo();
  }

  clickResExchange(): void {
    this.audioClick();
    this.uiResearchExchange.setInfo();
  }
}
