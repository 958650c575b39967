import { BaseNode } from '#cfw/BaseNode';
import { type Node, part } from '#engine';
import { Strip } from '#kit';
import { PbStoreList } from './PbStoreList';

/** A page of goods: one kind below the other. */
export class StoreShelves extends BaseNode {
  @part() pb_list!: Node;

  private readonly store_list = new Strip(() => this.pb_list);

  /** Takes row ids by kind. */
  setInfo(kinds: readonly (readonly number[])[]): void {
    this.store_list.fillInSteps(this, kinds, (list, rows) => list.get(PbStoreList)!.setInfo(rows));
  }
}
