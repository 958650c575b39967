import { menuMtype } from '#content/tables/kitchen/kinds';
import { Place } from '#content/tables/places/ids';
import type { Account } from './account';
import { Counter, useCounter } from './counters';
import { drawOne } from './draws';
import type { Environment } from './environment';
import { demand } from './refusal';
import type { Subject } from './subject';
import { payByVideo } from './videos';

const offersPerPlace = 3;
/** More don't fit on the belt at once. */
const mostBorrowed = 20;

/** The places of the buffet are counted from 1 and open with the stars. */
function demandPlace({ player, facilities }: Account, { tables }: Environment, place: number): void {
  const row = tables.unlockBuffet.get(place);
  demand(facilities[Place.buffet] && row && player.stars >= row.unlockStar);
}

/** What lies on the buffet: dishes of the player's own, and some that neighbours lend for a video. */
export const buffetPlaces: Subject = {
  rules: {
    C2s_Set_buffet_menu_show({ account, env }, { index, menuId }) {
      const { menus } = account;
      demandPlace(account, env, index);
      demand(menus.owned.includes(menuId) && env.tables.menu_1.get(menuId)!.mType === menuMtype.buffet);
      demand(!menus.buffet.includes(menuId));
      menus.buffet[index - 1] = menuId;
      return { result: 0, menus_show: menus.buffet };
    },

    /** A video shows a dish that the player could borrow. */
    C2s_Help_buffet_menu(turn, { other_menus_pool, index, help_index, trans_id }) {
      const { account, env } = turn;
      const { menus } = account;
      demandPlace(account, env, index);
      demand(help_index >= 1 && help_index <= offersPerPlace);
      const offers = menus.offers[index] ?? Array<number>(offersPerPlace).fill(0);
      const known = new Set([...menus.owned, ...menus.buffet, ...offers]);
      const pool = other_menus_pool.filter(
        (id) => env.tables.menu_1.get(id)?.mType === menuMtype.buffet && !known.has(id),
      );
      const dish = drawOne(pool, env.random());
      demand(dish);
      useCounter(turn, Counter.borrowedDishes);
      payByVideo(turn, trans_id);
      offers[help_index - 1] = dish;
      menus.offers[index] = offers;
      return { result: 0, other_menus: offers };
    },

    /** The other offers stay: until the player leaves the place, any of them can take its turn. */
    C2s_Set_help_buffet_menu({ account, env }, { index, menuId }) {
      const { menus } = account;
      demandPlace(account, env, index);
      demand(menuId > 0 && menus.offers[index]?.includes(menuId) && !menus.buffet.includes(menuId));
      menus.buffet[index - 1] = menuId;
      menus.borrowed = [...menus.borrowed.filter((id) => id !== menuId), menuId].slice(-mostBorrowed);
      return { result: 0, menus_show: menus.buffet };
    },

    /** The player looks at a place of the buffet anew: what was offered for it is gone. */
    C2s_Reset_help_buffet_menu({ account: { menus } }, { index }) {
      delete menus.offers[index];
      return {};
    },
  },
};
