import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameEnterUI } from './GameEnterUI';

const { L12_Enter } = GameMacro.Guide_Line12;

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
    return gd.guide.targets.unlockXXLStar;
  }

  private playNext(): void {
    this.aniId = Math.abs(this.aniId - 3);
    this.animation.setAnimation(this.aniId === 1 ? 'eat' : 'idle');
  }

  /** The tutorial has led the player here. */
  override cameraMoveFresh(): void {
    const { mainMutex } = NodeMgr.instance;
    if (!gd.guide.isTempStep(L12_Enter) || !this.mainNode.active || mainMutex.isGuideShowing()) return;
    mainMutex.showMapClickGuideInfo({
      over: this.clickBtn.node,
      maskcb: () => {
        gd.guide.setNextTempStep(L12_Enter);
        this.onClick();
      },
    });
  }
}
