export const refusedResult = 1;
export const videoNotProven = 10;

/** Ends a request without effect; the answer carries the result. */
export class Refusal extends Error {
  constructor(readonly result: number) {
    super(`refused with ${result}`);
  }
}

export function demand(condition: unknown, result = refusedResult): asserts condition {
  if (!condition) throw new Refusal(result);
}
