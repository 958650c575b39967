/*
 * Turns the researchable drinks into recipe pages to be found in three grades. Every pair of drink
 * and grade gives an item and a `kobuDrink` row, joined by the id from `researchId`. The exchange
 * table has one row a grade and takes its scraps from the same `grades` entry as the rows'
 * `exchange`, so the two agree.
 */
import { round } from '#content/tables/balance';
import { item } from '#content/tables/goods/item';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { good } from '#content/tables/goods/reward';
import { drinkExchangeColumns, type KobuDrinkRow, kobuDrinkColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { researchedDrinks } from './drinks';
import type { MenuSource } from './menu';

/** The better the page that was found, the fewer attempts it takes, and the more it is worth. */
const grades = [
  { level: 'S', zh: '完整残谱', en: 'Nearly whole page', share: 1, scraps: 50, hidden: 1 },
  { level: 'A', zh: '沾汤残谱', en: 'Soup-stained page', share: 0.8, scraps: 30, hidden: 2 },
  { level: 'B', zh: '烧焦残谱', en: 'Singed page', share: 0.6, scraps: 15, hidden: 2 },
] as const;

/**
 * The factor 3 is the number of grades: drink 2 with grade 1 gives 2010010008. A fourth grade
 * would collide with the next drink's first, and reordering the drinks changes their ids.
 */
const researchId = (drink: number, grade: number) => 2010010001 + drink * 3 + grade;

/**
 * Takes positions, not ids: they must be the same ones that `researchItems` counts with, or row
 * and item part ways.
 */
function rowOf(drink: MenuSource, drinkIndex: number, gradeIndex: number): KobuDrinkRow {
  const grade = grades[gradeIndex]!;
  // A missing ingredient becomes product 0 with amount 0, a pair that `ingredientsIn` drops.
  const product = (n: number) => drink.food[n - 1]?.[0] ?? 0;
  // Research asks for a basket of each ingredient, not for a cup.
  const amount = (n: number) => (drink.food[n - 1]?.[1] ?? 0) * 20;
  // Only the first three ingredients are carried over. Before rounding, a drink of 1000 stars
  // costs 40000, 32000 or 24000 by grade. Only grade S can be bought: 300 scraps for the first
  // drink, 800 for the third.
  return {
    id: researchId(drinkIndex, gradeIndex),
    level: grade.level,
    menuId: drink.id,
    name: `${drink.name[0]}·${grade.zh}`,
    nameHide: grade.hidden,
    spend: round(drink.stars * 40 * grade.share, 1000),
    exchange: `${good.scraps},${grade.scraps}`,
    buyShow: gradeIndex === 0 ? 1 : 0,
    buy: gradeIndex === 0 ? `${good.scraps},${300 + drinkIndex * 250}` : '',
    pName_1: '',
    productId_1: product(1),
    value_1: amount(1),
    pName_2: '',
    productId_2: product(2),
    value_2: amount(2),
    pName_3: '',
    productId_3: product(3),
    value_3: amount(3),
    pName_4: '',
    productId_4: 0,
    value_4: 0,
    pName_5: '',
    productId_5: 0,
    value_5: 0,
    pName_6: '',
    productId_6: 0,
    value_6: 0,
  };
}

export const researchItems = researchedDrinks.flatMap((_, drinkIndex) =>
  grades.map(({ zh, en, level }, gradeIndex) =>
    item(
      researchId(drinkIndex, gradeIndex),
      ItemTypeId.menuResearch,
      [zh, en],
      ['字迹看不全，得去研究台试一试。', 'Half the writing is gone. The research table may know more.'],
      `research_${level.toLowerCase()}`,
      '2,3',
    ),
  ),
);

/**
 * Rows come drink by drink, S before A before B, in step with `researchItems`.
 */
export const researchMenus = table(
  'kobuDrink',
  'id',
  kobuDrinkColumns,
  researchedDrinks.flatMap((drink, drinkIndex) =>
    grades.map((_, gradeIndex) => rowOf(drink, drinkIndex, gradeIndex)),
  ),
);

export const researchExchange = table(
  'drinkExchange',
  'level',
  drinkExchangeColumns,
  grades.map(({ level, scraps }, index) => ({
    id: index + 1,
    itemType: ItemTypeId.menuResearch,
    level,
    reward: `${good.scraps},${scraps}`,
  })),
);
