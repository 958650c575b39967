import type { Account } from '../account';
import { type Good, numbersOf } from '../cells';
import type { Content } from '../environment';
import type { Turn } from '../turn';
import type { Plot } from './lands';

interface Outputs {
  product_1: number;
  value_1: number;
  product_2: number;
  value_2: number;
  product_3: number;
  value_3: number;
}

/** What one harvest, or one unit under the millstone, gives. */
export const outputsOf = (row: Outputs): Good[] =>
  [
    { id: row.product_1, num: row.value_1 },
    { id: row.product_2, num: row.value_2 },
    { id: row.product_3, num: row.value_3 },
  ].filter(({ id, num }) => id && num);

/** What a seed has gained by one of its levels. */
function gained({ tables }: Content, seed: number, track: 'pLevel' | 'tLevel', level = 0): number {
  const ladder = tables.upgradeSeed.get(seed);
  const cell = ladder?.[`${track}_${level}` as keyof typeof ladder] ?? '';
  return numbersOf(cell)[0] ?? 0;
}

/** What a plot with this seed gives. */
export function harvestOf({ bag }: Account, content: Content, seed: number): Good[] {
  const more = gained(content, seed, 'pLevel', bag.goods[seed]?.pLv);
  return outputsOf(content.tables.seed.get(seed)!).map(({ id, num }) => ({ id, num: num + more }));
}

/** Puts a seed into the ground: it begins to grow. */
export function sow({ account, env, now }: Turn, plot: Plot, seed: number): void {
  const saved = gained(env, seed, 'tLevel', account.bag.goods[seed]?.tLv);
  const time = Math.max(1, env.tables.seed.get(seed)!.time - saved);
  Object.assign(plot, { seed, planted: now, ripe: now + time });
}

export const isRipe = ({ seed, ripe }: Plot, now: number): boolean => seed > 0 && ripe <= now;

/** Cuts what is ripe; the same seed grows again. */
export function reap(turn: Turn, plot: Plot): Good[] {
  const goods = harvestOf(turn.account, turn.env, plot.seed);
  sow(turn, plot, plot.seed);
  return goods;
}
