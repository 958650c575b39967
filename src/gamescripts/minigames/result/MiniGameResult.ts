import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/PlayerPrizes';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { gameKinds, type PlayableGame } from '../kinds';
import { XXLrewardItemUI } from './XXLrewardItemUI';

const doubling = GameMacro.AdSceneName.Double_Minigame;

/** Where the way out stands beside another button, and alone. */
const besideRetry = -140;

/** The end of a mini-game: what it has won, today's best, and another try. */
export abstract class MiniGameResult extends BaseTipNode {
  @part() leaveBtn!: Node;
  @part() tryBtn!: Node;
  @part() tryAdBtn!: Node;
  @part() getDoubleBtn!: Node;
  @part() taken!: Node;
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_score!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdTickCom) doubleTicketNode!: AdTickCom;
  @part(AdBtnSprite) aginBtnIcon!: AdBtnSprite;
  @part(AdBtnSprite) doubleBtnIcon!: AdBtnSprite;
  @parts(XXLrewardItemUI) r!: XXLrewardItemUI[];

  protected abstract readonly game: PlayableGame;
  protected abstract readonly score: number;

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
    this.hear(eEventMap.MiniGameDoubleRewardGet, () => this.freshBtns());
  }

  override setInfo(rewards: readonly Prize[] = []): void {
    this.freshBtns();
    this.r.forEach((cell, index) => {
      const prize = rewards[index];
      cell.node.active = !!prize?.count;
      if (prize?.count) cell.freshRewardByData(prize);
    });
    gd.rank.sendGetGameRank(this.kind.rank);
    this.lab_score.text = String(this.score);
  }

  private freshBtns(): void {
    const { miniGame } = gd;
    const isFree = miniGame.isHasNomalTime(this.game);
    const isForVideo = !isFree && miniGame.isHasAdTime(this.game);
    this.tryBtn.active = isFree;
    this.tryAdBtn.active = isForVideo;
    this.leaveBtn.x = isFree || isForVideo ? besideRetry : 0;
    const isTaken = miniGame.getDoubleRewardState;
    this.getDoubleBtn.active = !isTaken;
    this.taken.active = isTaken;
    if (isForVideo) {
      this.ticketNode.freshTick(this.kind.adScene);
      this.aginBtnIcon.freshBtn(true);
    }
    if (isTaken) return;
    this.doubleTicketNode.freshTick(doubling);
    this.doubleBtnIcon.freshBtn(true);
  }

  onClickLeave(): void {
    this.audioClick();
    this.kind.close();
  }

  onClickTryAgain(): void {
    this.audioClick();
    if (NetworkMgr.gameNet.isClosed()) this.kind.close();
    else if (gd.miniGame.isHasNomalTime(this.game)) {
      gd.miniGame.startGame(this.game, false);
      this.hide();
    } else PublicTool.showGameToast('toast_game_0013');
  }

  onClickAdTryAgain(): void {
    this.audioClick();
    if (!gd.miniGame.isHasAdTime(this.game)) {
      PublicTool.showGameToast('toast_game_0013');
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
