// The line breaks when the server has heard a request: its answer is lost, while the window that asked stays open.
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Component, Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { PbRankItem } from '#game/minigames/ranks/PbRankItem';
import { UIRank } from '#game/minigames/ranks/UIRank';
import { PbActivity_nationalItem } from '#game/screens/holiday/PbActivity_nationalItem';
import { UIActivity_nationalday } from '#game/screens/holiday/UIActivity_nationalday';
import { BigPackUI } from '#game/screens/packs/BigPackUI';
import { UIFirstRecharge } from '#game/screens/packs/UIFirstRecharge';
import { PbStorePayItem } from '#game/screens/store/PbStorePayItem';
import { UIStore } from '#game/screens/store/UIStore';
import { rewardKind, UITaskReward } from '#game/screens/task/UITaskReward';
import { ModelGame } from './support/modelGame';
import { openScreen, useScreens } from './support/openScreen';

const bundles = {
  bigPack: 'gameres/bigPack',
  firstPack: 'gameres/firstRecharge',
  fair: 'gameres/activity_model/nationalday',
  task: 'gameres/task',
  store: 'gameres/store',
  ranks: 'gameres/rank',
};
const [lantern, fencePrice] = [2100010001, 350];
const [storeCards, permanentCard] = [2, 5004];
/** Their points open the first chest. */
const tasksDone = [4000002, 4000003, 4000005];

let game: ModelGame;

beforeAll(() => useScreens('lostAnswers', 'gameres/ui_public', ...Object.values(bundles)));
// The game has to exist before anything is asked of gd, and the closing run brings in the answers
// about activities and fees that the screens build on. Restoring the mocks also undoes the forced
// showActivity of the card test.
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.activity.sendGetActivityList();
  gd.fee.init();
  game.run();
});

/**
 * Call it straight after the click or request, with no run in between, or the answer could still
 * arrive. The twenty seconds that follow are all the time a screen gets to find out what has
 * become of its request.
 */
function loseTheAnswer(): void {
  game.breakLine();
  game.run(20);
}

/**
 * Items that a screen keeps but doesn't show are found by getAll too, so those whose nodes aren't
 * running are dropped.
 */
const shown = <T extends Component>({ node }: { node: Node }, type: new () => T): T[] =>
  node.getAll(type).filter((each) => each.node.isRunning);

it('a pack that was bought isn’t offered any more', () => {
  const big = openScreen(bundles.bigPack, BigPackUI);
  big.setInfo();
  big.clickBuy();
  loseTheAnswer();
  expect(big.lblLeftCount.text).toBe('0');

  const first = openScreen(bundles.firstPack, UIFirstRecharge);
  first.setInfo();
  first.clickBuy();
  loseTheAnswer();
  expect(first.node_buy.active).toBe(false);
});

it('a card for ever is the last one', () => {
  vi.spyOn(gd.activity, 'showActivity').mockReturnValue(true);
  const store = openScreen(bundles.store, UIStore);
  store.setInfo(storeCards);
  game.run();
  // The text is kept from before the purchase, because the test asks just that it changes and not
  // what it says.
  const time = store.node_pay.lab_time.text;
  gd.fee.startPurchasePay(permanentCard);
  loseTheAnswer();
  expect(shown(store, PbStorePayItem).filter(({ btn_buy }) => btn_buy.active)).toEqual([]);
  expect(store.node_pay.lab_time.text).not.toBe(time);
});

it('a decoration of the fair is the player’s, and its lanterns are gone', () => {
  // The purse holds exactly the price of one fence, 350, so a single exchange must bring the count
  // to 'x0'.
  gd.debug.test_addItem(lantern, fencePrice);
  game.run();
  const fair = openScreen(bundles.fair, UIActivity_nationalday);
  game.run();
  const [fence] = shown(fair, PbActivity_nationalItem);
  fence!.onClickExchange();
  loseTheAnswer();
  expect([fence!.btn_exchange.active, fair.txtCount.text]).toEqual([false, 'x0']);
});

it('a chest that was opened closes its window', () => {
  game.account.dailyTasks.claimed = tasksDone;
  gd.task.daily.sendGetDailytask();
  game.run();
  const chest = openScreen(bundles.task, UITaskReward);
  chest.setInfo({ id: 1, type: rewardKind.chest, goods: [] });
  // Fresh tasks alone mustn't close the window while the chest is still shut. This makes sure that
  // the closing at the end comes from the opened chest.
  gd.task.daily.sendGetDailytask();
  game.run();
  expect(chest.node.active).toBe(true);
  chest.clickSure();
  loseTheAnswer();
  expect(chest.node.active).toBe(false);
});

it('a rank board fills', () => {
  const ranks = openScreen(bundles.ranks, UIRank);
  // Nothing is clicked here: the board asks for its ranks by itself when it is set up, and that is
  // the answer that gets lost.
  ranks.setInfo();
  loseTheAnswer();
  expect(shown(ranks, PbRankItem)).not.toEqual([]);
});
