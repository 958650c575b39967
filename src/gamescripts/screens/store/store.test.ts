/*
 * Plays the store and its exchange popup against a model game with a server: diamonds for videos,
 * trades with a broken line or an early close, and goods sold for money. beforeEach gives a test a
 * new ModelGame and silent tips. A test then opens a window with openStore or openExchange, taps
 * it, and mostly lets game.run pass before it compares the purse and the nodes.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { PlatCore } from '#platform/PlatCore';
import { CMD } from '#protocol';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbStoreItem } from './PbStoreItem';
import { PbStorePayItem } from './PbStorePayItem';
import { UIStore } from './UIStore';
import { UIStoreSure } from './UIStoreSure';

const bundle = 'gameres/store';
/**
 * Given to deliver as the mall_id of the card that makes a player VIP for good.
 */
const permanent = 5004;
let game: ModelGame;

beforeAll(() => useScreens('store', 'gameres/ui_public', bundle));
beforeEach(() => {
  // Comes before the spies below, which it would otherwise undo again.
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
  vi.spyOn(PublicTool, 'showStoreTips').mockReturnValue();
});

function openStore(tab: number, sellsForMoney: boolean): UIStore {
  // Settled before the window opens, so that setInfo already finds the event open or closed.
  vi.spyOn(gd.activity, 'showActivity').mockReturnValue(sellsForMoney);
  const window = openScreen(bundle, UIStore);
  window.setInfo(tab);
  game.run();
  return window;
}

/**
 * getAll also finds items whose node isn't running. They are dropped, so that the counts below are
 * of live ones.
 */
const shown = <T extends PbStoreItem | PbStorePayItem>(window: UIStore, type: new () => T): T[] =>
  window.node.getAll(type).filter(({ node }) => node.isRunning);

it('gives diamonds for one video after the other', () => {
  const items = shown(openStore(0, false), PbStoreItem);
  // Reads the nodes afresh at each call. An item with neither button nor waiting node active reads
  // 'no'.
  const look = () =>
    items
      .slice(0, 3)
      .map(({ btn_ad, node_wait }) => (btn_ad.active ? 'open' : node_wait.active ? 'wait' : 'no'));
  expect([items.length, look()]).toEqual([9, ['open', 'no', 'no']]);
  // The question is agreed to at once, and the video below counts as watched at once, so one tap
  // goes straight to the claim.
  vi.spyOn(Navigation.inst, 'showRewardAdQuery').mockImplementation(({ okListener }) => okListener?.());
  vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation((_scene, _kind, watched) => {
    // Stored before watched is called, because the callback runs at once and what it sends would
    // miss the proof.
    gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
    watched(true);
  });
  const { diamond } = gd.player;
  items[0]!.onclickgetByAd();
  game.run();
  expect([gd.player.diamond - diamond, look()]).toEqual([90, ['no', 'wait', 'no']]);
  expect(PublicTool.showRewardsTips).toHaveBeenCalledOnce();
  // The second video's wait ends within this run, so its button takes the place of the waiting
  // node.
  game.run(10);
  expect(look()).toEqual(['no', 'open', 'no']);
});

it('a VIP’s quick second tap takes nothing and says nothing', () => {
  // Set for the server's account and, below, for the client's player, so that both agree. An end
  // of -1 means VIP for good.
  game.account.player.vipEnd = -1;
  gd.player.updataVipEndTime(-1);
  const [first] = shown(openStore(0, false), PbStoreItem);
  first!.onclickgetByAd();
  // Gone with the tap itself, before the game has run.
  expect(first!.btn_ad.active).toBe(false);
  first!.onclickgetByAd();
  game.run();
  expect(PublicTool.showRewardsTips).toHaveBeenCalledOnce();
  expect(PublicTool.showStoreTips).not.toHaveBeenCalled();
});

/** Opens the question before an exchange. */
function openExchange(row: number): UIStoreSure {
  const popup = openScreen(bundle, UIStoreSure);
  popup.setInfo(row);
  return popup;
}

it('trades diamonds once, however often the player confirms', () => {
  const reported = vi.spyOn(PlatCore.instance.platform.track, 'customTrackEvent').mockReturnValue();
  const popup = openExchange(101);
  const { gold, diamond } = gd.player;
  popup.clickSure();
  popup.clickSure();
  game.run();
  // One trade for two taps: the diamonds fall by 200, not by 400.
  expect([gd.player.gold - gold, diamond - gd.player.diamond]).toEqual([575000, 200]);
  expect(popup.node.active).toBe(false);
  // A purchase that succeeded goes out as kind 2, which appears here as the first value. The last
  // one is the row's price.
  expect(reported).toHaveBeenCalledExactlyOnceWith({
    eventName: 'store',
    eventKeys: ['operation_type', 'product_id', 'pay_type', 'cost_num'],
    eventValues: ['购买商品成功', '', '竹笋', 200],
  });
});

it('can be confirmed again after a lost connection', () => {
  const popup = openExchange(101);
  const { diamond } = gd.player;
  // Broken before the tap, so the purchase isn't made: the popup stays open and the purse is
  // untouched.
  game.breakLine();
  popup.clickSure();
  game.run(20);
  expect([popup.node.active, gd.player.diamond]).toEqual([true, diamond]);
  popup.clickSure();
  game.run();
  expect([popup.node.active, gd.player.diamond]).toEqual([false, diamond - 200]);
});

it('doesn’t ask as if nothing had happened when the answer was lost', () => {
  const popup = openExchange(101);
  const { diamond } = gd.player;
  popup.clickSure();
  // Broken after the tap, so the trade was made and only its answer is missing. The purse shows
  // the 200 less, and the popup closes by itself.
  game.breakLine();
  game.run(20);
  expect([popup.node.active, gd.player.diamond]).toEqual([false, diamond - 200]);
});

it('trades again after it was closed before the answer', () => {
  const popup = openExchange(101);
  const { diamond } = gd.player;
  for (let times = 0; times < 2; times++) {
    popup.playShow();
    popup.clickSure();
    // Closed before the game runs, so the answer finds nobody. Closing ends the request, and the
    // second round can buy too: 2 × 200 = 400.
    popup.hide();
    game.run();
  }
  expect(gd.player.diamond).toBe(diamond - 400);
});

it('shows where diamonds come from to those who have too few', () => {
  const sources = vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
  const popup = openExchange(103);
  // Less than row 103 costs, so clickSure shows the sources and sends nothing.
  gd.player.db_info.diamond = 999;
  popup.clickSure();
  game.run();
  expect(sources).toHaveBeenCalledOnce();
  expect(game.heard).not.toContain('C2s_Store_buy');
});

it('sells nothing for money while the event is closed', () => {
  const pay = vi.spyOn(gd.fee, 'startPurchasePay').mockReturnValue();
  const [first] = shown(openStore(0, true), PbStoreItem);
  first!.onClick();
  expect(pay.mock.calls).toEqual([[1]]);
  // The event ends while the window is still open. The next tap has to ask again and not go by
  // what held when the items were drawn.
  vi.mocked(gd.activity.showActivity).mockReturnValue(false);
  first!.onClick();
  expect(pay).toHaveBeenCalledOnce();
  expect(PublicTool.showStoreTips).toHaveBeenCalledOnce();
});

/** Something that was paid with money comes. */
function deliver(mall_id: number, id: number): object[] {
  // Returned to the caller, so that a test can compare it with the goods in the tip.
  const good = [{ id, num: 1, pLv: 0, tLv: 0 }];
  const data = { result: 0, mall_id, good, vip_ad_free: 0, msg: '' };
  gd.serverCenter!.netDealBufferMessages({ cmd: CMD.S2c_Sync_store_back, data });
  return good;
}

it('offers no more cards to those who are VIP for good', () => {
  const window = openStore(2, true);
  const isOffered = () => shown(window, PbStorePayItem).map(({ btn_buy }) => btn_buy.active);
  expect(isOffered()).toEqual(Array(6).fill(true));
  const time = window.node_pay.lab_time.text;
  // The player is VIP before the news comes, so that the redraw it sets off finds no card left to
  // offer.
  gd.player.updataVipEndTime(-1);
  deliver(permanent, 1300010008);
  expect(isOffered()).toEqual(Array(6).fill(false));
  expect(window.node_pay.lab_time.text).not.toBe(time);
  expect(PublicTool.showRewardsTips).not.toHaveBeenCalled();

  // The open window keeps silent about the permanent card only; other goods still get their tip.
  const tickets = deliver(eActivityType.AD_GIFT_PCAK, 1900010001);
  expect(PublicTool.showRewardsTips).toHaveBeenCalledExactlyOnceWith(tickets);
  window.hide();
  // With the window closed the same card does get a tip. The tickets were an earlier call, hence
  // the look at the last one.
  const card = deliver(permanent, 1300010008);
  expect(PublicTool.showRewardsTips).toHaveBeenLastCalledWith(card);
});
