import { income } from '#content/tables/balance';
import { eCurrencyId } from '#content/tables/goods/ids';
import { match3, merge2 } from '#content/tables/settings/miniGames';
import type { Turn } from '#server/rules/turn';
import type { Reward } from './game';

/** More don't fit into the fruit game's box. */
const mostGifts = 15;

/** What the restaurant earns in so many minutes is the most that a gift of gold, or a whole round, can pay. */
const mostMinutes = { gift: 2, round: 10 };
/** Of anything else a round pays so many pieces at most. */
const mostPieces = 150;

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
  if (gift.item !== eCurrencyId.Gold) return { gid: gift.item, count: gift.mul };
  const { stars } = account.player;
  return { gid: gift.item, count: Math.min(gift.mul * stars, mostMinutes.gift * income(stars)) };
}

/** The land that a product grows on stands in its id. */
const landOf = (product: number): number => Math.floor(product / 10_000) - 30_000;

/** What the high pieces of match-3 pay, by the content's formulas. */
export function boardRewards({ account }: Turn, pieces: readonly number[]): Reward[] {
  const { stars } = account.player;
  const { reward5, reward6, reward7, reward8 } = match3.reward;
  const sums = new Map<number, number>();
  for (const [kind, formulas] of [reward5, reward6, reward7, reward8].entries()) {
    for (const { item, value } of formulas) {
      const count = product(value, { star: stars, number: pieces[kind]! });
      sums.set(item, (sums.get(item) ?? 0) + count);
    }
  }
  return listed(stars, sums);
}

/** Reads a product such as "star*10*number". */
function product(formula: string, values: Record<string, number>): number {
  return formula.split('*').reduce((total, factor) => total * (values[factor] ?? Number(factor)), 1);
}

export function tileRewards({ account }: Turn, score: number): Reward[] {
  const { stars } = account.player;
  return listed(
    stars,
    new Map([
      [eCurrencyId.Gold, (stars * score) / 10],
      [eCurrencyId.Diamond, Math.floor(score / 100)],
    ]),
  );
}

function listed(stars: number, sums: ReadonlyMap<number, number>): Reward[] {
  const mostGold = mostMinutes.round * income(stars);
  return [...sums]
    .map(([gid, sum]) => ({
      gid,
      count: gid === eCurrencyId.Gold ? towards(mostGold, sum) : Math.min(mostPieces, sum),
    }))
    .filter(({ count }) => count > 0);
}

/** Grows with a sum, so that a better round always pays more, but never beyond the most. */
const towards = (most: number, sum: number): number => Math.floor((most * sum) / (sum + most));
