import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, stopTweens, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/Lotteries';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { gameKinds, type PlayableGame } from '#game/minigames/kinds';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { RewardRows } from './RewardRows';

const doubling = GameMacro.AdSceneName.Double_Minigame;

/** Seconds until the score begins to count up, and until it stands. */
const countDelay = 0.2;
const countTime = 0.7;

/** Where the way out stands beside another button, and alone. */
const besideRetry = -140;

/** The end of a mini-game: what it has won, today's best, and another try. */
export abstract class MiniGameResult extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part() leaveBtn!: Node;
  @part() tryBtn!: Node;
  @part() tryAdBtn!: Node;
  @part() getDoubleBtn!: Node;
  @part() taken!: Node;
  /** In the place of that button, when there is nothing to double. */
  @part() nothing!: Node;
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_score!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdTickCom) doubleTicketNode!: AdTickCom;
  @part(AdBtnSprite) aginBtnIcon!: AdBtnSprite;
  @part(AdBtnSprite) doubleBtnIcon!: AdBtnSprite;
  @part(RewardRows) rewardRows!: RewardRows;

  protected abstract readonly game: PlayableGame;
  protected abstract readonly score: number;
  protected readonly noPlaysLeft: string = 'toast_game_0013';
  /** Another try is offered for a video even when there is none left today. */
  protected readonly isRetryAlwaysSeen: boolean = false;

  /** Nothing can't be doubled. */
  private hasWon = false;

  private get kind() {
    return gameKinds[this.game];
  }

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshGameRank) this.tableView.setCellData(gd.rank.daily_ranks);
    });
    this.hear(eEventMap.MiniGameDoubleRewardGet, () => this.onDoubled());
    // Comes with a late answer to the result, and when a broken line is back: the board may lack the score, or all.
    this.hear(eEventMap.miniGameInfoUpdate, () => this.askForRanks());
  }

  override setInfo(rewards: readonly Prize[] = []): void {
    this.rewardRows.freshRewards([]);
    this.showRewards(rewards);
    this.askForRanks();
    stopTweens(this);
    this.shownScore = 0;
    tween<MiniGameResult>(this, wait(countDelay), to(countTime, { shownScore: this.score }, 'cubicOut'));
  }

  private askForRanks(): void {
    gd.rank.sendGetGameRank(this.kind.rank);
  }

  /** Counts up to the score. */
  get shownScore(): number {
    return Number(this.lab_score.text);
  }
  set shownScore(points: number) {
    this.lab_score.text = String(Math.round(points));
  }

  protected showRewards(rewards: readonly Prize[]): void {
    this.hasWon = rewards.length > 0;
    this.rewardRows.freshRewards(rewards);
    this.freshBtns();
  }

  protected onDoubled(): void {
    this.freshBtns();
  }

  private freshBtns(): void {
    const { miniGame } = gd;
    const isFree = miniGame.isHasNomalTime(this.game);
    const isForVideo = !isFree && (this.isRetryAlwaysSeen || miniGame.isHasAdTime(this.game));
    this.tryBtn.active = isFree;
    this.tryAdBtn.active = isForVideo;
    this.leaveBtn.x = isFree || isForVideo ? besideRetry : 0;
    const isTaken = miniGame.getDoubleRewardState;
    const isDoubling = this.hasWon && !isTaken;
    this.getDoubleBtn.active = isDoubling;
    this.doubleTicketNode.node.active = isDoubling;
    this.taken.active = isTaken;
    this.nothing.active = !this.hasWon;
    if (isForVideo) {
      this.ticketNode.freshTick(this.kind.adScene);
      this.aginBtnIcon.freshBtn(true);
    }
    if (!isDoubling) return;
    this.doubleTicketNode.freshTick(doubling);
    this.doubleBtnIcon.freshBtn(true);
  }

  /** A result that isn't confirmed yet gets one more chance first. */
  onClickLeave(): void {
    this.audioClick();
    gd.miniGame.leaveGame(this.game);
  }

  onClickTryAgain(): void {
    this.audioClick();
    if (NetworkMgr.gameNet.isClosed()) this.kind.close();
    else if (gd.miniGame.isHasNomalTime(this.game)) {
      gd.miniGame.startGame(this.game, false);
      this.hide();
    } else PublicTool.showGameToast(this.noPlaysLeft);
  }

  onClickAdTryAgain(): void {
    this.audioClick();
    if (!gd.miniGame.isHasAdTime(this.game)) {
      PublicTool.showGameToast(this.noPlaysLeft);
      return;
    }
    gd.miniGame.startForVideo(this.game);
  }

  /** VIPs needn't be asked whether they want to watch a video. */
  onClickAdDoubleReward(): void {
    this.audioClick();
    if (gd.miniGame.getDoubleRewardState) return;
    const double = (): void => gd.miniGame.doubleForVideo();
    if (gd.player.checkVip()) double();
    else
      NodeMgr.instance.mainMutex.showRewardAdQuery({
        sceneName: doubling,
        des: i18nMgr.getCfgTxt('adGain0010'),
        okListener: double,
      });
  }
}
