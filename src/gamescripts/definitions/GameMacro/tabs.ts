/** What the tabs and labels of the screens stand for. */

/** Bag tab to the `farmType` values of the `package` rows on it. */
export const BagTypePicks: Readonly<Record<number, readonly number[]>> = {
  1: [1, 2, 3, 4],
  2: [1, 2, 3, 4],
  3: [5],
  4: [6],
  5: [7],
};

/** Menu tab to the `showType_2` values of the `menu_1` rows on it. */
export const MenuType: Readonly<Record<number, readonly number[]>> = {
  1: [1],
  2: [4, 6, 8],
  3: [4, 6, 8, 9],
  4: [1],
  5: [1],
};

/** The guest screen has a tab for each key, with the text "guestui_" and the key. */
export const guestShowTypes: Readonly<Record<number, string>> = { 0: '所有' };

/** Seed types that can be planted from their own view, and where they grow. */
export const seedPlantType: Readonly<Record<number, string>> = {
  2: '菜田',
  3: '菜藤',
  4: '果树',
  5: '果田',
  6: '鱼塘',
  7: '牧场',
  8: '果藤',
};

/** Text keys of what a staff member is at (`staffWorkState`). */
export const worldState: Readonly<Record<number, string>> = {
  1: 'staffui_001',
  2: 'staffui_011',
  3: 'staffui_024',
  4: 'staffui_023',
};

/** Text keys of the kinds of decorations: `type` of `decoration`. */
export const DecorateType: Readonly<Record<number, string>> = {
  1: 'decorate_001',
  2: 'decorate_002',
  3: 'decorate_003',
  4: 'decorate_004',
  5: 'decorate_005',
  6: 'decorate_006',
  7: 'decorate_007',
};
