/*
 * Fills one shelf with its title, its items and the cover that hides them until the player has
 * enough stars. The first row speaks for all, giving both title and kind, so rows must not be
 * empty or mixed.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { _storeType } from '#game/data/StoreData';
import { itemName } from '#game/interface/itemLook';
import { Strip } from '#kit';
import { PbStoreItem } from './PbStoreItem';

/** Where the goods begin, below their title. */
export const shelfTop = 66;

/** The goods of one kind, by their amount. Gold for diamonds takes some stars. */
export class PbStoreList extends BaseNode {
  @part(Label) lab_title!: Label;
  @part() node_list!: Node;
  @part() pb_item!: Node;
  @part() node_mask!: Node;
  @part(Label) lab_stars!: Label;

  private readonly cells = new Strip(() => this.pb_item);

  setInfo(rows: readonly number[]): void {
    const { goods, name } = gd.config.store[rows[0]!]!;
    const { storeExchangeGold } = gd.config.gameConfig;
    this.lab_title.text = itemName(goods);
    this.lab_stars.text = String(storeExchangeGold);
    // Only the Exchange_zz shelf can be covered, and exactly storeExchangeGold stars uncover it.
    this.node_mask.active = name === _storeType.Exchange_zz && gd.player.stars < storeExchangeGold;
    this.cells.fill(rows, (cell, row) => cell.get(PbStoreItem)!.setItem(row));
    // Must follow the filling, which decides the list's height: a list of 538 makes the shelf 604
    // high.
    this.node.height = shelfTop + this.node_list.height;
  }
}
