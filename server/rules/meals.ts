import type { GameMessages } from '#protocol';
import { type Good, numbersOf } from './cells';
import { pickByWeight } from './draw';
import { effectOf, facilityRecord } from './facilities';
import { grant, heldOf, pay } from './goods';
import type { GuestOrder } from './guestOrders';
import { itemId } from './items';
import { ingredientsOf } from './menus';
import { skillOf } from './staff';
import type { Turn } from './turn';

type Report = GameMessages['C2s_Guest_Order_Over'];

/** Kinds of effects (facility_buff), talents (aSkill) and skills (bSkill) that count here. */
const tipsAtTable = 2;
const tipsForWaiter = 1;
const delight = 19;

/** Of all meals so many delight the guests, who then pay twice. */
const delighted = 0.1;
/** What a tip adds to the price. */
const tip = 0.2;
/** Seconds within which nobody comes in, eats and pays. */
const quickestMeal = 2;
/** Groups that can have paid at once after a pause of as many seconds; afterwards it is one a second. */
const mostAtOnce = 60;

/** The dishes of a menu, with all that goes into them. */
function foodOf({ env }: Turn, menu: number): Good[] {
  const row = env.tables.menu_1.get(menu);
  const parts = numbersOf(row?.setMune ?? '');
  const dishes = parts.length > 0 ? parts.map((id) => env.tables.menu_1.get(id)) : [row];
  return dishes.flatMap((dish) => ingredientsOf(dish));
}

/** Whether the meal can have been cooked here and eaten by now. */
function isBelievable(turn: Turn, order: GuestOrder, menu: number, place: number): boolean {
  const { account, now } = turn;
  const { menus, facilities, guests } = account;
  const food = foodOf(turn, menu);
  const sums = new Map<number, number>();
  for (const { id, num } of food) sums.set(id, (sums.get(id) ?? 0) + num);
  guests.pace = { left: Math.min(mostAtOnce, guests.pace.left + now - guests.pace.at), at: now };
  return (
    guests.pace.left >= 1 &&
    now - order.issued >= quickestMeal &&
    (facilities[place]?.level ?? 0) > 0 &&
    (menus.owned.includes(menu) || menus.buffet.includes(menu)) &&
    [...sums].every(([id, num]) => heldOf(account, id) >= num)
  );
}

/** What a cook's feeling for a taste is worth that the guest shares. */
function tasteBonus({ env }: Turn, { kind }: GuestOrder, cooks: readonly number[]): number {
  const { guest_inf, guest_inf_1, staff, chefTaste } = env.tables;
  const liked = guest_inf_1.get(guest_inf.get(kind)?.guest_inf_1 ?? 0);
  const shared = cooks.flatMap((id) => {
    const cook = staff.get(id);
    if (!cook || !liked) return [0];
    return [
      Math.min(cook.taste_1, liked.taste_1),
      Math.min(cook.taste_2, liked.taste_2),
      Math.min(cook.taste_3, liked.taste_3),
    ];
  });
  return chefTaste.get(Math.max(0, ...shared))?.bonus ?? 0;
}

/** What the skills of a kind add up to, of all who are at work. */
function skillsAtWork({ account, env }: Turn, type: number): number {
  const values = Object.entries(account.staff).map(([id, { working, skillLevel }]) => {
    const skill = working && env.tables.bSkill.get(env.tables.staff.get(Number(id))?.bSkill ?? 0);
    return skill && skill.type === type ? (skillOf(env, Number(id), skillLevel)?.value_3 ?? 0) : 0;
  });
  return values.reduce((sum, value) => sum + value, 0);
}

/** Whether the waiter brings a tip with this order: some do with each so-manieth. */
function bringsTip({ account, env }: Turn, waiter: number): boolean {
  const talent = env.tables.aSkill.get(env.tables.staff.get(waiter)?.aSkill ?? 0);
  if (talent?.type !== tipsForWaiter || !account.staff[waiter]) return false;
  const { carried } = account.guests;
  carried[waiter] = ((carried[waiter] ?? 0) + 1) % talent.value;
  return carried[waiter] === 0;
}

/** A group has eaten: it pays, and sometimes leaves something. Nothing for what can't have been. */
export function settle(turn: Turn, order: GuestOrder, report: Report) {
  const { account, env } = turn;
  const menu = order.menu && !account.menus.buffet.includes(report.menuId) ? order.menu : report.menuId;
  const place = report.pos_id;
  if (!isBelievable(turn, order, menu, place)) return {};
  account.guests.pace.left -= 1;
  pay(turn, foodOf(turn, menu));

  const facility = account.facilities[place]!;
  const bonus =
    effectOf(env, place, facility.level, tipsAtTable) +
    tasteBonus(turn, order, report.cookerIds) +
    (bringsTip(turn, report.staff_run) ? tip : 0);
  const critical = env.random() < delighted + skillsAtWork(turn, delight);
  const price = Math.round(env.tables.menu_1.get(menu)!.price * (1 + bonus) * (critical ? 2 : 1));
  const gifts = env.tables.giftWeight.rows;
  const chance = gifts.reduce((sum, { weight }) => sum + weight, 0) / 1000;
  const gift = env.random() < chance ? pickByWeight(env, gifts) : undefined;
  const items = gift ? [{ id: gift.id, num: gift.count }] : [];
  grant(turn, [{ id: itemId.gold, num: price }, ...items]);
  facility.used += 1;
  turn.tell('orderPaid', price, order.guests.length);
  return { final_price: price, items, critical, desk_data: facilityRecord(account, env, place) };
}
