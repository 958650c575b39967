/*
 * Shows a facility as one picture, chosen anew on each refresh from its record and the config. For
 * a PotTable, born also sets out pickup buttons for money and props, so `cave` must be set before
 * it is called.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapModelType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { PotTable } from '#game/restaurant/facilities/PotTable';
import { BuildItemUI } from './BuildItemUI';
import { GetMoneyPackBtnUI } from './pickups/GetMoneyPackBtnUI';
import { moneyPackButton } from './pickups/pickups.prefab';

/** A facility that shows one picture: that of the look that the player has chosen, or of what will stand there. */
export class FacilityUI extends BuildItemUI {
  @part(PbResSprite) showPlant!: PbResSprite;

  override born(point: Point, map = mapModelType.room): void {
    super.born(point, map);
    const { cave } = this;
    if (!(cave instanceof PotTable)) return;
    for (const places of [cave.dropMoneyPos, cave.dropPropPos]) {
      places.forEach(({ x, y }, seat) => {
        const button = moneyPackButton.create();
        // The button becomes a child of this node, so map coordinates are made relative to it: a
        // place at x 340 with the facility at 300 gives 40.
        button.place(x - point.x, y - point.y);
        this.node.append(button);
        button.get(GetMoneyPackBtnUI)!.freshTable(seat, cave);
      });
    }
  }

  override freshActive(): void {
    super.freshActive();
    const { foot } = gd.config.facilityPoints[this.cave.pid] ?? {};
    // A foot of 0 counts as a value and puts the picture at 0; only a missing one leaves its
    // height alone.
    if (foot !== undefined) this.showPlant.node.y = -foot;
    this.freshPicture();
  }

  protected freshPicture(): void {
    const { picture } = this;
    if (picture) this.showPlant.freshRes(GameMacro.resIconUrlEqipment(picture));
  }

  protected get picture(): string | undefined {
    const { pid, showId } = this.cave;
    return this.cave.checkCanUse() ? this.pictureOf(showId) : gd.config.cave[pid]?.icon;
  }

  protected pictureOf(showId: number): string | undefined {
    // Drops the folder from the path: 'spine/desk' becomes 'desk'. An unknown look gives
    // undefined, and the old picture stays.
    return gd.config.facility_desk[showId]?.image_1.replace('spine/', '');
  }
}
