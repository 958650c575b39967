/*
 * Checks the trader's window against the real trade and bag models, with the sending, the popups
 * and the video mocked. visit() puts a trader with given offers and five wheat into the game and
 * returns the cells; the tests then click them and compare the toasts and requests. The server's
 * answer is played by calling dealBuyTradeItem by hand.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { traderState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { TradeChangeItemUI } from './TradeChangeItemUI';
import { TraderView } from './TraderView';

const bundle = 'gameres/traderUI';
const wheat = 300010001;
const hammer = 1800010001;
let game: ModelGame;

beforeAll(() => useScreens('trader', 'gameres/ui_public', bundle));
// The mocks of the last test are restored first, so that the spies set below last through the next
// one.
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  vi.spyOn(NodeMgr.instance.firstMutex, 'destroyTrader').mockReturnValue();
  vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
});

const good = (id: number, num: number) => ({ id, num, pLv: 0, tLv: 0 });
const offer = (id: number, price: number, exchange: boolean, ad: boolean) => ({
  id,
  items_get: [good(hammer, 2)],
  items_pay: [good(wheat, price)],
  exchange,
  ad,
});

/** The trader stands there, and leaves in so many seconds. */
function visit(stay: number, ...change_items: ReturnType<typeof offer>[]): TradeChangeItemUI[] {
  // The order matters: the trader must exist before his state can be set, and the wheat must be in
  // the bag before setInfo, because the cells compare price and stock while they are drawn.
  const { trade } = gd.room;
  const now = NetworkMgr.gateNet.serverTime;
  trade.dealGetTraderInfo({ startTimer: now - 10, endTimer: now + stay, nextTimer: 0, change_items });
  trade.trader!.state = traderState.selling;
  gd.bag.setItems([good(wheat, 5)]);
  const view = openScreen(bundle, TraderView);
  view.setInfo();
  return view.node.getAll(TradeChangeItemUI);
}
const toasts = () => vi.mocked(PublicTool.showGameToast).mock.calls.map(([key]) => key);

it('shows what an offer costs, and trades only what can be paid', () => {
  const send = vi.spyOn(gd.room.trade, 'sendBuyTradeItem').mockReturnValue();
  const reward = vi.spyOn(NodeMgr.instance.secondMutex, 'showReward').mockReturnValue();
  // With five wheat in the bag, the first can just be paid, the second lacks one, and the third is
  // open in neither way.
  const offers = [offer(1, 5, true, false), offer(2, 6, true, true), offer(3, 1, false, false)];
  const [fair, dear, gone] = visit(500, ...offers) as [
    TradeChangeItemUI,
    TradeChangeItemUI,
    TradeChangeItemUI,
  ];
  // A hidden label gives false, a visible one its text. So the price of 5 shows as '5' alone, and
  // the price of 6 as '5' and '/6'.
  const prices = [fair, dear].map(({ payItems: [price] }) =>
    [price!.lblNum, price!.leftNum, price!.rightNum].map(({ node, text }) => node.active && text),
  );
  expect(prices).toEqual([
    ['5', false, false],
    [false, '5', '/6'],
  ]);
  expect([fair.adGetBtn.grey, gone.lblNoActive.active, gone.getBtn.node.active]).toEqual([true, true, false]);

  // The first offer has no video and the second is too dear, so both clicks end in a toast and
  // nothing is sent.
  fair.onAdClickExChange();
  dear.onClickExChange();
  expect([toasts(), send.mock.calls]).toEqual([['MerchantExchange014', 'MerchantExchange009'], []]);
  // Now the video pays at once. The dear offer goes through although the wheat is still short,
  // since a video replaces the price.
  vi.spyOn(gd.player, 'checkVip').mockReturnValue(true);
  vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation((_scene, _kind, pay) => pay(true));
  dear.onAdClickExChange();
  fair.onClickExChange();
  expect(send.mock.calls).toEqual([
    [2, true],
    [1, false],
  ]);
  // The server's answer closes the first offer. Its cell must show that without being reloaded by
  // the test, and the two hammers must reach the reward popup.
  gd.room.trade.dealBuyTradeItem({ result: 0, change_item: offer(1, 5, false, false) });
  game.run();
  expect(fair.lblNoActive.active).toBe(true);
  expect(reward).toHaveBeenCalledWith(expect.objectContaining({ item: hammer, count: 2 }));

  // More wheat makes the second price payable, and the cell must notice it through the bag's
  // event.
  gd.bag.test_addItem(wheat, 6);
  game.run();
  expect(dear.payItems[0]!.lblNum.node.active).toBe(true);
});

it('says so when the trader leaves or has left', () => {
  // 80 seconds before the end the trade is already refused as too late, while the 500 of the test
  // above were enough.
  const [late] = visit(80, offer(1, 1, true, false));
  late!.onClickExChange();
  game.run();
  const open = vi.spyOn(NodeMgr.instance.firstMutex, 'showTraderUI').mockReturnValue();
  // Once he is gone, a jump to his window gives the same toast and opens nothing.
  gd.room.trade.trader!.state = traderState.out_serv;
  Navigation.inst.JumpTo(eJumpType.UITrader);
  expect([toasts(), open.mock.calls.length]).toEqual([['MerchantExchange010', 'MerchantExchange010'], 0]);
});
