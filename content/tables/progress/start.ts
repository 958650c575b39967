import { good } from '#content/tables/goods/reward';
import { initConfigColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/** What the rows of a new player's belongings name in `param`. */
export const startKind = {
  /** A currency or something for the bag, `value` pieces. */
  goods: 1,
  /** A position, built as high as `value`. */
  facility: 2,
  staff: 3,
  menu: 4,
} as const;

const rows: [type: number, param: number, value: number, name: string][] = [
  [startKind.goods, good.gold, 2000, '金币'],
  [startKind.goods, good.diamonds, 100, '钻石'],
  [startKind.goods, good.hats, 10, '厨师帽'],
  [startKind.goods, good.drumsticks, 5, '鼓棒'],
  // Enough until the first field is harvested.
  [startKind.goods, good.wheat, 200, '第一道菜的食材'],
  [startKind.goods, good.carrots, 80, '第二道菜的食材'],
  [startKind.facility, 10001, 1, '迎宾台'],
  [startKind.facility, 140001, 1, '服务站'],
  [startKind.facility, 30001, 1, '第一口灶'],
  [startKind.staff, 400010001, 1, '第一口灶的厨师'],
  [startKind.menu, 700010001, 1, '第一道菜'],
];

export const startValues = table(
  'iniconfig',
  'id',
  initConfigColumns,
  rows.map(([type, param, value, name], i) => ({ id: i + 1, type, param, value, name })),
);
