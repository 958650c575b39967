/*
 * Fills one row of the award list with a dish's picture, its name and the number of times it was
 * lent.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import type { MutualItem } from '#game/definitions/MutualItem';
import { itemName, itemPicture } from '#game/interface/itemLook';

/** A dish that was borrowed, and by how many. */
export class PbHelpAwardItem extends CTableViewCell<MutualItem> {
  @part(Label) lab_num!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_menuName!: Label;

  override reload(_index: number, { menuId, userNum }: MutualItem): void {
    this.img_icon.freshRes(itemPicture(menuId));
    this.lab_menuName.text = itemName(menuId);
    // Number and text are joined without a space, so a `userNum` of 3 puts `3` directly before the
    // `layout_borrowed` text.
    this.lab_num.text = `${userNum}${i18nMgr.getCfgTxt('layout_borrowed')}`;
  }
}
