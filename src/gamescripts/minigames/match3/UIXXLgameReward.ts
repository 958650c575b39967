/*
 * Tells the shared result window which minigame has ended, and reads its points from the model,
 * where `endWith` stored them.
 */
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { MiniGameResult } from '#game/minigames/result/MiniGameResult';

/** The end of a game of match-3. */
export class UIXXLgameReward extends MiniGameResult {
  protected override readonly game = miniGameId.match3;

  protected override get score(): number {
    return gd.xxlData.score;
  }
}
