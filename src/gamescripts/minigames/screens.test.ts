/*
 * Plays the mini-games through their windows, with built bundles from the disk and a model of the
 * server. The bundles are loaded once, while each test gets a new game, scene and root. A test
 * starts a game, lets time go by with pass, ends the game by hand or by playing it, and compares
 * what is shown and believed with what the server holds. Faults of the line are switched on and
 * off in between, to see that nothing is lost.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AssetMgr } from '#cfw/AssetMgr';
import { i18nMgr } from '#cfw/i18nMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, engine, Node, prefabsOf, random, showScene, view } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { NodeMgr } from '#game/interface/NodeMgr';
import { CfgBundles } from '#globals/CfgBundles';
import { GlobalMgr } from '#globals/GlobalMgr';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { issueProof } from '#server/rules/index';
import { isScoreReachable } from '#server/rules/miniGames/scores';
import { builtContent } from '#tests/support/content';
import { loadBundle } from '#tests/support/load';
import { ModelGame } from '#tests/support/modelGame';
import type { HCDXG_Box } from './fruit/HCDXG_Box';
import { HCDXG_Controller } from './fruit/HCDXG_Controller';
import { Pb_HCDXG_Fruit } from './fruit/Pb_HCDXG_Fruit';
import type { UIGameHCDXG } from './fruit/UIGameHCDXG';
import type { PlayableGame } from './kinds';
import { ChessState, LinkGameState } from './link/LinkGameDefine';
import { LinkModel } from './link/LinkModel';
import type { UILinkView } from './link/UILinkView';
import { LinkChessUI } from './link/view/LinkChessUI';
import { GridModel } from './match3/GridModel';
import type { UIXXLgameView } from './match3/UIXXLgameView';
import { UIRank } from './ranks/UIRank';
import type { MiniGameResult } from './result/MiniGameResult';

let game: ModelGame;
let root: Node;

beforeAll(async () => {
  assets.useSource(new DiskAssets(`${await builtContent('minigames')}/bundles`, bundleCode));
  const { BF_Game_HCDXG, BF_Link_GAME, BF_XXL_GAME, BF_Rank, BF_UIPublic } = CfgBundles;
  for (const bundle of [BF_Game_HCDXG, BF_Link_GAME, BF_XXL_GAME, BF_Rank, BF_UIPublic])
    AssetMgr.instance.addBundleObject(bundle);
  const games = ['gameres/game_hcdxg', 'gameres/link3', 'gameres/xxl', 'gameres/rank'];
  for (const name of ['resources', 'aframework', 'gameres/ui_public', ...games]) await loadBundle(name);
});

beforeEach(async () => {
  // Spies of the last test have to go before new ones are set here and in the tests.
  vi.restoreAllMocks();
  game = new ModelGame('full');
  game.rate = 30;
  // The same seed deals the same boards on every run.
  random.seed(5);
  vi.spyOn(GlobalMgr, 'loginServerInfo', 'get').mockReturnValue({ login_url: 'server' } as never);
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  // The windows of the last test hung on its own root, so the manager must not be kept.
  NodeMgr._ins = undefined;
  showScene(() => sceneRoots());
  root = new Node('PersistRoot', view.width, view.height);
  root.place(view.width / 2, view.height / 2);
  engine.root.append(root);
  // Windows are opened under this node, and windowOf looks for them there.
  globalThis.persistRoot = { persisitNode: root } as typeof globalThis.persistRoot;
  gd.miniGame.sendGetServerConf();
  await pass(0.2);
});

/**
 * Lets time go by in steps of a tenth. Loading goes on in promises that the game's clock doesn't
 * move, so they are awaited before each step.
 */
async function pass(seconds: number): Promise<void> {
  // Subtracting 0.1 ten times from 1 leaves a tiny rest above zero; the tolerance keeps it from
  // causing an eleventh step.
  for (let left = seconds; left > 1e-6; left -= 0.1) {
    await settled();
    game.run(0.1);
  }
}

/**
 * A window's node and its component bear the same name. The cast hides that the result is
 * undefined while the window isn't there.
 */
const windowOf = <T>(name: string): T => root.child(name)?.getByName(name) as T;

/** Somebody who watches every video. */
const watchVideos = () =>
  vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation((_scene, _kind, succeeded) => {
    // The proof has to be in place before the callback runs, and is cleared afterwards, so that it
    // serves for one video only.
    gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
    succeeded(true);
    gd.updata.clearTransId();
  });

/**
 * What the shared tests need to know of a game, since each tells in its own way that it runs, ends
 * and shows a result.
 */
interface Played {
  id: PlayableGame;
  isRunning(): boolean;
  /** Comes to the end of a game that has won something. */
  finish(): void;
  result(): MiniGameResult | undefined;
}

const fruitWindow = () => windowOf<UIGameHCDXG>('UIGameHCDXG');

/**
 * The keys appear in the titles of the tests, and some tests pick a game by them.
 */
const games: Record<string, Played> = {
  fruit: {
    id: miniGameId.merge2,
    isRunning: () => HCDXG_Controller.isGamePlaying(),
    finish() {
      // Set by hand, so that the result doesn't depend on play. The test of the late score expects
      // this very number on the board.
      HCDXG_Controller.currScore = 210;
      fruitWindow().box.gameOver();
    },
    // This result is a part of the game's own window; the other two games open a separate one.
    result: () => fruitWindow()?.objOver,
  },
  tiles: {
    id: miniGameId.link3,
    isRunning: () => LinkModel.inst.gameState === LinkGameState.Start,
    finish() {
      LinkModel.inst.score = 210;
      // This game ends in two steps, and the result needs both.
      LinkModel.inst.gameOver();
      LinkModel.inst.realGameOver();
    },
    result: () => windowOf<MiniGameResult>('UILinkReward'),
  },
  'match-3': {
    id: miniGameId.match3,
    isRunning: () => gd.xxlData.gameRun,
    finish() {
      for (const piece of [...GridModel.inst.gridDataMap.values()].slice(0, 2)) piece.gridType = 1005;
      gd.xxlData.score = 400;
      gd.xxlData.gameOver();
    },
    result: () => windowOf<MiniGameResult>('UIXXLgameReward'),
  },
};

/**
 * A window that was never opened counts as not shown.
 */
const isShown = (window: MiniGameResult | undefined): boolean => window?.node.active ?? false;

it.each(Object.entries(games))(
  'plays %s to a reward that is doubled, and again as often as the day allows',
  async (_name, { id, isRunning, finish, result }) => {
    const video = watchVideos();
    const { miniGame, player } = gd;
    // What the client thinks the player owns, to be held against the server's account.
    const believed = (): number => player.gold + player.diamond;
    miniGame.startGame(id, false);
    // Five games use up the day, free ones and those for a video. Every round ends with the retry
    // that is open then, so the fifth press must start nothing.
    for (let round = 1; round <= 5; round++) {
      await pass(1);
      expect([isRunning(), isShown(result())], `round ${round}`).toEqual([true, false]);
      // The server's rules weigh a score against the seconds it took, so some time has to go by
      // before the end.
      await pass(40);
      const before = game.server.held();
      finish();
      await pass(3);
      expect(isShown(result())).toBe(true);
      // The server has to have booked something, and the next check shows that the client arrived
      // at the same sum.
      expect(game.server.held()).not.toEqual(before);
      expect(believed()).toBe(game.account.player.gold + game.account.player.diamond);
      if (miniGame.isHasNomalTime(id)) result()!.onClickTryAgain();
      else result()!.onClickAdTryAgain();
    }
    // The last video that was asked for had no play left behind it.
    expect([video.mock.calls.length, miniGame.isHasTime(id), isShown(result())]).toEqual([3, false, true]);

    const before = believed();
    // Called directly, past the question that onClickAdDoubleReward puts to players who aren't
    // VIPs.
    miniGame.doubleForVideo();
    await pass(1);
    expect(believed()).toBeGreaterThan(before);
    expect([result()!.getDoubleBtn.active, result()!.taken.active]).toEqual([false, true]);
    result()!.onClickLeave();
    await pass(0.2);
    // What told that the game was on its way stays for the next time.
    expect(root.children.map(({ name }) => name)).toEqual(['UIModuleBundleLoad']);
  },
);

it.each(Object.entries(games))(
  'loses no result of %s on a line that breaks, and lets the player out',
  async (_name, { id, finish, result }) => {
    gd.miniGame.startGame(id, false);
    await pass(40);
    const before = gd.player.gold + gd.player.diamond;
    // Here the answers fail, while the test of the late score lets the requests fail.
    game.http.fault = 'answers';
    finish();
    await pass(4);
    gd.miniGame.leaveGame(id);
    await pass(1);
    // Leaving has to close every window, although the result was never confirmed.
    expect(root.children.filter(({ active }) => active)).toEqual([]);
    game.http.fault = 'none';
    await pass(7);
    // The answer that comes at last may pay, but must not bring the window back.
    expect(isShown(result())).toBe(false);
    expect(gd.player.gold + gd.player.diamond).toBe(game.account.player.gold + game.account.player.diamond);
    expect(gd.player.gold + gd.player.diamond).toBeGreaterThan(before);
  },
);

it('keeps a tap that closes a panel from the board behind it', async () => {
  const press = async (node: Node) => {
    // Taps a place on the screen and doesn't call the node, so whatever lies on top there gets the
    // tap first.
    tap(node.worldPosition);
    await pass(1.5);
  };
  gd.miniGame.startGame(miniGameId.match3, false);
  await pass(3);
  const match3 = windowOf<UIXXLgameView>('UIXXLgameView');
  match3.onClickQuesBtn();
  await press(match3.gameTable.touchRect);
  // The first tap closes the introduction and chooses no piece; the same tap once more, with the
  // panel gone, does.
  expect([match3.introduceView.active, match3.gameTable.chosenMark.active]).toEqual([false, false]);
  await press(match3.gameTable.touchRect);
  expect(match3.gameTable.chosenMark.active).toBe(true);
  gd.miniGame.leaveGame(miniGameId.match3);

  gd.miniGame.startGame(miniGameId.merge2, false);
  await pass(3);
  const { box, objGfit } = fruitWindow();
  fruitWindow().onClickGiftBox();
  await press(objGfit.node);
  // Likewise the tap that closes the gift panel must not drop a fruit.
  expect([objGfit.node.active, box.fruitLayer.children.length]).toEqual([false, 0]);
});

it('lets testers end match-3 with a result that pays', async () => {
  gd.miniGame.startGame(miniGameId.match3, false);
  await pass(5);
  const before = gd.player.gold;
  windowOf<UIXXLgameView>('UIXXLgameView').onClickDebug();
  await pass(3);
  expect([isShown(games['match-3']!.result()), gd.player.gold > before]).toEqual([true, true]);
});

it('enters a score that arrived late on the board beside it', async () => {
  const { id, finish, result } = games.fruit!;
  gd.miniGame.startGame(id, false);
  await pass(40);
  game.http.fault = 'requests';
  finish();
  await pass(4);
  const own = () => gd.rank.my_daily_rank?.value1;
  // The result is shown without waiting for the server, whose board still has 0 for the player.
  expect([isShown(result()), own()]).toEqual([true, 0]);
  game.http.fault = 'none';
  await pass(7);
  // Nobody asks again by hand: the late answer makes the result window request the board once
  // more.
  expect(own()).toBe(210);
});

it('keeps up with quick fingers among the tiles, and pays a game whose full tray is just seen', async () => {
  gd.miniGame.startGame(miniGameId.link3, false);
  await pass(1);
  const window = windowOf<UILinkView>('UILinkView');
  const tiles = (): LinkChessUI[] => window.node.getAll(LinkChessUI);
  /** Taken, and still seen on the board. */
  const late = () =>
    tiles().filter(({ gridData, node }) => gridData.state >= ChessState.line && node.y > -300).length;
  const taken: number[] = [];
  // Runs until the tray is full, which takes the model out of this state.
  while (LinkModel.inst.gameState === LinkGameState.Start) {
    const free = tiles().filter(({ gridData }) => gridData.state === ChessState.normal);
    // Counts the tiles of the same category in the tray. The first 18 picks take the tile with the
    // highest count and so complete triples; later ones take the lowest, so that the tray fills
    // up.
    const held = ({ gridData }: LinkChessUI) =>
      LinkModel.inst.handleArr.filter(({ categoryId }) => categoryId === gridData.categoryId).length;
    // Six triples, then nothing but others.
    const best = free.sort((a, b) => (taken.length < 18 ? held(b) - held(a) : held(a) - held(b)))[0]!;
    best.onClick();
    // Much less time than a player would need, so that taps come while earlier tiles are still on
    // their way.
    engine.run(0.15);
    taken.push(late());
  }
  expect(Math.max(...taken)).toBeLessThanOrEqual(1);
  window.clickBlank();
  await pass(2);
  expect(isShown(games.tiles!.result())).toBe(true);
});

it('stops the clock over the tiles until they are seen, and while the line is broken', async () => {
  // Does nothing until the promise below puts its own resolve here, which lets the test decide
  // when the pictures arrive.
  let arrive = (): void => {};
  const sheets = vi.spyOn(assets.source, 'sheet');
  sheets.mockReturnValue(new Promise<void>((done) => (arrive = done)));
  gd.miniGame.startGame(miniGameId.link3, false);
  await pass(5);
  const window = windowOf<UILinkView>('UILinkView');
  // Five seconds have gone by, yet the clock stands at its full 200 because no tile is seen.
  expect([window.lblTime.text, window.node.getAll(LinkChessUI)]).toEqual(['200', []]);
  arrive();
  await pass(1);
  expect(window.node.getAll(LinkChessUI)).not.toEqual([]);
  game.breakLine();
  const { time } = LinkModel.inst;
  // Only the engine runs here, not the model around it, so the line stays broken and the clock
  // must stand. The later game.run moves both, and time counts again.
  engine.run(10, 1 / 30);
  expect(LinkModel.inst.time).toBe(time);
  game.run(10);
  expect(LinkModel.inst.time).toBeLessThan(time);
});

const fruitOf = (layer: Node): Pb_HCDXG_Fruit[] => layer.children.map((node) => node.get(Pb_HCDXG_Fruit)!);

/** Drops what waits onto the highest piece like it, or anywhere. */
function dropFruit({ targetFruitLayer, fruitLayer }: HCDXG_Box): void {
  const [waiting] = fruitOf(targetFruitLayer);
  // Between two drops there may be nothing to let go of yet.
  if (!waiting) return;
  const like = fruitOf(fruitLayer).filter(({ type }) => type === waiting.type);
  // Without a like piece in the box the place is drawn from the seeded numbers, so a game stays
  // repeatable.
  const x = like.sort((a, b) => b.top - a.top)[0]?.node.x ?? random.between(-300, 300);
  // Nodes count x from the middle and the finger from the left edge, hence half the width.
  engine.touches.press(1, x + view.width / 2, view.height / 2);
  engine.touches.lift(1, x + view.width / 2, view.height / 2);
}

it('gives the next fruit to a finger that waits for it', async () => {
  NodeMgr.instance.mainMutex.showGameXCDXG();
  await pass(0.2);
  const { box } = fruitWindow();
  // The finger is down before the fruit is ready and stays there for a second. One fruit must then
  // fall where it was lifted.
  engine.touches.press(1, view.width / 2 + 200, view.height / 2);
  engine.run(1);
  engine.touches.lift(1, view.width / 2 + 200, view.height / 2);
  expect(fruitOf(box.fruitLayer).map(({ node }) => node.x)).toEqual([200]);
});

it('plays seeded games of fruit to their end, whose scores the server accepts', async () => {
  // Keeps the report from being sent; its arguments are read below.
  const report = vi.spyOn(gd.miniGame, 'sendGetMerge2Reward').mockReturnValue();
  NodeMgr.instance.mainMutex.showGameXCDXG();
  await pass(0.2);
  const { box, objOver } = fruitWindow();
  for (const seed of [3, 4]) {
    random.seed(seed);
    // The result of the game before would otherwise still be open over the new one.
    objOver.hide();
    box.restart();
    let seconds = 0;
    while (HCDXG_Controller.isGamePlaying()) {
      dropFruit(box);
      engine.run(0.5, 1 / 30);
      seconds += 0.5;
      // Ends the test if a game never fills the box.
      expect(seconds).toBeLessThan(1500);
    }
    const [, score] = report.mock.lastCall!;
    expect([score > 200, isScoreReachable(2, score, seconds)]).toEqual([true, true]);
    // Nothing has left the box.
    for (const { node } of fruitOf(box.fruitLayer)) expect(Math.abs(node.x)).toBeLessThan(view.width / 2);
    // After the end the box empties itself, within these five seconds.
    engine.run(5, 1 / 30);
    expect(fruitOf(box.fruitLayer)).toEqual([]);
  }
  expect(report).toHaveBeenCalledTimes(2);
});

it('shows the best of every kind, and the player among them or not', async () => {
  const { firstMutex } = NodeMgr.instance;
  firstMutex.showRank();
  await pass(1);
  const window = engine.root.getAll(UIRank)[0]!;
  const own = () => [window.lab_mRank.text, window.node_maindata.active, window.lab_mScore.text];
  // The window opens on the stars, where the score label is hidden, so its text doesn't matter.
  expect(own()).toEqual([String(gd.rank.m_rankData!.my_data!.rank), true, expect.anything()]);
  window.onClickRank(undefined, '1');
  // Before the answer.
  window.onClickAll();
  // Changing the tab redraws at once from what gd.rank holds, where the player has no place yet.
  expect(own()).toEqual([i18nMgr.getCfgTxt('rankui_002'), false, '0']);
  for (const tab of ['1', '2', '3']) {
    window.onClickRank(undefined, tab);
    // The stars were asked for before, and come too late.
    gd.rank.sendGetRank();
    await pass(1);
    // Had the late answer been taken, node_maindata would be active again.
    expect(own()).toEqual([i18nMgr.getCfgTxt('rankui_002'), false, '0']);
  }
});
