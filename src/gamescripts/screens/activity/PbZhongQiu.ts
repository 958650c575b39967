import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { PbActivityRow } from './PbActivityRow';
import type { UIActivityView } from './UIActivityView';

/** `event` of the dishes that belong to the full moon. */
const fullMoon = 2;

/** The dishes of the full moon. */
export class PbZhongQiu extends PbActivityRow {
  /** The centre's list of dishes. */
  node_view!: UIActivityView;

  override clickJump(): void {
    GameAudioMgr.playClick();
    this.node_view.setInfo(this.getZQReward());
  }

  private getZQReward(): number[] {
    const dishes = Object.values(gd.config.menu_1).filter(({ event }) => event === fullMoon);
    return dishes.map(({ id }) => id).sort((a, b) => a - b);
  }
}
