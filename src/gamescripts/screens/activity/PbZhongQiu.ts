import { colorFromHex } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { PbActivityRow } from './PbActivityRow';
import type { UIActivityView } from './UIActivityView';

/** `event` of the dishes that belong to the full moon. */
const fullMoon = 2;

const grey = colorFromHex('#808080');
const [plum, amber] = [colorFromHex('#A67896'), colorFromHex('#D78C17')];

/** The dishes of the full moon. */
export class PbZhongQiu extends PbActivityRow {
  /** The centre's list of dishes. */
  node_view!: UIActivityView;

  private isGray = false;

  setGray(isGray: boolean): void {
    this.isGray = isGray;
    this.lab_name.outline = isGray ? grey : plum;
    this.lab_desc.color = isGray ? grey : plum;
    this.lab_state.outline = isGray ? grey : amber;
    for (const img of this.imgs) img.grey = isGray;
  }

  override clickJump(): void {
    if (this.isGray) return;
    GameAudioMgr.playClick();
    this.node_view.setInfo(this.getZQReward());
  }

  private getZQReward(): number[] {
    const dishes = Object.values(gd.config.menu_1).filter(({ event }) => event === fullMoon);
    return dishes.map(({ id }) => id).sort((a, b) => a - b);
  }
}
