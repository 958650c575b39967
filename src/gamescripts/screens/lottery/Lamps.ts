import { BaseNode } from '#cfw/BaseNode';
import { type Node, part } from '#engine';

/** Seconds between two changes, at rest and while the wheel turns. */
const calm = 0.6;
const excited = 0.15;

/** The lamps around the wheel: every other one is lit, in turn. */
export class Lamps extends BaseNode {
  @part() lampsA!: Node;
  @part() lampsB!: Node;

  private readonly change = (): void => {
    this.lampsA.active = !this.lampsA.active;
    this.lampsB.active = !this.lampsA.active;
  };

  blink(isExcited: boolean): void {
    this.cancel(this.change);
    this.every(isExcited ? excited : calm, this.change);
  }
}
