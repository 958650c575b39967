import { eCurrencyId } from '#content/tables/goods/ids';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { staffAskillType, staffSkillType } from '#content/tables/staff/kinds';
import { type Good, numbersOf } from './cells';
import { drawByWeight } from './draws';
import type { Content } from './environment';
import { effectAt } from './facilities';
import { grant, heldOf, pay } from './goods';
import { skillsAtWork, talentOf } from './staff';
import type { Turn } from './turn';

// What guests eat and what they pay for it.

export interface Meal {
  /** Row of guest_inf. */
  party: number;
  menu: number;
  /** Position of the table. */
  table: number;
  cooks: readonly number[];
  /** Who carried the food, 0 for the player or the belt. */
  waiter: number;
}

/** So many of all meals delight the guests, who then pay twice; the sink and the helper at it can make it more. */
const delight = 0.1;
/** A waiter's extra tip, as a share of the menu's price. */
const extraTip = 0.5;

/** The dishes that a menu consists of: its parts, or itself. */
export function dishesOf({ tables }: Content, menu: number): number[] {
  const parts = tables.menu_1.get(menu)?.setMune;
  return parts ? numbersOf(parts) : [menu];
}

/** Uses up what a menu is made of, or nothing when any of it is missing. */
export function consume(turn: Turn, menu: number): boolean {
  const { account, env } = turn;
  const needed = new Map<number, number>();
  for (const { id, num } of dishesOf(env, menu).flatMap((dish) =>
    ingredientsIn(env.tables.menu_1.get(dish)),
  )) {
    needed.set(id, (needed.get(id) ?? 0) + num);
  }
  const goods = [...needed].map(([id, num]) => ({ id, num }));
  if (goods.some(({ id, num }) => heldOf(account, id) < num)) return false;
  pay(turn, goods);
  return true;
}

/** What a cook and the guests have in common adds to the price: the strongest taste that they share. */
function sharedTaste({ account, env: { tables } }: Turn, { party, cooks }: Meal): number {
  const guest = tables.guest_inf_1.get(tables.guest_inf.get(party)?.guest_inf_1 ?? 0);
  if (!guest) return 0;
  const shared = cooks
    .filter((id) => id in account.staff)
    .map((id) => tables.staff.get(id)!)
    .flatMap((cook) => [
      Math.min(cook.taste_1, guest.taste_1),
      Math.min(cook.taste_2, guest.taste_2),
      Math.min(cook.taste_3, guest.taste_3),
    ]);
  return tables.chefTaste.get(Math.max(0, ...shared))?.bonus ?? 0;
}

/** Some waiters bring an extra tip with each so-manieth order. */
function bringsTip({ account, env }: Turn, waiter: number): boolean {
  const member = account.staff[waiter];
  const every = talentOf(env, waiter, staffAskillType.getMoreMoneyAfterEat);
  if (!member?.working || !every) return false;
  member.carried = (member.carried ?? 0) + 1;
  return member.carried % every === 0;
}

/** Now and then something is left on the table besides money. */
function leftBehind({ account, env }: Turn): Good[] {
  const draw = env.random() * 1000;
  const left = env.tables.giftWeight.rows;
  const usual = left.reduce((sum, { weight }) => sum + weight, 0);
  const chance = usual * (1 + effectAt(account, env, Place.choppingBlock, facilityBuffType.presents));
  if (draw >= chance) return [];
  const { id, count } = drawByWeight(left, draw / chance)!;
  return [{ id, num: count }];
}

/** What clean bowls add to the price, of which a whole table takes many. */
function bowlsAdd({ account, env }: Turn, { menu }: Meal): number {
  const { mType } = env.tables.menu_1.get(menu)!;
  const isBig = mType === menuMtype.setMeal || mType === menuMtype.huoGuo;
  return isBig ? effectAt(account, env, Place.dishSink, facilityBuffType.bigMeals) : 0;
}

/** The guests pay and leave. */
export function serveMeal(turn: Turn, meal: Meal, guests: number) {
  const { account, env } = turn;
  const base = env.tables.menu_1.get(meal.menu)!.price;
  const tip = bringsTip(turn, meal.waiter) ? extraTip : 0;
  const tips = effectAt(account, env, meal.table, facilityBuffType.getMoreFoodMoneyForTable) + tip;
  const share = 1 + tips + sharedTaste(turn, meal) + bowlsAdd(turn, meal);
  const delighted =
    delight +
    effectAt(account, env, Place.vegetableSink, facilityBuffType.delight) +
    skillsAtWork(turn, staffSkillType.praise);
  const isDelighted = env.random() < delighted;
  const price = Math.round(base * share * (isDelighted ? 2 : 1));
  const items = leftBehind(turn);
  grant(turn, [{ id: eCurrencyId.Gold, num: price }, ...items]);
  account.facilities[meal.table]!.used += 1;
  turn.tell('orderPaid', price, guests);
  return { price, items, isDelighted };
}
