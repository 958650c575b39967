import { earnings, round } from '#content/tables/balance';
import { type MenuRow, menuColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { buffetDishes } from './buffetDishes';
import { drinks } from './drinks';
import { setMeals } from './groupMeals';
import { hallDishes, holidayDishes, mealsForTwo } from './hallDishes';
import { broths, hotPots, potSides } from './hotPots';
import { type MenuSource, menuGot, menuItem, menuKind, menuRow, menuTab } from './menu';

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
  { menus: hallDishes, kind: menuKind.single, tab: menuTab.hall, subTab: 1 },
  { menus: mealsForTwo, kind: menuKind.forTwo, tab: menuTab.hall, subTab: 1 },
  { menus: holidayDishes, kind: menuKind.single, tab: menuTab.hall, subTab: 1 },
  ...diners.map((subTab) => ({
    menus: setMeals[subTab],
    kind: menuKind.setMeal,
    tab: menuTab.group,
    subTab,
  })),
  ...diners.map((subTab) => ({
    menus: hotPots[subTab],
    kind: menuKind.hotPot,
    tab: menuTab.hotPot,
    subTab,
  })),
  { menus: broths, kind: menuKind.hotPot, tab: menuTab.hotPot, subTab: 9 },
  { menus: potSides, kind: menuKind.hotPot, tab: menuTab.hidden, subTab: 0 },
  { menus: buffetDishes, kind: menuKind.buffet, tab: menuTab.buffet, subTab: 1 },
  { menus: drinks, kind: menuKind.drink, tab: menuTab.drinks, subTab: 1 },
];

const sources = new Map(chapters.flatMap(({ menus }) => menus).map((menu) => [menu.id, menu]));

/** A meal of several parts earns a fifth more than they do alone; what only goes into a pot counts as half a dish. */
function withPrice(menu: MenuSource): MenuSource {
  if (!menu.parts) return menu;
  const alone = menu.parts.map((part) => {
    const { price, stars, getType } = sources.get(part)!;
    return getType === menuGot.withItsMeal ? earnings(menu.stars) / 2 : (price ?? earnings(stars));
  });
  return { ...menu, price: round(alone.reduce((sum, price) => sum + price, 0) * 1.2, 10) };
}

const rows: MenuRow[] = chapters
  .flatMap(({ menus, kind, tab, subTab }) => menus.map((menu) => menuRow(withPrice(menu), kind, tab, subTab)))
  .sort((a, b) => a.id - b.id);

export const menuItems = [...sources.values()].map(menuItem);

export const menus = table('menu_1', 'id', menuColumns, rows);
