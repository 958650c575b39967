/*
 * Lets a seed be chosen for a plot and sends it there. setInfo begins with what grows on the plot
 * and fills the list; a tapped cell answers with FreshPlantItem news, and choose marks its entry
 * and redraws the strip. onClickPlant only sends the request: the sheet closes on ClosePlantUI,
 * which a seed dragged out of its cell sends too. The drawing methods read plot and seed, so
 * setInfo has to come first.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import type { ItemVo } from '#game/data/bag/ItemVo';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import type { LandType } from '#game/definitions/LandType';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { teach } from '#game/screens/shared/lesson';
import { marks } from '#game/screens/shared/marks';
import { seedFacts } from '#game/screens/shared/seedFacts';
import { outlines } from '#kit';
import type { PlantEntry } from './PbPlantItem';

const { GuideTask, Guide_Line9, Guide_Line18, LandIds } = GameMacro;

const columns = 5;

/** What shall grow on a plot? A sheet below the map. */
export class UIPlant extends BaseTipNode {
  /** The button for planting, as usual and where there is nothing to do. */
  @prop img_sures: Picture[] = [];
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  @part(Label) lab_desc!: Label;
  @part(Label) lab_state!: Label;
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_UseNum!: Label;
  @part() btn_sure!: Node;
  @part() icon_shengji!: Node;
  @part() node_up!: Node;

  /**
   * Without a gridId it stands for a whole land: seeds are then dragged to a plot, and the button
   * plants nothing.
   */
  private plot: LandType | undefined;
  private seed: ItemVo | undefined;
  private entries: PlantEntry[] = [];

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
    this.setSplashOpacity(0);
  }

  override onEnable(): void {
    super.onEnable();
    const { guide } = gd;
    if (guide.targets.isl18Addtion()) guide.setNextGuide(GuideTask.Line_18, Guide_Line18.L18_First);
    // An upgrade matters only while a seed is chosen, as its yield and time are on show; otherwise
    // the strip counts free plots.
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.ClosePlantUI) this.planted(news.msg);
      else if (news.code === eEventMapBag.FreshPlantItem) this.choose(news.info);
      else if (news.code === eEventMapBag.FreshSeedUpgrade && this.seed) this.drawSeed();
    });
  }

  override onDisable(): void {
    // The bar was turned on by setInfo and would stay on the map after the sheet has gone.
    this.showGrowth(false);
    super.onDisable();
    NodeMgr.instance.mainMutex.hideGuideInfo();
  }

  /** The plot's bar on the map. */
  private showGrowth(shown: boolean): void {
    // Does nothing before the first setInfo, for a whole land, or where the map has no such block.
    if (this.plot?.gridId) MapActiveCtr.getBlock(this.plot.gridId)?.setProgressActive(shown);
  }

  override setInfo(plot: LandType): void {
    // Comes before the new plot is stored: afterwards the former one, whose bar may still be
    // shown, could no longer be found.
    this.showGrowth(false);
    this.plot = plot;
    this.seed = gd.bag.getItemVOById(plot.plantId ?? 0);
    this.drawSeed();
    this.showGrowth(true);
    this.fillList(plot);
  }

  private fillList({ blockId, gridId, plantId }: LandType): void {
    // One row for a plot, or those of the whole land. The set drops repeated types: rows of 1, 1
    // and 2 ask for the seeds of 1 and 2.
    const rows = gridId ? [gd.config.getGrid(gridId)!] : gd.config.getBlock(blockId);
    const seedTypes = new Set(rows.map(({ seedType }) => seedType));
    const seeds = gd.bag.seeds.getSeedData([...seedTypes]).sort((a, b) => a.id - b.id);
    this.entries = seeds.map((data) => {
      return { blockId, gridId, data, isPlant: data.id === plantId, isChosen: false };
    });
    this.tableView.setCellData(this.entries);
    const index = seeds.findIndex(({ id }) => id === plantId);
    // A crop that isn't among the seeds has the index -1, which becomes 0, the start of the list.
    // For an empty plot the list isn't scrolled.
    if (plantId) this.tableView.scrollToItemIndex(Math.max(0, index));
  }

  private choose(seed: ItemVo): void {
    this.seed = seed;
    // Compares objects, not ids: the seed has to be the one from the entries, which is what a
    // tapped cell sends. The entries are copied, but keep their data.
    this.entries = this.entries.map((entry) => ({ ...entry, isChosen: entry.data === seed }));
    this.tableView.freshCellData(this.entries);
    this.drawSeed();
    this.pointAtButton();
  }

  // What is chosen

  private get isGrowing(): boolean {
    // The first test matters on an empty plot: with no seed either, two missing ids would be equal
    // and count as growing.
    return !!this.seed && this.seed.id === this.plot?.plantId;
  }

  private drawSeed(): void {
    const { seed } = this;
    for (const { node } of [this.img_icon, this.lab_name, this.lab_desc]) node.active = !!seed;
    this.icon_shengji.active = !!seed;
    this.node_up.active = !!seed && gd.bag.seeds.isSeedReady(seed);
    // The strip has two faces: the seed with its facts, or the count of free plots.
    this.lab_UseNum.node.active = !seed;
    if (seed) this.describe(seed);
    else {
      // A land that isn't found has 0 free plots.
      const free = gd.map.outDoor.getLandArea(this.plot!.blockId)?.canUseBlockCount ?? 0;
      this.lab_UseNum.text = i18nMgr.getCfgTxt('plantui_001') + marks.colon() + free;
    }
    this.drawButton();
  }

  private describe({ id, data }: ItemVo): void {
    const [yields, growsIn] = ['plantui_002', 'plantui_003'].map((key) => i18nMgr.getCfgTxt(key));
    // Product and yield are joined as in 'P*3'. The yield depends on pLv and the time on tLv, so
    // both have to be read anew after an upgrade.
    const harvest = `${seedFacts.products(id)}*${seedFacts.yield(id, data.pLv)}`;
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    this.lab_desc.text = `${yields} ${harvest}${marks.comma()}${growsIn} ${seedFacts.time(id, data.tLv)}S`;
  }

  private drawButton(): void {
    // This decides the looks alone; onClickPlant tests for itself whether a tap may plant.
    const canPlant = !!this.seed && !this.isGrowing;
    this.btn_sure.get(Sprite)!.picture = this.img_sures[canPlant ? 0 : 1]!;
    this.lab_state.outline = canPlant ? outlines.green : outlines.gray;
    this.lab_state.text = i18nMgr.getCfgTxt(this.buttonKey);
  }

  private get buttonKey(): string {
    // The order counts: once the same seed is ruled out, a plantId means that something else grows
    // there. Only an empty plot gets a caption by its land.
    if (this.isGrowing) return 'plantui_004';
    if (this.plot!.plantId) return 'staffui_007';
    return this.plot!.blockId > LandIds.Guoyuan ? 'seedui_006' : 'seedui_007';
  }

  // Taps

  onClickPlant(): void {
    const { seed, plot } = this;
    // A request needs a seed, a single plot and a change: planting what already grows there would
    // do nothing new.
    if (!seed || !plot?.gridId || this.isGrowing) return;
    gd.map.outDoor.plots.sendPlatSeed(plot.blockId, plot.gridId, seed.id);
    if (gd.syslocal.isShowSeedTips(seed.id)) gd.syslocal.setlocalSeedTips(seed.id);
  }

  /** The farm has it: the map shows the rest. */
  private planted(msg: string | undefined): void {
    // A drag closes the sheet without a message, and then there is no toast.
    if (msg) PublicTool.showGameToast(msg);
    this.playHide();
  }

  clickshowseedUp(): void {
    // Without a seed there are no levels to show, and the tap doesn't even sound.
    if (!this.seed) return;
    this.audioClick();
    NodeMgr.instance.secondMutex.showSeedView(this.seed.id);
  }

  private pointAtButton(): void {
    const { Line_9, Line_18 } = GuideTask;
    const lesson = {
      target: this.btn_sure,
      words: [-220, 164],
      uiNames: ['UIPlant'],
      tap: () => this.onClickPlant(),
    } as const;
    // Both lessons point at the same button and differ in line and step. Once the first is taught
    // the second isn't tried, so they can't both claim the button.
    if (teach(this, { ...lesson, line: Line_9, step: Guide_Line9.L9_Plant })) return;
    if (gd.guide.targets.isl18Addtion())
      teach(this, { ...lesson, line: Line_18, step: Guide_Line18.L18_Plant });
  }
}
