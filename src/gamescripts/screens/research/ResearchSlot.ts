/*
 * Draws one ingredient slot from the recipe on the table and the player's choice, both read from
 * the bag at each call. It listens to nothing, so the caller has to call `show` again after a
 * change. Of three pictures one is visible: what was put in, what is known of the ingredient, or
 * the sign for an unknown one.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Component, colorFromHex, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eMatrialState } from '#game/definitions/eMatrialState';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture } from '#game/interface/itemLook';

const enough = colorFromHex('#8e6544');
const tooFew = colorFromHex('#ff661b');
/** A known ingredient that isn't put in yet is pale. */
const pale = 90;
const { sketch, know } = eMatrialState;

/** A place for an ingredient on the laboratory's table: what lies there, or what is known of what belongs there. */
export class ResearchSlot extends Component {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(PbResSprite) img_status!: PbResSprite;
  @part() img_no!: Node;
  @part(Label) lab_name!: Label;
  @part() img_select!: Node;

  /** `isNext`: the next ingredient goes here. */
  show(slot: number, isNext: boolean): void {
    const { researchMenusMap, selectResearchMenuId, selectResearchInfo } = gd.bag.research;
    const recipe = researchMenusMap[selectResearchMenuId ?? 0];
    const need = recipe?.counts[slot];
    // A recipe with 4 ingredients hides the slots 4 and 5; without a recipe all of them hide.
    this.node.active = need !== undefined;
    if (!recipe || need === undefined) return;
    // 0 stands for an empty slot.
    const put = selectResearchInfo[slot]!;
    const state = recipe.states[slot];
    const isSeen = state === sketch || state === know;
    this.img_icon.node.active = put > 0;
    this.img_status.node.active = !put && isSeen;
    this.img_no.active = !put && !isSeen;
    this.img_select.active = isNext;
    if (put) this.img_icon.freshRes(itemPicture(put));
    else if (isSeen) {
      const id = recipe.products[slot]!;
      const outline = GameMacro.resIconUrl(gd.config.getProduct1(id)!.image_2);
      this.img_status.freshRes(state === sketch ? outline : itemPicture(id));
      // An outline is drawn at full strength, while the real picture of a known ingredient gets 90
      // of 255, so it isn't mistaken for one that was put in.
      this.img_status.node.opacity = state === sketch ? 255 : pale;
    }
    // Stock is capped at the need. For a need of 3, a stock of 10 reads 3/3 and a stock of 1 reads
    // 1/3 in the warning colour; an empty slot reads 0/3 in the usual colour.
    const stock = put ? Math.min(need, gd.bag.getItemNum(put)) : 0;
    this.lab_name.text = `${stock}/${need}`;
    this.lab_name.color = put && stock < need ? tooFew : enough;
  }
}
