import { setTimeout as sleep } from 'node:timers/promises';
import { Client } from '#tests/support/client';

/** What a running restaurant asks for in a second. */
const requestsASecond = 1.2;

/** So many come in at a time: a crowd is slow to gather, and what counts here is how it plays. */
const atATime = 20;

export async function comeIn(port: number, count: number, name: string): Promise<Client[]> {
  const players: Client[] = [];
  while (players.length < count) {
    const length = Math.min(atATime, count - players.length);
    const group = Array.from({ length }, (_, index) =>
      Client.play(port, `${name} ${players.length + index}`),
    );
    players.push(...(await Promise.all(group)));
  }
  return players;
}

/** How long somebody waited for answers (ms), also for those that never came. */
export class Waits {
  private readonly over: number[] = [];
  private readonly since = new Set<number>();

  async time(answer: Promise<unknown>): Promise<void> {
    const asked = performance.now();
    this.since.add(asked);
    await answer.catch(() => new Promise(() => {}));
    this.since.delete(asked);
    this.over.push(performance.now() - asked);
  }

  /** From the shortest to the longest. */
  get sorted(): number[] {
    const now = performance.now();
    const running = [...this.since].map((asked) => now - asked);
    return [...this.over, ...running].sort((one, other) => one - other);
  }
}

/** Runs a restaurant until the line closes: half of what it asks for changes the account. */
export async function play(player: Client, waits?: Waits): Promise<void> {
  const interval = 1000 / requestsASecond;
  await sleep(interval * Math.random());
  let asked = 0;
  const clock = setInterval(() => {
    asked += 1;
    const answer =
      asked % 2 === 0
        ? player.ask('C2s_Get_self_info')
        : player.ask('C2s_Change_nickname_headimgurl', { nickname: `cook ${asked % 8}` });
    (waits ?? new Waits()).time(answer);
  }, interval);
  player.closed.then(() => clearInterval(clock));
}
