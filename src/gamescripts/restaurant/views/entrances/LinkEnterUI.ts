/*
 * Supplies the figure, the game and the star threshold that the base classes read; the threshold
 * comes from the guide's targets.
 */
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine';
import { GameEnterUI } from './GameEnterUI';

/** Leads to the game with the tiles. */
export class LinkEnterUI extends GameEnterUI {
  protected readonly figure = 'tile_player';
  protected readonly game = miniGameId.link3;

  protected get starsNeeded(): number {
    return gd.guide.targets.unlockLINKStar;
  }
}
