import { clamp } from '#engine';

/** How much of the time between two moments has passed, from 0 to 1. */
export const elapsedShare = (now: number, start: number, end: number): number =>
  end > start ? clamp((now - start) / (end - start), 0, 1) : 1;
