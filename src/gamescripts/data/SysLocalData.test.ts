/*
 * Checks the counters of what the player has seen: the steps of the zoom hint, the marks on new
 * buttons and the news of unlocked blocks. Each test gets new services and newly set up models, so
 * its counts begin at 0.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { LocalMgr } from '#cfw/LocalMgr';
import { useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { gd } from './DataDrive';
import './models';

beforeEach(() => {
  vi.restoreAllMocks();
  Env.isDebug = false;
  useServices(headlessServices());
  // Dropped before gd.init, so that the models don't meet an instance that belongs to the earlier
  // services.
  LocalMgr._ins = undefined;
  gd.init();
});

it('leads through the three places of the zoom hint, and begins anew until the last was seen', () => {
  const { syslocal } = gd;
  const isOver = vi.spyOn(gd.guide, 'isOver').mockReturnValue(false);
  const places = () => [
    syslocal.isSysUITopScaleRed(),
    syslocal.isSysUIScaleRed(),
    syslocal.isSysMapScaleRed(),
  ];
  // The count is 0, but no place shows the hint until the guide is over.
  expect(places()).toEqual([false, false, false]);
  isOver.mockReturnValue(true);
  expect(places()).toEqual([true, true, true]);
  for (let seen = 0; seen < 2; seen++) syslocal.addMapScaleValue();
  // A count of 2 is no longer below the limits 1 and 2, only below 3.
  expect(places()).toEqual([false, false, true]);
  syslocal.initcheck();
  expect(syslocal.localMapScaleValue()).toBe(0);
  for (let seen = 0; seen < 3; seen++) syslocal.addMapScaleValue();
  // At 3 the hint has ended, so initcheck leaves the count alone.
  syslocal.initcheck();
  expect(places()).toEqual([false, false, false]);
});

it('marks buttons as new until they are opened, for players who are new themselves', () => {
  const { syslocal, player } = gd;
  const newOnes = () => [0, 1, 5, 6, 7, 9].filter((index) => syslocal.isShowBottomBtnShow(index));
  // Index 5 has no key, and 7 and 9 lie past the end of the list, so none of them is new.
  expect(newOnes()).toEqual([0, 1, 6]);
  syslocal.setlocalBottomBtnShowNum(1);
  expect(newOnes()).toEqual([0, 6]);
  expect(syslocal.isShowTopBtnShow(1)).toBe(true);
  // At exactly 320 stars the marks vanish, even from buttons that were never opened.
  player.db_info.stars = 320;
  expect([newOnes(), syslocal.isShowTopBtnShow(1)]).toEqual([[], false]);
});

it('tells of unlocked blocks that the player has not seen', () => {
  const { syslocal } = gd;
  const blocks = vi.spyOn(gd.map.outDoor, 'getLandArea');
  blocks.mockImplementation((land) => ({ unlockBlockCount: land }) as never);
  expect([syslocal.getshowMCNum(), syslocal.getCanShowTips()]).toEqual([4, true]);
  syslocal.setLocalNum();
  expect(syslocal.getCanShowTips()).toBe(false);
  blocks.mockReturnValue({ unlockBlockCount: 2 } as never);
  // Land 4 gives 2 - 4 = -2 and land 1 gives 2 - 1 = 1; the largest difference decides, so one
  // land with news is enough.
  expect([syslocal.getshowMCNum(), syslocal.getshowCDNum(), syslocal.getCanShowTips()]).toEqual([
    -2,
    1,
    true,
  ]);
});
