/*
 * Checks buying, reopening, recommending and the detail view by opening the real screens on a
 * model game. Each test starts from a new game with the guide closed, and reaches the state it
 * needs by giving items or by setting the list of owned menus. It then taps or calls the screen
 * and compares the game's data with what the running nodes show.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Button, Label } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { menuGetType, menuState, menuType } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointer } from '#game/interface/navigation/pointer';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbMenuItem } from './PbMenuItem';
import { UIMenu } from './UIMenu';
import { UIMenuView } from './UIMenuView';

const bundle = 'gameres/menu';
let game: ModelGame;
let needed: ReturnType<typeof vi.spyOn>;

beforeAll(() => useScreens('menu', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('new');
  gd.guide.closeGuide = true;
  // Stands in for the popup about missing resources, so that a purchase that falls short only
  // records which currency was asked for.
  needed = vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
});

function give(itemId: number, count: number): void {
  gd.bag.test_addItem(itemId, count);
  game.run();
}

/**
 * Nodes that aren't running are left out, so the helpers below see just the cards on display.
 */
const cards = (book: UIMenu): PbMenuItem[] =>
  book.node.getAll(PbMenuItem).filter(({ node }) => node.isRunning);
const cardOf = (book: UIMenu, id: number): PbMenuItem =>
  cards(book).find(({ curData }) => curData?.id === id)!;
const idsOf = (book: UIMenu) => cards(book).map(({ curData }) => curData!.id);
/**
 * The first menu of that kind that the account doesn't own yet, so there is something left to buy.
 */
const menuOf = (getType: menuGetType) =>
  Object.values(gd.config.menu_1).find(
    (menu) => menu.getType === getType && !game.account.menus.owned.includes(menu.id),
  )!;

it.each([
  [menuGetType.normal, eCurrencyId.Gold, 'toast_game_0008'],
  [menuGetType.exchange, ePropId.menuSp, 'toast_game_0017'],
] as const)('sells a menu of kind %i for its price and not for one less', (getType, currency, toast) => {
  const { id, expend, unlockStar } = menuOf(getType);
  give(eCurrencyId.Stars, unlockStar);
  gd.room.menus.initByServer(game.account.menus.owned);
  const owned = (): number => (currency === eCurrencyId.Gold ? gd.player.gold : gd.bag.propSPCount);
  // Brings the balance to exactly one below the price: for a price of 100 with 30 at hand, 69 are
  // added to make 99.
  give(currency, expend - 1 - owned());
  const book = openScreen(bundle, UIMenu);
  book.setInfo(id);
  game.run();
  const buy = (): void => {
    cardOf(book, id).node_state.get(Button)!.tap();
    game.run();
  };
  // The first try must fail and leave the state alone. One more unit then makes up the exact
  // price, so the second try succeeds and the balance ends at 0.
  buy();
  expect(PublicTool.showGameToast).toHaveBeenCalledWith(toast, false, true);
  expect(needed).toHaveBeenCalledWith(currency);
  expect(gd.room.menus.getMenuStateById(id)).toBe(menuState.noBuy);
  give(currency, 1);
  buy();
  expect(gd.room.menus.getMenuStateById(id)).toBe(menuState.freeUse);
  expect([owned(), cardOf(book, id).node_state.active]).toEqual([0, false]);
});

it('opens where it was left, unless it is led to a menu', () => {
  const book = openScreen(bundle, UIMenu);
  book.setInfo();
  book.choseClick(null, '3');
  book.typeClick(null, '3');
  const broths = idsOf(book);
  // The last card carries no menu, its id being null, so the next check leaves it off. Five cards
  // would give four ids, compared with four nines.
  expect(broths.at(-1)).toBeNull();
  expect(broths.slice(0, -1).map((id) => gd.config.menu_1[id!]!.showType_2)).toEqual(
    broths.slice(1).map(() => 9),
  );
  book.hide();
  book.playShow();
  book.setInfo();
  expect(idsOf(book)).toEqual(broths);
  const last = Object.values(gd.config.menu_1).findLast(({ showType }) => showType === menuType.drinks)!.id;
  book.setInfo(last);
  game.run();
  expect(idsOf(book)).toContain(last);
});

it('recommends three drinks and no fourth', () => {
  game = new ModelGame('full');
  const drinks = Object.values(gd.config.menu_1).filter(({ showType }) => showType === menuType.drinks);
  // Four drinks are taken, one more than may be recommended, so that the last round of the loop
  // runs into the limit.
  const owned = drinks
    .filter(({ id }) => gd.room.menus.getMenuStateById(id) === menuState.freeUse)
    .slice(0, 4);
  const view = openScreen(bundle, UIMenuView);
  for (const { id } of owned) {
    view.setInfo({ id, state: menuState.freeUse });
    view.clickRecommend();
    game.run();
  }
  const wanted = owned.slice(0, 3).map(({ id }) => id);
  // The refused fourth changes neither the list, which keeps the order of tapping, nor its own
  // mark.
  expect([gd.room.menus.recommendMenus, view.node_select.active]).toEqual([wanted, false]);
  expect(PublicTool.showGameToast).toHaveBeenCalledExactlyOnceWith('kobuDrink0027');
});

it('leads those who recommend nothing to a drink that they have', () => {
  const opened = vi.spyOn(NodeMgr.instance.firstMutex, 'showMenu').mockReturnValue();
  const book = openScreen(bundle, UIMenu);
  book.clickGoAdd();
  expect([opened.mock.lastCall, pointer.ismenuRecommendGuestFirst]).toEqual([[undefined], false]);
  // Owning only the second drink shows that the book picks by ownership and not by position.
  const [, second] = gd.room.menus.getMenusByTypes([menuType.drinks]);
  gd.room.menus.initByServer([second!]);
  book.clickGoAdd();
  expect([opened.mock.lastCall, pointer.ismenuRecommendGuestFirst]).toEqual([[second], true]);
  // The flag lives in a shared object that beforeEach doesn't reset, so it would carry over into
  // later tests.
  pointer.ismenuRecommendGuestFirst = false;
});

it('tells how many dishes of a set meal and how much of an ingredient the player has', () => {
  const view = openScreen(bundle, UIMenuView);
  const texts = (): string[] =>
    view.node.getAll(Label).flatMap(({ node, text }) => (node.isRunning && text ? [text] : []));
  const meal = Object.values(gd.config.menu_1).find(({ setMune }) => setMune)!;
  const parts = meal.setMune.split(',').map(Number);
  // Only the first dish is owned, which is why the counter has to start with 1.
  gd.room.menus.initByServer([parts[0]!]);
  view.setInfo({ id: meal.id, state: menuState.lock });
  const time = parts.reduce((sum, id) => sum + gd.config.menu_1[id]!.time, 0);
  expect(texts()).toEqual(expect.arrayContaining([`[1/${parts.length}]`, `${time}S`]));
  const { productId_1, value_1 } = gd.config.menu_1[parts[0]!]!;
  const stock = gd.bag.getItemNum(productId_1);
  // The same view is filled again with a single dish, which proves that the counter of the set
  // meal doesn't linger.
  view.setInfo({ id: parts[0]!, state: menuState.freeUse });
  expect(texts()).toContain(`${stock}/${value_1}`);
  expect(texts().some((text) => text.startsWith('['))).toBe(false);
});
