/*
 * Adds up the ingredients of several dishes and shows one cell for each product, up to the limit,
 * copied from a template. Only pictures are remembered between calls; amounts, colours and glow
 * are set anew each time, so `show` must be called again when the bag changes.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Component, colorFromHex, has, Label, type Node, type NodeDescription, node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemPicture } from '#game/interface/itemLook';
import { ingredientsOf } from '#game/restaurant/menus/ingredientsOf';
import { icon, label, picture, row, Strip, template } from '#kit';

/** More of them don't fit into a row. */
const most = 6;

const enough = colorFromHex('#897560');
const tooFew = colorFromHex('#ff8a00');

/** What dishes need, side by side: the amount at hand and the amount needed. */
export class IngredientRow extends Component {
  @part() node_oringe!: Node;
  private readonly cells = new Strip(() => this.node_oringe);
  /** The products whose pictures are there. */
  private shown: number[] = [];

  /** `isTaken`: the cook has it all already. */
  show(menuIds: readonly number[], isTaken = false): void {
    // One entry per product, in the order of first appearance: dishes that need 2 and 3 of the
    // same one give a single cell with 5.
    const needs = new Map<number, number>();
    for (const { id, num } of menuIds.flatMap(ingredientsOf)) needs.set(id, (needs.get(id) ?? 0) + num);
    this.cells.fill([...needs].slice(0, most), (cell, [id, need], index) => {
      // Never shows more than is needed: with 5 needed, a stock of 9 reads "5/5" and a stock of 3
      // reads "3/5", with glow and in orange.
      const stock = isTaken ? need : Math.min(need, gd.bag.getItemNum(id));
      const count = cell.child('lab_num')!.get(Label)!;
      // Cells are reused by position, so the picture is loaded only if another product now stands
      // there.
      if (this.shown[index] !== id) this.drawProduct(cell, id);
      this.shown[index] = id;
      cell.child('img_bg')!.active = stock < need;
      count.text = `${stock}/${need}`;
      count.color = stock < need ? tooFew : enough;
    });
  }

  private drawProduct(cell: Node, id: number): void {
    cell.child('img_icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
  }
}

/**
 * Six cells of 50 with five gaps of 4 take 320 of the 324, which is where the limit of six comes
 * from.
 */
export const ingredientRow = (name: string, x: number, y: number): NodeDescription =>
  node(
    name,
    { x, y, size: [324, 76] },
    has(IngredientRow),
    row(
      '',
      { size: [324, 76], gap: 4, align: 0 },
      template(
        'node_oringe',
        { size: [50, 76] },
        picture('img_bg', 'theme/glow', { y: 12, size: [64, 64] }),
        icon('img_icon', { y: 12, size: [46, 46] }),
        label('lab_num', { y: -26, size: [50, 24], style: 'small' }),
      ),
    ),
  );
