/*
 * Plays the research screen against a ModelGame that hears its requests and keeps an account.
 * Before each test the mocks are restored, a full game is made, and the screen is opened, filled
 * and run. The tests tap as a player would, let the game run, and read the outcome from the nodes
 * and from gd. The client's state in gd and the account's state in game.account can be set apart,
 * which the test of a refused attempt relies on.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { menuState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbResExchangeItem } from './PbResExchangeItem';
import { PbResMenuItem } from './PbResMenuItem';
import { UIResearch } from './UIResearch';

const bundle = 'gameres/research';
let game: ModelGame;
let lab: UIResearch;

beforeAll(() => useScreens('research', 'gameres/ui_public', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('full');
  vi.spyOn(NodeMgr.instance.secondMutex, 'showItemView').mockReturnValue();
  vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
  vi.spyOn(PublicTool, 'showStartsChange').mockReturnValue();
  lab = openScreen(bundle, UIResearch);
  lab.setInfo();
  game.run();
});

/**
 * Looks the selected recipe up anew at each call, because a successful attempt moves the selection
 * on.
 */
const recipe = () => gd.bag.research.researchMenusMap[gd.bag.research.selectResearchMenuId!]!;
const drinkOf = (id: number): number => gd.config.kobuDrink[id]!.menuId;

function putIn(products: readonly number[]): void {
  for (const id of products) gd.bag.research.setSelectResearchInfo(id);
}

/**
 * Counts the requests heard since the game was made, so an attempt that is broken off on the
 * client leaves it at 0.
 */
function attempts(): number {
  return game.heard.filter((request) => request === 'C2s_Research_menu').length;
}

it('finds a drink with the right ingredients, and none with others', () => {
  // Read before any attempt: id still names this recipe once the selection has moved, and num on
  // the next line is the count before the first failure.
  const { id, products } = recipe();
  const { num } = recipe();
  // As many products as the recipe needs, but none of its own, make an attempt that is complete
  // and yet wrong.
  const wrong = gd.bag.getPickData(1, 2).filter((product) => !products.includes(product.id));
  putIn(wrong.slice(0, products.length).map((product) => product.id));
  lab.clickWork();
  expect(lab.node_research.active).toBe(false);
  game.run(3);
  const { node_sucess, node_fail, lab_fail_times } = lab.uiResearchResult;
  expect([node_fail.active, node_sucess.active, lab_fail_times.text]).toEqual([true, false, String(num - 1)]);
  putIn(products);
  lab.clickWork();
  game.run(3);
  expect([node_fail.active, node_sucess.active]).toEqual([false, true]);
  expect(gd.room.menus.getMenuStateById(drinkOf(id))).toBe(menuState.freeUse);
  expect(drinkOf(gd.bag.research.selectResearchMenuId!)).not.toBe(drinkOf(id));
});

it.each([
  ['gold is gone', 'toast_game_0012', () => gd.bag.test_addItem(eCurrencyId.Gold, -gd.player.gold)],
  ['an ingredient is taken out', 'kobuDrink0029', () => lab.clickDownItem(null, '0')],
  ['the player leaves', undefined, () => lab.hide()],
])('tries nothing when meanwhile %s', (_what, toast, meanwhile) => {
  putIn(recipe().products);
  lab.clickWork();
  // Stops partway, before the request goes out, so that the change falls into the wait. The longer
  // run after it would let the attempt through if nothing had broken it off.
  game.run(1);
  meanwhile();
  game.run(3);
  expect(attempts()).toBe(0);
  if (toast) expect(PublicTool.showGameToast).toHaveBeenCalledExactlyOnceWith(toast, false, true);
  else expect(PublicTool.showGameToast).not.toHaveBeenCalled();
});

it('says that an attempt was refused, which costs no recipe', () => {
  putIn(recipe().products);
  // Only the account is emptied. The client still counts its old gold and sends the request, hence
  // one attempt and no result window.
  game.account.player.gold = 0;
  lab.clickWork();
  game.run(3);
  expect([attempts(), lab.uiResearchResult.node.active]).toEqual([1, false]);
  expect(PublicTool.showGameToast).toHaveBeenCalledExactlyOnceWith('toast_research_refused', false, true);
});

it('turns recipes of known drinks into scraps, and scraps into recipes', () => {
  const { id } = recipe();
  game.account.menus.owned.push(drinkOf(id));
  gd.room.menus.UpdataMenuMap(drinkOf(id));
  const { uiResearchmenu: list, uiResearchExchange: shop } = lab;
  list.setInfo();
  list.choseClick(null, '4');
  const before = gd.bag.propSPCount;
  for (const cell of list.node.getAll(PbResMenuItem)) if (cell.node.isRunning) cell.onClick();
  const worth = gd.bag.research.getExchangeItems();
  expect([worth > 0, list.lab_exchangeNum.text]).toEqual([true, String(worth)]);
  list.clickExchange();
  game.run();
  expect([gd.bag.propSPCount - before, gd.bag.research.getHadResearch()]).toEqual([worth, []]);

  shop.setInfo();
  const offer = shop.node.getAll(PbResExchangeItem).find(({ node_exchange }) => node_exchange.active)!;
  const price = Number(offer.lab_price.text);
  // Leaves the player one scrap short. With a price of 30 that is 29, so the tap asks for more
  // scraps instead of buying.
  gd.bag.test_addItem(ePropId.menuSp, price - 1 - gd.bag.propSPCount);
  game.run();
  offer.clickExchange();
  expect(NodeMgr.instance.secondMutex.showNeedRes).toHaveBeenCalledWith(ePropId.menuSp);
  // Brings the scraps to twice the price, in the same example 29 + 31 = 60. Two purchases could be
  // paid for, so 30 left over proves that just one went through.
  gd.bag.test_addItem(ePropId.menuSp, 1 + price);
  game.run();
  const copies = gd.bag.research.researchMenusMap[offer.curData!]?.num ?? 0;
  // Two quick taps buy one.
  offer.clickExchange();
  offer.clickExchange();
  game.run();
  expect([gd.bag.propSPCount, gd.bag.research.researchMenusMap[offer.curData!]?.num]).toEqual([
    price,
    copies + 1,
  ]);
});

it('takes the first recipe that the player buys, and counts its copies', () => {
  game.account.research = {};
  lab.setInfo();
  game.run();
  expect(lab.node_noneMenu.active).toBe(true);
  const [wanted, other] = gd.bag.research.getExchangeResearchMenu() as [number, number];
  // The first recipe is bought twice with another one in between. The checks then show that the
  // selection stays with it and that its copies add up to 2.
  for (const id of [wanted, other, wanted]) {
    gd.bag.test_addItem(ePropId.menuSp, 5000);
    gd.bag.research.sendBuyResearchMenu(id);
    game.run();
  }
  expect([lab.node_noneMenu.active, gd.bag.research.selectResearchMenuId, lab.lab_num.text]).toEqual([
    false,
    wanted,
    '2',
  ]);
});
