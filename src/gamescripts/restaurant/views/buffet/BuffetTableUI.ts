/*
 * Draws one seat of the buffet and lets the player collect the packs left there. The seats work on
 * a shared RestTable, so seatIndex picks this seat's entry from the drop positions, the packs and
 * the stacking layout. It must be set before born and freshActive, which read it.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapModelType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { RestTable } from '#game/restaurant/facilities/RestTable';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';

/** How many seats stand stacked at each place of a buffet that isn't open yet. */
const initShowIdLayout = [2, 1, 3, 3, 1, 1, 3, 2, 2, 3, 2, 1, 1, 1, 1];

/** A seat at the buffet. A tap picks up what its guest has left. */
export class BuffetTableUI extends BuildItemUI {
  @part(PbResSprite) showPlant!: PbResSprite;
  @part(UICusTouch) pickMoneyBtn!: UICusTouch;

  declare cave: RestTable;
  /** From 0. */
  seatIndex = 0;

  override initialize(): void {
    super.initialize();
    this.pickMoneyBtn.isWanted = () => this.cave.hasPacks(this.seatIndex);
    this.pickMoneyBtn.endListener = () => this.pickUp();
  }

  override born(point: Point, map = mapModelType.room): void {
    super.born(point, map);
    const { x, y } = this.cave.dropMoneyPos[this.seatIndex]!;
    // The drop position is on the map while the button hangs under the seat, so the seat's point
    // is taken off: a drop at x 130 for a seat at x 100 gives 30.
    this.pickMoneyBtn.node.place(x - point.x, y - point.y);
  }

  override freshActive(): void {
    super.freshActive();
    const { pid, showId } = this.cave;
    // Until the buffet can be used, the picture is the cave's icon with the seat's stack number:
    // seat 0 ends in _2, seat 1 in _1.
    const picture = this.cave.checkCanUse()
      ? gd.config.facility_desk[showId]!.image_1
      : `${gd.config.cave[pid]!.icon}_${initShowIdLayout[this.seatIndex]}`;
    this.showPlant.freshRes(GameMacro.resIconUrlEqipment(picture));
  }

  private pickUp(): void {
    this.cave.pickUpMoneyPack(this.seatIndex);
    this.cave.pickUpPropPack(this.seatIndex);
  }
}
