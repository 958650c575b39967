import { gd } from '#game/data/DataDrive';
import type { Lottery, Prize } from '#game/data/player/Lotteries';
import { eEventMap } from '#game/definitions/eEventMap';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/**
 * The window of a lottery. From the request to the result nobody closes it by hand. Whatever else closes it, the player
 * sees what was won.
 */
export abstract class LotteryWindow extends BaseTipNode {
  protected abstract readonly lottery: Lottery;
  /** What was won and hasn't been seen yet. */
  protected won: readonly Prize[] | undefined;

  override onEnable(): void {
    super.onEnable();
    gd.player.lotteries.watchedLottery = this.lottery;
    this.hear(eEventMap.LotteryOverResult, ({ type, reward }) => {
      if (type !== this.lottery) return;
      this.won = reward;
      PublicTool.inShiedStarChange = true;
      this.play();
    });
    this.hear(eEventMap.onGameEnd, () => {
      this.won = undefined;
    });
  }

  override onDisable(): void {
    super.onDisable();
    gd.player.lotteries.watchedLottery = undefined;
    this.stop();
    this.showWon();
  }

  /** Lets the prizes be found. `showWon` follows. */
  protected abstract play(): void;
  /** Stands still where it is. */
  protected abstract stop(): void;

  /** Also while the prizes are shown: a finger may still be down from before. */
  protected get isBusy(): boolean {
    const isCovered = NodeMgr.instance.secondMutex.curPanel?.isValid;
    return isCovered || this.won !== undefined || gd.player.lotteries.isDrawing;
  }

  protected showWon(): void {
    const { won } = this;
    this.won = undefined;
    if (won) NodeMgr.instance.secondMutex.showPrizes(won);
    PublicTool.clearStarChange();
  }

  override clickBlank(): void {
    if (!this.isBusy) super.clickBlank();
  }
}
