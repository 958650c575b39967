import { BaseComponent } from '#cfw/BaseComponent';
import { Label, part, parts } from '#engine';
import type { Prize } from '#game/data/player/Lotteries';
import { XXLrewardItemUI } from './XXLrewardItemUI';

/** Cells in one of three rows. */
export const rowLength = 5;

/** Seconds from one new reward to the next. */
const popPause = 0.08;

/** How many stand in the upper row, so that the two below are full, or the middle one is alone. */
function inUpperRow(count: number): number {
  if (count <= rowLength) return 0;
  return count < 3 * rowLength ? count % rowLength : rowLength;
}

/** What a game has won, in one row or in three. */
export class RewardRows extends BaseComponent {
  @parts(XXLrewardItemUI) r!: XXLrewardItemUI[];
  /** Says that nothing was won. */
  @part(Label, { optional: true }) lblNone?: Label;

  private seen = 0;

  /** What is new pops up, one after the other. */
  freshRewards(rewards: readonly Prize[]): void {
    if (this.lblNone) this.lblNone.node.active = rewards.length === 0;
    const hasRows = this.r.length > rowLength;
    const upper = hasRows ? inUpperRow(rewards.length) : rewards.length;
    this.r.forEach((cell, slot) => {
      const isBelow = hasRows && slot >= rowLength;
      const index = isBelow ? slot - rowLength + upper : slot;
      const reward = isBelow || slot < upper ? rewards[index] : undefined;
      cell.freshRewardByData(reward);
      if (reward && index >= this.seen) cell.popUp((index - this.seen) * popPause);
    });
    this.seen = rewards.length;
  }
}
