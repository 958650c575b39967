import { type Node, type Point, part } from '#engine';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapModelType } from '#game/definitions/farmDefine';
import { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import { BaseMapItem } from './BaseMapItem';
import { TrashCleanBtnUI } from './TrashCleanBtnUI';

/**
 * A facility on the map, as its record says. The map's layer makes one for each position and keeps it: it sets the
 * record, then calls `born`, `freshActive` and `resetShow`, and the last three again whenever something has changed.
 */
export class BuildItemUI extends BaseMapItem {
  /** What its facility is. Scenery without a facility has none. */
  cave!: RoomCave;
  /** Shown while it wants cleaning. */
  @part(TrashCleanBtnUI, { optional: true }) cleanBtn?: TrashCleanBtnUI;
  /** What of it lies on the ground, below everybody, or over everybody: the map's layer puts it there. */
  @part({ optional: true }) ground?: Node;
  @part({ optional: true }) overhead?: Node;

  override onEnable(): void {
    super.onEnable();
    if (this.cleanBtn) this.hear(eEventMap.tableCleanFresh, (pid) => this.cleanStateFresh(pid));
  }

  /** Stands at a point of the map. */
  born(point: Point, _map = mapModelType.room): void {
    this.setupUi();
    this.registBornGrid(point);
  }

  override showNode(show: boolean): void {
    super.showNode(show);
    if (this.ground) this.ground.active = show;
    if (this.overhead) this.overhead.active = show;
  }

  override freshActive(): void {
    if (this.cleanBtn) this.cleanStateFresh(this.cave.pid);
  }

  /** After each `freshActive` that the layer asks for. */
  resetShow(): void {}

  /** It was built just now, while the player looks on. */
  onCameraResetInit(): void {}

  cleanStateFresh(pid: number): void {
    if (!this.cleanBtn || pid !== this.cave.pid) return;
    if (this.cave.checkNeedClean()) this.cleanBtn.freshShow();
    else this.cleanBtn.cleanAni();
  }

  // Taps

  onClickPickMoney(): void {
    if (!(this.cave instanceof MoneyCave)) return;
    this.cave.pickUpMoneyPack();
    this.emitCenterEvent(eEventMap.pickMoneyResetEvent, this.cave.pid);
  }

  onClickPickProp(): void {
    this.cave.pickUpPropPack();
    this.emitCenterEvent(eEventMap.pickPropResetEvent, this.cave.pid);
  }
}
