/*
 * Plays the staff windows against a model of the game: roster, hiring for gold or by videos,
 * training with cards, and the swap of posts. Before each test the spies are lifted and a new
 * `ModelGame` is made, so nothing earned in one test reaches the next. Actions are called on the
 * components as a click would, and `game.run` then lets time pass and answers arrive; what is
 * expected right after an action, without a run, is what the client does by itself.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import type { Node, Touch } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { RoleType, staffWorkState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbStaffChangeItem } from './PbStaffChangeItem';
import { PbStaffItem } from './PbStaffItem';
import { UIStaff } from './UIStaff';
import { UIStaffChange } from './UIStaffChange';
import { UIStaffManage } from './UIStaffManage';

const bundle = 'gameres/staff';
const potCook = 400010001;
const wokCook = 400010007;
const byVideos = 400020008;
let game: ModelGame;

beforeAll(() => useScreens('staff', 'gameres/ui_public', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.guide.closeGuide = true;
  // Running short of something would open a further window; here it does nothing, so tests can tap
  // without the means.
  vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
});

const give = (...goods: [id: number, count: number][]): void => {
  for (const [id, count] of goods) gd.bag.test_addItem(id, count);
  game.run();
};
const toasts = () => vi.mocked(PublicTool.showGameToast).mock.calls.map(([key]) => key);
const active = (...nodes: Node[]): string[] => nodes.filter((node) => node.active).map(({ name }) => name);

it('opens the roster at somebody, and again where it was left', () => {
  const roster = openScreen(bundle, UIStaff);
  const shown = () => roster.node.getAll(PbStaffItem).map((cell) => cell.curData);
  roster.setInfo(wokCook);
  game.run();
  expect(shown()).toContain(wokCook);
  roster.choseClick(null, '1');
  game.run();
  const hall = shown();
  // The tab's key and the type are different numbers: key '1' leads to the row of `staff_show`
  // whose `showType` is 2.
  expect(hall.every((id) => gd.config.staff[id!]!.showType === 2)).toBe(true);
  // `hide` stores page and offset, and `setInfo` without an id brings both back. Another tab
  // picked by hand starts at 0 instead of 50.
  roster.tableView.scrollTo({ y: 50 });
  roster.hide();
  roster.playShow();
  roster.setInfo();
  game.run();
  expect([shown(), roster.tableView.offset.y]).toEqual([hall, 50]);
  roster.choseClick(null, '2');
  expect(roster.tableView.offset.y).toBe(0);
});

it('hires for gold, closes, and follows the new member', () => {
  // The camera's journey is skipped and its callback runs at once; without that call the map
  // effect expected below would not be sent.
  const follow = vi.spyOn(Navigation.prototype, 'jumpRole').mockImplementation((_id, then) => then?.());
  const effects = vi.fn();
  EventCenter.instance.on(eEventMap.onMapEffectPlay, 'test', effects);
  const detail = openScreen(bundle, UIStaffManage);
  // As its layer does when it opens another window.
  vi.spyOn(NodeMgr.instance.secondMutex, 'hideMutextNode').mockImplementation(() => detail.hide());
  detail.setInfo(wokCook);
  const { needs } = detail;
  expect(active(needs.node_hire, needs.node_fac)).toEqual(['node_hire']);
  // Stars are short here, which gives the first toast. With 2000 stars and a purse that reads 10,
  // the next try fails on gold and gives the second. Neither may send a request.
  needs.clickHire();
  give([eCurrencyId.Stars, 2000]);
  const purse = vi.spyOn(gd.player, 'gold', 'get').mockReturnValue(10);
  needs.clickHire();
  // Must come before the gold is given, or the purse would go on reading 10.
  purse.mockRestore();
  expect(toasts()).toEqual(['toast_game_0011', 'toast_game_0012']);
  expect(game.heard).not.toContain('C2s_Hire_Staff');

  give([eCurrencyId.Gold, 1_000_000]);
  needs.clickHire();
  expect(detail.node.active).toBe(false);
  // `welcome` looks up to four times, half a second apart, so 3 seconds cover all its looks. They
  // go on although the window has closed, and the first success cancels the rest: hence exactly
  // one jump.
  game.run(3);
  expect(follow).toHaveBeenCalledTimes(1);
  expect(effects).toHaveBeenCalledWith(expect.objectContaining({ id: wokCook }), undefined);
  expect(gd.room.staffs.getRoleById(wokCook)).not.toBeNull();
});

it('hires by itself once enough videos were watched', () => {
  vi.spyOn(Navigation.prototype, 'jumpRole').mockReturnValue();
  gd.task.achievements.sendGetAchievement();
  give([eCurrencyId.Stars, 5000]);
  const detail = openScreen(bundle, UIStaffManage);
  const { hire } = gd.config.staff[byVideos]!;
  detail.setInfo(byVideos);
  const { needs } = detail;
  expect(active(needs.node_getByMoney, needs.node_getByAd)).toEqual(['node_getByAd']);
  expect(needs.lab_getByAd.text).toMatch(new RegExp(`X${hire}$`));
  // Does what a watched video does: counts it in the model's account, then reports success.
  vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation((_scene, _kind, succeeded) => {
    game.account.videos.hires[byVideos] = (game.account.videos.hires[byVideos] ?? 0) + 1;
    succeeded(true);
  });
  for (let watched = 1; watched <= hire; watched++) {
    // Checked before each video, so a hiring that comes too early fails as well.
    expect(gd.room.staffs.getRoleById(byVideos)).toBeNull();
    needs.clickAdForNpc();
    game.run();
    // The label stops at X1. If `hire` were 3, it would read X2, X1 and X1 again, the last one
    // with the member already hired.
    expect(needs.lab_getByAd.text).toMatch(new RegExp(`X${Math.max(hire - watched, 1)}$`));
  }
  expect(gd.room.staffs.getRoleById(byVideos)).not.toBeNull();
});

it('feeds a card for each tap, ever more while the button is held, and no more than fill the bar', () => {
  // Brings the stock to exactly 100, whatever the model starts with; the difference may be
  // negative.
  give([ePropId.cookCard, 100 - gd.bag.getItemNum(ePropId.cookCard)]);
  const detail = openScreen(bundle, UIStaffManage);
  detail.setInfo(potCook);
  const role = gd.room.staffs.getRoleById(potCook)!;
  const { btn_add, btn_leveUp } = detail.skill;
  const finger = (type: 'touch-start' | 'touch-end' | 'touch-cancel') =>
    btn_add.emit(type, { stop() {} } as Touch);
  const start = role.skillPro;
  const gained = () => role.skillPro - start;

  finger('touch-start');
  finger('touch-end');
  expect(gained()).toBe(5);
  game.run();
  finger('touch-start');
  game.run(0.15);
  // A card is worth 5: the tap before gave 5, and the batch of two adds 10.
  expect(gained(), 'one batch of two').toBe(15);
  // Closing counts as a finger that slipped.
  detail.hide();
  game.run();
  // Closing the window must send the cards that were fed, so that the account ends up with the
  // same experience as the role.
  expect(game.account.staff[potCook]!.experience).toBe(role.skillPro);
  expect(gained()).toBe(15);

  detail.playShow();
  detail.setInfo(potCook);
  finger('touch-start');
  game.run(3);
  finger('touch-end');
  game.run();
  expect([role.skillPro, btn_leveUp.active]).toEqual([role.lvMaxExp, true]);
  // One request for each touch and not for each card: the tap, the hold that closing cut short,
  // and the long hold.
  expect(game.heard.filter((request) => request === 'C2s_Use_exp_card')).toHaveLength(3);

  give([eCurrencyId.Diamond, 1000]);
  finger('touch-start');
  finger('touch-end');
  // A finger still tapping for cards must not buy the level when the button changes under it. Taps
  // 0.3 apart do nothing here; after a pause the same tap counts.
  for (let taps = 0; taps < 4; taps++) {
    game.run(0.3);
    detail.skill.clickLevelup();
  }
  game.run();
  expect(role.skillLevel, 'paid by taps for more cards').toBe(0);
  detail.skill.clickLevelup();
  game.run();
  expect([role.skillLevel, btn_leveUp.active]).toEqual([1, false]);
});

it('counts the cards that are bought meanwhile, and sells one level at a time', () => {
  const { skill } = openScreen(bundle, UIStaffManage);
  skill.setInfo(potCook);
  const cards = gd.bag.getItemNum(ePropId.cookCard);
  give([ePropId.cookCard, 7]);
  expect(skill.lab_skillNeedb.text).toBe(String(cards + 7));

  const role = gd.room.staffs.getRoleById(potCook)!;
  // Set on the role and in the account alike, so client and model agree on the experience.
  role.skillPro = 10_000;
  game.account.staff[potCook]!.experience = 10_000;
  give([eCurrencyId.Diamond, 5000]);
  for (const level of [1, 2]) {
    skill.clickLevelup();
    // The second tap comes before the first is answered and must be dropped: each round rises by
    // one level, not by two.
    skill.clickLevelup();
    game.run();
    expect([role.skillLevel, skill.lab_skillLv.text]).toEqual([level, `LV.${level}`]);
  }
});

it('puts somebody without a post in the place of a colleague', () => {
  const { staffs } = gd.room;
  const waiters = () => staffs.getRolesByTypeAndState(RoleType.waiter, undefined, false);
  const hired = Object.values(gd.config.staff).find(
    ({ id, staffType, getType }) => staffType === RoleType.waiter && getType === 1 && !staffs.getRoleById(id),
  )!;
  give([eCurrencyId.Stars, 5000], [eCurrencyId.Gold, 1_000_000]);
  // Hired directly, without a window. The new waiter finds the posts taken, which gives the test
  // its idle one.
  staffs.hireStaff(hired.id);
  game.run(2);
  const idle = waiters().find(({ workState }) => workState === staffWorkState.noWork)!;
  const window = openScreen(bundle, UIStaffChange);
  window.setInfo(idle);
  game.run();
  const colleagues = window.node.getAll(PbStaffChangeItem);
  // The second row and not the first, so a swap that ignored the chosen colleague would be
  // noticed.
  const second = colleagues[1]!;
  const { oriId } = second.curData!;
  second.clickChange();
  game.run();
  expect([idle.workState, staffs.getRoleById(oriId)!.workState, window.node.active]).toEqual([
    staffWorkState.working,
    staffWorkState.noWork,
    false,
  ]);
});
