import type { Content } from './environment';

/** The gold that a restaurant with so many stars earns in 5, 10 and 15 minutes, as gifts reckon it. */
export function incomeOf({ tables }: Content, stars: number): [number, number, number] {
  const row = tables.dailyRew2.rows.findLast(({ star }) => star <= stars)!;
  return [row.point1, row.point2, row.point3];
}
