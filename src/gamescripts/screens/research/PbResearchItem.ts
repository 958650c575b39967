/*
 * Draws one product with its stock and its mark, and puts it into the attempt or takes it out on a
 * click. The bag holds the choice; the cell only mirrors it. News redraw just the part concerned,
 * the mark after a reset and the count after an attempt, so the list needn't be filled again.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import type { ItemVo } from '#game/data/bag/ItemVo';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { itemName, itemPicture } from '#game/interface/itemLook';

/** A product that could belong into a recipe. */
export class PbResearchItem extends CTableViewCell<ItemVo> {
  @part(Label) lab_num!: Label;
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() img_select!: Node;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // Both redraws read `curData.id`, which an unfilled cell doesn't have.
      if (!this.curData) return;
      if (code === eEventMapBag.ResetResearchSelect) this.freshMark();
      else if (code === eEventMapBag.RspResearchEnd) this.freshNum();
    });
  }

  override reload(_index: number, { id }: ItemVo): void {
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    this.freshNum();
    this.freshMark();
  }

  private freshNum(): void {
    this.lab_num.text = String(gd.bag.getItemNum(this.curData!.id));
  }

  private freshMark(): void {
    this.img_select.active = gd.bag.research.isSelectItem(this.curData!.id);
  }

  /** Into the next slot, or out again. */
  onClick(): void {
    if (!gd.bag.research.checkCanUse()) return;
    gd.bag.research.setSelectResearchInfo(this.curData!.id);
    // `UIResearch` redraws the slots on this news. The cells don't listen to it, which is why this
    // one redraws its own mark afterwards.
    tellScreens(eEventMapBag.FreshResearchSelect);
    this.freshMark();
  }
}
