/*
 * Plays purchases of both packs against a model of the game, from the tap to the redrawn window.
 * Requests take effect in game.run(), so each test runs it between an action and what it expects.
 * The spies keep the rewards from being displayed and record how they were called.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Label } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { BigPackUI } from './BigPackUI';
import { UIFirstRecharge } from './UIFirstRecharge';

const [bigBundle, firstBundle] = ['gameres/bigPack', 'gameres/firstRecharge'];
const { BIG_GIFT_PACK } = eActivityType;

let game: ModelGame;

beforeAll(() => useScreens('packs', bigBundle, firstBundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.fee.init();
  // Sent and run before a test opens its window, since the windows read from the activity list
  // whether a pack is bought.
  gd.activity.sendGetActivityList();
  game.run();
});

it("the head chef's pack is bought once, and its goods are shown", () => {
  const shown = vi.spyOn(NodeMgr.instance.firstMutex, 'showMulRewards').mockReturnValue();
  const window = openScreen(bigBundle, BigPackUI);
  window.setInfo();
  expect([window.lblLeftCount.text, window.lblPayMoney.text]).toEqual(['1', '$ 9.99']);
  const { diamond } = gd.player;
  window.clickBuy();
  game.run();
  expect([window.lblLeftCount.text, gd.player.diamond - diamond]).toEqual(['0', 5000]);
  const [{ goods, activity }] = shown.mock.calls[0]!;
  expect([activity, goods.length]).toEqual([BIG_GIFT_PACK, 9]);
  // The pack is complete by now: the tap ends at the window's own check, and the model has still
  // heard of a single payment.
  window.clickBuy();
  game.run();
  expect(game.heard.filter((name) => name === 'C2s_sdk_pay_back')).toHaveLength(1);
});

it('the first pack leaves nothing to buy, and minds no other pack', () => {
  const floats = vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
  const window = openScreen(firstBundle, UIFirstRecharge);
  window.setInfo();
  const amounts = window.node.getAll(Label).filter(({ node }) => node.name === 'lab_num' && node.isRunning);
  expect(amounts.map(({ text }) => text)).toEqual(['100000', '500', '200', '200']);
  // Bought without this window, whose button must stay. The first call of the spy belongs to this
  // purchase, the second to the tap on the window's own button.
  gd.fee.startPurchasePay(BIG_GIFT_PACK);
  game.run();
  expect([window.node_buy.active, floats.mock.calls.length]).toEqual([true, 1]);
  window.clickBuy();
  game.run();
  expect([window.node_buy.active, floats.mock.calls.length]).toEqual([false, 2]);
});
