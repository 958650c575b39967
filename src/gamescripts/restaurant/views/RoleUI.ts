import { Logger } from '#cfw/Logger';
import { call, clock, type Node, type Point, part, type Tween, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  farmMapGridType,
  forwardEnum,
  frameRoleTypes,
  type mapModelType,
  RoleType,
  roleActState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { mapNodePool } from '#game/maps/mapNodePool';
import { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { PbAnimateRoleFrame } from '#game/maps/views/PbAnimateRoleFrame';
import type { Role, RoleMove } from '#game/restaurant/roles/Role';
import { StaffRole } from '#game/restaurant/roles/StaffRole';
import { BaseMapItem } from './BaseMapItem';

const { RoleForward } = GameMacro;

/** Facings as the models number them, and as the animators do. */
const figureForwards: Record<forwardEnum, GameMacro.RoleForward> = {
  [forwardEnum.forward]: RoleForward.Right_Bottom,
  [forwardEnum.behind]: RoleForward.Left_Top,
  [forwardEnum.left]: RoleForward.Left_Bottom,
  [forwardEnum.right]: RoleForward.Right_Top,
};

const shelteredOpacity = 100;

/** Seconds after the last step of a walk until somebody stands still: the next walk may begin at once. */
const haltTime = 0.1;

/**
 * The figure of somebody who walks about. The model says where to; the figure walks there step by step, looks where it
 * goes, and shows what it does.
 */
export class RoleUI extends BaseMapItem {
  /** Holds the figure, and mirrors it. */
  @part() aniNode!: Node;

  role: Role | undefined;
  forward = forwardEnum.forward;
  protected aniRole: PbAnimateRole | undefined;
  protected aniRoleFrame: PbAnimateRoleFrame | undefined;
  /** The animation that plays, or will as soon as the figure is there. */
  onPlayAniName = '';
  /** The step being taken, and the one after it: always the newest. */
  private walkTween: Tween | undefined;
  private step: RoleMove | undefined;
  private next: RoleMove | undefined;
  private transparent = false;
  /** The pool in which it rests. */
  private poolKey = '';

  // Who it is

  /** Before the figure is put on the map: from then on it hears of this role. */
  setRole(role: Role): void {
    this.role = role;
    this.setAniDisplay();
  }

  /** Says in which pool the figure rests when it has left the map. */
  restIn(poolKey: string): void {
    this.poolKey = poolKey;
  }

  private get isFrameRole(): boolean {
    return frameRoleTypes.includes(this.role!.type);
  }

  /** What the figure does at first. */
  protected get firstAction(): roleActState {
    return this.isFrameRole ? roleActState.walk : roleActState.idle;
  }

  protected setAniDisplay(): void {
    if (this.aniRole || this.aniRoleFrame) return;
    const { id } = this.role!;
    if (this.isFrameRole) {
      this.forward = forwardEnum.behind;
      this.showFrames(gd.config.guest[id]?.image_1);
    } else {
      this.forward = forwardEnum.forward;
      this.showSkeleton(gd.config.staff[id]?.image_1);
    }
    this.freshAniByForward(this.firstAction);
  }

  private showFrames(look: string | undefined): void {
    if (!look) return;
    const node = AtlasMgr.instance.getFrameAnimateRole();
    this.aniNode.append(node);
    const frames = node.get(PbAnimateRoleFrame)!;
    this.aniRoleFrame = frames;
    frames.setupUi();
    frames.setRoleSpinePath(look, () => {
      if (this.aniRoleFrame === frames) this.rePlayAni();
    });
  }

  protected showSkeleton(look: string | undefined): void {
    if (!look) return;
    const node = AtlasMgr.instance.getAnimateRole();
    this.aniNode.append(node);
    this.aniRole = node.get(PbAnimateRole)!;
    this.aniRole.setupUi();
    this.aniRole.setRoleSpinePath(
      GameMacro.resSpineUrl(look),
      figureForwards[this.forward],
      this.firstAction,
      () => this.isValid && this.aniRole && this.onSkeleton(),
    );
  }

  /** The figure has arrived: from now on its hands and its head have a place. */
  protected onSkeleton(): void {}

  // What it hears

  override onEnable(): void {
    super.onEnable();
    const hid = this.role?.hid;
    if (!hid) {
      Logger.e('找不到rolekey');
      return;
    }
    this.hear(`${eEventMap.roleMove}${hid}`, (move) => this.roleMove(move));
    this.hear(eEventMap.hideRestStaffRole, (resting) => this.onStaffRest(resting));
  }

  private onStaffRest(hid: string): void {
    if (hid !== this.role?.hid) return;
    this.emitCenterEvent(eEventMap.deleteMapRole, hid);
    this.recycleRoleUI();
  }

  // Walking

  roleMove(move: RoleMove): void {
    if (move.hid !== this.role?.hid) return;
    this.next = move;
    this.run();
  }

  get onMove(): boolean {
    return this.walkTween !== undefined;
  }

  private run(): void {
    if (this.walkTween || !this.next) return;
    this.step = this.next;
    this.next = undefined;
    const { x, y, time, final } = this.step;
    this.cancel(this.halt);
    this.forward = this.mapMgr.freshForward({ x, y }, this.node.position);
    this.freshAniByForward(roleActState.walk);
    // Whoever was still busy with the step before hurries, to arrive with the model.
    const left = Math.max(0, this.role!.nextTimer - clock.steady()) / 1000;
    this.walkTween = tween(
      this.node,
      to(Math.min(time, left), { x, y }),
      call(() => this.walkOver(final)),
    );
  }

  private walkOver(final: boolean): void {
    this.walkTween = undefined;
    this.step = undefined;
    this.freshGridShow();
    if (this.next) this.run();
    else if (final) this.after(haltTime, this.halt);
  }

  /** The walk is over, unless the model says otherwise. */
  private halt(): void {
    if (this.onPlayAniName === this.animationOf(roleActState.walk)) this.takePlace();
  }

  /** The figure has come to its place, maybe later than its model: shows what is to be seen there. */
  protected takePlace(): void {
    this.freshAniByForward(roleActState.idle);
  }

  stopWalk(): void {
    this.next = undefined;
    this.step = undefined;
    this.walkTween?.stop();
    this.walkTween = undefined;
  }

  // Where it is

  /** At a point of the map, or where the model has it. */
  born(point: Point | undefined, map: mapModelType): void {
    const role = this.role!;
    if (point) this.registBornGrid(point);
    else this.resetPos();
    role.inMapType ||= map;
    role.goMapType ||= map;
    if (!role.nowGrid) role.resetPos(this.node.position);
    this.freshGridShow();
  }

  override freshActive(reposition = true): void {
    this.resetPos(reposition);
    this.freshGridShow();
    this.rePlayAni();
  }

  /** Jumps to where the model has it, unless it is there or on its way, and walks on with it. */
  resetPos(reposition = true): void {
    const { nowPosX, nowPosY, nowGrid, step } = this.role ?? {};
    if (!reposition || !nowPosX || !nowPosY) return;
    const goal = this.next ?? this.step ?? this.node;
    if (goal.x === nowPosX && goal.y === nowPosY) return;
    this.stopWalk();
    this.node.position = (step && nowGrid?.getPosition()) ?? { x: nowPosX, y: nowPosY };
    if (step) this.roleMove(step);
  }

  freshGridShow(): void {
    this.freshShelter();
    this.checkCameraShow();
  }

  /** Behind a building one is seen only faintly. */
  private freshShelter(): void {
    const isSheltered = this.role?.nowGrid?.checkType(farmMapGridType.shelter) ?? false;
    if (isSheltered === this.transparent || !this.aniRole) return;
    this.transparent = isSheltered;
    this.aniRole.setOpacity(isSheltered ? shelteredOpacity : 255);
  }

  // What it does

  setForward(forward: forwardEnum): void {
    this.forward = forward;
  }

  /** One sees the face, not the back. */
  protected get isFromFront(): boolean {
    return this.forward === forwardEnum.forward || this.forward === forwardEnum.left;
  }

  /** Shows it standing, walking or at work, as it looks now. */
  freshAniByForward(state: roleActState): void {
    this.playAniByName(this.animationOf(state));
    this.resetAniRoleScale(this.getForwardScaleX(this.forward));
  }

  protected animationOf(state: roleActState): string {
    return `${this.isFromFront ? 'f' : 'b'}_${this.wordOf(state)}`;
  }

  /** Waiters carry and cleaners hurry while they are at work. */
  protected wordOf(state: roleActState): string {
    const { role } = this;
    const isWorking = role instanceof StaffRole && role.workState === staffWorkState.working;
    if (state === roleActState.walk && isWorking) {
      if (role.type === RoleType.waiter) return 'work';
      if (role.type === RoleType.cleanWaiter) return 'run';
    }
    return roleActState[state];
  }

  playAniByName(name: string): void {
    if (name === this.onPlayAniName) return;
    this.onPlayAniName = name;
    this.rePlayAni();
  }

  /** Starts its animation anew. */
  rePlayAni(): void {
    if (!this.onPlayAniName) return;
    this.aniRole?.setAnimation(this.onPlayAniName);
    this.aniRoleFrame?.playAnimation(this.onPlayAniName);
  }

  /** Figures are drawn from two sides; the singer's are drawn the other way round. */
  getForwardScaleX(forward: forwardEnum): number {
    const isMirrored = forward === forwardEnum.forward || forward === forwardEnum.behind;
    return isMirrored === (this.role?.type === RoleType.actor) ? 1 : -1;
  }

  resetAniRoleScale(scaleX: number): void {
    if (this.aniNode.scaleX !== scaleX) this.aniNode.scaleX = scaleX;
  }

  // The way out

  /** Leaves the map for good: the figure is used again for somebody else. */
  recycleRoleUI(): void {
    if (!this.role) return;
    this.stopWalk();
    this.cancelAll();
    this.mapMgr.cleanMapItems(this.node);
    this.recyleAni();
    this.hideSigns();
    this.showNode(true);
    this.role = undefined;
    if (this.poolKey) mapNodePool.inst.pushNodeByKey(this.poolKey, this.node);
    else this.node.destroy();
  }

  /** What is shown of one person isn't there for the next. */
  protected hideSigns(): void {}

  protected recyleAni(): void {
    const atlases = AtlasMgr.instance;
    atlases.putAnimateRole(this.aniRole);
    atlases.putFrameAnimateRole(this.aniRoleFrame);
    this.aniRole = undefined;
    this.aniRoleFrame = undefined;
    this.aniNode.scale = 1;
    this.onPlayAniName = '';
    this.transparent = false;
  }

  onGameEnd(): void {
    this.recycleRoleUI();
  }
}
