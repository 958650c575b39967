const slots = [1, 2, 3, 4, 5, 6] as const;
type Slot = (typeof slots)[number];

/** What the row of a menu or a recipe is made of. */
export function ingredientsIn(
  row?: Record<`productId_${Slot}` | `value_${Slot}`, number>,
): { id: number; num: number }[] {
  if (!row) return [];
  return slots
    .map((slot) => ({ id: row[`productId_${slot}`], num: row[`value_${slot}`] }))
    .filter(({ id, num }) => id > 0 && num > 0);
}
