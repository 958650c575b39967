import { BaseNode } from '#cfw/BaseNode';
import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { call, Label, type Node, part, to, together, tween, view, wait } from '#engine';
import type { Good } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { Strip } from '#kit';

/** Where the rows begin above the middle, as a share of the screen's height, and their distance from there. */
const height = 0.37;
const topMargin = 30;
const _spaceY = 5;

/** Seconds from one row to the next, until a row is in its place, and in full view. */
const rhythm = 0.15;
const slide = 0.3;
const stay = 0.5;

interface Gain {
  id: number;
  amount: number | string;
}

/** What the player has got: a row for each item, one after another. */
export class PbStartsChange extends BaseNode {
  @part() node_item!: Node;
  private readonly rows = new Strip(() => this.node_item);

  showToast(amount: number | string, id: number): void {
    this.float([{ id, amount }]);
  }

  showRewards(goods: readonly Good[]): void {
    this.float(goods.map(({ id, num }) => ({ id, amount: num })));
  }

  private float(gains: readonly Gain[]): void {
    this.node.place(0, view.height * height);
    this.rows.fill(gains, (row, { id, amount }) => {
      row.find('icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      row.find('lab_up')!.get(Label)!.text = `+${amount}`;
    });
    const { cells } = this.rows;
    const step = this.node_item.height + _spaceY;
    // Fewer rows begin in the third place.
    const start = -topMargin - Math.max(cells.length - 1, 2) * step;
    cells.forEach((row, index) => {
      row.opacity = 0;
      row.place(0, start);
      const arrive = to<Node>(slide, { y: -topMargin - index * step });
      tween(row, wait(index * rhythm), together(to<Node>(rhythm, { opacity: 255 }), arrive));
    });
    tween(
      this.node,
      wait(cells.length * rhythm + stay),
      call(() => PoolMgr.instance.putNode(this.node)),
    );
  }
}
