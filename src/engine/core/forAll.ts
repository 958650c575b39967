/** Does something with each of them, also after one has failed; then the first error goes on its way. */
export function forAll<T>(list: Iterable<T>, act: (entry: T) => void): void {
  const errors: unknown[] = [];
  for (const entry of list) {
    try {
      act(entry);
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length === 0) return;
  for (const error of errors.slice(1)) console.error(error);
  throw errors[0];
}

/** Does one step after the other, in the same manner. */
export const doAll = (...steps: (() => void)[]): void => forAll(steps, (step) => step());
