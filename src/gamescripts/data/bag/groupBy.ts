/** The items by a number that they have, in their order. */
export function groupBy<T>(items: Iterable<T>, keyOf: (item: T) => number): Record<number, T[]> {
  const groups: Record<number, T[]> = {};
  for (const item of items) {
    const key = keyOf(item);
    groups[key] ??= [];
    groups[key].push(item);
  }
  return groups;
}
