/*
 * Adapts the shared result window to this game: the score comes from HCDXG_Controller, the rewards
 * and the message from gd.miniGame. The controller's score must therefore stay untouched until the
 * window has read it.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { PublicTool } from '#game/interface/PublicTool';
import { MiniGameResult } from '#game/minigames/result/MiniGameResult';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { HCDXG_Controller } from './HCDXG_Controller';

/** The end of a game of merging fruit. */
export class HCDXG_UIGameOver extends MiniGameResult {
  protected override readonly game = miniGameId.merge2;

  protected override readonly noPlaysLeft = 'toast_0001_hcdxg';
  protected override readonly isRetryAlwaysSeen = true;

  protected override get score(): number {
    return HCDXG_Controller.currScore;
  }

  protected override onDoubled(): void {
    super.onDoubled();
    PublicTool.showGameToast('toast_game_0005');
  }

  /** No video is watched for nothing. */
  override onClickAdTryAgain(): void {
    // With the connection closed the retry skips the inherited video step and goes straight to
    // onClickTryAgain.
    if (NetworkMgr.gameNet.isClosed()) this.onClickTryAgain();
    else super.onClickAdTryAgain();
  }

  /** The service may answer when the window is open already. */
  freshRewards(): void {
    const { merge2Rewards, mergeErri18Msg } = gd.miniGame;
    this.showRewards(merge2Rewards);
    // An empty or unset mergeErri18Msg falls back to the usual text, since || takes the second key
    // for both.
    this.rewardRows.lblNone!.text = i18nMgr.getCfgTxt(mergeErri18Msg || 'message_0011');
  }
}
