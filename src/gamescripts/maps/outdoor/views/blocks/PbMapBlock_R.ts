import { type Node, part } from '#engine';
import { PbMapBlock_StBase } from './PbMapBlock_StBase';

/** A plot for what climbs. */
export class PbMapBlock_R extends PbMapBlock_StBase {
  /** What it climbs on. */
  @part() nRatton!: Node;

  protected override _freshLocked(): void {
    super._freshLocked();
    this.nRatton.active = !!this.blockInfo?.isUnlock;
  }
}
