/*
 * Runs the window around the match-3 board: help, ranking, leaving, and two bubbles for the moves
 * left and for rewards. `setInfo` hides the extras and has the table draw the board; from then on
 * the methods answer taps, reading `gd.xxlData` and the config. A tap opens a bubble and a timer
 * closes it. Play itself goes on in `gameTable`, and closing the window tells `GridCtrl` that the
 * game was left.
 */
import { Env } from '#cfw/Env';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eRankType } from '#game/definitions/eRankType';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { askToLeave } from '#game/minigames/askToLeave';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GridCtrl } from './GridCtrl';
import { XXL_GameTable } from './view/XXL_GameTable';

/** Seconds for which a bubble stays. */
const stepsTime = 3;
const rewardsTime = 1.5;

/** Match-3, played over the restaurant. */
export class UIXXLgameView extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(XXL_GameTable) gameTable!: XXL_GameTable;
  @part() introduceView!: Node;
  @part() timeInfo!: Node;
  @part(Label) lblTimeInfo!: Label;
  @part() gridInfoNode!: Node;
  @parts(PbResSprite) i!: PbResSprite[];
  @part() debugBtn!: Node;

  /** It is there at once: while it popped up, there would be nothing behind it. */
  override scaleTipMaxAct(): void {}

  override onEnable(): void {
    super.onEnable();
    GameAudioMgr.pauseLoopAll();
    gd.miniGame.httpStarGameTime = 0;
    this.hear(eEventMap.closeXXLoutView, () => this.onClickCloseGame());
  }

  /**
   * The counterpart of `onEnable`: the sound loops paused there go on again. `leave` must be told,
   * as an animation may still be running whose end would otherwise act on the board.
   */
  override onDisable(): void {
    super.onDisable();
    GridCtrl.inst.leave();
    GameAudioMgr.resumeLoopAll();
  }

  /**
   * Draws the board that the model holds; it starts no game itself.
   */
  override setInfo(): void {
    gd.guide.setXXLGuideOver();
    this.introduceView.active = false;
    this.timeInfo.active = false;
    this.gridInfoNode.active = false;
    this.debugBtn.active = !Env.isPro;
    this.gameTable.freshGameBoard();
  }

  /** Leaves. A game that is over pays; one that isn't doesn't, so the player is asked. */
  override clickBlank(): void {
    this.audioClick();
    if (!gd.xxlData.gameRun) {
      this.onClickCloseGame();
      return;
    }
    askToLeave(() => this.onClickCloseGame(), false);
  }

  onClickCloseGame(): void {
    gd.miniGame.leaveGame(miniGameId.match3);
  }

  onClickQuesBtn(): void {
    this.audioClick();
    this.introduceView.active = true;
  }

  /** A tap anywhere; the board lies below and doesn't get it. */
  onClickCloseIntroduceView(): void {
    this.audioClick();
    this.introduceView.active = false;
  }

  /**
   * The old timer is cancelled first, or it would close the bubble early: tapped again after 2
   * seconds, it stays until second 5, not 3.
   */
  onClickTimeBtn(): void {
    this.lblTimeInfo.text = String(gd.xxlData.showLeftStep());
    this.timeInfo.active = true;
    this.cancel(this.hideSteps);
    this.after(stepsTime, this.hideSteps);
  }

  /**
   * Kept in a field, so that `cancel` gets the very function that `after` was given.
   */
  private readonly hideSteps = (): void => {
    this.timeInfo.active = false;
  };

  /** What a high piece pays, of kind 5 to 8. */
  onClickHighGirds(_touch: unknown, kind: string): void {
    // Kind "5" reads `reward5`; the cast merely satisfies the type checker. Slots beyond the end
    // of the list find nothing in `won` and are hidden.
    const rewards = gd.config.xxlConfig.reward[`reward${kind}` as 'reward5'];
    this.i.forEach((icon, index) => {
      const won = rewards[index];
      icon.node.active = !!won;
      if (won) icon.freshRes(itemPicture(won.item));
    });
    // Kind "5" belongs to the counter `g1005`. The bubble stands at its x, but no further out than
    // 180: a counter at 250 gets it at 180.
    const counter = this.gameTable.showCountNode.child(`g100${kind}`)!;
    this.gridInfoNode.x = Math.max(-180, Math.min(180, counter.x));
    this.gridInfoNode.active = true;
    this.cancel(this.hideRewards);
    this.after(rewardsTime, this.hideRewards);
  }

  private readonly hideRewards = (): void => {
    this.gridInfoNode.active = false;
  };

  onClickRank(): void {
    this.audioClick();
    NodeMgr.instance.mainMutex.showGameRank(eRankType.match3);
  }

  /** Testers needn't play to see a result. */
  onClickDebug(): void {
    // `endWith` clears `gameRun`, so a second tap reports nothing more. The figures stand for four
    // pieces of 1005, one of 1006 and 532 points.
    if (gd.xxlData.gameRun) gd.xxlData.endWith([4, 1, 0, 0], 532);
  }
}
