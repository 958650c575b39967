import { itemKind } from '#content/tables/goods/item';
import type { LotteryInfo } from '#protocol';
import { type Good, goodsOf, numbersOf } from './cells';
import type { Content } from './environment';
import { owns } from './restaurant';
import type { Turn } from './turn';

// What the lucky wheel and the television lottery give.

interface Chance {
  weight: number;
  id: number;
  num: number;
  /** Pieces more for each of the player's stars. */
  perStar: number;
  /** What a video adds, as a share; only currencies can be increased. */
  share: number;
}

export interface Prize {
  /** What the player gets. */
  good: Good;
  /** What the draw shows: for something that the player has already, the piece itself with the amount paid instead. */
  info: LotteryInfo;
  share: number;
}

/** `item.get` of what only the television gives, and the weight that all of it shares. */
const BY_TELEVISION = 3;
const WEIGHT_OF_TELEVISION = 600;

/** The kinds that the television has room for on its screen. */
const televised: readonly number[] = [itemKind.currency, itemKind.menu, itemKind.research];

export function wheelChances({ tables }: Content): Chance[] {
  return tables.luckyGift.rows.map((row) => ({
    weight: row.weight,
    id: row.para,
    num: row.value,
    perStar: row.mulStar,
    share: row.ad,
  }));
}

/** Money, menus and recipes as on the wheel, and what can be had nowhere else. */
export function televisionChances({ tables }: Content): Chance[] {
  const shared = wheelChances({ tables }).filter(({ id }) => televised.includes(tables.item.get(id)!.type));
  const own = tables.item.rows.filter(
    ({ id, get }) => numbersOf(get).includes(BY_TELEVISION) && !shared.some((chance) => chance.id === id),
  );
  const weight = WEIGHT_OF_TELEVISION / own.length;
  return [...shared, ...own.map(({ id }) => ({ weight, id, num: 1, perStar: 0, share: 0 }))];
}

export function drawPrize(turn: Turn, chances: readonly Chance[]): Prize {
  const { account, env } = turn;
  const chance = pick(chances, env.random());
  const num = chance.num + chance.perStar * account.player.stars;
  const instead = insteadOf(turn, chance.id);
  const info = { gid: chance.id, count: instead?.num ?? num, duplicate: instead !== undefined };
  return { good: instead ?? { id: chance.id, num }, info, share: chance.share };
}

/** `draw` is at least 0 and below 1. */
function pick(chances: readonly Chance[], draw: number): Chance {
  let rest = draw * chances.reduce((sum, { weight }) => sum + weight, 0);
  for (const chance of chances) {
    rest -= chance.weight;
    if (rest < 0) return chance;
  }
  return chances.at(-1)!;
}

/** What is paid in place of something that can be had only once, if the player has it. */
function insteadOf({ account, env: { tables } }: Turn, id: number): Good | undefined {
  const row = tables.sameReward.get(tables.item.get(id)!.type);
  if (!row) return undefined;
  const recipe = tables.kobuDrink.get(id);
  if (recipe) return owns(account, recipe.menuId) ? goodsOf(recipe.exchange)[0] : undefined;
  const isOwned = owns(account, id) || id in account.bag.goods;
  return isOwned ? { id: row.exchange, num: row.value } : undefined;
}
