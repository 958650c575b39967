/*
 * Fills one row of the drink list. The table passes a DrinkStock to reload, which takes price and
 * time from the menu config and writes them beside name, picture and count.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemName, itemPicture } from '#game/interface/itemLook';
import type { DrinkStock } from './DrinkProUI';

/** A drink, and how many cups of it are ready. */
export class DrinkProItemUI extends CTableViewCell<DrinkStock> {
  @part(Label) lblTitle!: Label;
  @part(Label) lblSpendMoney!: Label;
  @part(Label) lblCount!: Label;
  @part(Label) lblTime!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;

  override reload(_index: number, { menuId, count }: DrinkStock): void {
    // The id must have a row in menu_1, or the destructuring throws.
    const { price, time } = gd.config.menu_1[menuId]!;
    this.lblTitle.text = itemName(menuId);
    this.lblCount.text = `x${count}`;
    this.lblSpendMoney.text = String(price);
    this.lblTime.text = `${time}s`;
    this.img_icon.freshRes(itemPicture(menuId));
  }
}
