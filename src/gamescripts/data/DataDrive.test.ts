/*
 * Checks the life of the data hub with headless services: the order in which models hear a
 * message, the countdown that starts the game, the change of player and the console handle. The
 * hub is static, so its members outlive a test, and gd.init makes them anew before the next one.
 * The import of the models comes first, as init can only make what has a maker.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { LocalMgr } from '#cfw/LocalMgr';
import { useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { CMD } from '#protocol';
import { gd } from './DataDrive';
import './models';

const published = globalThis as { w_cmd?: typeof CMD };

beforeEach(() => {
  vi.restoreAllMocks();
  Env.isDebug = false;
  Env.setPre();
  useServices(headlessServices());
  LocalMgr._ins = undefined;
  gd.init();
});

it('offers each message to every model in one order', () => {
  const { room } = gd;
  const order = {
    debug: gd.debug,
    achive: gd.achive,
    bag: gd.bag,
    fee: gd.fee,
    mail: gd.mail,
    other: gd.other,
    player: gd.player,
    rank: gd.rank,
    store: gd.store,
    updata: gd.updata,
    outDoor: gd.map.outDoor,
    room,
    activity: gd.activity,
    buffetMenus: room.buffetMenus,
    menus: room.menus,
    miniGame: gd.miniGame,
    tableCave: room.tableCave,
    staffs: room.staffs,
    task: gd.task,
    raceLamp: room.raceLamp,
  };
  const heard: string[] = [];
  const message = { cmd: 0, data: {} } as never;
  for (const [name, model] of Object.entries(order)) {
    vi.spyOn(model, 'cnetDealBufferMessage').mockImplementation((offered) => {
      // Counts this very message only, so anything else offered to a model meanwhile doesn't
      // disturb the order.
      if (offered === message) heard.push(name);
    });
  }
  gd.serverCenter!.netDealBufferMessages(message);
  expect(heard).toEqual(Object.keys(order));
});

it('lets the player in with the last of the first answers, once', () => {
  const enter = vi.fn();
  EventCenter.instance.on('LoginEnter', 'test', enter);
  // The fourth step reaches 0 and lets the player in. The fifth goes to -1, which must not do it
  // again.
  gd.stepCount = 4;
  for (const calls of [0, 0, 0, 1, 1]) {
    gd.addStep();
    expect(enter).toHaveBeenCalledTimes(calls);
  }
});

it('makes new models for the next player, and keeps what belongs to the device', () => {
  // Taken before destroy sets members to null. outDoor is kept apart, since it's reached through
  // the map.
  const old = { ...gd, outDoor: gd.map.outDoor };
  gd.destroy();
  expect([old.bag.enabled, old.outDoor.enabled, old.room.staffs.enabled]).toEqual([false, false, false]);
  expect(gd.bag).toBeNull();
  gd.reinit();
  // Compared by identity: a model counts as kept only if it's the same object after reinit.
  const kept = Object.entries(old).filter(([name, model]) => model === gd[name as keyof typeof gd]);
  expect(kept.map(([name]) => name).filter((name) => !['makers', 'stepCount'].includes(name))).toEqual([
    'mapmgr',
    'serverCenter',
    'guide',
    'guidemgr',
    'syslocal',
    'player',
    'config',
    'debug',
    'trackEvent',
    'updata',
    'fee',
  ]);
  expect(gd.mail.enabled).toBe(true);
});

it('gives the console its handles while the game is developed only', () => {
  expect(published.w_cmd).toBeUndefined();
  Env.setDev();
  gd.init();
  expect(published.w_cmd).toBe(CMD);
  // The handle is on globalThis, which no init clears.
  delete published.w_cmd;
});
