/*
 * Checks in which order announcements queue up, and that the first is taken from the front.
 */
import { expect, it } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { CMD } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';

it('shows every announcement once before it shows one again', () => {
  new ModelGame();
  const { raceLamp } = gd.room;
  const announce = (what: string, num: number, atOnce = false) =>
    raceLamp.cnetDealBufferMessage({
      cmd: CMD.S2c_Server_notice,
      data: { what, num, atOnce, effects: 0 },
    } as never);
  const queue = () => raceLamp.msgData.map(({ msg, numCount }) => `${msg}${numCount}`).join(' ');
  announce('a', 3);
  announce('b', 2);
  expect(queue()).toBe('a1 b1 a2 b2 a3');
  announce('c', 2, true);
  announce('d', 0, true);
  expect(queue()).toBe('c1 a1 b1 a2 b2 c2 a3');
  // Without showings `d` adds nothing to the queue, but it still uses up number 4, so the next
  // number is 5.
  expect([raceLamp.getOneData()?.msg, raceLamp.localIdPoint]).toEqual(['c', 5]);
});
