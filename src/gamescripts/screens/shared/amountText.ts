import { percent } from './percent';

/** Values below 1 are shares: 0.15 is "15%", but 40 is "40". */
export const amountText = (value: number): string => (value < 1 ? percent(value) : String(value));
