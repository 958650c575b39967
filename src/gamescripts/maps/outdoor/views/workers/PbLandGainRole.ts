/*
 * Shows the worker of one land at home, at a plot or at work, and opens the planting window on a
 * tap. `landId` must be set before `setData`, because the worker is looked up through it each
 * time. `scheduleUpdate` then keeps the figure in step with the worker's state, while `workAt`,
 * `playWork` and `playSit` are called from outside to change the pose.
 */
import { Logger } from '#cfw/Logger';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, type Picture, type Point, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { roleActState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PbMapRoleBase } from './PbMapRoleBase';

const { Caidi1, Guoyuan, Yangzhichang } = GameMacro.LandIds;
const { Left_Bottom, Right_Bottom } = GameMacro.RoleForward;

export interface Seat {
  landid: number;
  p: Point;
  size: { w: number; h: number };
  /** Where the herder works. */
  dot_work?: Point;
}

/** Who plants and harvests on one of the lands. */
export class PbLandGainRole extends PbMapRoleBase {
  @part(UICusTouch) clickRect!: UICusTouch;
  /** Nobody works here. */
  @part() nLocked!: Node;
  /** What is seen over the worker at home: whose land it is, and how long until the next harvest. */
  @part() homeNode!: Node;
  @part(Sprite) sprProgress!: Sprite;
  @part(Sprite) sprFlagIcon!: Sprite;
  /** The signs of the four lands. */
  @prop sprfs: Picture[] = [];

  /**
   * The seat given last; going home reads its point, so `setData` has to come before any such
   * call.
   */
  private m_data: Seat | undefined;

  constructor() {
    super();
    this.enableSUpdate = true;
  }

  override initialize(): void {
    super.initialize();
    // Taps are wanted only while the land has a plot that can be planted.
    this.clickRect.isWanted = () => !!gd.map.outDoor.findLandAreaBlock(this.landId);
    this.clickRect.endListener = () => this.onClickRolePlantUI();
  }

  private get worker() {
    return gd.map.outDoor.getLandArea(this.landId)?.gainNpc;
  }

  setData(seat: Seat): void {
    this.m_data = seat;
    this.setGainPosition();
    // Lands count from 1 and the pictures from 0, so land 3 takes `sprfs[2]`. A land without a
    // picture gets none.
    this.sprFlagIcon.picture = this.sprfs[seat.landid - 1] ?? null;
    this.scheduleUpdate();
  }

  /** Goes to a plot, or home. */
  setGainPosition(point?: Point): void {
    // The sign and the progress bar are shown only at home, that is, when no point is given.
    this.homeNode.active = !point;
    this.stand(point ?? this.m_data!.p);
  }

  /** Harvests, seen from a side. */
  workAt(point: Point, forward: GameMacro.RoleForward): void {
    this.showFigure(this.worker?.cfgStaff.image_1, forward, roleActState.work);
    this.setGainPosition(point);
  }

  playWork(): void {
    this.showFigure(this.worker?.cfgStaff.image_1, this.seatForward, roleActState.work);
    // Elsewhere the worker stays where it is and only changes its pose. On this land it walks over
    // to its own working spot and is mirrored.
    if (this.landId !== Yangzhichang) return;
    this.setGainPosition(this.m_data!.dot_work);
    this.spineNode.scaleX = -1;
  }

  /** At home. */
  playSit(): void {
    this.showFigure(this.worker?.cfgStaff.image_1, this.seatForward, roleActState.sit, true);
    // Undoes the mirroring of `playWork`.
    this.spineNode.scaleX = 1;
    this.setGainPosition();
  }

  private get seatForward(): GameMacro.RoleForward {
    return this.landId === Caidi1 || this.landId === Guoyuan ? Right_Bottom : Left_Bottom;
  }

  override scheduleUpdate(): void {
    const { worker } = this;
    const isThere = !!worker?.isUnlock;
    this.nLocked.active = !isThere;
    this.clickRect.node.active = isThere;
    this.spineNode.active = isThere;
    // Without an unlocked worker only the locked mark is left, and there is no progress to show.
    if (!worker || !isThere) return;
    this.sprProgress.fill = worker.skill.surCDProgress;
    // An idle worker is sent home on each update, which also ends a pose left over from work.
    if (worker.isNone) this.playSit();
  }

  private onClickRolePlantUI(): void {
    // Looked up again, as the plot found when the tap was let through may no longer be the right
    // one.
    const block = gd.map.outDoor.findLandAreaBlock(this.landId);
    if (block)
      NodeMgr.instance.firstMutex.showPlantUI({ blockId: this.landId, gridId: block.id, plantId: null });
    else Logger.d('PbLandGainRole onClickRolePlantUI refuse show! No grid can plant!');
  }
}
