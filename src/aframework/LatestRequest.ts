type Answer<T> = (result: T) => void;

/**
 * What a holder waits for. Only its latest request counts: what arrives for an earlier one is dropped, and who asked for
 * that is answered together with the latest.
 */
class LatestRequest<T> {
  private number = 0;
  private waiting: Answer<T>[] = [];

  /** Begins a request. The result takes what arrived into use, if it is still wanted, and tells who waits. */
  start(done?: Answer<T>): (use: () => T) => void {
    const number = ++this.number;
    if (done) this.waiting.push(done);
    return (use) => {
      if (number === this.number) this.answer(use());
    };
  }

  /** Nothing that is still on the way is wanted any more. */
  cancel(result: T): void {
    this.number += 1;
    this.answer(result);
  }

  private answer(result: T): void {
    for (const done of this.waiting.splice(0)) done(result);
  }
}

const requests = new WeakMap<object, LatestRequest<any>>();

/** The requests of a sprite or node, whoever makes them. */
export function requestsOf<T>(holder: object): LatestRequest<T> {
  let own = requests.get(holder);
  if (!own) {
    own = new LatestRequest<T>();
    requests.set(holder, own);
  }
  return own;
}
