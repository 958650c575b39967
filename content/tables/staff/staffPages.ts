/*
 * Builds the table of roster tabs and registers their captions as the module loads. Position in
 * the list decides both the order and the text key, while the category stays with its line.
 */
import { staffShowColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Tabs of the roster in their order, with the category that each shows. */
export const staffPage = { kitchen: 1, hall: 2, farm: 3, show: 4 } as const;

const pages: [category: number, zh: string, en: string][] = [
  [staffPage.hall, '大厅', 'Hall'],
  [staffPage.kitchen, '厨房', 'Kitchen'],
  [staffPage.farm, '农场', 'Farm'],
  [staffPage.show, '特色', 'Specialists'],
];

/**
 * Rows are found by position, not by category: `get(1)` is the hall, whose showType is 2, with the
 * text key lang08000001.
 */
export const staffPages = table(
  'staffShow',
  'showOrder',
  staffShowColumns,
  pages.map(([showType, zh, en], index) => ({
    showType,
    typeNameSe: zh,
    showOrder: index + 1,
    typeName: text(`lang0800000${index + 1}`, zh, en),
  })),
);
