export const REFUSED = 1;
export const VIDEO_NOT_PROVEN = 10;

/** Ends a request without effect; the answer carries the result. */
export class Refusal extends Error {
  constructor(readonly result: number) {
    super(`refused with ${result}`);
  }
}

export function demand(condition: unknown, result = REFUSED): asserts condition {
  if (!condition) throw new Refusal(result);
}
