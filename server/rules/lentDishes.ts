import { eCurrencyId } from '#content/tables/goods/ids';
import type { Account } from './account';
import { drawOne } from './draws';
import type { Environment } from './environment';
import { grant } from './goods';
import type { Subject } from './subject';

/** The player's dishes that neighbours had on their own buffets, how many each, and the gold that they owe for it. */
export interface LentState {
  menus: number[];
  times: number[];
  gold: number;
}

/** Neighbours ask for so many dishes in a day, each of them at most this often. */
const dishesPerDay = 3;
const mostBorrowers = 5;

/** A day's borrowing: whoever takes a dish leaves what it sells for. */
function lend({ menus }: Pick<Account, 'menus'>, { tables, random }: Environment): LentState {
  const lent: LentState = { menus: [], times: [], gold: 0 };
  const own = menus.buffet.filter((id) => menus.owned.includes(id));
  for (let i = 0; i < dishesPerDay; i++) {
    const dish = drawOne(
      own.filter((id) => !lent.menus.includes(id)),
      random(),
    );
    if (!dish) break;
    const times = 1 + Math.floor(random() * mostBorrowers);
    lent.menus.push(dish);
    lent.times.push(times);
    lent.gold += times * tables.menu_1.get(dish)!.price;
  }
  return lent;
}

export const lentDishes: Subject = {
  create: ({ account, env }) => ({ lentDishes: lend(account, env) }),

  rules: {
    /** Pays once: who asks again gets nothing, and no refusal. */
    C2s_Get_mutual_aid(turn) {
      const { account } = turn;
      const { gold } = account.lentDishes;
      account.lentDishes = { menus: [], times: [], gold: 0 };
      if (gold > 0) grant(turn, [{ id: eCurrencyId.Gold, num: gold }]);
      return { result: 0 };
    },
  },

  on: {
    /** What wasn't fetched yet stays, and nobody asks meanwhile. */
    dayTurned({ account, env }) {
      if (account.lentDishes.gold === 0) account.lentDishes = lend(account, env);
    },
  },
};
