import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import type { ItemVo } from '#game/data/bag/ItemVo';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { type CellLesson, teachCell } from '#game/screens/shared/cellLessons';
import { SeedDrag } from './SeedDrag';

const { Line_9, Line_18 } = GameMacro.GuideTask;
const { L9_Select } = GameMacro.Guide_Line9;
const { L18_Select } = GameMacro.Guide_Line18;

export interface PlantEntry {
  /** The land, and the plot on it; none where the seed may be dropped on any. */
  blockId: number;
  gridId: number | undefined;
  data: ItemVo;
  /** It grows on the plot. */
  isPlant: boolean;
  isChosen: boolean;
}

const lessons: readonly CellLesson[] = [
  { line: Line_9, step: L9_Select, target: () => gd.guide.targets.getL9ProductId },
  {
    line: Line_18,
    step: L18_Select,
    isItsTask: () => gd.guide.targets.isl18Addtion(),
    target: () => gd.guide.targets.getL18RoleId,
  },
];

/** How far above the seed the words of the tutorial stand, in the middle of the screen. */
const wordsAbove = 244;

/** A seed that can be planted. */
export class PbPlantItem extends CTableViewCell<PlantEntry> {
  /** As usual, and chosen. */
  @prop bgimgs: Picture[] = [];
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_select!: Node;
  /** On how many plots it grows. */
  @part(Label) lab_num!: Label;

  private readonly drag = new SeedDrag(this);

  override onDisable(): void {
    super.onDisable();
    this.drag.listen(false);
  }

  override reload(_index: number, { data, isPlant, isChosen, blockId, gridId }: PlantEntry): void {
    const plots = gd.map.outDoor.getLandArea(blockId)?.getHadPlantIdNum(data.id) ?? 0;
    this.lab_name.text = itemName(data.id);
    this.img_icon.freshRes(itemPicture(data.id));
    this.node_select.active = isPlant;
    this.lab_num.text = String(plots);
    this.lab_num.node.parent!.active = plots > 0;
    this.get(Sprite)!.picture = this.bgimgs[isChosen ? 1 : 0]!;
    this.drag.listen(!gridId);
  }

  onClick(): void {
    if (this.curData?.gridId) tellScreens(eEventMapBag.FreshPlantItem, { info: this.curData.data });
  }

  override scrollEnd(): void {
    if (!this.curData || NodeMgr.instance.mainMutex.isGuideShowing()) return;
    const words = [-this.toCenterVec(this.node).x, wordsAbove] as const;
    teachCell(this, this.curData.data.id, lessons, ['UIPlant'], () => this.onClick(), words);
  }
}
