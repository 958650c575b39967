/** How much of the time between two moments has passed, from 0 to 1. */
export const elapsedShare = (now: number, start: number, end: number): number =>
  end > start ? Math.min(1, Math.max(0, (now - start) / (end - start))) : 1;
