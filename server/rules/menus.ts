import { itemKind } from '#content/tables/goods/item';
import type { Good } from './cells';
import { grant } from './goods';
import { itemId } from './items';
import { firstBelongings } from './startingGoods';
import type { Start, Subject } from './subject';

export interface MenuState {
  owned: number[];
  recommended: number[];
  /** The menu on each place of the buffet, 0 for none. */
  buffet: number[];
}

const buffetFacility = 120001;
const buffetPlaces = 9;
const buffetDish = 5;

/** How menus are acquired. */
const bought = 1;
const byResearch = 41;

const slots = [1, 2, 3, 4, 5, 6] as const;
type Slot = (typeof slots)[number];

/** What a menu or a recipe is made of. */
export function ingredientsOf(row?: Record<`productId_${Slot}` | `value_${Slot}`, number>): Good[] {
  if (!row) return [];
  return slots
    .map((n) => ({ id: row[`productId_${n}`], num: row[`value_${n}`] }))
    .filter(({ id, num }) => id > 0 && num > 0);
}

/** A new player has what the content lists; the other profiles what their stars allow, on the buffet too. */
function startingMenus({ profile, env, account }: Start): MenuState {
  const buffet: number[] = Array(buffetPlaces).fill(0);
  if (profile === 'new') {
    return { owned: firstBelongings(env, 'menu').map(({ id }) => id), recommended: [], buffet };
  }
  const isReached = ({ unlockStar }: { unlockStar: number }) => unlockStar <= account.player.stars;
  const known = env.tables.menu_1.rows.filter(
    (row) => isReached(row) && (profile === 'full' ? row.getType !== byResearch : row.getType === bought),
  );
  if (account.facilities[buffetFacility]) {
    const places = env.tables.unlockBuffet.rows.filter(isReached).length;
    const dishes = known.filter(({ mType }) => mType === buffetDish).slice(0, places);
    for (const [place, { id }] of dishes.entries()) buffet[place] = id;
  }
  return { owned: known.map(({ id }) => id), recommended: [], buffet };
}

/** The menus, and those that lie on the buffet. */
export const menus: Subject = {
  create: (start) => ({ menus: startingMenus(start) }),

  receive: {
    [itemKind.menu](turn, id) {
      const { owned } = turn.account.menus;
      if (owned.includes(id)) return;
      owned.push(id);
      grant(turn, [{ id: itemId.stars, num: turn.env.tables.menu_1.get(id)?.getStar ?? 0 }]);
    },
  },
};
