/*
 * Tells the shared result window which game ended and its score, which `LinkModel` still holds
 * after clearing its board.
 */
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { MiniGameResult } from '#game/minigames/result/MiniGameResult';
import { LinkModel } from './LinkModel';

/** The end of a game of tiles. */
export class UILinkReward extends MiniGameResult {
  protected override readonly game = miniGameId.link3;

  protected override get score(): number {
    return LinkModel.inst.score;
  }
}
