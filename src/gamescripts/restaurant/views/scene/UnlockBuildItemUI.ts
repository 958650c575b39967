/*
 * Shows a board at a place whose facility exists in the data but can't be used yet, and hides it
 * once it can. The star count and the target of the tap both come from the first level of the desk
 * that belongs there.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { Place } from '#game/definitions/farmDefine';
import { Navigation } from '#game/interface/navigation/Navigation';
import { ScenePartUI } from '#game/restaurant/views/ScenePartUI';

const pictures: Partial<Record<number, string>> = {
  [Place.buffet]: 'board_buffet',
  [Place.firstSetMealTable]: 'board_taocan1',
  [Place.secondSetMealTable]: 'board_taocan2',
};

/** A board where something great will stand: it says how many stars that takes, and leads to where it is sold. */
export class UnlockBuildItemUI extends ScenePartUI {
  @part() content!: Node;
  @part(PbResSprite) board!: PbResSprite;
  @part(Label) lblValue!: Label;
  @part(UICusTouch) pickMoneyBtn!: UICusTouch;

  override initialize(): void {
    super.initialize();
    this.pickMoneyBtn.endListener = () => Navigation.inst.JumpTo(eJumpType.UIEqipment, this.firstLevel);
  }

  /**
   * Worked out at each use from `positionShowId`, so it follows a place that is set after
   * `initialize`.
   */
  private get firstLevel(): number {
    return gd.room.tableCave.desks.deskIdOf(this.positionShowId, 1);
  }

  protected override redraw(): void {
    const cave = gd.room.tableCave.findCaveByPid(this.positionShowId);
    // A place without a cave gets no board either.
    this.content.active = !!cave && !cave.checkCanUse();
    if (!this.content.active) return;
    // For the buffet this gives `restaurant/room/board_buffet`.
    this.board.freshRes(`restaurant/room/${pictures[this.positionShowId]}`);
    // A desk without a config row leaves the label empty instead of showing "undefined".
    this.lblValue.text = String(gd.config.facility_desk[this.firstLevel]?.unlocktStar ?? '');
  }
}
