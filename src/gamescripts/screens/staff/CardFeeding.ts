/** Seconds under the finger until cards follow by themselves, and from one batch to the next. */
const holdTime = 0.12;
const batchTime = 0.1;
const largestBatch = 10;

/** What a finger on the button of the cards does: a tap feeds one of them, and who holds on feeds ever more. */
export class CardFeeding {
  private isHeld = false;
  private left = 0;
  private batch = 1;

  constructor(
    private readonly feed: (cards: number) => void,
    private readonly done: () => void,
  ) {}

  begin(): void {
    this.isHeld = true;
    this.left = holdTime;
    this.batch = 1;
  }

  /** In each frame. */
  step(seconds: number): void {
    if (!this.isHeld) return;
    this.left -= seconds;
    if (this.left > 0) return;
    this.left = batchTime;
    this.batch = Math.min(this.batch + 1, largestBatch);
    this.feed(this.batch);
  }

  /** Tells whether there was anything to end. */
  lift(): boolean {
    if (!this.isHeld) return false;
    this.feed(1);
    return this.cancel();
  }

  cancel(): boolean {
    if (!this.isHeld) return false;
    this.isHeld = false;
    this.done();
    return true;
  }
}
