/*
 * Runs the sunflowers against a stubbed connection whose clock the test moves by hand, so that
 * growing and picking can be checked to the second.
 */
import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { mapModelType } from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD } from '#protocol';
import { Sunflowers } from './Sunflowers';

const { farm, room } = mapModelType;

it('grows one at a time on each map', () => {
  const server = { serverTime: 1000, sendCmdData: vi.fn() };
  vi.spyOn(NetworkMgr, 'gateNet', 'get').mockReturnValue(server as unknown as NetworkMgr);
  gd.task = { addTaskPro2Serv: vi.fn() } as unknown as typeof gd.task;
  const flowers = new Sunflowers();
  const pass = (seconds: number): void => {
    server.serverTime += seconds;
    flowers.checkFlowers();
  };
  flowers.startFlowers();
  // The first pass grows a flower on each map and clears its timer; the other three must add
  // nothing.
  for (let time = 0; time < 4; time++) pass(flowers.flowerGrowTime);
  const [spot] = flowers.flowerPosByMapType(room);
  expect([flowers.flowerPosByMapType(farm).length, flowers.flowerPosByMapType(room).length]).toEqual([1, 1]);

  // Neither a spot without a flower nor a second pick of the same spot may send anything.
  flowers.onPickSunflower(room, spot! + 1);
  flowers.onPickSunflower(room, spot!);
  flowers.onPickSunflower(room, spot!);
  expect(server.sendCmdData.mock.calls).toEqual([[CMD.C2s_Pickup_durmsticks, { type: room, num: 1 }]]);
  // The pick set a new timer, which runs out exactly at flowerGrowTime and not a second before.
  pass(flowers.flowerGrowTime - 1);
  expect(flowers.flowerPosByMapType(room)).toEqual([]);
  pass(1);
  expect(flowers.flowerPosByMapType(room)).toHaveLength(1);
});
