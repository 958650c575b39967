/*
 * Shows the player's incomplete recipes under tabs, and turns worked out ones into scraps.
 * `setBtnState` is the centre: it switches the tab, the captions and the list. The choice for
 * exchange is kept in the bag, where the cells and `clickSelectAll` change it. It is dropped on
 * closing, on leaving the worked out tab and after an exchange.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eResearchLevel } from '#game/definitions/eMatrialState';
import { PublicTool } from '#game/interface/PublicTool';
import { Tabs } from '#game/screens/shared/Tabs';
import { ResearchPanel } from './ResearchPanel';

const columns = 4;
const all = 0;
/** The tab of recipes whose drinks the player can make already. */
const workedOut = 4;
const grades = Object.values(eResearchLevel);

/** The player's incomplete recipes: one goes to the laboratory, and those that aren't needed any more become scraps. */
export class UIResearchmenu extends ResearchPanel {
  @part() btn_tab!: Node;
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_num!: Label;
  @part(Label) lab_num_lab!: Label;
  @part() node_exchange!: Node;
  @part(Label) lab_exchangeNum!: Label;

  private readonly tabs = new Tabs(this, () => this.btn_tab);

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // Only the number of scraps to gain is redrawn here; the cells hear the same news and redraw
      // their own marks.
      if (news.code === eEventMapBag.SelectExchangeMenus) this.freshScraps();
      else if (news.code === eEventMapBag.RspFreshExchangeMenus) {
        // Must be cleared by hand, since `setBtnState` keeps the choice on this very tab, and the
        // recipes just given away would still count.
        gd.bag.research.clearExchangeMenus();
        this.setBtnState(workedOut);
        if (news.info) PublicTool.showStartsChange(news.info.num, news.info.id);
      }
    });
  }

  override setInfo(): void {
    // The position is the tab's key: 0 for all, then the grades, then the worked out ones. With
    // three grades the last is 1 + 3 = 4, so `workedOut` has to change if a grade is added.
    const names = [i18nMgr.getCfgTxt('guestui_0'), ...grades, i18nMgr.getCfgTxt('kobuDrink0033')];
    this.tabs.fill(names.map((text, key) => ({ key, text })));
    this.playShow();
    this.setBtnState(all);
  }

  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    this.setBtnState(Number(tab));
  }

  private setBtnState(tab: number): void {
    const { research } = gd.bag;
    const isWorkedOut = tab === workedOut;
    this.tabs.choose(tab);
    // Otherwise recipes chosen on a tab that is no longer in view would stay chosen. It comes
    // before `freshScraps`, which counts the choice.
    if (!isWorkedOut) research.clearExchangeMenus();
    this.node_exchange.active = isWorkedOut;
    this.lab_num_lab.text = i18nMgr.getCfgTxt(isWorkedOut ? 'kobuDrink0033' : 'kobuDrink0019');
    this.lab_num.text = String(isWorkedOut ? research.getSucessResearchNum() : research.getCanResearchNum());
    this.freshScraps();
    // Grades begin at tab 1, so tab 1 gives `grades[0]`. Tab 0 reads index -1, which is undefined
    // and leads to the full list.
    const grade = grades[tab - 1];
    if (isWorkedOut) this.tableView.setCellData(research.getHadResearch());
    else this.tableView.setCellData(grade ? research.getResearchMenuByLevel(grade) : research.getAll());
  }

  private freshScraps(): void {
    this.lab_exchangeNum.text = String(gd.bag.research.getExchangeItems());
  }

  override clickClose(): void {
    super.clickClose();
    gd.bag.research.clearExchangeMenus();
  }

  clickSelectAll(): void {
    this.audioClick();
    gd.bag.research.selectAllExchangeMenus();
    // The line above changes only the bag; this news makes the cells and the number of scraps
    // follow.
    tellScreens(eEventMapBag.SelectExchangeMenus);
  }

  clickExchange(): void {
    this.audioClick();
    const { research } = gd.bag;
    const { selectExchangeMenus } = research;
    // An empty choice sends nothing. The choice stays in place until the answer comes and clears
    // it.
    if (selectExchangeMenus.length > 0) research.sendExchangeResearchMenu(selectExchangeMenus);
  }
}
