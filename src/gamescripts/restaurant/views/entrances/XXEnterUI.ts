import { gd } from '#game/data/DataDrive';
import { miniGameId } from '../../../definitions/farmDefine';
import { GameEnterUI } from './GameEnterUI';

/** Seconds until the figure does something else. */
const change = 2;

/** Leads to the game with the fruit. */
export class XXEnterUI extends GameEnterUI {
  protected readonly figure = 'fruit_lover';
  protected readonly game = miniGameId.match3;
  /** 1: it eats; 2: it looks around. */
  private aniId = 1;

  override initialize(): void {
    super.initialize();
    this.every(change, this.playNext);
  }

  protected get starsNeeded(): number {
    return gd.guide.unlockXXLStar;
  }

  private playNext(): void {
    this.aniId = Math.abs(this.aniId - 3);
    this.animation.setAnimation(this.aniId === 1 ? 'eat' : 'idle');
  }
}
