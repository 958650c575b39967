/*
 * Plays through visits of the trader: arriving, walking, selling, leaving, buying, and what
 * happens when the game sleeps or the line breaks. A helper feeds in the server's answer with
 * times counted from now, and another lets seconds pass in small frames. Some tests replace the
 * server clock with a fixed later time to imitate sleep; from then on time stands still until it
 * is set again. Where the request for the next visit is mocked, the test itself decides when an
 * answer comes.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { traderErrorState, traderState } from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import type { Trade } from './Trade';

const { out_idle, walk2Point, selling, go_out, out_serv } = traderState;
const ginger = 300010001;

let game: ModelGame;
let trade: Trade;

beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  ({ trade } = gd.room);
  vi.spyOn(gd.room.records, 'checkFuncOpenByKey').mockReturnValue(true);
  // A fixed seed makes random choices the same in each run.
  random.seed(3);
});

const now = () => NetworkMgr.gateNet.serverTime;

/** The server tells of a visit, in seconds from now. */
function visit(start: number, end: number, next = 0): void {
  const pay = [{ id: ginger, num: 2, pLv: 0, tLv: 0 }];
  const offers = [
    { id: 1, items_pay: pay, items_get: pay, exchange: true, ad: false },
    { id: 2, items_pay: pay, items_get: pay, exchange: false, ad: true },
  ];
  // A next time of 0 is passed on as 0 and not turned into a moment from now.
  trade.dealGetTraderInfo({
    startTimer: now() + start,
    endTimer: now() + end,
    nextTimer: next && now() + next,
    change_items: offers,
  });
}

/** The game goes on, also with the steps of each frame. */
function pass(seconds: number): void {
  // Each second is ten frames of 0.1, and the trader is moved by hand in each of them, since it
  // walks only through moveTrader.
  for (; seconds > 0; seconds--) {
    for (let frame = 0; frame < 10; frame++) {
      game.run(0.1);
      trade.moveTrader(0.1);
    }
  }
}

it('comes, goes from place to place, and leaves in time', () => {
  visit(5, 400, 2000);
  expect(trade.trader!.state).toBe(out_idle);
  // The visit starts after 5 seconds, so after 7 the trader must be on its way in.
  pass(7);
  expect(trade.trader!.state).toBe(walk2Point);
  const places = new Set<number | undefined>();
  while (trade.trader!.state !== go_out) {
    if (trade.trader!.state === selling) places.add(trade.trader!.nowStayPos);
    pass(1);
    // Also ends the loop with a failure if the trader should stay until its visit is over.
    expect(now()).toBeLessThan(trade.trader!.servEndTimer!);
  }
  expect(places.size).toBeGreaterThan(1);
  // It sets off more than 85 seconds before the end, so the 60 that follow are enough to be gone
  // in time.
  expect(trade.trader!.servEndTimer! - now()).toBeGreaterThan(85);
  pass(60);
  expect(trade.trader!.state).toBe(out_serv);
});

it('doesn’t come for a moment, and asks for the next visit when it begins', () => {
  const asked = vi.spyOn(trade, 'sendGetTraderInfo').mockReturnValue();
  // The visit has begun and has 100 seconds left, which is too short to come. The next is due in
  // 10, so there is no request after 9 seconds and one after 15.
  visit(-100, 100, 10);
  expect(trade.trader!.state).toBe(out_serv);
  pass(9);
  expect(asked).not.toHaveBeenCalled();
  pass(6);
  expect(asked).toHaveBeenCalledOnce();
  // With 150 seconds left it is still worth coming, and as the start is past, the walk in is left
  // out.
  visit(-10, 150);
  expect([trade.trader!.state, trade.trader!.nowStayPos], 'late, it stands there at once').toEqual([
    selling,
    0,
  ]);
});

it('doesn’t announce a visit through which the game has slept', () => {
  const asked = vi.spyOn(trade, 'sendGetTraderInfo').mockReturnValue();
  visit(100, 400, 700);
  // The clock jumps to 500: past the end at 400, but before the next visit at 700, so nothing is
  // asked yet.
  vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockReturnValue(now() + 500);
  trade.checkTrader();
  expect([trade.trader!.state, trade.isTraderIn]).toEqual([out_serv, false]);
  expect(asked).not.toHaveBeenCalled();
  // The next one isn't held to the time of the last.
  vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockReturnValue(now() + 300);
  // The clock now stands at 500 + 300 = 800, past the next visit at 700, so the request is due.
  trade.checkTrader();
  expect(asked).toHaveBeenCalledOnce();
  visit(50, 400);
  expect(trade.trader!.state).toBe(out_idle);
});

it('trades goods or videos while it is here', () => {
  visit(-10, 250);
  const { noMatari, noActive, timeOut } = traderErrorState;
  vi.spyOn(gd.bag, 'getItemNum').mockReturnValue(1);
  const verdict = (offer: number, byAd: boolean) => {
    const result = trade.checkBuyTradeItem(offer, byAd);
    return result.res || result.err;
  };
  // Offer 1 is open for goods, but 1 of the 2 needed is there; by video it is closed. Offer 2 is
  // the reverse, and its video needs no goods.
  expect([verdict(1, false), verdict(1, true), verdict(2, false), verdict(2, true)]).toEqual([
    noMatari,
    noActive,
    noActive,
    true,
  ]);
  // Exactly the price is enough.
  vi.spyOn(gd.bag, 'getItemNum').mockReturnValue(2);
  expect(verdict(1, false)).toBe(true);
  const offer = trade.trader!.getItemInfoById(1)!;
  gd.room.cnetDealBufferMessage({
    cmd: CMD.C2s_Rsp_Buy_Trader_Id,
    data: { result: 0, change_item: { ...offer, exchange: false } },
  } as never);
  // Offer 1 is used up by the purchase, while offer 2 stays open.
  expect([verdict(1, false), verdict(2, true)]).toEqual([noActive, true]);
  // Buying closes before the visit ends: 80 seconds ahead is already too late.
  trade.trader!.servEndTimer = now() + 80;
  expect(verdict(2, true)).toBe(timeOut);
});

it('comes no sooner than the server said last, also after a sleep', () => {
  vi.spyOn(trade, 'sendGetTraderInfo').mockReturnValue();
  const sleepThrough = () => {
    visit(100, 400);
    // The visit ends at 400 and the clock jumps to 500, so the whole of it is missed.
    vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockReturnValue(now() + 500);
  };
  const answer = (start: number, end: number) => {
    visit(start, end);
    trade.checkTrader();
    return trade.trader!.state;
  };
  sleepThrough();
  expect(answer(100, 400)).toBe(out_idle);
  sleepThrough();
  // This visit has only 50 seconds left and is passed over; it must not keep the one after it from
  // being announced.
  answer(-350, 50);
  expect(answer(100, 400)).toBe(out_idle);
});

it('misses no visit when the line breaks between two', () => {
  const asked = vi.spyOn(trade, 'sendGetTraderInfo').mockReturnValue();
  visit(-100, 100, 300);
  expect(trade.trader!.state).toBe(out_serv);
  // Whoever is back on the line asks for the visits, too.
  visit(300, 600, 1200);
  // The second answer already brought the visit that starts at 300, so the trader walks in at 305
  // without a further request.
  pass(305);
  expect([trade.trader!.state, asked.mock.calls.length]).toEqual([walk2Point, 0]);
});

it('ends its visit when the line comes back in the last seconds, and asks for the next one', () => {
  const asked = vi.spyOn(trade, 'sendGetTraderInfo').mockReturnValue();
  visit(-10, 200, 300);
  pass(95);
  const { goods } = trade.trader!;
  // At second 95 the running visit has 105 left, and the answer tells of the next one, at 95 + 205
  // = 300. The present goods have to stay on sale until this visit is over.
  visit(205, 505, 605);
  expect([trade.trader!.goods, trade.checkBuyTradeItem(2, true)]).toEqual([goods, { res: true }]);
  // At second 195 the trader has left, but the next visit isn't due before 300, so nothing is
  // asked.
  pass(100);
  expect([trade.trader!.state, asked.mock.calls.length]).toEqual([out_serv, 0]);
  // Second 305 is past the start of the next visit, and one request is expected.
  pass(110);
  expect(asked).toHaveBeenCalledOnce();
});
