import type { Environment } from './environment';

/** One of the entries: the heavier, the likelier. */
export function pickByWeight<Entry extends { weight: number }>(
  { random }: Pick<Environment, 'random'>,
  entries: readonly Entry[],
): Entry | undefined {
  let draw = random() * entries.reduce((sum, { weight }) => sum + weight, 0);
  return entries.find(({ weight }) => {
    draw -= weight;
    return draw < 0;
  });
}
