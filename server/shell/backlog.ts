import { nextTick } from 'node:process';

/** How long those who play go on in one go (ms), and how long others are heard if there are that many. */
const longestGo = 8;
/** After so many rounds of the event loop nobody else has much to say. In each, Node.js accepts one new connection. */
const mostRounds = 8;
/** For each request of the last turn, a player lets those go first who come up to so much later (ms). */
const courtesy = 100;

interface Waiting {
  since: number;
  goOn: () => void;
}

/**
 * Where those who play wait until they go on: in their order, but whoever asks for much comes a little later. All others
 * are heard in between. When a crowd makes that take long, the players have as much time after it.
 */
export class Backlog {
  private readonly waiting: Waiting[] = [];
  private working?: Promise<void>;

  /** `served` counts the requests that the player's last turn was for. */
  wait(served: number): Promise<void> {
    this.working ??= this.work();
    const since = performance.now() + served * courtesy;
    return new Promise((goOn) => this.waiting.push({ since, goOn }));
  }

  private async work(): Promise<void> {
    do {
      const time = Math.max(longestGo, await hearOthers());
      const began = performance.now();
      do {
        this.next().goOn();
        // It is the next one's turn when nothing follows at once.
        await new Promise<void>(nextTick);
      } while (this.waiting.length > 0 && performance.now() - began < time);
    } while (this.waiting.length > 0);
    this.working = undefined;
  }

  private next(): Waiting {
    const first = this.waiting.reduce((one, other) => (other.since < one.since ? other : one));
    this.waiting.splice(this.waiting.indexOf(first), 1);
    return first;
  }
}

/** Returns how long it took (ms). */
async function hearOthers(): Promise<number> {
  const began = performance.now();
  let time = 0;
  for (let rounds = 0; rounds < mostRounds && time < longestGo; rounds += 1) {
    await new Promise(setImmediate);
    time = performance.now() - began;
  }
  return time;
}
