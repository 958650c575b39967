/*
 * Shows one dish of a set meal with its ingredients, and lets the shade follow the cooking from
 * then on.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbResSprite } from '#cfw/PbResSprite';
import { part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemPicture } from '#game/interface/itemLook';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import { IngredientRow } from '#game/screens/shared/IngredientRow';
import { cookingLeft } from './cookingLeft';

/** A dish of an unfolded set meal. */
export class PbSubOrderItem extends BaseNode {
  @part(PbResSprite) img_icon_menu!: PbResSprite;
  @part(IngredientRow) needs!: IngredientRow;
  @part(Sprite) img_mask!: Sprite;

  private dish: SubOrder | undefined;

  setItem(hid: string): void {
    this.dish = gd.room.orders.getSubOrderByHid(hid);
    // A dish that can't be found falls back to menu 0, and its shade stays on.
    const menuId = this.dish?.menuId ?? 0;
    this.img_icon_menu.freshRes(itemPicture(menuId));
    this.needs.show([menuId], true);
    this.scheduleUpdate();
  }

  override scheduleUpdate(): void {
    this.img_mask.node.active = !this.dish?.isCooked;
    // An undefined share keeps the previous fill, as in the row of the whole order.
    this.img_mask.fill = cookingLeft(this.dish) ?? this.img_mask.fill;
  }
}
