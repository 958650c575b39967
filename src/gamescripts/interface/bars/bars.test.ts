/*
 * Tests the bars as a player meets them: real prefabs are loaded from built bundles, opened over a
 * model game, and tapped or left to run. Each test makes its own ModelGame, opens the bars through
 * open and then checks nodes, texts or calls. Windows, toasts and jumps are replaced by spies, so
 * a tap shows in the number of calls instead of opening anything. The data behind gd is shared by
 * the whole module, so a switch set on it has to be put back.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { BaseNode } from '#cfw/BaseNode';
import { MutexNode } from '#cfw/MutexNode';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, Button, engine, Label, Node, prefabsOf, runClicks, view } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { bundleCode } from '#main/bundleCode';
import { PlatCore } from '#platform/PlatCore';
import { builtContent } from '#tests/support/content';
import { loadBundle } from '#tests/support/load';
import { ModelGame } from '#tests/support/modelGame';
import { BottomBtn } from './BottomBtn';
import { UIBottom } from './UIBottom';
import { UISideTile } from './UISideTile';
import { UITopTile } from './UITopTile';

const bundle = 'gameres/res_maininfo';
let game: ModelGame;

// The source has to be known before the first bundle is loaded, and the pool can take its prefabs
// only after aframework is there.
beforeAll(async () => {
  assets.useSource(new DiskAssets(`${await builtContent('bars')}/bundles`, bundleCode));
  for (const name of ['resources', 'aframework', 'globals', bundle]) await loadBundle(name);
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
});
beforeEach(() => {
  // Has to come first, since it would also undo the spies set below. Clearing the root removes the
  // bars of the test before.
  vi.restoreAllMocks();
  vi.spyOn(PublicTool, 'showGameToast').mockReturnValue();
  vi.spyOn(PublicTool, 'showStartsChange').mockReturnValue();
  vi.spyOn(MutexNode.prototype, 'showUI').mockReturnValue();
  vi.spyOn(Navigation.prototype, 'jumpTrader').mockReturnValue();
  vi.spyOn(Navigation.prototype, 'jumpShakeEventFromUI').mockReturnValue();
  engine.root.clearChildren();
});

/**
 * Finds the prefab by the name of the class, so both must be called the same. The bar is hung into
 * the tree, set up and only then shown, because playShow draws on parts that setting up provides.
 */
function open<T extends BaseNode>(type: new () => T): T {
  const root = prefabsOf(bundle)
    .find(({ name }) => name === type.name)!
    .create();
  engine.root.append(root);
  const bar = root.get(type)!;
  bar.setupUi();
  bar.playShow();
  return bar;
}

/**
 * The node itself, then its children in depth. The fixed order lets two snapshots be compared
 * place by place, and a node added or removed shows as well.
 */
const everything = (node: Node): Node[] => [node, ...node.children.flatMap(everything)];

/** What a player would notice: something opens, is said, or appears and goes. */
const seen = (root: Node): string =>
  JSON.stringify([
    vi.mocked(MutexNode.prototype.showUI).mock.calls.length,
    vi.mocked(PublicTool.showGameToast).mock.calls.length,
    vi.mocked(Navigation.prototype.jumpTrader).mock.calls.length,
    vi.mocked(Navigation.prototype.jumpShakeEventFromUI).mock.calls.length,
    everything(root).map(({ active }) => active),
  ]);

it.each([UITopTile, UIBottom])('every button of $name does something', (type) => {
  game = new ModelGame('full');
  gd.guide.closeGuide = true;
  gd.room.alerts.shakeEvent = [{ hid: '1', timer: 0, type: 1, mapPid: undefined, para: undefined }];
  const { node } = open<BaseNode>(type);
  // Each button's clicks are run between two snapshots; those that change nothing remain in the
  // list.
  const idle = node.getAll(Button).filter(({ clicks }) => {
    // The catcher beside an open list folds it.
    const isFolding = clicks.some(({ method }) => method === 'hideMore');
    if (isFolding)
      runClicks(
        node.find('nodeContent/node_other/side_right/list_right/btn_show')!.get(Button)!.clicks,
        null,
      );
    const before = seen(node);
    runClicks(clicks, null);
    return seen(node) === before;
  });
  // Comparing names instead of a number makes a failure tell which buttons are idle.
  expect(idle.map((button) => button.node.name)).toEqual([]);
  // The tutorial is switched on again for the tests that follow, which share gd.
  gd.guide.closeGuide = false;
});

it('shows a new player only what the tutorial has come to, and marks it as new until the first tap', () => {
  game = new ModelGame('new');
  gd.guide.readData();
  const bar = open(UIBottom);
  const shown = (): string[] => bar.btns.filter(({ active }) => active).map(({ name }) => name);
  expect(shown()).toEqual([]);
  // The buttons appear without the bar being opened anew, so this also checks that it hears the
  // tutorial going on.
  gd.guide.setGuide(0, 106, true);
  expect(shown()).toEqual(['btn_sheshi', 'btn_target']);
  const badge = bar.btns[BottomBtn.Sheshi]!.child('node_new')!;
  expect(badge.active).toBe(true);
  // The tap takes the badge away, and the tutorial's news sent after it must not bring it back.
  bar.clickEqipment();
  gd.guide.emitGuide();
  expect(badge.active).toBe(false);
});

it('leads a new player back to the goal, once no window is open any more', () => {
  game = new ModelGame('new');
  gd.guide.readData();
  open(UIBottom);
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  const { L1_TaskGo1, L1_TaskClick1 } = GameMacro.Guide_Line1;
  const { firstMutex } = NodeMgr.instance;
  // Any panel will do here: what counts is that a window seems to be open while the step begins.
  firstMutex.curPanel = new UIBottom();
  gd.guide.setGuide(0, L1_TaskGo1, true);
  // Time passes with the window open and nothing may be pointed at; once curPanel is null, the
  // same step has to go on by itself.
  game.run(5);
  expect(point).not.toHaveBeenCalled();
  firstMutex.curPanel = null;
  game.run(3);
  expect(point).toHaveBeenCalledOnce();
  // What is said there is about the button.
  expect(point.mock.lastCall?.[0].step).toBe(L1_TaskClick1);
});

it('stops decorating with the tap that the lesson asks for', () => {
  game = new ModelGame('mid');
  const bar = open(UIBottom);
  const { decorations } = gd.room.tableCave;
  decorations.enterEditModel();
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  gd.guide.setTempInfo({ tasktp: GameMacro.GuideTask.Line_19, step: 0 });
  gd.guide.setTempStep(GameMacro.Guide_Line19.L19_ExitEdit);
  gd.guide.emitGuide();
  // The callback handed over with the last hint stands for the player's tap on the highlighted
  // place. This one tap has to end the editing, hide the exit and finish the lesson.
  point.mock.lastCall![0].maskcb!();
  expect([decorations.editModel, bar.node_exit.active, gd.guide.isL19Over()]).toEqual([false, false, true]);
});

it('knows after a mini-game what has happened meanwhile', () => {
  game = new ModelGame('mid');
  // With no progress the goal has no dot; later the same spy answers the full amount, which makes
  // the dot due.
  const done = vi.spyOn(gd.task.main, 'currentTaskPro', 'get').mockReturnValue(0);
  const [top, bottom] = [open(UITopTile), open(UIBottom)];
  const goal = bottom.btns[BottomBtn.Target]!.child('red')!;
  const isMarked = (): boolean[] => [top.node_red_mail.active, goal.active];
  expect(isMarked()).toEqual([false, false]);
  // The values change while both bars are hidden, and no news is sent, so only playShow can bring
  // the dots.
  top.hide();
  bottom.hide();
  vi.spyOn(gd.mail, 'getHaveNew').mockReturnValue(true);
  done.mockReturnValue(gd.task.main.mainMaxTaskPro);
  top.playShow();
  bottom.playShow();
  expect(isMarked()).toEqual([true, true]);
});

it('leads to the VIP cards once the server says that they are sold, and until the player has one', () => {
  game = new ModelGame('mid');
  vi.spyOn(PlatCore.instance.platform, 'isSuportPay').mockReturnValue(true);
  const { node_vip } = open(UIBottom);
  expect(node_vip.active).toBe(false);
  // The offer appears only after the list has been asked for and the game has run on to the
  // answer.
  gd.activity.sendGetActivityList();
  game.run();
  expect(node_vip.active).toBe(true);
  gd.player.updataVipEndTime(-1);
  expect(node_vip.active).toBe(false);
});

it('lets the platform ask for name and picture where the ranks can be tapped, and takes them over', () => {
  game = new ModelGame('full');
  const { platform } = PlatCore.instance;
  const drawn = { hide() {}, onTap() {}, destroy: vi.fn() };
  vi.spyOn(platform, 'isWechat').mockReturnValue(true);
  // Answers at once with a drawn button whose destroy is a spy, so the test can count how often it
  // was asked for and taken away.
  const ask = vi.spyOn(platform, 'createUserInfoButton').mockImplementation((button) => {
    button.create_func?.(drawn);
  });
  const ranks = vi.spyOn(UITopTile.prototype, 'clickRank');
  gd.guide.closeGuide = true;
  open(UITopTile);
  game.run(1);
  expect([ask.mock.calls.length, drawn.destroy.mock.calls.length]).toEqual([1, 0]);
  // Covers the whole view and listens for taps, so targetAt no longer answers the ranks' button
  // and the drawn one has to go.
  const popup = new Node('popup', view.width, view.height);
  popup.place(view.width / 2, view.height / 2);
  popup.on('touch-end', () => {});
  engine.root.append(popup);
  game.run(1);
  expect([ask.mock.calls.length, drawn.destroy.mock.calls.length]).toEqual([1, 1]);
  popup.destroy();
  // With the popup gone the button is asked for a second time, which is the 2 expected below.
  game.run(1);
  gd.player.look.actChangeNickName('Ann');
  game.run();
  platform.setNickName('Mei');
  // Plays the player's consent: the platform's name replaces the one set before, and the ranks
  // open once, as after a tap.
  ask.mock.lastCall![0].success_func!();
  game.run(1);
  expect([gd.player.nickname, ask.mock.calls.length]).toEqual(['Mei', 2]);
  expect(ranks).toHaveBeenCalledOnce();
  gd.guide.closeGuide = false;
});

it('counts money shortly, and the way to the next star level', () => {
  game = new ModelGame('new');
  game.account.player.gold = 2999;
  const bar = open(UITopTile);
  const level = (stars: number): [string, string] => {
    // A mocked getter sends no news, so playShow is what makes the bar read the stars again. The
    // level follows from the same number.
    vi.spyOn(gd.player, 'stars', 'get').mockReturnValue(stars);
    bar.playShow();
    return [bar.txtCurrencys[2]!.text, bar.img_progress_level.fill.toFixed(2)];
  };
  // No stars give 0.33 * (0 - 1) + 1 = 0.67, and at the highest level the filling is set to 1
  // whatever the goal. In between, 100 stars are a part of the goal of level 2.
  expect([0, 100, 100000].map(level)).toEqual([
    ['1', '0.67'],
    ['2', '0.78'],
    ['8', '1.00'],
  ]);
});

it('nine icons at most fly for a reward; the label names it all, and its end is told once', async () => {
  game = new ModelGame('new');
  const layer = open(UISideTile);
  const arrived = vi.fn();
  const burst = { began: { x: 0, y: 0 }, endVec: { x: 0, y: 500 }, goodId: eCurrencyId.Gold };
  const icons = (): number => layer.node.children.filter(({ name }) => name === 'PbResSprite').length;
  layer.startAggreStyle({ ...burst, count: 15000, callback: arrived });
  // The template's label lies in the layer too, so the new text is looked for among others. Nine
  // icons fly although the count is 15000.
  expect([icons(), layer.node.getAll(Label).map(({ text }) => text)]).toEqual([
    9,
    expect.arrayContaining(['+15000']),
  ]);
  await settled();
  // The label needs 0.15 + 0.5 + 0.35 = 1 second before its holder goes back to the pool, so three
  // are enough for it. Nine icons arrive, yet the callback runs once.
  game.run(3);
  expect([icons(), arrived.mock.calls.length, layer.m_poolTxt.size()]).toEqual([0, 1, 1]);

  const goodList = [5, 1, 9].map((num, i) => ({ id: 100010001 + i, num }));
  layer.startAggreStyleNew({ began: burst.began, end: burst.endVec, goodList });
  // The icons of the first burst are gone by now, so these seven all belong to the three goods.
  expect(icons()).toBe(7);
});
