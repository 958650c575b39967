/*
 * Takes the popularity gauge through rush hours on a clock that the tests move by hand. `pass`
 * adds a second to `now`, which stands in for the server's time, and updates the manager after
 * each one. Where a crowd is called, a spy replaces `rushGetNewGuests`, so the tests report the
 * arriving groups themselves through `guestIn`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { farmDefine, guestComeState } from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { ModelGame } from '#tests/support/modelGame';
import type { PopularityMgr } from './PopularityMgr';

const { normal, preRushHour, rushHour } = guestComeState;

let popular: PopularityMgr;
let now: number;

beforeEach(() => {
  vi.restoreAllMocks();
  new ModelGame('mid');
  ({ popular } = gd.room);
  now = NetworkMgr.gateNet.serverTime;
  vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockImplementation(() => now);
  // The 30 groups that end a rush hour, and the `guestComeInter` of 1 expected during it, rest on
  // these two values.
  farmDefine.rushTimeGuestMaxCount = 30;
  farmDefine.rushTimeGuestInterTime = 1;
  popular.popuInit();
});

function pass(seconds: number): void {
  for (; seconds > 0; seconds--) {
    now += 1;
    popular.scheduleUpdate();
  }
}

it('calls a crowd when the drum has filled the gauge', () => {
  const ordered = vi.spyOn(gd.room.arrivals, 'rushGetNewGuests').mockReturnValue();
  popular.drumGrow(popular.maxPopu - 1);
  pass(1);
  expect([popular.rushHourState, popular.percent()]).toEqual([normal, 1 - 1 / popular.maxPopu]);
  popular.drumGrow(500);
  pass(1);
  expect([popular.rushHourState, popular.popular]).toEqual([preRushHour, 0]);
  // Drumming before the rush hour leaves the gauge at 0; four seconds aren't enough to begin it,
  // the fifth is.
  popular.drumGrow(500);
  pass(4);
  expect([popular.rushHourState, popular.popular, ordered.mock.calls.length]).toEqual([preRushHour, 0, 0]);
  pass(1);
  expect([popular.rushHourState, farmDefine.guestComeInter]).toEqual([rushHour, 1]);
  expect(ordered).toHaveBeenCalledOnce();

  for (let group = 1; group < 30; group++) popular.guestIn(`group ${group}`);
  pass(600);
  expect(popular.rushHourState, 'it lasts until the groups have come').toBe(rushHour);
  popular.guestIn('group 30');
  expect(popular.rushHourState).toBe(normal);
  expect(farmDefine.guestComeInter).toBeGreaterThan(1);

  // Whatever row is looked up yields 7, so the 0 for group 30 comes from its having arrived in the
  // rush hour.
  vi.spyOn(gd.config.gameConfig.polular.baseGrow, 'find').mockReturnValue({ getType: 2, value: 7 });
  const single = Object.values(gd.config.guest).find(({ setGuest }) => !Number(setGuest))!.id;
  expect([popular.guestGrow(single, '', 'group 30'), popular.guestGrow(single, '', 'other')]).toEqual([0, 7]);
});

it('begins the rush hour anew for a video that was watched during one', () => {
  const ordered = vi.spyOn(gd.room.arrivals, 'rushGetNewGuests').mockReturnValue();
  popular.addPopu(300);
  popular.toMaxPopu();
  expect(popular.popular, 'the gauge stays').toBe(300);
  pass(5);
  popular.guestIn('early');
  popular.toMaxPopu();
  pass(5);
  // The second start forgets the group `early` and orders guests once more after its own five
  // seconds.
  expect([popular.guestGroupOrderIds, ordered.mock.calls.length]).toEqual([[], 2]);
});

it('draws the time until the next guest by the stars', () => {
  gd.player.db_info.stars = 0;
  const draws = [0, 999, 1000, 2999, 3000, 4999, 5000, 8999, 9000, 9999];
  const seconds = draws.map((draw) => {
    // The added half keeps each draw clear of the borders, so rounding can't move 999 or 1000 to
    // the other side.
    vi.spyOn(random, 'next').mockReturnValue((draw + 0.5) / 10_000);
    return popular.getNextGuestInTime();
  });
  expect(seconds).toEqual([5, 5, 8, 8, 10, 10, 13, 13, 15, 15]);
  expect(
    [0, 499, 500, 19_999, 1e6].map((stars) => {
      gd.player.db_info.stars = stars;
      return popular.getGuestAppearSet()!.id;
    }),
  ).toEqual([1, 1, 2, 7, 8]);
});
