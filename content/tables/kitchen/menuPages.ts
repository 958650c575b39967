/*
 * Names the menu screen's tabs in the `menuShow` table, one row for each entry of `pages`.
 */
import { menuShowColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/**
 * Order counts: position plus 1 is the `menuType` value, so Hall is 1 and Drinks 5; `hidden` has
 * no row.
 */
const pages: [zh: string, en: string][] = [
  ['大厅菜品', 'Hall'],
  ['多人套餐', 'Groups'],
  ['火锅', 'Hot pot'],
  ['自助餐', 'Buffet'],
  ['饮品', 'Drinks'],
];

export const menuPages = table(
  'menuShow',
  'showType',
  menuShowColumns,
  pages.map(([zh, en], index) => ({
    showType: index + 1,
    typeNameSe: zh,
    typeName: text(`lang1100000${index + 1}`, zh, en),
  })),
);
