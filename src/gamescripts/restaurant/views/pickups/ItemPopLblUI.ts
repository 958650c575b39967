/*
 * Writes an amount with a plus sign, lets it rise and then hands the node back to its pool.
 */
import { by, call, Label, part, tween } from '#engine';
import { mapNodePoolKey } from '#game/definitions/farmDefine';
import { mapNodePool } from '#game/maps/mapNodePool';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';

const rise = 50;

/** The tip that somebody got, over the head. */
export class ItemPopLblUI extends BaseMapItem {
  @part(Label) lblShow!: Label;

  setNum(amount: number): void {
    this.lblShow.text = `+${amount}`;
  }

  playUpTween(): void {
    // The rise is relative: from y 20 it ends at 70. A node from the pool must therefore be placed
    // again before this runs.
    tween(
      this.node,
      by(1, { y: rise }, 'sineOut'),
      call(() => mapNodePool.inst.pushNodeByKey(mapNodePoolKey.popItemLblPrefab, this.node)),
    );
  }
}
