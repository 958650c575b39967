import { yieldsOf } from '#content/tables/farm/yields';
import type { Account } from '#server/rules/account';
import { type Good, numbersOf } from '#server/rules/cells';
import type { Content } from '#server/rules/environment';
import type { Turn } from '#server/rules/turn';
import type { Plot } from './lands';

/** What a seed has gained by one of its levels. */
function gained({ tables }: Content, seed: number, track: 'pLevel' | 'tLevel', level = 0): number {
  const ladder = tables.upgradeSeed.get(seed);
  const cell = ladder?.[`${track}_${level}` as keyof typeof ladder] ?? '';
  return numbersOf(cell)[0] ?? 0;
}

/** What a plot with this seed gives. */
export function harvestOf({ bag }: Account, content: Content, seed: number): Good[] {
  const more = gained(content, seed, 'pLevel', bag.goods[seed]?.pLv);
  return yieldsOf(content.tables.seed.get(seed)!).map(({ id, num }) => ({ id, num: num + more }));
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
