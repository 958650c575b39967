/*
 * Fills a strip of cells with goods, a picture and a shortened amount in each.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import type { Good } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { Strip } from '#kit';

/** Goods side by side. */
export class PbTaskAward extends BaseNode {
  @part() node_item!: Node;

  /**
   * Given as a function, so that node_item is looked up on use and not while the object is being
   * built.
   */
  private readonly cells = new Strip(() => this.node_item);

  fill(goods: readonly Good[]): void {
    // The template must have children named icon and lab.
    this.cells.fill(goods, (cell, { id, num }) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab')!.get(Label)!.text = `X${Functions.changeNumberToKMB(num)}`;
    });
  }
}
