/*
 * Checks in which order waiting work goes on, by noting names or counting while many ask at once.
 * A Door is given the number of visits it lets in together, and a Backlog makes players take
 * turns. All runs on the real event loop, so the tests compare order and shares rather than exact
 * times.
 */
import { expect, test } from 'vitest';
import { Backlog } from './backlog';
import { Door } from './door';

test('at the door the newest come first, but the visits of one player keep their order', async () => {
  const door = new Door(1);
  const served: string[] = [];
  const visit = (name: string, player?: string, left = false) =>
    door.pass({ player, hasLeft: () => left }, async () => served.push(name));
  await Promise.all([
    visit('inside'),
    visit('old'),
    visit('start', 'Ann'),
    visit('gone', undefined, true),
    visit('result', 'Ann'),
    visit('new'),
  ]);
  // With one place, "inside" goes first and the others wait. "new" is the newest. "result" would
  // be next, but Ann's "start" came before it, so the two follow in their order, and "old" is
  // last. "gone" has left and isn't served.
  expect(served).toEqual(['inside', 'new', 'start', 'result', 'old']);
  const failing = door.pass({ hasLeft: () => false }, () => Promise.reject(new Error('a full disk')));
  await expect(failing).rejects.toThrow('a full disk');
  // With a single place, this one is served only if the failed visit has given the place back.
  await visit('next');
  expect(served.at(-1)).toBe('next');
});

test('players go on while the door is full', async () => {
  const door = new Door(10);
  const backlog = new Backlog();
  const crowd = 20_000;
  let served = 0;
  const visits = Array.from({ length: crowd }, () =>
    door.pass({ hasLeft: () => false }, async () => (served += 1)),
  );
  // Ten turns of a player have to pass before 2,000 of the 20,000 visits are served.
  for (let turn = 0; turn < 10; turn += 1) await backlog.wait(1);
  expect(served).toBeLessThan(crowd / 10);
  await Promise.all(visits);
});

test('those who play go on in their order, and many new connections can come in meanwhile', async () => {
  const backlog = new Backlog();
  const players = Array.from({ length: 40 }, (_, index) => index);
  const order: number[] = [];
  let rounds = 0;
  // Counts the rounds of the event loop by asking for another one each time.
  const count = () => {
    rounds += 1;
    next = setImmediate(count);
  };
  let next = setImmediate(count);
  await Promise.all(
    players.map(async (player) => {
      await backlog.wait(1);
      order.push(player);
      const began = performance.now();
      // Blocks the thread for a millisecond, as real work would.
      while (performance.now() - began < 1);
    }),
  );
  clearImmediate(next);
  expect(order).toEqual(players);
  // More than 20 rounds for 40 players: the loop, and with it new connections, is heard about once
  // for every two of them.
  expect(rounds).toBeGreaterThan(players.length / 2);
});

test('whoever asks for much comes a little later, not last', async () => {
  const backlog = new Backlog();
  const order: string[] = [];
  const ask = async (name: string, served: number) => {
    await backlog.wait(served);
    order.push(name);
  };
  const before = [ask('greedy', 5), ask('calm', 1)];
  await new Promise((later) => setTimeout(later, 0));
  await Promise.all(before);
  // The greedy one asked first, but 5 against 1 puts it behind.
  expect(order).toEqual(['calm', 'greedy']);
});
