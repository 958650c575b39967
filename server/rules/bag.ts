/*
 * Keeps the goods a player holds, other than currencies, and handles the requests to list, use and
 * improve them. Changes in number go through `pay` and `grant`, which also tell the client; the
 * handlers check a request first, then take the price, then give the result. New seeds arrive by
 * themselves: those within reach of the stars are put in at creation and again whenever
 * `starsRisen` is told.
 */
import { eCurrencyId, ePropId, spItemId } from '#content/tables/goods/ids';
import { ItemTypeId, menuGetType } from '#content/tables/goods/kinds';
import type { Goods } from '#protocol';
import type { Account } from './account';
import { type Good, numbersOf } from './cells';
import type { Environment } from './environment';
import { goodsRecord, grant, heldOf, isCurrency, pay, pushCurrencies } from './goods';
import { demand } from './refusal';
import { startingGoods } from './startingGoods';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { issueProof } from './videos';

export interface BagState {
  /** What is held, by item id. Change it through pay and grant (goods.ts) only. */
  goods: Record<number, HeldGood>;
}

/**
 * The levels are missing until the first upgrade and then count as 0.
 */
export interface HeldGood {
  num: number;
  /** A seed's levels: yield (raised with water) and growing time (raised with sunshine). */
  pLv?: number;
  tLv?: number;
}

const highestSeedLevel = 5;
type SeedLevel = 1 | 2 | 3 | 4 | 5;

/** The two ways to improve a seed, by the request's `type`. */
const seedTracks = {
  1: { level: 'tLv', cells: 'tLevel_', stars: 'tGetStar', price: ePropId.sunshine },
  2: { level: 'pLv', cells: 'pLevel_', stars: 'pGetStar', price: ePropId.water },
} as const;

function seedsReached({ player }: Account, { tables }: Environment): Good[] {
  return tables.seed.rows
    .filter(({ getType, unlockStar }) => getType === menuGetType.normal && unlockStar <= player.stars)
    .map(({ seedId }) => ({ id: seedId, num: 1 }));
}

function bagRecords(turn: Turn): Goods[] {
  return Object.keys(turn.account.bag.goods).map((id) => goodsRecord(turn, Number(id)) as Goods);
}

export const bag: Subject = {
  create: ({ profile, env, account }) => {
    // `seedsReached` reads the player's stars, so the player section must exist before this one is
    // created. Where a seed is in both lists, the number from `startingGoods` wins, because it
    // comes later.
    const goods = [...seedsReached(account, env), ...startingGoods(profile, env)].filter(
      ({ id }) => !isCurrency(id),
    );
    return { bag: { goods: Object.fromEntries(goods.map(({ id, num }) => [id, { num }])) } };
  },

  rules: {
    C2s_Get_bag_info(turn) {
      // After a lost socket nothing else asks for them again.
      pushCurrencies(turn);
      return { bag_info: bagRecords(turn) };
    },

    C2s_Use_goods(turn, { good }) {
      // The number comes from the client: a fraction, 0 or a negative number must not reach `pay`.
      demand(good && Number.isSafeInteger(good.num) && good.num > 0);
      const { id, num } = good;
      const isTicket = id === spItemId.ITEM_AdTicket;
      demand(isTicket || turn.env.tables.item.get(id)?.type === ItemTypeId.drumTool);
      // Paid before the proof is issued: `pay` throws when too few are held, so no proof is given
      // for nothing.
      pay(turn, [{ id, num }]);
      const trans_id = isTicket ? issueProof(turn.account, turn.env, num) : undefined;
      return { result: 0, id, trans_id };
    },

    C2s_Upgrade_seed(turn, { seed_id, type }) {
      const { account, env } = turn;
      // The cast checks nothing; a type other than 1 or 2 gives undefined here and is refused by
      // the demand below.
      const track = seedTracks[type as keyof typeof seedTracks];
      // This is the stored record itself, so setting the level on it further down changes the
      // account.
      const seed = account.bag.goods[seed_id];
      const ladder = env.tables.upgradeSeed.get(seed_id);
      demand(track && seed && ladder);
      const next = (seed[track.level] ?? 0) + 1;
      demand(next <= highestSeedLevel);
      // For a seed without levels and type 1 this reads the cell `tLevel_1`. Its second number is
      // the cost and its third the stars needed; either counts as 0 when it is missing.
      const [, cost = 0, stars = 0] = numbersOf(ladder[`${track.cells}${next as SeedLevel}`]);
      demand(account.player.stars >= stars);
      pay(turn, [{ id: track.price, num: cost }]);
      // Raised only after the price was paid, as `pay` may throw.
      seed[track.level] = next;
      grant(turn, [{ id: eCurrencyId.Stars, num: ladder[track.stars] }]);
      return { result: 0, seed: goodsRecord(turn, seed_id) };
    },

    /** The testers' way to any item; a negative number takes. */
    C2s_Add_goods(turn, { goods }) {
      demand(turn.env.development && goods.length <= 100);
      for (const { id, num } of goods) {
        // Checked item by item, so earlier entries are already granted when a later one is
        // refused; the request as a whole must then be undone.
        demand(turn.env.tables.item.get(id) && Math.abs(num) <= 1e9);
        // Taking is limited to what is held: -9999 with 2005 in hand takes 2005.
        if (num > 0) grant(turn, [{ id, num }]);
        else pay(turn, [{ id, num: Math.min(-num, heldOf(turn.account, id)) }]);
      }
      return { result: 0 };
    },
  },

  refusals: {
    // The refusal still names the item, so the client can tell which use failed; `good` itself may
    // be null.
    C2s_Use_goods: (_turn, { good }) => ({ id: good?.id }),
  },

  on: {
    starsRisen(turn) {
      const { account, env } = turn;
      grant(
        turn,
        seedsReached(account, env).filter(({ id }) => heldOf(account, id) === 0),
      );
    },
  },
};
