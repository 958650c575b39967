/*
 * Plays the shop and the sheet for changing looks on a model of the game. The tests buy a
 * decoration and travel to its place, change one look and then all of the kind, and recover a
 * purchase after a broken connection. The screens are set up once, while the game and the spies
 * are renewed before each test.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { decorateLinkType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbchangeDecoItem } from './PbchangeDecoItem';
import { PbDecorateItem } from './PbDecorateItem';
import { UIChangeDecorate } from './UIChangeDecorate';
import { UIDecorate } from './UIDecorate';

const bundle = 'gameres/decorate';
/** A fence for gold. */
const fence = 1601001002;
const fencePlace = 1001;
let game: ModelGame;

beforeAll(() => useScreens('decorate', bundle));
beforeEach(() => {
  // The spies sit on shared objects and a prototype, so one left in place would leak into the next
  // test.
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.guide.closeGuide = true;
});

it('sells a decoration, and leads to its place', () => {
  // Both calls are replaced, so that the lack of gold and the journey are recorded without
  // anything opening or moving.
  const needed = vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
  const travel = vi.spyOn(Navigation.prototype, 'jumpDecorateLoc').mockReturnValue();
  const shop = openScreen(bundle, UIDecorate);
  shop.setInfo(fence);
  game.run(0.5);
  const card = shop.node.getAll(PbDecorateItem).find(({ curData }) => curData === fence)!;
  // With an empty purse the first click must ask for gold and leave the price showing. After
  // mockRestore the second click pays from the game's own gold.
  const purse = vi.spyOn(gd.player, 'gold', 'get').mockReturnValue(0);
  card.onClick();
  expect(needed).toHaveBeenCalledWith(eCurrencyId.Gold);
  purse.mockRestore();
  expect([card.node_pricebg.active, card.jumpBtn.active]).toEqual([true, false]);
  card.onClick();
  game.run();
  expect([card.node_pricebg.active, card.jumpBtn.active]).toEqual([false, true]);

  card.onClickJumpPos();
  expect(shop.node.active).toBe(false);
  expect(travel.mock.lastCall![0]).toBe(fencePlace);
  // The replaced journey doesn't call its second argument, so the test does. Edit mode is expected
  // after that arrival, not before.
  travel.mock.lastCall![1]!();
  expect(gd.room.tableCave.decorations.editModel).toBe(true);
});

it('gives a place another look, and all of its kind at once', () => {
  const { tableCave } = gd.room;
  // Follows a place to the facility it shows, and that to its level in the config, so looks can be
  // compared as numbers.
  const shownLevel = (pid: number): number =>
    gd.config.facility_desk[tableCave.findCaveByPid(pid)!.showId]!.deskLevel;
  const sheet = openScreen(bundle, UIChangeDecorate);
  sheet.setInfo({ pid: 20001, dtype: decorateLinkType.facility });
  expect([sheet.mulNode.active, sheet.bgNode.height]).toEqual([true, 440]);
  const [first] = sheet.node.getAll(PbchangeDecoItem);
  first!.onClick();
  game.run();
  expect([first!.node_select.active, shownLevel(20001)]).toEqual([true, 1]);
  // The neighbour keeps its higher level, which proves that the click changed one place and gives
  // the change of all something to do.
  expect(shownLevel(20002)).toBeGreaterThan(1);
  sheet.onClickMulRepalce();
  game.run();
  expect([20001, 20002, 20003].map(shownLevel)).toEqual([1, 1, 1]);

  sheet.setInfo({ pid: fencePlace, dtype: decorateLinkType.decorate });
  expect([sheet.mulNode.active, sheet.bgNode.height]).toEqual([false, 360]);
});

it('a place offers what was bought as the connection broke, and the lesson goes on there', () => {
  const { guide, room } = gd;
  const { getL19TableCavePid: pid, getL19DecorateId: fenceOfLesson } = guide.targets;
  guide.setTempInfo({ tasktp: GameMacro.GuideTask.Line_19, step: GameMacro.Guide_Line19.L19_Buy });
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  const sheet = openScreen(bundle, UIChangeDecorate);
  sheet.setInfo({ pid, dtype: decorateLinkType.decorate });
  game.run(0.5);
  // Gathered anew at each call, from running cells alone.
  const offered = () =>
    sheet.node
      .getAll(PbchangeDecoItem)
      .filter(({ node }) => node.isRunning)
      .map(({ curData }) => curData!.id);
  expect([offered().includes(fenceOfLesson), point.mock.calls.length]).toEqual([false, 0]);
  // The sheet reads its offer in setInfo, so the purchase can't appear until the reconnect event
  // calls that again. The long run leaves time for this.
  room.tableCave.decorations.buyDecorateItem(fenceOfLesson);
  game.breakLine();
  game.run(20);
  expect([offered().includes(fenceOfLesson), point.mock.calls.length > 0]).toEqual([true, true]);
});
