/** The kinds of steps that the main tasks are made of. */
import type { Goods } from '#content/tables/goods/reward';
import { eJumpType as jump } from '#content/tables/jumps';
import { menus } from '#content/tables/kitchen/menus';
import { facilityAt } from '#content/tables/places/facilities';
import { staff } from '#content/tables/staff/staff';
import { taskTargetType as target, type taskTargetType } from './targets';

export interface Step {
  /** "%d" stands for the name of what `id` names. */
  words: [zh: string, en: string];
  target: taskTargetType;
  /** The one thing that counts: a row of the item table. */
  id?: number;
  /** The one thing that counts when it is no item: a plot, or a mini-game. */
  param?: number;
  value: number;
  go: number;
  /** The picture when nothing is named. */
  icon?: string;
  /** What the player has to pay for it, and the stars that it takes. */
  price: number;
  stars: number;
  /** A long way: for so many stars, it pays what the guests do in a while. */
  longWay?: number;
  /** One kind of goods that it pays besides gold. */
  extra?: Goods;
}

type Words = Step['words'];
type More = Partial<Step>;

/** A facility that no table has. The check of the tasks names it. */
const missing = { id: -1, buyMoney: 0, unlocktStar: 0 };

export function build(position: number, words: Words, level = 1, more?: More): Step {
  const { id, buyMoney: price, unlocktStar: stars } = facilityAt(position, level) ?? missing;
  return { words, target: target.facilities, id, value: 1, go: jump.UIEqipment, price, stars, ...more };
}

export function hire(id: number, words: Words, more?: More): Step {
  const { hire: price = 0, unlockStar: stars = 0 } = staff.get(id) ?? {};
  return { words, target: target.staff, id, value: 1, go: jump.UIStaff, price, stars, ...more };
}

export function learn(id: number, words: Words, more?: More): Step {
  const { expend: price = 0, unlockStar: stars = 0 } = menus.get(id) ?? {};
  return { words, target: target.menus, id, value: 1, go: jump.UIMenu, price, stars, ...more };
}

/** Work on the farm: sowing and harvesting name a seed. */
export const farm = (
  what: 'plant' | 'harvest' | 'plots',
  id: number,
  value: number,
  go: number,
  words: Words,
  more?: More,
): Step => ({
  words,
  target: target[what],
  id,
  value,
  go,
  ...(id ? {} : { icon: 'feature_field' }),
  price: 0,
  stars: 0,
  ...more,
});

/** Something to do so many times, counted since the first day. */
export const deed = (
  what: keyof typeof target,
  value: number,
  go: number,
  icon: string,
  words: Words,
  more?: More,
): Step => ({ words, target: target[what], value, go, icon, price: 0, stars: 0, ...more });

/** From here on it takes hours to reach the next mark. */
const fewStars = 1000;

/** How the stars come together is up to the player. */
export const shine = (value: number, [zh, en]: Words, more?: More): Step => {
  const words: Words = [`攒星星：${zh}`, `Earn stars: ${en.charAt(0).toLowerCase()}${en.slice(1)}`];
  const longWay = value < fewStars ? undefined : value;
  return deed('stars', value, jump.UIEqipment, 'star', words, { longWay, ...more });
};
