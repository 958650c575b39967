/*
 * Tests the activity centre and the money gift against a model game with its own server rules. One
 * test reads which rows are active as payment, purchases and VIP change, one checks where a tap on
 * each row leads, and one follows a gift from the offer to the player's gold. `game.run()` lets
 * the model server's answers arrive, so what is read before it is still the old state.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { KobuMoneyUI } from './KobuMoneyUI';
import type { PbActivityFirst } from './packRows';
import { UIActivity } from './UIActivity';

const [centreBundle, giftBundle] = ['gameres/actitycentre', 'gameres/kobuMoney'];
const { AD_GIFT_PCAK } = eActivityType;

let game: ModelGame;

beforeAll(() => useScreens('activity', 'gameres/ui_public', centreBundle, giftBundle));
beforeEach(() => {
  // Undoes the spies of the test before, such as the one that turns payment on.
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.activity.sendGetActivityList();
  game.run();
});

function openCentre(): UIActivity {
  const window = openScreen(centreBundle, UIActivity);
  window.setInfo();
  return window;
}

/**
 * One digit per row in the order of `items`: "0000010" means that only the sixth, the fair, is
 * active. The full moon row isn't in `items`, hence seven digits.
 */
const shown = ({ items }: UIActivity) => items.map(({ node }) => Number(node.active)).join('');

it('the centre lists what runs, and one pack of tickets after the other', () => {
  expect(shown(openCentre())).toBe('0000010');
  vi.spyOn(PlatCore.instance.platform, 'isSuportPay').mockReturnValue(true);
  const window = openCentre();
  // With payment on, only the fourth row is missing: the large ticket pack waits while the small
  // one is on offer.
  expect(shown(window)).toBe('1110111');
  expect((window.items[0] as PbActivityFirst).lab_price.text).toBe('US $ 1.99');
  // Completing the small pack swaps the third and fourth digits, as the large one takes its turn.
  gd.activity.m_activityList[AD_GIFT_PCAK]!.complete = true;
  expect(shown(openCentre())).toBe('1101111');
  // VIP for good.
  gd.player.updataVipEndTime(-1);
  // Lasting VIP takes away the large ticket pack and the VIP row. The four rows left agree with
  // the model's own count.
  expect([shown(openCentre()), gd.activity.getShowActivityNum()]).toEqual(['1100110', 4]);
});

it('each row leads to its offer', () => {
  const { firstMutex } = NodeMgr.instance;
  const opened: unknown[] = [];
  for (const show of ['showFirstRecharge', 'showBigPack', 'showStore', 'showActivity_nationalday'] as const)
    vi.spyOn(firstMutex, show).mockImplementation((...tab: number[]) => opened.push([show, ...tab]));
  // The rows are called directly, so inactive ones are checked too.
  for (const row of openCentre().items) row.clickJump();
  expect(opened).toEqual([
    ['showFirstRecharge'],
    ['showBigPack'],
    ['showStore', 2],
    ['showStore', 2],
    ['showStore'],
    ['showActivity_nationalday'],
    ['showStore', 2],
  ]);
});

it('the gift of money shows what the server offers, and is asked for once its video was seen', () => {
  const { activity, player } = gd;
  activity.kobuMoney.nextReward = { id: eCurrencyId.Diamond, num: 1234, pLv: 0, tLv: 0 };
  const window = openScreen(giftBundle, KobuMoneyUI);
  window.setInfo();
  const looks = () => [window.diamandNode.active, window.moneyNode.active, window.lblAdd.text];
  expect(looks()).toEqual([true, false, '+1.23K']);
  // The server's answer replaces the diamonds set by hand, and the window redraws by itself with
  // gold.
  game.run();
  expect(looks()).toEqual([false, true, expect.stringMatching(/^\+[\d.]+K$/)]);

  const { gold } = player;
  const gift = activity.kobuMoney.nextReward!.num;
  // The stub plays nothing, which lets the test call the callback, the third argument, at a moment
  // of its choosing.
  const video = vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockReturnValue();
  window.onClickGetReward();
  expect(window.node.active).toBe(true);
  // The proof has to be in place before the callback, since the callback sends the claim.
  gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
  video.mock.calls[0]![2](true);
  expect(window.node.active).toBe(false);
  game.run();
  expect(player.gold).toBe(gold + gift);
});
