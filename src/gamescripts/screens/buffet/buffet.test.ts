/*
 * Plays the buffet windows against a model game and checks both what they show and what the server
 * account holds afterwards. `beforeEach` builds a fresh `ModelGame` and stubs the calls that would
 * open or hide neighbouring windows. The account and the client's `gd` are separate copies, so a
 * test that edits the account also loads the client from it. `game.run` lets requests, answers and
 * animations play out before the next check.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Button, Label } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventOtherDataId, eEvnetOtherData } from '#game/definitions/eventIds';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { issueProof } from '#server/rules/videos';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbBuffetItem } from './PbBuffetItem';
import { PbBuffetViewItem } from './PbBuffetViewItem';
import { UIBuffet } from './UIBuffet';
import { UIBuffetView } from './UIBuffetView';
import { UIHelpAward } from './UIHelpAward';

const bundle = 'gameres/buffet';
let game: ModelGame;

beforeAll(() => useScreens('buffet', 'gameres/ui_public', bundle));
beforeEach(() => {
  // Has to come before the spies below, which it would otherwise undo.
  vi.restoreAllMocks();
  game = new ModelGame('full');
  const { firstMutex, secondMutex } = NodeMgr.instance;
  vi.spyOn(secondMutex, 'showBuffetView').mockReturnValue();
  vi.spyOn(firstMutex, 'hideBuffet').mockReturnValue();
  vi.spyOn(firstMutex, 'showBuffet').mockReturnValue();
});

const slotOf = (indeth: number) => ({
  indeth,
  state: 2,
  menuId: gd.room.buffetMenus.showMenus.get(indeth)!.menuId,
});
/**
 * Cells whose node is not running are left out, so the result holds only the rows in use.
 */
const rows = (view: UIBuffetView): PbBuffetViewItem[] =>
  view.node.getAll(PbBuffetViewItem).filter(({ node }) => node.isRunning);
const says = (screen: { node: UIBuffet['node'] }, text: string): boolean =>
  screen.node.getAll(Label).some((label) => label.node.isRunning && label.text.includes(text));

it('opens its places with the stars, and counts those whose dishes can be made', () => {
  gd.player.db_info.stars = 3000;
  // Empties place 2, which then has to show `node_add` and drop out of the count.
  gd.room.buffetMenus.showMenus.get(2)!.menuId = 0;
  const filled = gd.room.buffetMenus.getBuffetCookList();
  gd.room.shortages.menuLackHintMap.set(filled[0]!, true);
  const buffet = openScreen(bundle, UIBuffet);
  buffet.setInfo();
  expect(says(buffet, `(${filled.length - 1}/${filled.length})`)).toBe(true);
  const places = buffet.node.getAll(PbBuffetItem);
  // Pairs of lock and plus: place 1 has a dish, place 2 is open but empty, and places 3 and 4 need
  // more than 3000 stars.
  expect(places.map(({ node_lock, node_add }) => [node_lock.active, node_add.active]).slice(0, 4)).toEqual([
    [false, false],
    [false, true],
    [true, false],
    [true, false],
  ]);
  // Every place is tapped, yet only the two open ones may lead to the view.
  for (const { node } of places) node.get(Button)!.tap();
  expect(NodeMgr.instance.secondMutex.showBuffetView).toHaveBeenCalledTimes(2);
});

it('puts another dish of the player on a place, and keeps it in sight', () => {
  // `fill(0, 3)` clears from index 3 on, so places 1 to 3 keep their dishes. Place 3, used below,
  // is index 2 in the account.
  game.account.menus.buffet.fill(0, 3);
  gd.room.buffetMenus.initMenusByServer(game.account.menus.buffet);
  const view = openScreen(bundle, UIBuffetView);
  view.setInfo(slotOf(3));
  view.tableView.scrollTo({ y: 300 });
  const [wanted] = rows(view);
  // Read before the tap, because the answer gives the rows new data.
  const { menuId } = wanted!.curData!.info;
  wanted!.upMenu();
  game.run();
  expect([game.account.menus.buffet[2], view.tableView.offset.y]).toEqual([menuId, 300]);
  expect(PublicTool.showGameToast).toHaveBeenCalledExactlyOnceWith('buffetui_014');
  // The tick has to move: the dish that stood there before must have lost it.
  expect(rows(view).filter(({ node_hadup }) => node_hadup.active)).toHaveLength(1);
});

it('borrows a dish for a video, which stands on its place only once the player wants it', () => {
  const [lent, ...own] = game.account.menus.buffet;
  // Leaves the player just the dishes that stand on the other places, so there is no own dish to
  // list and the rows for borrowing come up.
  game.account.menus.owned = game.account.menus.owned.filter((id) => id === 0 || own.includes(id));
  game.account.menus.buffet[0] = 0;
  gd.room.menus.initByServer(game.account.menus.owned);
  gd.room.buffetMenus.initMenusByServer(game.account.menus.buffet);
  // Of a place that the player was called away from.
  gd.room.buffetMenus.initHelpMenus([lent!]);
  vi.spyOn(Navigation.inst, 'showRewardAdQuery').mockImplementation(({ okListener }) => okListener!());
  vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation((_scene, _kind, watched) => {
    // The proof has to be set before `watched` runs, since that callback sends the request.
    gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
    watched();
  });
  const view = openScreen(bundle, UIBuffetView);
  view.setInfo(slotOf(1));
  // The leftover offer must not show up here: `setInfo` has to have dropped it.
  expect(rows(view).map(({ node_had }) => node_had.active)).toEqual([false, false, false]);
  const [, asked] = rows(view);
  asked!.getHelpMenu();
  // Long enough for the answer and the 1.2 seconds of animation, after which the offer is listed.
  game.run(2);
  // A toast would mean that the dish had already been placed.
  expect(PublicTool.showGameToast).not.toHaveBeenCalled();
  const offered = rows(view).findIndex(({ node_had }) => node_had.active);
  // The middle row asked with index 2, so the offer comes back at position 1.
  expect(offered).toBe(1);
  rows(view)[offered]!.upMenu();
  game.run();
  expect(game.account.menus.buffet[0]).toBeGreaterThan(0);
  expect(lent).toBeGreaterThan(0);
  view.clickBlank();
  expect([view.node.active, gd.room.buffetMenus.helpMenuMap.size]).toEqual([false, 0]);
});

it('hands over what neighbours owe, and keeps it when the server refuses', () => {
  const award = openScreen(bundle, UIHelpAward);
  award.setInfo();
  const { gold_award } = gd.room.records.buffetHelpAward!;
  const { gold } = gd.player;
  // Only the first request is refused, at once and with result 1; the second one reaches the model
  // server.
  vi.spyOn(gd.other, 'sendGetMutual').mockImplementationOnce(() =>
    gd.other.emit(EventOtherDataId, eEvnetOtherData.MutualRewardRecv, { result: 1 }),
  );
  award.clickGet();
  expect([award.node.active, gd.room.records.buffetHelpAward?.gold_award]).toEqual([false, gold_award]);
  // The refusal has hidden the window too, so it is shown again for the second try.
  award.playShow();
  award.clickGet();
  game.run();
  expect([award.node.active, gd.room.records.buffetHelpAward]).toEqual([false, null]);
  expect(gd.player.gold).toBe(gold + gold_award);
});
