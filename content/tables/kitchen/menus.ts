import { earnings, round } from '#content/tables/balance';
import { menuGetType } from '#content/tables/goods/kinds';
import { type MenuRow, menuColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { buffetDishes } from './buffetDishes';
import { drinks } from './drinks';
import { setMeals } from './groupMeals';
import { hallDishes, holidayDishes, mealsForTwo } from './hallDishes';
import { broths, hotPots, potSides } from './hotPots';
import { menuMtype, menuType } from './kinds';
import { type MenuSource, menuItem, menuRow } from './menu';

interface Chapter {
  menus: MenuSource[];
  kind: number;
  tab: number;
  /** Single dishes 1, group meals by diners, broths 9. */
  subTab: number;
}

const diners = [4, 6, 8] as const;

/**
 * The menu book. Whom a menu is for follows from its kind: one guest orders singles, an ordinary group also meals
 * for two, the others set meals, hot pots and buffet dishes; of group meals only those with parts are ordered.
 */
const chapters: Chapter[] = [
  { menus: hallDishes, kind: menuMtype.singleMenu, tab: menuType.hall, subTab: 1 },
  { menus: mealsForTwo, kind: menuMtype.normalMul, tab: menuType.hall, subTab: 1 },
  { menus: holidayDishes, kind: menuMtype.singleMenu, tab: menuType.hall, subTab: 1 },
  ...diners.map((subTab) => ({
    menus: setMeals[subTab],
    kind: menuMtype.setMeal,
    tab: menuType.group,
    subTab,
  })),
  ...diners.map((subTab) => ({
    menus: hotPots[subTab],
    kind: menuMtype.huoGuo,
    tab: menuType.huoGuo,
    subTab,
  })),
  { menus: broths, kind: menuMtype.huoGuo, tab: menuType.huoGuo, subTab: 9 },
  { menus: potSides, kind: menuMtype.huoGuo, tab: menuType.hidden, subTab: 0 },
  { menus: buffetDishes, kind: menuMtype.buffet, tab: menuType.buffet, subTab: 1 },
  { menus: drinks, kind: menuMtype.tea, tab: menuType.drinks, subTab: 1 },
];

const sources = new Map(chapters.flatMap(({ menus }) => menus).map((menu) => [menu.id, menu]));

/** A meal of several parts earns a fifth more than they do alone; what only goes into a pot counts as half a dish. */
function withPrice(menu: MenuSource): MenuSource {
  if (!menu.parts) return menu;
  const alone = menu.parts.map((part) => {
    const { price, stars, getType } = sources.get(part)!;
    return getType === menuGetType.noCheck ? earnings(menu.stars) / 2 : (price ?? earnings(stars));
  });
  return { ...menu, price: round(alone.reduce((sum, price) => sum + price, 0) * 1.2, 10) };
}

const rows: MenuRow[] = chapters
  .flatMap(({ menus, kind, tab, subTab }) => menus.map((menu) => menuRow(withPrice(menu), kind, tab, subTab)))
  .sort((a, b) => a.id - b.id);

export const menuItems = [...sources.values()].map(menuItem);

export const menus = table('menu_1', 'id', menuColumns, rows);
