import { PbResSprite } from '#cfw/PbResSprite';
import { Component, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { ingredientsOf } from '#game/restaurant/menus/ingredientsOf';
import { Strip } from '#kit';

/** More of them don't fit into a row. */
const most = 6;

/** What dishes need, side by side: the amount at hand and the amount needed. */
export class IngredientRow extends Component {
  @part() node_oringe!: Node;
  private readonly cells = new Strip(() => this.node_oringe);

  /** `isTaken`: the cook has it all already. */
  show(menuIds: readonly number[], isTaken: boolean): void {
    const needs = new Map<number, number>();
    for (const { id, num } of menuIds.flatMap(ingredientsOf)) needs.set(id, (needs.get(id) ?? 0) + num);
    this.cells.fill([...needs].slice(0, most), (cell, [id, need]) => {
      const product = gd.config.getProduct1(id);
      if (product) cell.child('img_icon')!.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(product.image_1));
      const stock = isTaken ? need : Math.min(need, gd.bag.getItemNum(id));
      cell.child('lab_num')!.get(Label)!.text = `${stock}/${need}`;
    });
  }
}
