/*
 * Plays server answers and changes of stock to a model game, and checks what the menu book, the
 * shortage marks and the buffet slots make of them. `beforeEach` builds a new game and notes the
 * names of three events in `told`. The tests mostly look up their menus in the config by property,
 * not by fixed id. All but the last set the owned menus through `initByServer`; the last changes
 * the model's account and breaks the connection.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { menuGetType, menuMtype, menuState, menuType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { CMD } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import { MenuFilter } from './MenuMgr';

const { lock, noBuy, freeUse } = menuState;

let told: string[];

let game: ModelGame;

beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  told = [];
  const { menuStateFresh, menuLackMetariRedPoint, BuffetMenuLackMetar } = eEventMap;
  const names = [menuStateFresh, menuLackMetariRedPoint, BuffetMenuLackMetar] as const;
  // The listeners read the variable `told` when they are called, so a test may put a new array
  // there and still get the later events.
  for (const name of names) EventCenter.instance.on(name, 'test', () => told.push(name));
});

const answer = (cmd: CMD, data: object): void =>
  gd.serverCenter!.netDealBufferMessages({ cmd, data } as never);
const buffetMenus = () => gd.room.menus.getMenusByTypes([menuType.buffet]);
const partsOf = (id: number) => MapTool.getSubMenu(gd.config.menu_1[id]!.setMune) ?? [];

it('opens menus with the stars, and keeps those that were bought', () => {
  const { menus } = gd.room;
  const { normal, exchange, lottery } = menuGetType;
  const rows = Object.values(gd.config.menu_1);
  const distant = (kind: menuGetType) =>
    rows.find(({ getType, unlockStar }) => getType === kind && unlockStar > 100)!;
  const [far, drink, won] = [distant(normal), distant(exchange), distant(lottery)];
  const states = () => [far, drink, won].map((menu) => menus.getMenuStateById(menu.id));
  // Set on the field itself, below all three thresholds, because `initByServer` works out the
  // states from the stars it finds there.
  gd.player.db_info.stars = 99;
  menus.initByServer([]);
  expect(states()).toEqual([lock, lock, lock]);
  gd.player.updateStars(1e6);
  // The lottery menu stays locked although the stars suffice: `updataMenuState` passes over kinds
  // that aren't for sale.
  expect(states()).toEqual([noBuy, noBuy, lock]);
  answer(CMD.C2s_Rsp_unlock_menu, { result: 1, menuId: far.id });
  expect(menus.getMenuStateById(far.id)).toBe(noBuy);
  answer(CMD.C2s_Rsp_unlock_menu, { result: 0, menuId: far.id });
  // Only locked menus are moved to `noBuy`, so a second pass must leave the bought one at
  // `freeUse`.
  menus.updataMenuState();
  expect(menus.getMenuStateById(far.id)).toBe(freeUse);

  const page = menus.getMenusByType(far.showType, far.showType_2, MenuFilter.owned);
  expect(page).toEqual([
    { id: far.id, state: freeUse },
    { id: null, state: 0 },
  ]);
});

it('takes an order only if every part of the meal can be made', () => {
  const { menus } = gd.room;
  const isBought = (id: number) => gd.config.menu_1[id]!.getType !== menuGetType.noCheck;
  // A meal with both kinds of parts, so that the accepted order below also shows that `noCheck`
  // parts needn't be owned.
  const meal = Object.values(gd.config.menu_1).find(
    ({ id }) => partsOf(id).some(isBought) && !partsOf(id).every(isBought),
  )!;
  const bought = partsOf(meal.id).filter(isBought);
  menus.initByServer(bought);
  expect(menus.checkOrderMenuCanGetIn(meal.id)).toEqual({ canIn: false, lackMenu: meal.id });
  menus.initByServer([meal.id, ...bought]);
  expect(menus.checkOrderMenuCanGetIn(meal.id)).toEqual({ canIn: true });
  // `initByServer` sets the state of every configured menu anew, so leaving out the first part
  // takes it away again.
  menus.initByServer([meal.id, ...bought.slice(1)]);
  const refusal = { canIn: false, lackMenu: bought[0], bigOrderMenu: meal.id };
  expect(menus.checkOrderMenuCanGetIn(meal.id)).toEqual(refusal);
});

it('tells of shortages until the ingredients are there, also of set meals', () => {
  const { menus, buffetMenus: slots, shortages } = gd.room;
  const [dish] = buffetMenus();
  const meal = Object.values(gd.config.menu_1).find(({ mType }) => mType === menuMtype.setMeal)!.id;
  const short = new Set([meal, dish]);
  vi.spyOn(gd.room.ingredients, 'checkOrderMenProduct').mockImplementation(
    (id: number) => ({ full: !short.has(id), lackOfItem: [] }) as never,
  );
  slots.initShowMenus([dish!]);
  // Marks the meal only; the dish on the buffet gets its mark in the first `checkNoMetariMap`.
  shortages.dealNoMetari(meal, { full: false });
  menus.initByServer([meal, dish!]);
  expect(shortages.haveNoMeraiRedPoint(), 'after a lost connection').toBe(true);
  told = [];
  shortages.checkNoMetariMap();
  expect([told, shortages.haveNoMeraiRedPoint(), shortages.checkAllBuffetLackMerai()]).toEqual([
    [eEventMap.BuffetMenuLackMetar],
    true,
    true,
  ]);
  // The dish was already marked before this pass, so nothing changes and no event follows.
  shortages.checkNoMetariMap();
  expect(told).toHaveLength(1);
  short.clear();
  shortages.checkNoMetariMap();
  // Both menus are restocked in one pass, which tells of the red point once, and then of the
  // buffet because its dish lost the mark.
  expect(told.slice(1)).toEqual([eEventMap.menuLackMetariRedPoint, eEventMap.BuffetMenuLackMetar]);
  expect(shortages.haveNoMeraiRedPoint()).toBe(false);
});

it('puts own and borrowed dishes on the buffet', () => {
  const { menus, buffetMenus: slots } = gd.room;
  const [a, b, c, d] = buffetMenus() as [number, number, number, number];
  menus.initByServer([a, b]);
  // Nine slots, with 0 for an empty one; `c` isn't owned, yet it is cooked like `b`.
  slots.initMenusByServer([b, 0, c, 0, 0, 0, 0, 0, 0]);
  expect(slots.getBuffetCookList()).toEqual([b, c]);
  expect(slots.getMineMap().map(({ menuId }) => menuId)).toEqual([a]);
  expect(slots.getRefrashMainMap(b).map(({ menuId }) => menuId)).toEqual([a, b]);

  answer(CMD.C2s_Rsp_Help_buffet_menu, { result: 0, menus_show: [], other_menus: [0, d, 0] });
  // Places count from 1 and empty ones are dropped, so `d`, second of three, gets index 2.
  expect([...slots.helpMenuMap.values()]).toEqual([{ menuId: d, index: 2 }]);
  expect(slots.getBuffetCookList()).toEqual([b, c]);
  answer(CMD.C2s_Rsp_Set_help_buffet_menu, { result: 0, menus_show: [b, d, 0, 0, 0, 0, 0, 0, 0] });
  expect(slots.getBuffetCookList()).toEqual([b, d]);

  answer(CMD.C2s_Rsp_unlock_menu, { result: 0, menuId: c });
  expect(slots.getMineMap().map(({ menuId }) => menuId)).toContain(c);
});

it('finds a menu and a member of the staff that came as the connection broke', () => {
  const { menus, staffs } = gd.room;
  const { account } = game;
  const menu = Object.values(gd.config.menu_1).find(({ id }) => menus.getMenuStateById(id) !== freeUse)!;
  const hired = Object.values(gd.config.staff).find(({ id }) => !staffs.getRoleById(id))!;
  // Only the account learns of the two, so the game can find them no sooner than when it connects
  // again.
  account.menus.owned.push(menu.id);
  account.staff[hired.id] = { hired: 0, working: false, skillLevel: 0, experience: 0 };
  game.breakLine();
  game.run(8);
  expect([menus.getMenuStateById(menu.id), staffs.getRoleById(hired.id)?.id]).toEqual([freeUse, hired.id]);
});
