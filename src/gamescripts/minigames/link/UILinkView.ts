import { assets, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { askToLeave } from '#game/minigames/askToLeave';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { colors } from '#kit';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { LinkGameState } from './LinkGameDefine';
import { LinkModel } from './LinkModel';
import { LinkGameTable } from './view/LinkGameTable';

/** Seconds for which the help stays. */
const helpTime = 2;
/** The clock turns red for the last ones. */
const lastSeconds = 10;

/** The tile game, played over the restaurant. */
export class UILinkView extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(LinkGameTable) gameTable!: LinkGameTable;
  @part(Label) lblTime!: Label;
  /** Hides the tiles during a pause. */
  @part() pauseMaskNode!: Node;
  @part() introceNode!: Node;

  override enableSUpdate = true;

  /** It is there at once: while it popped up, there would be nothing behind it. */
  override scaleTipMaxAct(): void {}

  override onEnable(): void {
    super.onEnable();
    GameAudioMgr.pauseLoopAll();
    gd.miniGame.httpStarGameTime = 0;
  }

  override onDisable(): void {
    super.onDisable();
    LinkModel.inst.leave();
    GameAudioMgr.resumeLoopAll();
  }

  /** A new game, also in the open window. */
  override setInfo(): void {
    this.pauseMaskNode.active = false;
    this.introceNode.active = false;
    LinkModel.inst.startLevel();
    LinkModel.inst.gameState = LinkGameState.Dealing;
    this.gameTable.clearGameBoard();
    this.showTime();
    assets.bundle('gameres/link3')!.loadFolder(
      'tiles',
      () => {},
      () => this.deal(),
    );
  }

  /** The tiles' pictures are there. The player may have left meanwhile. */
  private deal(): void {
    if (LinkModel.inst.gameState !== LinkGameState.Dealing) return;
    LinkModel.inst.gameState = LinkGameState.Start;
    this.gameTable.freshGameBoard();
  }

  override scheduleUpdate(): void {
    this.showTime();
    // Without a connection a notice covers the tiles.
    if (!NetworkMgr.gameNet.isClosed()) LinkModel.inst.timeStep();
  }

  private showTime(): void {
    const time = Math.max(0, LinkModel.inst.time);
    this.lblTime.text = String(time);
    this.lblTime.color = time <= lastSeconds ? colors.bad : colors.dark;
  }

  onClickPause(): void {
    this.audioClick();
    if (LinkModel.inst.gameState !== LinkGameState.Start) return;
    LinkModel.inst.gameState = LinkGameState.Pause;
    this.pauseMaskNode.active = true;
  }

  onClickContinue(): void {
    this.audioClick();
    this.pauseMaskNode.active = false;
    if (LinkModel.inst.gameState === LinkGameState.Pause) LinkModel.inst.gameState = LinkGameState.Start;
  }

  onClickShowIntroduce(): void {
    this.audioClick();
    this.introceNode.active = true;
    this.cancel(this.hideHelp);
    this.after(helpTime, this.hideHelp);
  }

  private readonly hideHelp = (): void => {
    this.introceNode.active = false;
  };

  /** The way out: a running game is asked about, and paid. */
  override clickBlank(): void {
    this.audioClick();
    if (LinkModel.inst.gameState === LinkGameState.Over) {
      // The board may still show how it ended.
      this.endGame();
      gd.miniGame.leaveGame(miniGameId.link3);
    } else askToLeave(() => this.endGame());
  }

  private endGame(): void {
    LinkModel.inst.gameOver();
    LinkModel.inst.realGameOver();
  }
}
