/*
 * Shows what was picked up and floats it away. `setNum` derives text, outline, icon and position
 * from the amount and the item; `playUpTween` then lifts the node and returns it to a pool. As a
 * pooled node may have shown another item before, `setNum` sets each of these again.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { by, call, colorFromHex, Label, part, tween } from '#engine';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { mapNodePoolKey, spItemId } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import { mapNodePool } from '#game/maps/mapNodePool';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';

const outline = colorFromHex('#58893B');
const lanternOutline = colorFromHex('#db5b42');

const rise = 75;

/** How far the amount stands beside the picture of what it counts; gold flies by itself. */
const besideIcon = 10;

/** "+120" over the place where something was picked up. */
export class popLblUI extends BaseMapItem {
  @part(Label) lblShow!: Label;
  @part(PbResSprite) icon!: PbResSprite;

  setNum(amount: number, itemId: number = eCurrencyId.Gold): void {
    this.lblShow.text = `+${amount}`;
    this.lblShow.outline = itemId === spItemId.ITEM_DENGLONG ? lanternOutline : outline;
    const isGold = itemId === eCurrencyId.Gold;
    this.icon.node.active = !isGold;
    // Without an icon the amount stands at 0; with one it moves to 10 to make room.
    this.lblShow.node.x = isGold ? 0 : besideIcon;
    if (!isGold) this.icon.freshRes(itemPicture(itemId));
  }

  /**
   * The key must name the pool the node came from, or it ends up among nodes of another kind.
   */
  playUpTween(poolKey = mapNodePoolKey.popLblPrefab): void {
    tween(
      this.node,
      by(1, { y: rise }, 'sineOut'),
      call(() => mapNodePool.inst.pushNodeByKey(poolKey, this.node)),
    );
  }
}
