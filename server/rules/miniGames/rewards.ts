import { eCurrencyId } from '#content/tables/goods/ids';
import { match3, merge2 } from '#content/tables/settings/miniGames';
import type { Turn } from '#server/rules/turn';
import type { Reward } from './game';

/** More don't fit into the fruit game's box. */
const mostGifts = 15;

/** Gifts that the fruit game's points have earned beyond those that were given. */
export function newGifts(turn: Turn, land: number, score: number, given: number): Reward[] {
  const earned = Math.min(mostGifts, Math.floor(score / merge2.score_step));
  return Array.from({ length: Math.max(0, earned - given) }, () => drawGift(turn, land));
}

function drawGift({ account, env }: Turn, land: number): Reward {
  const pick = <Entry>(list: readonly Entry[]): Entry => list[Math.floor(env.random() * list.length)]!;
  const gift = pick(merge2.reward);
  if (gift.item === undefined) {
    const products = env.tables.product_1.rows.filter(({ productId }) => landOf(productId) === land);
    return { gid: pick(products).productId, count: gift.mul };
  }
  const times = gift.item === eCurrencyId.Gold ? Math.max(1, account.player.stars) : 1;
  return { gid: gift.item, count: gift.mul * times };
}

/** The land that a product grows on stands in its id. */
const landOf = (product: number): number => Math.floor(product / 10_000) - 30_000;

/** What the high pieces of match-3 pay, by the content's formulas. */
export function boardRewards({ account }: Turn, pieces: readonly number[]): Reward[] {
  const { reward5, reward6, reward7, reward8 } = match3.reward;
  const sums = new Map<number, number>();
  for (const [kind, formulas] of [reward5, reward6, reward7, reward8].entries()) {
    for (const { item, value } of formulas) {
      const count = product(value, { star: account.player.stars, number: pieces[kind]! });
      sums.set(item, (sums.get(item) ?? 0) + count);
    }
  }
  return listed(sums);
}

/** Reads a product such as "star*10*number". */
function product(formula: string, values: Record<string, number>): number {
  return formula.split('*').reduce((total, factor) => total * (values[factor] ?? Number(factor)), 1);
}

export function tileRewards({ account }: Turn, score: number): Reward[] {
  return listed(
    new Map([
      [eCurrencyId.Gold, Math.floor((account.player.stars * score) / 10)],
      [eCurrencyId.Diamond, Math.floor(score / 100)],
    ]),
  );
}

const listed = (sums: ReadonlyMap<number, number>): Reward[] =>
  [...sums].map(([gid, count]) => ({ gid, count })).filter(({ count }) => count > 0);
