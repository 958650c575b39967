import { eCurrencyId, ePropId } from '#content/tables/goods/ids';
import { ItemTypeId, menuGetType } from '#content/tables/goods/kinds';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { Place } from '#content/tables/places/ids';
import { gameConfig } from '#content/tables/settings/game';
import { grant, pay } from './goods';
import { owns } from './owns';
import { demand } from './refusal';
import { firstBelongings } from './startingGoods';
import type { Start, Subject } from './subject';

export interface MenuState {
  owned: number[];
  recommended: number[];
  /** The menu on each place of the buffet, 0 for none. */
  buffet: number[];
  /** Dishes of others that videos brought, by place of the buffet: up to three to choose from. */
  offers: Record<number, number[]>;
  /** Borrowed dishes that lay on the belt lately; guests may still be eating them. */
  borrowed: number[];
}

const buffetPlaces = 9;

/** What menus of a kind are bought with. */
const currencyOf: Record<number, number> = {
  [menuGetType.normal]: eCurrencyId.Gold,
  [menuGetType.exchange]: ePropId.menuSp,
};

const Action = { add: 1, remove: 2 } as const;

/** A new player has what the content lists; the other profiles what their stars allow, on the buffet too. */
function startingMenus({ profile, env, account }: Start): MenuState {
  const buffet: number[] = Array(buffetPlaces).fill(0);
  if (profile === 'new') {
    return {
      owned: firstBelongings(env, 'menu').map(({ id }) => id),
      recommended: [],
      buffet,
      offers: {},
      borrowed: [],
    };
  }
  const isReached = ({ unlockStar }: { unlockStar: number }) => unlockStar <= account.player.stars;
  const known = env.tables.menu_1.rows.filter(
    (row) =>
      isReached(row) &&
      (profile === 'full' ? row.getType !== menuGetType.research : row.getType === menuGetType.normal),
  );
  if (account.facilities[Place.buffet]) {
    const places = env.tables.unlockBuffet.rows.filter(isReached).length;
    const dishes = known.filter(({ mType }) => mType === menuMtype.buffet).slice(0, places);
    for (const [place, { id }] of dishes.entries()) buffet[place] = id;
  }
  return { owned: known.map(({ id }) => id), recommended: [], buffet, offers: {}, borrowed: [] };
}

/** The menus, and those that lie on the buffet. */
export const menus: Subject = {
  create: (start) => ({ menus: startingMenus(start) }),

  rules: {
    C2s_unlock_menu(turn, { menuId }) {
      const { account, env } = turn;
      const menu = env.tables.menu_1.get(menuId);
      const currency = currencyOf[menu?.getType ?? 0];
      demand(menu && currency && !owns(account, menuId) && account.player.stars >= menu.unlockStar);
      pay(turn, [{ id: currency, num: menu.expend }]);
      grant(turn, [{ id: menuId, num: 1 }]);
      return { result: 0, menuId };
    },

    C2s_Set_Recommend_Menu({ account: { menus } }, { action, id }) {
      const others = menus.recommended.filter((other) => other !== id);
      if (action === Action.add) {
        demand(menus.owned.includes(id) && others.length < gameConfig.addInitHotRecipeNum);
        others.push(id);
      }
      menus.recommended = others;
      return { result: 0, recommen_menus: others };
    },
  },

  refusals: {
    C2s_unlock_menu: (_turn, { menuId }) => ({ menuId }),
    /** The client takes the list whatever the result. */
    C2s_Set_Recommend_Menu: ({ account }) => ({ recommen_menus: account.menus.recommended }),
  },

  receive: {
    [ItemTypeId.menu](turn, id) {
      const { owned } = turn.account.menus;
      if (owned.includes(id)) return;
      owned.push(id);
      grant(turn, [{ id: eCurrencyId.Stars, num: turn.env.tables.menu_1.get(id)?.getStar ?? 0 }]);
    },
  },
};
