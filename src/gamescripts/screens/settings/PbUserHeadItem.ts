/*
 * Draws one picture of the head list and hands a tap on it to the panel around the list, which
 * alone keeps the choice and redraws the cells.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { type Node, part, Sprite } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { UIChangeHeads } from './UIChangeHeads';

/** One of the heads to choose from. */
export class PbUserHeadItem extends CTableViewCell<string> {
  @part(Sprite) sprHead!: Sprite;
  @part() nSelectd!: Node;

  private get picker(): UIChangeHeads {
    // Two levels up from the list's node must be the panel's own node; another layer between them
    // breaks this lookup.
    return this.tbview!.node.parent!.parent!.get(UIChangeHeads)!;
  }

  override reload(_index: number, head: string): void {
    this.sprHead.picture = NodeMgr.instance.getServerDefaultHeadSprf(head) ?? null;
    this.nSelectd.active = this.picker.isChosen(head);
  }

  onClickSelected(): void {
    this.picker.choose(this.curData!);
  }
}
