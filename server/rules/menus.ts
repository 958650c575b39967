import type { Good } from './cells';

const slots = [1, 2, 3, 4, 5, 6] as const;
type Slot = (typeof slots)[number];

/** What a menu or a recipe is made of. */
export function ingredientsOf(row?: Record<`productId_${Slot}` | `value_${Slot}`, number>): Good[] {
  if (!row) return [];
  return slots
    .map((n) => ({ id: row[`productId_${n}`], num: row[`value_${n}`] }))
    .filter(({ id, num }) => id > 0 && num > 0);
}
