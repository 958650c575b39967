/*
 * Drives the store model against a simulated server, through purchases for videos, failed and lost
 * ones, and deliveries of paid packs. Each test starts with a new game whose mall records have
 * arrived. Seconds pass through game.run, and next() condenses the state of the video goods.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { clock } from '#engine';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { PublicTool } from '#game/interface/PublicTool';
import { CMD } from '#protocol';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { gd } from './DataDrive';
import { _storeType } from './StoreData';

let game: ModelGame;

beforeEach(() => {
  vi.restoreAllMocks();
  Env.isDebug = false;
  game = new ModelGame();
  gd.store.sendGetMailData();
  game.run();
});

/** Watches a video for a row. */
function buy(row: number): void {
  // sendBuy sends this id along as trans_id, so it must be set before the call.
  gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
  gd.store.sendBuy(row);
}

/**
 * The row whose turn it is, the seconds until it can be had, and whether it can be had now.
 */
const next = () => [gd.store.mall_index, gd.store.getTime(), gd.store.iscanGet()];

it('gives the goods for videos one after the other, each once a day', () => {
  const { diamond } = gd.player;
  expect(next()).toEqual([301, 0, true]);
  buy(301);
  game.run();
  // The wait for 302 counts from the last_buy_time of the row one id lower, 301.
  expect(next()).toEqual([302, 10, false]);
  expect(gd.player.diamond).toBe(diamond + 90);

  const tips = vi.spyOn(PublicTool, 'showStoreTips').mockReturnValue();
  buy(302);
  game.run();
  expect(tips).toHaveBeenCalledOnce();
  // The refused purchase doesn't restart the wait, which runs on from 10 to 9.
  expect(next()).toEqual([302, 9, false]);

  game.run(9);
  expect(next()).toEqual([302, 0, true]);
  for (const row of [302, 303, 304, 305, 306]) {
    buy(row);
    // Outlasts the pause before the next row, whose purchase would otherwise be refused as above.
    game.run(11);
  }
  // No record has a purchase left, so mall_index becomes 0 and getTime gives -1.
  expect(next()).toEqual([0, -1, false]);

  clock.advance(24 * 60 * 60 * 1000);
  game.run(40);
  expect(next()).toEqual([301, 0, true]);
});

it('moves on to the next one also when another purchase follows at once', () => {
  buy(301);
  // Sent while the answer for 301 is still open. The first answer to arrive counts as the video's
  // and triggers the new fetch of the records.
  gd.store.sendBuy(101);
  game.run();
  expect(next()).toEqual([302, 10, false]);
});

it('finds out what it got when the answer was lost', () => {
  buy(301);
  game.breakLine();
  game.run(20);
  // The records fetched on the new connection show 301 as bought, and the wait for 302 has passed
  // meanwhile.
  expect(next()).toEqual([302, 0, true]);
});

it('tells the screens of a purchase, and of one that failed', () => {
  const heard = vi.fn();
  EventCenter.instance.on(EventBagId, 'test', (news) => {
    if (news.code === eEventMapBag.FreshStoreRes) heard(news.data);
  });
  const tips = vi.spyOn(PublicTool, 'showStoreTips').mockReturnValue();
  gd.store.sendBuy(101);
  game.run();
  // A failed purchase is told without goods, hence one call with undefined.
  expect(heard.mock.calls).toEqual([[undefined]]);
  expect(tips).toHaveBeenCalledOnce();
});

it.each([
  [3002, true],
  [1001, true],
  [5002, false],
])('takes delivery of pack %i', (mall_id, isFirst) => {
  const vipWhenTold: number[] = [];
  // Notes the value at the moment of the event, which shows that the VIP end is updated before the
  // screens hear of the delivery.
  EventCenter.instance.on(eEventMap.StorePayFresh, 'test', () => vipWhenTold.push(gd.player.vipEndTimer));
  const data = { result: 0, mall_id, good: [], vip_ad_free: -1, msg: '' };
  gd.serverCenter!.netDealBufferMessages({ cmd: CMD.S2c_Sync_store_back, data });
  expect(vipWhenTold).toEqual([-1]);
  game.run();
  expect(game.heard.includes('C2s_Get_Activity_fc')).toBe(isFirst);
});

it('sorts its rows into the groups of this build', () => {
  const { Buy_zs, Exchange_zz, AD_zs, Buy_csm } = _storeType;
  expect(gd.store.getCurrencyData()).toMatchObject({
    [Buy_zs]: [1, 2, 3, 4, 5, 6],
    [AD_zs]: [301, 302, 303, 304, 305, 306],
    [Exchange_zz]: [101, 102, 103],
  });
  expect(gd.store.getGoodData()[Buy_csm]).toEqual([41, 42, 43]);
  // The rows that sell this item for money are the same six as in the Buy_zs group.
  expect(gd.store.getPayByType(100010002)).toEqual([1, 2, 3, 4, 5, 6]);
});
