/** How a menu is written down, and what it costs and earns. */
import { earnings, learningCost, menuStars, nice } from '#content/tables/balance';
import { item, type Words } from '#content/tables/goods/item';
import { ItemTypeId, menuGetType } from '#content/tables/goods/kinds';
import type { MenuRow } from '#content/tables/rows';
import { menuMtype, menuType } from './kinds';

/** Cooking ways are the kinds of hearth that they need. */
export const hearth = { pot: 3, grill: 6, wok: 7, steamer: 8, drinks: 23 } as const;

/** What a cup earns, as a share of a plate of food. */
const cupOfPlate = 0.4;

export interface MenuSource {
  id: number;
  icon: string;
  name: Words;
  desc: Words;
  /** Stars that open it; what it costs and earns follows from them unless said otherwise. */
  stars: number;
  hearth: number;
  /** Cooking time in seconds. */
  time: number;
  food: [product: number, count: number][];
  price?: number;
  cost?: number;
  getType?: number;
  /** A holiday dish. */
  holiday?: true;
  /** Menus that a meal consists of. */
  parts?: number[];
}

/** What a whole table shares: it consists of other menus, which bring their own ingredients. */
export const meal = (
  id: number,
  icon: string,
  stars: number,
  name: MenuSource['name'],
  desc: MenuSource['desc'],
  parts: number[],
): MenuSource => ({ id, icon, stars, name, desc, parts, hearth: hearth.pot, time: 0, food: [] });

export function menuRow(source: MenuSource, kind: number, tab: number, subTab: number): MenuRow {
  const { id, stars, food, parts, getType = menuGetType.normal } = source;
  const product = (n: number) => food[n - 1]?.[0] ?? 0;
  const amount = (n: number) => food[n - 1]?.[1] ?? 0;
  return {
    id,
    getType,
    mType: kind,
    sType: 0,
    event: source.holiday ? 2 : 0,
    time: parts ? -1 : source.time,
    price: source.price ?? nice(earnings(stars) * (kind === menuMtype.tea ? cupOfPlate : 1)),
    unlockStar: stars,
    expend: source.cost ?? (getType === menuGetType.normal ? learningCost(stars) : 0),
    price3: 0,
    price4: 0,
    cooking: source.hearth,
    name: source.name[0],
    productId_1: product(1),
    productId_2: product(2),
    productId_3: product(3),
    productId_4: product(4),
    productId_5: product(5),
    productId_6: product(6),
    value_1: amount(1),
    value_2: amount(2),
    value_3: amount(3),
    value_4: amount(4),
    value_5: amount(5),
    value_6: amount(6),
    image_1: source.icon,
    image_2: '',
    showType: tab,
    showType_2: subTab,
    getStar: tab === menuType.hidden ? 0 : menuStars(stars),
    desc: `itemB${id}`,
    makeTime: 0,
    setMune: parts?.join(',') ?? '',
  };
}

export const menuItem = ({ id, name, desc, icon, getType = menuGetType.normal }: MenuSource) =>
  item(id, ItemTypeId.menu, name, desc, icon, getType);
