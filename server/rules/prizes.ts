import { televisionPrizes } from '#content/server/televisionPrizes';
import { income } from '#content/tables/balance';
import type { LuckyGiftRow } from '#content/tables/rows';
import type { LotteryInfo } from '#protocol';
import { type Good, goodsOf } from './cells';
import { drawByWeight } from './draws';
import type { Content } from './environment';
import { owns } from './owns';
import type { Turn } from './turn';

// What the lucky wheel and the television lottery give.

interface Chance {
  weight: number;
  id: number;
  num: number;
  /** What the guests pay in so many minutes comes on top. */
  minutes: number;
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

const chanceOf = ({ weight, para, value, mulStar, ad }: Omit<LuckyGiftRow, 'id'>): Chance => ({
  weight,
  id: para,
  num: value,
  minutes: mulStar,
  share: ad,
});

export const wheelChances = ({ tables }: Content): Chance[] => tables.luckyGift.rows.map(chanceOf);

export const televisionChances: readonly Chance[] = televisionPrizes.map(chanceOf);

export function drawPrize(turn: Turn, chances: readonly Chance[]): Prize {
  const { account, env } = turn;
  const chance = drawByWeight(chances, env.random())!;
  const num = chance.num + chance.minutes * income(account.player.stars);
  const instead = insteadOf(turn, chance.id);
  const info = { gid: chance.id, count: instead?.num ?? num, duplicate: instead !== undefined };
  return { good: instead ?? { id: chance.id, num }, info, share: chance.share };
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
