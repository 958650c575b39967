import { EncryType, HttpEncry } from '#cfw/HttpTask';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { videoRefused } from '#game/data/isAccepted';
import type { Prize } from '#game/data/player/Lotteries';
import { RecordsBase } from '#game/data/RecordsBase';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventMiniGameId, eEventMiniGame } from '#game/definitions/eventIds';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { GameMacro } from '#game/definitions/GameMacro';
import { track_event_config } from '#game/definitions/track_event_config';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { GlobalMgr } from '#globals/GlobalMgr';
import { MjInitConfig } from '#globals/MjInitConfig';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { PlatCore } from '#platform/PlatCore';
import { CMD } from '#protocol';
import { gameKinds, isPlayable, type PlayableGame } from './kinds';

const { AdSceneName, LOCALKEYS, RewardVideoType } = GameMacro;
const { merge2, match3, link3 } = miniGameId;

/** A start request that old (ms) no longer keeps others waiting. */
const longestStart = 120_000;
/** Seconds until something is shown or asked again. */
const errorDelay = 2;
const tipsDelay = 1;
const mergeTipsDelay = 1.5;
const resendPause = 5;
/** The player sees how a game ended before its result covers it. */
const resultDelay = 0.8;
/** Whoever leaves waits no longer for an answer. */
const leavePatience = 1;

const startFailed = 'minigame_tip_005';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.miniGameInfoUpdate]: undefined;
    [eEventMap.MiniGameDoubleRewardGet]: undefined;
  }
  interface ModelEvents {
    [EventMiniGameId]: { code: eEventMiniGame };
  }
}

/** How often a game was played today. */
interface PlayRecord {
  id: number;
  normalPlayTime: number;
  adPlayTime: number;
}

/** An answer of the service. A start has `info` only when it was granted. */
interface Answer {
  result: number;
  msg?: string;
  info?: PlayRecord;
  reward?: Prize[];
  /** The game that was started. Reports name it, so that none counts for a later one. */
  round?: number;
}

type Args = Record<string, unknown>;

/** What a game has reached. */
interface Report {
  id: PlayableGame;
  command: string;
  args: Args;
}

/**
 * The mini-games as their service knows them: the plays that are left, the start of a game, its result and its rewards.
 * What was paid for and what was won isn't lost on a bad line: both are asked for again.
 */
export class MiniGameMgr extends RecordsBase {
  /** The service's address; empty until the server has told its port. */
  m_httpurl = '';
  readonly m_httpEncry = new HttpEncry(EncryType.Base64);
  /** When the start was asked for that isn't answered yet; 0 for none. All these are in milliseconds. */
  httpStarGameTime = 0;
  startGameTimer = 0;
  endGameTimer = 0;
  readonly gameInfo = new Map<number, PlayRecord>();
  /** Where the restaurant's camera looks at its next showing, once. */
  cameraQuickBackIndex: number | undefined;
  /** Whether the last result was paid twice. */
  getDoubleRewardState = false;
  m_merge2Rewards: Prize[] = [];
  /** Key of what is wrong with the last result of the fruit game. */
  mergeErri18Msg = '';

  private readonly rounds = new Map<PlayableGame, number>();
  private lastFinished: PlayableGame | undefined;
  /** Proofs of videos whose start or doubling hasn't taken place: the next one uses them. */
  private readonly paidStarts = new Map<PlayableGame, string>();
  private paidDoubling: string | undefined;
  private isGone = false;

  // The service

  /** Asks what the player's stars open, and where the service is. */
  sendGetServerConf(): void {
    this.askFor(CMD.C2s_Get_Server_Conf);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd !== CMD.C2s_Rsp_Get_Server_Conf) return;
    gd.room.records.dealFunc(data.stars_available);
    this._recvGetServerConf(data.mini_game_port);
  }

  /** Comes with every new connection, too. */
  _recvGetServerConf(port: number): void {
    if (!port) return;
    const { login_url = '' } = GlobalMgr.loginServerInfo;
    this.m_httpurl = MjInitConfig.http_minigame_action_url
      .replace('{0}', login_url)
      .replace('{1}', String(port));
    this.askForPlays();
    this.sendUnconfirmed();
  }

  /** Asks for today's plays of all games. */
  askForPlays(): void {
    for (const id of [merge2, match3, link3]) this.requestGetTimes(id);
  }

  requestGetTimes(id: miniGameId): void {
    this.post('get_minigame_times', { eType: id }, (records) => {
      if (Array.isArray(records)) this.keepPlays(records);
    });
  }

  /** Calls back with the answer, or with nothing when none came. */
  private post(cmd: string, args: Args, done: (answer: any) => void): void {
    if (!this.m_httpurl) {
      done(undefined);
      return;
    }
    const { subid } = NetworkMgr.loginNet;
    this.cmtHttpMgr.post(
      this.m_httpurl,
      JSON.stringify({ cmd, args: { pid: gd.player.userId, ...args, subid } }),
      (success, answer) => {
        if (!this.isGone) done(success ? answer : undefined);
      },
      undefined,
      undefined,
      this.m_httpEncry,
    );
  }

  /** The player leaves for the login: nothing that is still on its way may open a game there. */
  override onDestroy(): void {
    this.isGone = true;
    this.cmtHttpMgr.abortAll();
    super.onDestroy();
  }

  // Plays

  private keepPlays(records: readonly PlayRecord[]): void {
    for (const record of records) this.gameInfo.set(record.id, record);
    this.emitCenterEvent(eEventMap.miniGameInfoUpdate);
  }

  private freePlays = (id: PlayableGame): number => this.gameInfo.get(id)?.normalPlayTime ?? 0;
  private videoPlays = (id: PlayableGame): number => this.gameInfo.get(id)?.adPlayTime ?? 0;

  get match3NormalPlayTime(): number {
    return this.freePlays(match3);
  }
  get match3AdPlayTime(): number {
    return this.videoPlays(match3);
  }
  get merge2NormalPlayTime(): number {
    return this.freePlays(merge2);
  }
  get merge2AdPlayTime(): number {
    return this.videoPlays(merge2);
  }
  get link3NormalPlayTime(): number {
    return this.freePlays(link3);
  }
  get link3AdPlayTime(): number {
    return this.videoPlays(link3);
  }
  get match3LeftTime(): number {
    return this.getSurNormalTime(match3);
  }
  get match3AdLeftTime(): number {
    return this.getSurAdTime(match3);
  }
  get link3LeftTime(): number {
    return this.getSurNormalTime(link3);
  }
  get link3AdLeftTime(): number {
    return this.getSurAdTime(link3);
  }
  get isMerge2HasNomalTime(): boolean {
    return this.isHasNomalTime(merge2);
  }
  get isMerge2HasAdTime(): boolean {
    return this.isHasAdTime(merge2);
  }

  /** Free plays that are left today. */
  getSurNormalTime(id: miniGameId): number {
    return isPlayable(id) ? Math.max(0, gameKinds[id].plays().normaltimes - this.freePlays(id)) : 0;
  }

  /** Plays for a video that are left today. */
  getSurAdTime(id: miniGameId): number {
    return isPlayable(id) ? Math.max(0, gameKinds[id].plays().adtimes - this.videoPlays(id)) : 0;
  }

  isHasNomalTime(id: miniGameId): boolean {
    return this.getSurNormalTime(id) > 0;
  }

  isHasAdTime(id: miniGameId): boolean {
    return this.getSurAdTime(id) > 0;
  }

  isHasTime(id: miniGameId): boolean {
    return this.isHasNomalTime(id) || this.isHasAdTime(id);
  }

  // The start

  /** Whether no start is being asked for. */
  get isMiniGameStart(): boolean {
    return this.httpStarGameTime === 0 || clock.now() - this.httpStarGameTime >= longestStart;
  }

  startMerge2Game(byVideo: boolean): void {
    this.startGame(merge2, byVideo);
  }

  /** Watches a video and starts a game for it. One whose start didn't take place still counts, also after a new login. */
  startForVideo(id: PlayableGame, watched?: () => void): void {
    const start = (): void => {
      if (this.isGone) {
        gd.miniGame.paidStarts.set(id, gd.updata.rewardVideoTransId);
        return;
      }
      this.startGame(id, true);
      watched?.();
    };
    const { adScene, videoKind } = gameKinds[id];
    if (this.paidStarts.has(id)) start();
    else NodeMgr.instance.showRewardVideo(adScene, videoKind, start);
  }

  /** Asks for a game; its window opens when the service grants it. */
  startGame(id: PlayableGame, byVideo: boolean): void {
    if (!this.isMiniGameStart) {
      Logger.w('a mini-game is being started', id);
      GlobalMgr.showToast(i18nMgr.getCfgTxt('networkerr_001'));
      return;
    }
    const now = clock.now();
    this.httpStarGameTime = now;
    this.startGameTimer = now;
    const trans_id = byVideo ? (this.paidStarts.get(id) ?? gd.updata.rewardVideoTransId) : '';
    const args = { eType: id, play_type: byVideo ? 2 : 1, trans_id };
    if (byVideo) this.paidStarts.set(id, trans_id);
    GlobalMgr.instance.showModuleBundleLoad(0, '');
    // What the last game won comes first: the service forgets it with the next start.
    this.sendUnconfirmed(() => {
      const done = (answer?: Answer): void => this.startAnswered(id, answer);
      if (this.unconfirmed) done();
      else this.post('minigame_start', args, done);
    });
  }

  private startAnswered(id: PlayableGame, answer: Answer | undefined): void {
    this.httpStarGameTime = 0;
    GlobalMgr.instance.hideModuleBundleLoad();
    if (answer) PlatCore.instance.platform.track.startTimeEvent(track_event_config.mini_game.eventName);
    if (answer?.info) this.granted(id, answer);
    else this.refused(id, answer);
  }

  private granted(id: PlayableGame, { info, round }: Answer): void {
    const { cameraPoint, open } = gameKinds[id];
    this.paidStarts.delete(id);
    if (round) this.rounds.set(id, round);
    if (cameraPoint) this.cameraQuickBackIndex = cameraPoint;
    if (id === merge2) {
      this.m_merge2Rewards = [];
      this.emit(EventMiniGameId, eEventMiniGame.Merge2_StartGame);
    }
    open();
    this.keepPlays([info!]);
  }

  /** The player hears of it. A game that was to be played once more closes. */
  private refused(id: PlayableGame, answer: Answer | undefined): void {
    if (answer?.result === videoRefused) {
      this.paidStarts.delete(id);
      NodeMgr.instance.showRewardVideoPlayFaild();
    } else PublicTool.showGameToast(answer?.msg || startFailed);
    if (gameKinds[id].isOpen()) gameKinds[id].close();
  }

  // Results

  get merge2Rewards(): Prize[] {
    return [...this.m_merge2Rewards];
  }

  /** Asks for what the fruit game has won so far; at its end for all of it. */
  sendGetMerge2Reward(landId: number, score: number, gameover: boolean): void {
    const args = { landId, score, gameover };
    this.report({ id: merge2, command: 'minigame_merge2_result', args }, gameover);
  }

  /** A game of match-3 is over: the high pieces made, and the points. */
  sendGetMatch3Reward(scores: readonly number[], rank_score: number): void {
    this.report({ id: match3, command: 'minigame_match3_result', args: { scores, rank_score } });
  }

  sendGetLink3Reward(score: number): void {
    this.report({ id: link3, command: 'minigame_link4_result', args: { score } });
  }

  private answered(id: PlayableGame, answer: Answer): void {
    this.showError(answer);
    if (answer.info) this.keepPlays([answer.info]);
    if (id === merge2) this.giftsCame(answer);
    else this.finished(id, answer);
    gd.trackEvent.minigame(id, false);
  }

  private giftsCame({ reward = [], result, msg }: Answer): void {
    if (reward.length > this.m_merge2Rewards.length) {
      this.m_merge2Rewards = reward;
      this.showRewards(reward, mergeTipsDelay);
    }
    this.mergeErri18Msg = result !== 0 && msg ? msg : '';
    this.emit(EventMiniGameId, eEventMiniGame.Merge2_FreshRewards);
  }

  /** The result window opens whatever the service says: it is the way out of the game, and to the next one. */
  private finished(id: PlayableGame, { reward = [], result }: Answer): void {
    gd.player.lotteries.dealLotteryRewards(reward);
    // A game that opens in the meantime is the next one.
    const wasOpen = gameKinds[id].isOpen();
    this.after(resultDelay, () => {
      if (wasOpen && gameKinds[id].isOpen()) gameKinds[id].showResult!(reward);
      this.showRewards(reward, tipsDelay);
    });
    if (result === videoRefused) NodeMgr.instance.showRewardVideoPlayFaild();
  }

  private report({ id, command, args }: Report, isFinal = true): void {
    this.getDoubleRewardState = false;
    this.paidDoubling = undefined;
    this.endGameTimer = clock.now();
    gd.trackEvent.minigame_last_time(id, Math.floor((this.endGameTimer - this.startGameTimer) / 1000));
    const trans_id = gd.updata.rewardVideoTransId;
    const report = { id, command, args: { ...args, trans_id, round: this.rounds.get(id) } };
    if (isFinal) {
      this.lastFinished = id;
      this.unconfirmed = report;
      this.sendUnconfirmed();
    } else {
      this.post(command, report.args, (answer: Answer | undefined) => answer && this.answered(id, answer));
    }
  }

  /** The result that the service hasn't confirmed yet. The device keeps it, so that it outlives the page. */
  private get unconfirmed(): Report | undefined {
    return this.cmtLocalMgr.getLocalData(LOCALKEYS.MiniGameResult + gd.player.userId);
  }
  private set unconfirmed(report: Report | undefined) {
    this.cmtLocalMgr.setLocalData(LOCALKEYS.MiniGameResult + gd.player.userId, report);
  }

  /** Sends the last result once more if nobody has answered it; without an answer again after a while. */
  private sendUnconfirmed(done?: () => void): void {
    const report = this.unconfirmed;
    if (!report) {
      done?.();
      return;
    }
    this.post(report.command, report.args, (answer: Answer | undefined) => {
      if (answer && this.unconfirmed === report) {
        this.unconfirmed = undefined;
        this.answered(report.id, answer);
      } else if (!answer && !done) {
        this.after(resendPause, () => {
          if (this.unconfirmed === report) this.sendUnconfirmed();
        });
      }
      done?.();
    });
  }

  /** The player wants out after the end of a game: its result gets one more chance, then the game closes. */
  leaveGame(id: PlayableGame): void {
    if (this.unconfirmed?.id !== id) {
      gameKinds[id].close();
      return;
    }
    const close = (): void => {
      if (this.unconfirmed?.id === id) gameKinds[id].close();
    };
    this.sendUnconfirmed(close);
    this.after(leavePatience, close);
  }

  private showError({ result, msg }: Answer): void {
    const text = result !== 0 && msg ? i18nMgr.getCfgTxt(msg) : '';
    if (text) this.after(errorDelay, () => GlobalMgr.showToast(text));
  }

  private showRewards(rewards: readonly Prize[], delay: number): void {
    const goods = rewards.map(({ gid, count }) => ({ id: gid, num: count }));
    this.after(delay, () => PublicTool.showRewardsTips(goods));
  }

  // The doubled reward

  /** Watches a video for the last game's rewards once more. One that hasn't brought them still counts. */
  doubleForVideo(): void {
    const double = (): void => this.getDoubleReward();
    if (this.paidDoubling !== undefined) double();
    else NodeMgr.instance.showRewardVideo(AdSceneName.Double_Minigame, RewardVideoType.R9, double);
  }

  /** Asks for the last rewards again. Only when they have come do the windows hear of it. */
  getDoubleReward(): void {
    const trans_id = this.paidDoubling ?? gd.updata.rewardVideoTransId;
    const round = this.lastFinished && this.rounds.get(this.lastFinished);
    this.paidDoubling = trans_id;
    this.post('minigame_reward_again', { trans_id, round }, (answer: Answer | undefined) => {
      if (answer?.result === 0) {
        this.paidDoubling = undefined;
        this.getDoubleRewardState = true;
        this.emitCenterEvent(eEventMap.MiniGameDoubleRewardGet);
        this.showRewards(answer.reward ?? [], 0);
      } else if (answer?.result === videoRefused) {
        this.paidDoubling = undefined;
        NodeMgr.instance.showRewardVideoPlayFaild();
      } else PublicTool.showGameToast(answer?.msg || 'minigame_tip_008');
    });
  }
}
