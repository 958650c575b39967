import type { Node } from '#engine';

/** What the device remembers of a bar's buttons. */
interface Seen {
  isNew(index: number): boolean;
  open(index: number): void;
}

/**
 * The buttons of a bar. Each comes when the player has got that far. It is marked as new until it is first tapped, and
 * later by a red dot whenever there is something to do behind it.
 */
export class BarButtons {
  constructor(
    private readonly nodes: readonly Node[],
    private readonly seen: Seen,
  ) {}

  show(index: number, isShown: boolean): void {
    const button = this.nodes[index]!;
    button.active = isShown;
    button.child('node_new')!.active = this.seen.isNew(index);
  }

  mark(index: number, hasNews: boolean): void {
    this.nodes[index]!.child('red')!.active = hasNews && !this.seen.isNew(index);
  }

  isMarked(index: number): boolean {
    const button = this.nodes[index]!;
    return button.active && button.child('red')!.active;
  }

  /** The player has tapped it. */
  open(index: number): void {
    this.nodes[index]!.child('node_new')!.active = false;
    this.seen.open(index);
  }
}
