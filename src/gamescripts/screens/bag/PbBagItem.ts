/*
 * Draws one cell of the bag from an item id and opens the matching details on a tap. What kind the
 * item is decides where its count comes from, which marks appear and which window opens.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture, knownName } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';

const { Seed, Other, Menu } = GameMacro.ItemType;

/** Something in the bag. */
export class PbBagItem extends CTableViewCell<number> {
  @part(Label) lab_num!: Label;
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_max!: Node;
  /** How good an incomplete recipe is: S, A or B. */
  @part() level_sp!: Node;
  @part(Label) lab_level!: Label;

  /**
   * Reads `curData`, not an argument, so the cell must have its id before `reload` or `onClick`
   * runs. The id needs a package entry in config.
   */
  private get kind(): number {
    return gd.config.getPackageItem(this.curData!)!.itemType;
  }

  override reload(_index: number, id: number): void {
    const { bag, config } = gd;
    const { kind } = this;
    const isRecipe = kind === Menu;
    // Recipes are counted in the research map, where a missing entry means 0; other items are
    // counted in the bag.
    const count = isRecipe ? (bag.research.researchMenusMap[id]?.num ?? 0) : bag.getItemNum(id);
    this.lab_name.text = knownName(id);
    this.lab_num.node.active = kind !== Seed;
    this.lab_num.text = Functions.changeNumberToKMB(count);
    this.img_icon.freshRes(itemPicture(id));
    // Seeds and recipes never get the full mark.
    this.node_max.active = kind !== Seed && !isRecipe && bag.itemIsMax(id, bag.getItemMaxValue(id));
    this.level_sp.active = isRecipe;
    // An id without a drink entry clears the text, so a reused cell doesn't keep an old level.
    this.lab_level.text = config.kobuDrink[id]?.level ?? '';
  }

  /** Props say where they are used, everything else what it is. */
  onClick(): void {
    const { secondMutex } = NodeMgr.instance;
    const id = this.curData!;
    // Only this kind opens the window with a way to its use; the other kinds get a view placed at
    // the cell.
    if (this.kind === Other) {
      GameAudioMgr.playClick();
      secondMutex.showBagItem(id);
    } else secondMutex.showItemView(id, this.toCenterVec(this.node));
  }
}
