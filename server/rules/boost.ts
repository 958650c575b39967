import type { Good } from './cells';
import type { Turn } from './turn';
import { payByVideo } from './videos';

/** Goods that a rewarded video has increased by a share, 1 for twice as many. */
export function boostByVideo(turn: Turn, goods: readonly Good[], share: number, transId: string): Good[] {
  payByVideo(turn, transId);
  return goods.map(({ id, num }) => ({ id, num: Math.floor(num * (1 + share)) }));
}
