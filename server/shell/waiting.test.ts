import { expect, test } from 'vitest';
import { Backlog, Demand } from './backlog';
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
  expect(served).toEqual(['inside', 'new', 'start', 'result', 'old']);
  const failing = door.pass({ hasLeft: () => false }, () => Promise.reject(new Error('a full disk')));
  await expect(failing).rejects.toThrow('a full disk');
  await visit('next');
  expect(served.at(-1)).toBe('next');
});

test('whoever has asked for little goes on before those who have asked for much', async () => {
  const backlog = new Backlog();
  const order: number[] = [];
  const requests = [100, 110, 3, 90];
  await Promise.all(
    requests.map(async (count) => {
      const demand = new Demand();
      for (let asked = 0; asked < count; asked += 1) demand.add();
      await backlog.wait(demand);
      order.push(count);
    }),
  );
  expect(order).toEqual([3, 100, 110, 90]);
});

test('while players go on, as many new connections can come in', async () => {
  const backlog = new Backlog();
  const players = 40;
  let rounds = 0;
  const count = () => {
    rounds += 1;
    next = setImmediate(count);
  };
  let next = setImmediate(count);
  await Promise.all(Array.from({ length: players }, () => backlog.wait(new Demand())));
  clearImmediate(next);
  expect(rounds).toBeGreaterThanOrEqual(players - 1);
});
