/*
 * Lists the sources in `adsicon` that may be shown now, next to a fixed way to the privileges.
 * `SourceRows` draws the rows, and both kinds of click leave through `leaveFor`.
 */
import { BaseNode } from '#cfw/BaseNode';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { SourceRows } from '#game/interface/popups/resources/SourceRows';
import { isshowItem } from '#game/interface/popups/resources/sources';
import { leaveFor } from './leaveFor';

/** Every place that yields something, and the privileges. */
export class PbPartProp extends BaseNode {
  @part() node_item!: Node;

  private readonly rows = new SourceRows(this, () => this.node_item);

  setInfo(): void {
    this.rows.fill(Object.values(gd.config.adsicon).filter(({ id }) => isshowItem(id)));
  }

  clickGo(_touch: unknown, target: string): void {
    // The target arrives as text and has to be a number again for `leaveFor`.
    leaveFor(Number(target));
  }

  clickprivilege(): void {
    leaveFor(() => NodeMgr.instance.firstMutex.showPrivilege());
  }
}
