import { PbResSprite } from '#cfw/PbResSprite';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '../../definitions/GameMacro';
import { BuildItemUI } from './BuildItemUI';

/** A facility that shows one picture: that of the look that the player has chosen, or of what will stand there. */
export class FacilityUI extends BuildItemUI {
  @part(PbResSprite) showPlant!: PbResSprite;

  override freshActive(): void {
    super.freshActive();
    const { pid, showId } = this.cave;
    const foot = gd.config.facilityPoints[pid]?.foot;
    if (foot !== undefined) this.showPlant.node.y = -foot;
    const picture = this.cave.checkCanUse() ? this.pictureOf(showId) : gd.config.cave[pid]?.icon;
    if (picture) this.showPlant.freshRes(GameMacro.resIconUrlEqipment(picture));
  }

  protected pictureOf(showId: number): string | undefined {
    return gd.config.facility_desk[showId]?.image_1.replace('spine/', '');
  }
}
