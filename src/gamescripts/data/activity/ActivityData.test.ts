/*
 * Drives `gd.activity` and its two parts, the sign-in and the gift of money, through a model game
 * whose clock moves only as far as a test runs it. Each test starts from a new game that already
 * holds the activity list. Requests are sent first and answered during `game.run`, so a check
 * placed before the run sees the old state, and one placed after it sees what the server's answer
 * left behind.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { Component, engine, Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityState, eActivityType } from '#game/definitions/eActivityType';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventOtherDataId } from '#game/definitions/eventIds';
import { kobuMoneyState } from '#game/definitions/farmDefine/functions';
import { GlobalMgr } from '#globals/GlobalMgr';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';

const { GuoQing, BIG_GIFT_PACK, SEVEN_SIGN } = eActivityType;
const { Gold, Stars } = eCurrencyId;
const lantern = 2100010001;

let game: ModelGame;

beforeEach(() => {
  Env.isDebug = false;
  game = new ModelGame();
  gd.activity.sendGetActivityList();
  game.run();
});

function give(id: number, num: number): void {
  gd.debug.test_addItem(id, num);
  game.run();
}

function proveVideo(): void {
  gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
}

it('shows what the player can take part in', () => {
  const { platform } = PlatCore.instance;
  const states = () =>
    [SEVEN_SIGN, BIG_GIFT_PACK, GuoQing].map((type) => eActivityState[gd.activity.getActivityState(type)]);
  // The server takes the player for one of the other market.
  Object.assign(game.account.identity, { channel: 'TarKo', sdk: 'tarko' });
  gd.activity.sendGetActivityList();
  game.run();
  // Payment is checked before the market, so the gift pack reports the missing payment although
  // the other two fail on the market.
  expect(states()).toEqual(['native_different', 'not_suport_pay', 'native_different']);
  platform.debugPay = true;
  expect(states()).toEqual(['normal', 'normal', 'normal']);
  expect(gd.activity.getShowActivityNum()).toBe(7);
  const fair = gd.activity.m_activityList[GuoQing]!;
  // An exchange ends at the later of `excEnd` and `endtime`, so `excEnd` must be out of the way.
  // An `endtime` equal to the present second already counts as over.
  fair.excEnd = 0;
  fair.endtime = gd.activity.sTime;
  gd.activity.m_activityList[BIG_GIFT_PACK]!.complete = true;
  expect(states()).toEqual(['normal', 'complete', 'time_out']);
});

it('holds the login popups back until the sign-in record is there, also after a lost connection', () => {
  const popups = vi.fn();
  const scene = new Node('scene');
  engine.root.append(scene);
  gd.other.addEvent(EventOtherDataId, popups, scene.add(class Scene extends Component {}));

  gd.other.enterRequestAdd();
  // The first call sets `awaitsSign` and holds the popups once more; the other two return at once.
  // One answer therefore has to release one hold, even when it comes after a reconnection.
  for (let asked = 0; asked < 3; asked++) gd.activity.sevenSign.sendGetSevenSign();
  game.breakLine();
  gd.other.enterRequestSub();
  expect(game.heard.filter((name) => name === 'C2s_Seven_sign_data')).toHaveLength(1);
  expect(popups).not.toHaveBeenCalled();
  game.run(20);
  expect(popups).toHaveBeenCalledOnce();
  expect(gd.activity.sevenSign.sevensignData!.day).toBe(1);
});

it('signs a day once, whatever becomes of the answer', () => {
  gd.activity.sevenSign.sendGetSevenSign();
  game.run();
  expect(gd.activity.sevenSign.canSgin()).toBe(true);
  gd.activity.sevenSign.sendSign();
  game.breakLine();
  game.run(20);
  expect(gd.activity.sevenSign.canSgin()).toBe(false);
  // 2 is a signed day; `canSgin` looks for a 1 among the days up to today.
  expect(gd.activity.sevenSign.sevensignData!.status[0]).toBe(2);
});

it('exchanges lanterns, and knows what the rest can buy', () => {
  const [fence, hanging] = [1602003004, 1601008003];
  expect(gd.activity.canExchangeGQ()).toBe(false);
  give(lantern, 500);
  expect(gd.activity.canExchangeGQ()).toBe(true);
  gd.activity.sendExchangeActivity(fence, GuoQing);
  gd.activity.sendExchangeActivity(hanging, GuoQing);
  game.run();
  // The two purchases cost 250 of the 500 lanterns. Four offers are still available, but each
  // costs more than the 250 left, so `canExchangeGQ` turns false for the price alone.
  const left = gd.activity.exchangItems[GuoQing]!.filter(({ available }) => available);
  expect(left).toHaveLength(4);
  expect(gd.bag.getItemNum(lantern)).toBe(250);
  expect(gd.room.tableCave.decorations.isDecorateFreeUse(fence)).toBe(true);
  expect(gd.activity.canExchangeGQ()).toBe(false);
});

it('offers money for a video every few minutes', () => {
  const { activity } = gd;
  GlobalMgr.isOnLoad = true;
  let states: string[] = [];
  const note = (): void => {
    const state = kobuMoneyState[activity.kobuMoney.kobuMoneyState]!;
    // `planNext` enters `wait` even from `wait`; such repeats are left out.
    if (state !== states.at(-1)) states.push(state);
  };
  EventCenter.instance.on(eEventMap.KobuMoneyBtnUpdate, 'test', note);
  /** What the offer goes through. */
  const pass = (seconds: number): string[] => {
    states = [];
    // Every list begins with the state in which the stretch starts.
    note();
    game.run(seconds);
    return states;
  };
  gd.room.records.dealFunc('{"kobu_money":300}');
  // 200 seconds exceed the 120 between offers, so it is the condition of 300 that holds the gift
  // back, not the clock.
  expect([pass(200), activity.kobuMoney.nextReward]).toEqual([['wait'], null]);
  give(Stars, 300);
  expect([pass(110), pass(20)]).toEqual([['wait'], ['wait', 'hint']]);
  // Nobody takes it: it is offered again.
  expect(pass(120)).toEqual(['hint', 'wait', 'hint']);

  const money = () => gd.player.gold + gd.player.diamond;
  const before = money();
  // Read before the claim, since the answer puts the following gift in `nextReward`.
  const { num } = activity.kobuMoney.nextReward!;
  proveVideo();
  activity.kobuMoney.getKobuMoneyReward();
  expect(pass(1)).toEqual(['hint', 'wait']);
  expect(money()).toBe(before + num);
  // Who spends waits less, but only once.
  give(Gold, 10);
  give(Gold, -5);
  give(Gold, -5);
  // Spending cuts the wait from 120 seconds to 30: nothing after about 21, an offer by about 31.
  // Were the second spending counted too, the offer would come within the first stretch.
  expect([pass(20), pass(10)]).toEqual([['wait'], ['wait', 'hint']]);
});
