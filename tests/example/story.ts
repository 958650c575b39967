import { expect } from 'vitest';
import type { ExampleState } from './state';

type Spot = readonly [x: number, y: number];

/** Somebody in front of the example, in a browser or without a screen. Spots count from the bottom left. */
export interface Player {
  look(): Promise<ExampleState>;
  drag(from: Spot, to: Spot): Promise<void>;
  tap(at: Spot): Promise<void>;
  write(text: string): Promise<void>;
  wait(seconds: number): Promise<void>;
}

const beside = ([x, y]: Spot, dx: number, dy: number): Spot => [x + dx, y + dy];

/** Tries everything that the example offers. */
export async function playExample(player: Player): Promise<void> {
  await player.wait(0.6);
  const { spots, waiter } = await player.look();

  await player.tap(spots.taste);
  expect(await player.look()).toMatchObject({ tasted: ['红烧茄子'], page: 0 });

  // The row moves sideways and the list doesn't; then it is the other way round. Neither drag is a tap.
  await player.drag(spots.taste, beside(spots.taste, -120, 6));
  const moved = await player.look();
  expect(moved.rowOffset).toBeGreaterThan(60);
  expect(moved.listOffset).toBe(0);
  await player.drag(spots.taste, beside(spots.taste, 6, 150));
  expect((await player.look()).listOffset).toBeGreaterThan(80);
  expect((await player.look()).tasted).toHaveLength(1);

  await player.tap(spots.letterTab);
  await player.tap(spots.editBox);
  await player.write('云杉镇的老朋友们');
  expect(await player.look()).toMatchObject({ page: 1, letter: expect.stringContaining('云杉镇的老朋友们') });
  await player.tap(spots.send);
  expect((await player.look()).page).toBe(0);

  expect((await player.look()).waiter).not.toEqual(waiter);
  const here = (await player.look()).waiter;
  const there: Spot = [here[0] > 360 ? 220 : 500, here[1]];
  await player.drag(here, there);
  expect(Math.abs((await player.look()).waiter[0] - there[0])).toBeLessThan(40);
}
