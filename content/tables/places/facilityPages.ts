/*
 * Builds the rows that name the categories of facilities and put them in order. A row's place in
 * the list sets both its showOrder, the table's key, and the number that ends its text key; the
 * category number goes into showType.
 */
import { facilityShowColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Categories of facilities; the pages list them in this order. */
export const facilityPage = {
  none: 0,
  show: 1,
  kitchen: 2,
  hall: 3,
  buffet: 4,
  service: 5,
  scenery: 9,
} as const;

/**
 * Hall is category 3 but stands first, so it gets showOrder 1 and lang04000001. Moving a line
 * renumbers the ones after it.
 */
const pages: [category: number, zh: string, en: string][] = [
  [facilityPage.hall, '大厅', 'Hall'],
  [facilityPage.kitchen, '厨房', 'Kitchen'],
  [facilityPage.service, '服务', 'Service'],
  [facilityPage.buffet, '自助', 'Buffet'],
  [facilityPage.scenery, '景点', 'Scenery'],
  [facilityPage.show, '特色', 'Specials'],
];

export const facilityPages = table(
  'facility_show',
  'showOrder',
  facilityShowColumns,
  pages.map(([showType, zh, en], index) => ({
    showType,
    nameSe: zh,
    showOrder: index + 1,
    typeName: text(`lang0400000${index + 1}`, zh, en),
  })),
);
