/*
 * Runs the player's bag in a model game and compares what it holds, tells the screens and sends
 * with fixed numbers. Goods come in either straight through `setItems` or as answers to requests,
 * which are in after `game.run()`. `game` and `told` are shared and made anew before each test, so
 * no test builds on the one before it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { PlatCore } from '#platform/PlatCore';
import type { Goods } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';

const { AdSceneName, RewardVideoType } = GameMacro;
const wheat = 300010001;
const rice = 200010005;
const adTicket = 1900010001;

let game: ModelGame;
/** What the screens have been told, by the names of the codes. */
let told: string[];

beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  told = [];
  EventCenter.instance.on(EventBagId, 'test', ({ code }) => told.push(eEventMapBag[code]!));
});

/**
 * `levels` is spread last, so it can replace the zero `pLv` and `tLv`.
 */
const good = (id: number, num: number, levels = {}): Goods => ({ id, num, pLv: 0, tLv: 0, ...levels });

const build = (id: number, level: number): void =>
  gd.room.tableCave.resetCavesDataFromServ([{ id, level, used: 0, clean: 0, cur_tid: 0, npcId: [] }]);

it('counts what can be spent', () => {
  const { bag } = gd;
  bag.setItems([good(wheat, 10)]);
  bag.lockItem(wheat, 3);
  bag.lockItem(wheat, 1);
  // Locks on one item add up: 10 - (3 + 1) = 6.
  expect(bag.getItemNum(wheat)).toBe(6);
  bag.lockPropByHid('20001_0', [{ id: wheat, num: 3 }]);
  bag.lockPropByHid('20001_1', [{ id: wheat, num: 5 }]);
  // With 3 + 5 on tables and 4 in the pool, 12 are locked out of 10; the amount stops at 0 instead
  // of going negative.
  expect(bag.getItemNum(wheat)).toBe(0);
  expect(bag.unlockPropByHid('20001_1')).toEqual([{ id: wheat, num: 5 }]);
  // A guest's props are handed out once. What stays locked is 4 in the pool and 3 for the other
  // guest: 10 - 7 = 3.
  expect([bag.unlockPropByHid('20001_1'), bag.getItemNum(wheat)]).toEqual([undefined, 3]);
  // Unlocking 9 where 4 are locked must not leave a negative lock, which would make the amount 12
  // instead of 10 - 3 = 7.
  bag.unlockItem(wheat, 9);
  expect([bag.getItemNum(wheat), bag.unlockAll(wheat)]).toEqual([7, 0]);

  // The pool is shared through `HearthItemPool.inst` and would outlive the bag: unless logging out
  // clears it, the next player would count 5 instead of 10.
  bag.lockItem(wheat, 5);
  game.logOut();
  gd.bag.setItems([good(wheat, 10)]);
  expect(gd.bag.getItemNum(wheat)).toBe(10);
});

it('sorts seeds and goods, and lets go of what is used up', () => {
  const { bag } = gd;
  bag.clearMaps();
  told = [];
  bag.setItems([good(rice, 1), good(wheat, 0), good(100010001, 50), good(200010001, 1)]);
  // Wheat is left out for its zero amount, 100010001 because it has no row in `package`.
  expect([...bag.bagDataMap_byID.keys()]).toEqual([rice, 200010001]);
  expect(bag.seeds.getAllSeedId().sort()).toEqual([200010001, rice]);
  expect(bag.seeds.checkSeedUnlock(rice)).toBe(true);
  bag.test_addItem(wheat, 3);
  game.run();
  const { farmType, itemType } = gd.config.package[wheat]!;
  expect(bag.getPickData(farmType, itemType).map(({ id }) => id)).toEqual([wheat]);
  // The second code comes from the new wheat, which `receiveTotals` passes on to `setItems`; the
  // third ends that same answer.
  expect(told).toEqual(['FreshSeedBtnStatus', 'FreshSeedBtnStatus', 'FreshBagMax']);
  // Taking more than is held brings the total to 0, on which `receiveTotals` deletes the item.
  bag.test_addItem(wheat, -1000);
  game.run();
  expect(bag.getPickData(farmType, itemType)).toEqual([]);
});

it('holds more with every level of the cold store', () => {
  const { bag } = gd;
  const limits = [0, 1, 4].map((level) => {
    build(170001, level);
    return bag.getItemMaxValue(wheat);
  });
  // Level 0 adds nothing to the row's 999, level 1 adds 100, and the first four levels together
  // 500.
  expect(limits).toEqual([999, 1099, 1499]);
  bag.setItems([good(wheat, 1499)]);
  // Level 4 still stands, so 1499 wheat is exactly the limit. Ad tickets have none, so even a
  // limit of 1 isn't reached.
  expect([bag.isHaveItemMax(), bag.itemIsMax(wheat, 1500), bag.itemIsMax(adTicket, 1)]).toEqual([
    true,
    false,
    false,
  ]);
});

it('knows when a seed can be made better', () => {
  const { bag, player } = gd;
  const [water, sunshine] = [1700010001, 1100010001];
  const canUpgrade = (levels: Partial<Goods>, drops: number, rays: number, stars: number): boolean => {
    // `setItem` skips zero amounts, so without clearing, a case with 0 drops would keep those of
    // the case before.
    bag.clearMaps();
    bag.setItems([good(200010001, 1, levels), good(water, drops), good(sunshine, rays)]);
    player.db_info.stars = stars;
    return bag.seeds.canUpgradeSeed();
  };
  // The first yield level takes 10 drops and 700 stars, the first time level 10 rays and 200 stars.
  expect(canUpgrade({}, 10, 0, 700)).toBe(true);
  expect(canUpgrade({}, 9, 0, 700)).toBe(false);
  // Each track fails on its own: the yield lacks one star, the time one ray.
  expect(canUpgrade({}, 10, 9, 699)).toBe(false);
  expect(canUpgrade({}, 0, 10, 200)).toBe(true);
  expect(canUpgrade({ pLv: 5, tLv: 5 }, 900, 900, 90_000)).toBe(false);
});

it('spends ad tickets in place of videos', () => {
  const pay = vi.fn();
  const { platform } = PlatCore.instance;
  const watch = vi.spyOn(platform, 'setRewardVideo').mockImplementation(() => {});
  // The id is noted at the moment of payment, since it may be gone once the payment is through.
  const ask = (scene: string = AdSceneName.Free_Drum): void =>
    NodeMgr.instance.showRewardVideo(scene, RewardVideoType.R8, () => pay(gd.updata.rewardVideoTransId));
  platform.debugPay = true;
  const tickets = gd.bag.propAdFreeCount;

  ask();
  // This falls while the first request is open, so one ticket is spent and one payment made.
  ask();
  game.run();
  expect(pay.mock.calls).toEqual([[expect.stringMatching(/./)]]);
  expect([gd.bag.propAdFreeCount, gd.updata.rewardVideoTransId]).toEqual([tickets - 1, '']);
  ask(AdSceneName.Lotter_AD);
  game.run();
  // Unlike after the drum's scene, the id outlasts the payment here.
  expect(gd.updata.rewardVideoTransId).toBe(pay.mock.lastCall![0]);

  // The answer is lost: the player may ask again.
  ask();
  game.breakLine();
  expect(gd.bag.tickets.inUseTicket).toBe(false);
  game.run(8);
  expect(pay).toHaveBeenCalledTimes(2);

  // The server knows of fewer tickets than the game.
  game.account.bag.goods[adTicket]!.num = 0;
  // The bag still shows enough tickets, so the request goes out and is refused: no payment, no
  // video, and the next request is free to start.
  ask();
  game.run();
  expect([pay.mock.calls.length, gd.bag.tickets.inUseTicket, watch.mock.calls.length]).toEqual([2, false, 0]);
  expect(PublicTool.showGameToast).toHaveBeenLastCalledWith('adrewarderr');

  gd.bag.setItems([good(adTicket, 1)]);
  const { videoControl } = gd.config;
  const scene = AdSceneName.Free_Drum;
  videoControl[scene] = { ...videoControl[scene]!, adVoucher: 2 };
  // One ticket doesn't cover a price of 2, so the video is asked for; the mock never pays.
  ask();
  expect(watch).toHaveBeenCalledOnce();
  gd.player.updataVipEndTime(-1);
  ask();
  // The third payment needs no `game.run()`, as `runVip` pays at once without asking the server.
  expect(pay).toHaveBeenCalledTimes(3);
});

it('hands in gift codes', () => {
  const answers: object[] = [];
  EventCenter.instance.on(EventBagId, 'test', (answer) => answers.push(answer));
  for (const code of ['SPRUCE', 'SPRUCE', 'NOTHING']) gd.bag.sendExchangeCode(code);
  game.run();
  const code = eEventMapBag.ResExchangeCode;
  // `res` passes on the server's result, and `goods` is null unless that is 0.
  expect(answers).toEqual([
    { code, res: 0, goods: [expect.objectContaining({ num: 5000 }), expect.objectContaining({ num: 100 })] },
    { code, res: 3, goods: null },
    { code, res: 1, goods: null },
  ]);
});
