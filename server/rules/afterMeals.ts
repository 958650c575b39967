/*
 * Lets guests whose meal is paid bring something more: a gift at the stage, the price of a drink,
 * or gold for a sight they like. Each request goes through `guestOnce`, which finds the guest in
 * the stored order and marks the deed. The reward is then worked out from the tables and raised by
 * places, and for drinks by staff as well, before it is granted.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { placeKinds } from '#content/tables/places/kinds';
import { taskTargetType } from '#content/tables/progress/targets';
import { staffAskillType, staffSkillType } from '#content/tables/staff/kinds';
import type { GuestInfo } from '#protocol';
import { drawByWeight } from './draws';
import { effectAt, usablePlaces } from './facilities';
import { grant } from './goods';
import { consume } from './meals';
import { type Order, type OrderGuest, orderOf } from './orders';
import { demand } from './refusal';
import { skillsAtWork, talentsAtWork } from './staff';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** The guest who does something after a meal that was paid. Each guest does each thing once. */
function guestOnce(
  { account }: Turn,
  hid: string,
  named: GuestInfo | null,
  deed: 'watched' | 'drank' | 'visited',
): { order: Order; guest: OrderGuest } {
  const order = orderOf(account, hid);
  const guest = order?.guests.find((guest) => guest.hid === named?.hid);
  // `spent` is compared with undefined, so a meal that cost 0 counts as paid too. A null `named`
  // finds nobody and is refused, which lets the handlers use `guest!` afterwards.
  demand(order?.spent !== undefined && guest && !guest[deed]);
  // The mark is set at once, before the handlers' later demands; it relies on a refused request
  // leaving the account unchanged.
  guest[deed] = true;
  return { order, guest };
}

/** What the tea tables add to the price of a drink: the average of those that are built. */
function teaTablesAdd({ account, env }: Turn): number {
  const shares = usablePlaces(account, env)
    .filter(({ type }) => type === placeKinds.teaTableFor1.type)
    .map(({ id }) => effectAt(account, env, id, facilityBuffType.dearTea));
  // Tables of 0.03 and 0.08 give 0.055. With none built the sum is 0, and dividing by at least 1
  // keeps it from becoming NaN.
  return shares.reduce((sum, share) => sum + share, 0) / Math.max(1, shares.length);
}

/** What guests do before they go home: a gift for the singer, a cup of tea, a look at the sights. */
export const afterMeals: Subject = {
  rules: {
    C2s_Guest_Watch(turn, { hid, guest }) {
      const { account, env } = turn;
      demand(account.facilities[Place.stage]);
      guestOnce(turn, hid, guest, 'watched');
      // Chance is drawn twice, for the kind of gift and for the rounding: 3 pieces with a share of
      // 0.1 make 3.3, which becomes 4 when the second draw is 0.7 or more, otherwise 3.
      const { id, count } = drawByWeight(env.tables.giftWeight.rows, env.random())!;
      // Gifts are whole pieces: a tenth more is one more in ten.
      const num = Math.floor(
        count * (1 + effectAt(account, env, Place.stage, facilityBuffType.song)) + env.random(),
      );
      grant(turn, [{ id, num }]);
      return { result: 0, guest_hid: guest!.hid, good: { id, num } };
    },

    C2s_Guest_Drink(turn, { hid, guest, drink_id }) {
      const { account, env } = turn;
      const tea = env.tables.menu_1.get(drink_id);
      demand(
        account.facilities[Place.teaCounter] &&
          tea?.mType === menuMtype.tea &&
          account.menus.owned.includes(drink_id),
      );
      // Comes before `consume`, so a guest who has drunk already is refused before any stock is
      // touched.
      guestOnce(turn, hid, guest, 'drank');
      demand(consume(turn, drink_id));
      // The shares are added up, not multiplied with each other: 0.1 from the counter, 0.055 from
      // the tables and 0.02 from skills make 0.175, and a tea of 200 brings 235.
      const share =
        effectAt(account, env, Place.teaCounter, facilityBuffType.dearTea) +
        teaTablesAdd(turn) +
        talentsAtWork(turn, staffAskillType.dearTea) +
        skillsAtWork(turn, staffSkillType.dearTea);
      const change_gold = Math.round(tea.price * (1 + share));
      grant(turn, [{ id: eCurrencyId.Gold, num: change_gold }]);
      // The gold also counts towards tasks about money collected from guests.
      turn.tell('progressed', taskTargetType.pickOrderMoneyFromNumber, change_gold);
      return { result: 0, guest_hid: guest!.hid, change_gold };
    },

    C2s_Guest_play(turn, { hid, guest, play_id }) {
      const { account, env } = turn;
      const { guest_inf, guest_inf_2 } = env.tables;
      const found = guestOnce(turn, hid, guest, 'visited');
      const hobby = guest_inf_2.get(guest_inf.get(found.guest.id)?.guest_inf_2 ?? 0);
      // Only the sight that this guest likes will do, and it must have been built.
      demand(hobby?.playId === play_id && account.facilities[play_id]);
      // Here the place raises the guest's own share: 0.2 with an effect of 0.5 becomes 0.3, so a
      // meal of 100 brings 30. `spent` is certain to be there after `guestOnce`.
      const share = hobby.moneyBuff * (1 + effectAt(account, env, play_id, facilityBuffType.visits));
      const change_gold = Math.round(found.order.spent! * share);
      grant(turn, [{ id: eCurrencyId.Gold, num: change_gold }]);
      return { result: 0, play_id, guest_hid: guest!.hid, change_gold };
    },
  },

  refusals: {
    C2s_Guest_Drink: (_turn, { guest }) => ({ guest_hid: guest?.hid }),
  },
};
