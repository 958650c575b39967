import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { setOut } from './setOut';

/** A table with what stands before its guests. A tap picks up what they have left, one on the heap cleans up after them. */
export abstract class GuestTableUI extends FacilityUI {
  /** A place for a dish before each seat. */
  @part() tableFoodNode!: Node;
  @part(UICusTouch) pickMoneyBtn!: UICusTouch;

  override initialize(): void {
    super.initialize();
    this.pickMoneyBtn.isWanted = () => this.cave.hasPacks();
    this.pickMoneyBtn.endListener = () => this.pickUp();
    this.cleanBtn!.node.need(UICusTouch).endListener = () => this.clean();
  }

  override freshActive(): void {
    super.freshActive();
    this.freshStools();
    this.freshDishShow();
  }

  /** As fine as the table. */
  private freshStools(): void {
    for (const stool of this.ground!.children) {
      stool.need(PbResSprite).freshRes(GameMacro.resIconUrlEqipment(`stool_${this.picture}`));
    }
  }

  // What stands on it

  protected freshDishShow(): void {
    this.tableFoodNode.children.forEach((place, seat) => {
      setOut(place, this.menuAt(seat));
    });
  }

  protected freshIfHere(table: number | undefined): void {
    if (table === this.cave.pid) this.freshDishShow();
  }

  protected abstract menuAt(seat: number): number | undefined;

  // Taps

  private pickUp(): void {
    this.onClickPickMoney();
    if (this.cave.checkPropPack()) this.onClickPickProp();
  }

  private clean(): void {
    GameAudioMgr.playClick();
    gd.room.tableCave.cleanCave(this.cave.pid);
  }
}
