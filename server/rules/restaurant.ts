import { itemKind } from '#content/tables/goods/item';
import type { DecorateCave } from '#protocol';
import type { Account } from './account';
import { type Facility, facilityRecord } from './facilities';
import { grant } from './goods';
import { itemId } from './items';
import { type StaffMember, staffRecord } from './staff';
import { startingRestaurant } from './startingRestaurant';
import type { Subject } from './subject';
import type { Turn } from './turn';

export interface RestaurantState {
  /** What is built, by position. */
  facilities: Record<number, Facility>;
  /** The hired, by staff id. */
  staff: Record<number, StaffMember>;
  /** Menus owned. */
  menus: number[];
  recommended: number[];
  /** The menu on each place of the buffet, 0 for none. */
  buffet: number[];
  /** Decorations owned, and the one shown at each spot that was changed. */
  decorations: number[];
  spots: Record<number, number>;
  /** Gold earned while the player was away. */
  piggyBank: number;
  /** The guests met, by guest id: 1 the reward waits, 2 it was taken. */
  guests: Record<number, number>;
}

/** Whether the player has something that can be had only once: a menu, a member of the staff, a decoration. */
export function owns({ restaurant }: Account, id: number): boolean {
  return restaurant.menus.includes(id) || restaurant.decorations.includes(id) || id in restaurant.staff;
}

function addMenu(turn: Turn, id: number): void {
  if (owns(turn.account, id)) return;
  turn.account.restaurant.menus.push(id);
  grant(turn, [{ id: itemId.stars, num: turn.env.tables.menu_1.get(id)?.getStar ?? 0 }]);
}

function addDecoration(turn: Turn, id: number): void {
  if (owns(turn.account, id)) return;
  turn.account.restaurant.decorations.push(id);
  grant(turn, [{ id: itemId.stars, num: turn.env.tables.decoration.get(id)?.addStar ?? 0 }]);
}

function addStaff(turn: Turn, id: number): void {
  const { account, env } = turn;
  if (owns(account, id)) return;
  account.restaurant.staff[id] = { hired: turn.now, working: false, skillLevel: 0, experience: 0 };
  turn.push('S2c_Sync_hire_staff', { staff: staffRecord(account, env, id) });
  grant(turn, [{ id: itemId.stars, num: env.tables.staff.get(id)?.getStar ?? 0 }]);
}

function spotRecords({ spots }: RestaurantState): DecorateCave[] {
  return Object.entries(spots).map(([id, decorateItem]) => ({ id: Number(id), decorateItem }));
}

export const restaurant: Subject = {
  create: (start) => ({ restaurant: startingRestaurant(start) }),

  rules: {
    C2s_Get_Staff_Info({ account, env }) {
      const { restaurant, player } = account;
      const idsOf = (record: object) => Object.keys(record).map(Number);
      return {
        stars: player.stars,
        roomData: idsOf(restaurant.facilities).map((position) => facilityRecord(account, env, position)),
        decorates: restaurant.decorations,
        decorateData: spotRecords(restaurant),
        staffs: idsOf(restaurant.staff).map((id) => staffRecord(account, env, id)),
        menus: restaurant.menus,
        recommen_menus: restaurant.recommended,
        buffet_menu: restaurant.buffet,
        piggy_bank: restaurant.piggyBank,
        mutualai: { gold_award: 0 },
      };
    },

    C2s_guest_collection: ({ account }) => ({
      guest_infos: Object.entries(account.restaurant.guests).map(([id, status]) => ({
        guest_id: Number(id),
        status,
      })),
    }),
  },

  refusals: {
    C2s_Guest_Order_Over: ({ account }, { hid }) => ({ hid, piggy_bank: account.restaurant.piggyBank }),
  },

  receive: {
    [itemKind.menu]: addMenu,
    [itemKind.staff]: addStaff,
    [itemKind.decoration]: addDecoration,
  },
};
