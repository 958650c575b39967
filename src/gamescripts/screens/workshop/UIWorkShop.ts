/*
 * Runs the mill's window, where the player picks goods, confirms them and watches the lines at
 * work. The pick lives in DataTempWorkShop, whose listener redraws the counter, while lines,
 * capacity and staff come from the workshop model. Confirming sends the pick and redraws nothing
 * by itself; the window follows when the model reports an event. The window registers itself in
 * `initialize`, fills its labels and lists in `playShow`, and has DataTempWorkShop cleared in
 * `onDisable`.
 */
import { CTableView } from '#cfw/CTableView';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { EventWorkShopId, eEventWorkShop } from '#game/definitions/eventIds';
import { Place } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { teach } from '#game/screens/shared/lesson';
import { DataTempWorkShop } from './DataTempWorkShop';
import { PbWorkShopHelp } from './PbWorkShopHelp';
import { PbWorkShopProductItem } from './PbWorkShopProductItem';
import { UIaddSpeedQuery } from './UIaddSpeedQuery';

const { Line_16 } = GameMacro.GuideTask;
const { L16_ClickSel, L16_Start } = GameMacro.Guide_Line16;

const columns = 4;

/** The mill: what goes in, and what comes out. Each opening builds it anew. */
export class UIWorkShop extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) txtSelctPercent!: Label;
  @part() btnSelectSure!: Node;
  @part(CTableView) tbviewProducts!: CTableView;
  @part(Label) txtTaskPercent!: Label;
  @part(CTableView) tbviewTasks!: CTableView;
  /** In place of empty lists. */
  @part() node_noGoods!: Node;
  @part() node_noLines!: Node;
  @part(Label) txtCapacity!: Label;
  @part(PbWorkShopHelp) helpInfo!: PbWorkShopHelp;
  @part(PbWorkShopHelp) helpTask!: PbWorkShopHelp;
  @part(UIaddSpeedQuery) assSpeedQuery!: UIaddSpeedQuery;
  /** Nobody works at the mill. */
  @part() node_mask!: Node;

  private get workshop() {
    return gd.map.outDoor.workshop;
  }

  /**
   * DataTempWorkShop is shared and outlives this window, so what is registered here has its
   * counterpart in `onDisable`. The panels are set up once and hidden, and wait for their taps.
   */
  override initialize(): void {
    super.initialize();
    DataTempWorkShop.uiWorkShop = this;
    DataTempWorkShop.selectFreshListener = () => this.freshTxtSelect();
    this.tbviewProducts.setLimitCol(columns);
    this.tbviewTasks.setLimitCol(1);
    for (const panel of [this.helpInfo, this.helpTask, this.assSpeedQuery]) {
      panel.setupUi();
      panel.hide();
    }
  }

  override onEnable(): void {
    super.onEnable();
    this.hearModel(this.workshop, EventWorkShopId, ({ code }) => {
      // Every code other than FreshInfo counts as an accepted choice, so a new kind of workshop
      // event needs a branch of its own here.
      if (code === eEventWorkShop.FreshInfo) this.freshFactory();
      else this.choiceAccepted();
    });
  }

  override onDisable(): void {
    super.onDisable();
    DataTempWorkShop.clear();
    NodeMgr.instance.firstMutex.destroyWorkShop();
  }

  /** The lists come when the window stands. */
  override playShow(): void {
    this.show();
    DataTempWorkShop.initSelectInfos();
    // The wheat that was chosen before isn't any more.
    const { guide } = gd;
    if (guide.isStep(Line_16, L16_Start)) guide.setGuide(Line_16, L16_ClickSel);
    this.freshLabels();
    // Worked out once for both uses: the message for no goods is switched before the window grows,
    // and the cells are made after it has grown.
    const products = workableProducts();
    this.node_noGoods.active = products.length === 0;
    this.scaleTipMaxAct(() => {
      this.tbviewProducts.setCellData(products);
      this.freshLines();
    });
  }

  // What the mill does

  private freshFactory(): void {
    this.freshLines();
    this.freshLabels();
  }

  /** A line that moves on stays where it is. */
  private freshLines(): void {
    const { lines } = this.workshop.factory1;
    // The count alone decides. Four lines that become four others are refreshed in place, while
    // going from four to three builds the list anew.
    if (lines.length === this.tbviewTasks.cellMaxCount) this.tbviewTasks.freshCellData(lines);
    else this.tbviewTasks.setCellData(lines);
  }

  private freshLabels(): void {
    const { capacity, lines, deskCave } = this.workshop.factory1;
    this.txtCapacity.text = String(capacity);
    // Lines and chosen goods are measured against the same limit: with three lines and a limit of
    // four both counters can read 3/4.
    this.txtTaskPercent.text = `${lines.length}/${DataTempWorkShop.SELECT_ITEM_COUNT}`;
    this.node_noLines.active = lines.length === 0;
    // Needs waiting lines as well as a missing worker, so it never shows together with
    // `node_noLines`. A desk that isn't there counts as one without staff.
    this.node_mask.active = lines.length > 0 && !deskCave?.staffsNum;
  }

  /**
   * Takes the choice anew first, since the cells are then told to show their state. The list
   * itself stays, because its goods haven't changed.
   */
  private choiceAccepted(): void {
    DataTempWorkShop.initSelectInfos();
    for (const cell of this.tbviewProducts.content.getAll(PbWorkShopProductItem)) cell.freshState();
  }

  private freshTxtSelect(): void {
    const { selectSize, SELECT_ITEM_COUNT } = DataTempWorkShop;
    this.txtSelctPercent.text = `${selectSize}/${SELECT_ITEM_COUNT}`;
  }

  // Taps

  clickSelectSure(): void {
    this.audioClick();
    // The choice goes out as it stands, even when empty; the cells are brought up to date in
    // `choiceAccepted`.
    this.workshop.sendSetFactory(DataTempWorkShop.selects());
  }

  clickHelpMaterial(): void {
    this.audioClick();
    this.helpInfo.show();
  }

  clickHelpTask(): void {
    this.audioClick();
    this.helpTask.show();
  }

  /** To the mill's next level. */
  gotoAdd(): void {
    this.audioClick();
    this.hide();
    NodeMgr.instance.firstMutex.showEqipment(gd.room.tableCave.desks.deskIdOf(Place.workshop, 1));
  }

  /** To somebody who can work here. */
  cliclGo(): void {
    this.audioClick();
    this.hide();
    // When nobody is found, the jump still goes to the staff window, just without an id.
    const staffId = gd.room.tableCave.findStaffByPid(Place.workshop);
    Navigation.inst.JumpTo(eJumpType.UIStaff, staffId ?? undefined, true);
  }

  /** The tutorial has chosen the wheat. */
  checkGuide(): void {
    // The tap runs the same method as the real button, so the lesson sends the choice in the usual
    // way. The words are placed by the button's height: at 76 they stand at -76 - 100 = -176.
    teach(this, {
      line: Line_16,
      step: L16_Start,
      target: this.btnSelectSure,
      words: [-35, -this.btnSelectSure.height - 100],
      uiNames: ['UIWorkShop'],
      tap: () => this.clickSelectSure(),
    });
  }
}

/** What the player's seeds yield for the mill, land by land. */
function workableProducts(): number[] {
  // Keeps the order of the held seeds and, within each, that of the config. Goods aren't merged:
  // one that two seeds yield would stand in the list twice. An empty result brings up
  // `node_noGoods`.
  return gd.bag.seeds.heldSeeds
    .filter(({ info }) => info.mType === GameMacro.MType_Seed.CanWork)
    .flatMap(({ id }) => gd.config.getSeedProductList(id));
}
