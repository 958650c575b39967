/** Draws one entry by weight; `draw` is at least 0 and below 1. */
export function drawByWeight<Entry extends { weight: number }>(
  entries: readonly Entry[],
  draw: number,
): Entry | undefined {
  let rest = draw * entries.reduce((sum, { weight }) => sum + weight, 0);
  for (const entry of entries) {
    rest -= entry.weight;
    if (rest < 0) return entry;
  }
  return entries.at(-1);
}

/** Draws one entry, all alike; `draw` is at least 0 and below 1. */
export const drawOne = <Entry>(entries: readonly Entry[], draw: number): Entry | undefined =>
  entries[Math.floor(draw * entries.length)];
