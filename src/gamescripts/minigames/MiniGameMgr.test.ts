/*
 * Plays the mini-games against a model service and checks what the player sees, what the service
 * has paid and how many plays are counted. Before a test runs, a model game is set up and the
 * service's address is fetched, since nothing can be posted without it. The board's window is
 * replaced by the flag `isInXXL`, which the mocked show and destroy calls switch. Faults on the
 * line lose either requests or answers, and `game.run` lets time pass so that replies, delays and
 * resends take place.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalMgr } from '#cfw/LocalMgr';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { GlobalMgr } from '#globals/GlobalMgr';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';

const { merge2, match3, link3 } = miniGameId;

let game: ModelGame;
const toasts = vi.fn();
const rewardWindow = vi.fn();

beforeEach(() => {
  game = new ModelGame('full');
  toasts.mockClear();
  rewardWindow.mockClear();
  vi.spyOn(PublicTool, 'showGameToast').mockImplementation(toasts);
  const { mainMutex } = NodeMgr.instance;
  // `mainMutex` belongs to a shared instance, so a board left open by one test would still count
  // as open in the next.
  Object.assign(mainMutex, { isInXXL: false, isInLink: false, isInHCDXG: false });
  vi.spyOn(mainMutex, 'showGameXXL').mockImplementation(() => {
    mainMutex.isInXXL = true;
  });
  vi.spyOn(mainMutex, 'destroyGameXXL').mockImplementation(() => {
    mainMutex.isInXXL = false;
  });
  vi.spyOn(mainMutex, 'showXXLReward').mockImplementation(rewardWindow);
  vi.spyOn(GlobalMgr, 'loginServerInfo', 'get').mockReturnValue({ login_url: 'server' } as never);
  gd.miniGame.sendGetServerConf();
  game.run();
});

const watchVideo = (): void => {
  // Puts a proof that the model service issued where the manager looks for it, as a watched video
  // would.
  gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
};
const isOpen = (): boolean => NodeMgr.instance.mainMutex.isInXXL;
const playBoard = (seconds = 30): void => {
  // Takes one of the two free plays, which leaves a test room for two granted boards.
  gd.miniGame.startGame(match3, false);
  game.run(seconds);
};

/** What the service has paid for the last board. */
const goldWon = (): number => game.account.miniGames.games[match3]!.rewards[0]!.count;

it('knows the plays that are left, and starts a game when the service grants it', () => {
  const { miniGame } = gd;
  expect([merge2, match3, link3].map((id) => miniGame.getSurNormalTime(id))).toEqual([2, 2, 2]);
  miniGame.startGame(match3, false);
  // The second call finds the first still unanswered and is turned away, so one play is used: 2 -
  // 1 = 1 left.
  miniGame.startGame(match3, false);
  expect(miniGame.isMiniGameStart).toBe(false);
  game.run();
  expect([isOpen(), miniGame.match3LeftTime, miniGame.isMiniGameStart]).toEqual([true, 1, true]);
  expect(miniGame.cameraQuickBackIndex).toBe(18);
});

it('says when a start fails, and uses its video for the next one', () => {
  const { miniGame } = gd;
  const video = vi
    .spyOn(NodeMgr.instance, 'showRewardVideo')
    .mockImplementation((_scene, _kind, succeeded) => {
      watchVideo();
      succeeded(true);
      // The proof is wiped after the start has read it, so later attempts can only succeed with
      // the copy that the manager kept.
      gd.updata.clearTransId();
    });
  // With lost requests the service never hears of the start; with lost answers it does, but the
  // player isn't told. Both look the same here: no board, and the general message.
  for (const fault of ['requests', 'answers'] as const) {
    game.http.fault = fault;
    miniGame.startForVideo(match3);
    game.run();
    expect([isOpen(), toasts.mock.lastCall]).toEqual([false, ['minigame_tip_005']]);
  }
  game.http.fault = 'none';
  miniGame.startForVideo(match3);
  game.run();
  // Three attempts, one video, one counted play: repeating the same proof doesn't cost a second
  // play.
  expect([isOpen(), video.mock.calls.length, miniGame.match3AdPlayTime]).toEqual([true, 1, 1]);
});

it('starts a game without another video when the first ended after a log-out', () => {
  const video = vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockImplementation(() => {});
  // Spying again on a method can return the same spy, with calls from an earlier test.
  video.mockClear();
  gd.miniGame.startForVideo(match3);
  game.logOut();
  game.logIn();
  gd.miniGame.sendGetServerConf();
  game.run();
  watchVideo();
  // The third argument is the callback of the manager from before the log-out. It opens nothing
  // itself but leaves the proof with the present manager, which then starts without a video.
  video.mock.lastCall![2](true);
  gd.updata.clearTransId();
  game.run();
  expect([isOpen(), gd.miniGame.match3AdPlayTime]).toEqual([false, 0]);
  gd.miniGame.startForVideo(match3);
  game.run();
  expect([isOpen(), video.mock.calls.length, gd.miniGame.match3AdPlayTime]).toEqual([true, 1, 1]);
});

it('closes a game that was to be played once more and is not granted', () => {
  playBoard();
  gd.miniGame.sendGetMatch3Reward([0, 0, 0, 0], 40);
  game.run();
  // The first result is confirmed by now and its board still open, so the lost start request leads
  // to the refusal that closes it.
  game.http.fault = 'requests';
  playBoard(1);
  expect(isOpen()).toBe(false);
});

it('reports a result until it is confirmed, and is paid once', () => {
  playBoard();
  const { gold } = gd.player;
  game.http.fault = 'answers';
  gd.miniGame.sendGetMatch3Reward([2, 0, 0, 0], 400);
  // With a pause of 5 seconds, resends fall at about 5 and 10 seconds. The next, at about 15, is
  // within the 6 seconds run below, as is the delay of 0.8 before the window.
  game.run(12);
  expect(rewardWindow).not.toHaveBeenCalled();
  game.http.fault = 'none';
  game.run(6);
  expect(rewardWindow.mock.calls).toEqual([[[{ gid: 100010001, count: goldWon() }]]]);
  // The service got the report several times while its answers were lost, yet the gold rises once.
  expect(gd.player.gold).toBe(gold + goldWon());
});

it('gives a result one more chance when the player leaves, then closes the game', () => {
  playBoard();
  game.http.fault = 'requests';
  gd.miniGame.sendGetMatch3Reward([2, 0, 0, 0], 400);
  game.run();
  gd.miniGame.leaveGame(match3);
  game.run();
  expect(isOpen()).toBe(false);
  // The next start takes it along, and waits for it.
  const { gold } = gd.player;
  gd.miniGame.startGame(match3, false);
  // The old result goes out ahead of the start and is lost here, while the fault still holds. The
  // start is then given up without being sent, so the free play remains.
  game.http.serve();
  game.http.fault = 'none';
  game.run(1);
  expect([isOpen(), gd.miniGame.match3LeftTime]).toEqual([false, 1]);
  playBoard(2);
  expect([isOpen(), gd.player.gold > gold]).toEqual([true, true]);
  // The old result was answered while no board was open, so its window must not cover the new one.
  expect(rewardWindow).not.toHaveBeenCalled();
});

it.each(['requests', 'answers'] as const)('keeps a result whose %s got lost for the next login', (fault) => {
  playBoard();
  const { gold } = game.account.player;
  game.http.fault = fault;
  gd.miniGame.sendGetMatch3Reward([2, 0, 0, 0], 400);
  game.run();
  game.http.fault = 'none';
  for (let login = 0; login < 2; login++) {
    game.logOut();
    // The page is loaded anew.
    LocalMgr._ins = undefined;
    game.logIn();
    const told = vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
    gd.miniGame.sendGetServerConf();
    game.run(3);
    // The first login reports the result and tells of the reward, 1 - 0 = 1; the second finds
    // nothing to send, 1 - 1 = 0. The gold is the same both times.
    expect([game.account.player.gold, told.mock.calls.length]).toEqual([gold + goldWon(), 1 - login]);
    told.mockRestore();
  }
});

it('doubles the rewards only when the service has paid', () => {
  const { miniGame } = gd;
  playBoard();
  miniGame.sendGetMatch3Reward([2, 0, 0, 0], 400);
  game.run();
  const { gold } = gd.player;
  gd.updata.rewardVideoTransId = 'forged';
  miniGame.getDoubleReward();
  game.run();
  // A refused proof is forgotten, otherwise the next request would send it again in place of the
  // new one.
  expect([miniGame.getDoubleRewardState, toasts.mock.lastCall]).toEqual([false, ['adrewarderr']]);

  watchVideo();
  game.http.fault = 'answers';
  miniGame.getDoubleReward();
  game.run();
  expect([miniGame.getDoubleRewardState, toasts.mock.lastCall]).toEqual([false, ['minigame_tip_008']]);
  // From here only the proof kept by the manager is left, and `doubleForVideo` uses it without
  // showing a video. The service had already paid when its answer got lost, so the gold still
  // grows by one reward.
  gd.updata.clearTransId();
  game.http.fault = 'none';
  miniGame.doubleForVideo();
  game.run();
  expect([miniGame.getDoubleRewardState, gd.player.gold]).toEqual([true, gold + goldWon()]);
});

it('collects the gifts of the fruit game as it goes on', () => {
  const { miniGame } = gd;
  miniGame.startMerge2Game(false);
  game.run(120);
  miniGame.sendGetMerge2Reward(1, 420, false);
  game.run();
  expect(miniGame.merge2Rewards).toHaveLength(2);
  miniGame.sendGetMerge2Reward(1, 1e6, true);
  game.run();
  // The refused final score leaves its message, and the two gifts stay because only a longer list
  // replaces them.
  expect([miniGame.mergeErri18Msg, miniGame.merge2Rewards.length]).toEqual(['minigame_tip_006', 2]);
});

it('opens nothing after a log-out', () => {
  gd.miniGame.startGame(match3, false);
  // Logging out while the start is unanswered must drop its callback, or the board would open over
  // the login.
  game.logOut();
  game.run();
  expect(isOpen()).toBe(false);
});
