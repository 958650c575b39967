import { BaseComponent } from '#cfw/BaseComponent';
import { NodeFunc } from '#cfw/NodeFunc';
import {
  Camera,
  call,
  clamp,
  during,
  engine,
  type Node,
  type Point,
  type Touch,
  type Tween,
  to,
  together,
  tween,
  view,
  type Wheel,
} from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventMapManagerId, eEventMapMgr, GlobalEventIds } from '#game/definitions/eventIds';
import {
  farmDefine,
  farmEditorDefine,
  type MapPoint,
  mapModelType,
  QuickMove,
  quickMoveTargets,
  soundPosInfo,
} from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { BaseMapNode } from './BaseMapNode';

const { drumSound, sleepSound } = soundPosInfo;

/** Seconds that a move takes at most, and how far the camera comes in one. */
const usualMoveTime = 0.3;
const moveSpeed = 3000;

/** How much a unit between two fingers, or of the wheel, zooms. */
const pinchFactor = 0.001;
const wheelFactor = 0.0001;

const starts = { [mapModelType.farm]: QuickMove.field, [mapModelType.room]: QuickMove.reception };

/** Seconds after a touch until the tutorial shows its step, and after a new window size until the map is placed. */
const guideDelay = 0.1;
const resizeDelay = 0.5;

const pointOf = ([x, y]: MapPoint): Point => ({ x, y });

/**
 * Films the map that is shown, and lets the player drag and zoom it. Its node's position is a point of the map times
 * the scale; everything else counts in points of the map.
 */
export class CameraMgr extends BaseComponent {
  /** Fingers pinch. */
  private m_multiflag = false;
  private m_multiDistance = 0;
  private nowLocation: Point | undefined;

  private mapNode: Node | undefined;
  private mapSize = { width: 0, height: 0 };
  private m_mapScale = 1;
  private m_minScale = 1;
  private readonly m_maxScale = 1;

  private m_cameraMoveTime = usualMoveTime;
  private curMoveTween: Tween | undefined;
  /** Runs once after the next move. */
  private m_guidecb: (() => void) | undefined;

  override onLoad(): void {
    NodeMgr.instance.cameraMgr = this;
    const canvas = NodeFunc.canvasNode()!;
    canvas.on('touch-start', this.touchStart, this);
    canvas.on('touch-move', this.touchMove, this);
    canvas.on('touch-end', this.touchEnd, this);
    canvas.on('touch-cancel', this.touchEnd, this);
    canvas.on('wheel', this.wheel, this);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(GlobalEventIds.CameraReset, ({ width, height, cameraPoint }) => {
      this.mapSize = { width, height };
      this.jump(cameraPoint);
    });
    engine.events.on('resize', this.resized, this);
  }

  override onDisable(): void {
    engine.events.off('resize', this.resized, this);
    super.onDisable();
  }

  override onDestroy(): void {
    if (NodeMgr.instance.cameraMgr === this) NodeMgr.instance.cameraMgr = undefined;
    super.onDestroy();
  }

  get camera(): Camera {
    return this.get(Camera)!;
  }
  get mapScale(): number {
    return this.m_mapScale;
  }
  get tweenMoving(): boolean {
    return this.curMoveTween !== undefined;
  }
  get cameraWorldPos(): Point {
    return this.node.worldPosition;
  }
  /** The point of the map in the middle of the view. */
  get cameraVec(): Point {
    return { x: this.node.x / this.m_mapScale, y: this.node.y / this.m_mapScale };
  }

  // The map

  /** A map is shown, in its natural size. */
  setMapNode(mapNode: Node, width: number, height: number): void {
    this.mapNode = mapNode;
    this.mapSize = { width, height };
    this.findLowestScale();
    this.setScale(1);
  }

  /** The lowest at which the map fills the view. */
  private findLowestScale(): void {
    const { width, height } = this.mapSize;
    this.m_minScale = Math.max(view.width / width, view.height / height);
  }

  private setScale(scale: number): void {
    this.m_mapScale = scale;
    if (this.mapNode?.isValid) this.mapNode.scale = scale;
  }

  changeMapScale(change: number): void {
    if (!gd.player.isSwichMapScale() || !this.mapNode) return;
    this.scaleTo(this.m_mapScale + change);
  }

  private scaleTo(wanted: number): void {
    const scale = clamp(wanted, this.m_minScale, this.m_maxScale);
    if (scale === this.m_mapScale) return;
    const { x, y } = this.cameraVec;
    this.setScale(scale);
    this.setCamera(x * scale, y * scale);
  }

  private resized(): void {
    this.after(resizeDelay, this.fitIntoWindow);
  }

  private fitIntoWindow(): void {
    if (!this.mapNode) return;
    this.findLowestScale();
    this.setScale(Math.max(this.m_minScale, this.m_mapScale));
    this.jump(starts[gd.mapmgr!.mapType]);
    this.emitCenterEvent(eEventMap.WindowResize);
  }

  // Placing

  /** Puts the camera there, or as near as the map's edges let it. */
  setCamera(x: number, y: number): void {
    this.node.position = this.withinMap({ x, y });
    this.playSounds();
    this.asyncUI();
  }

  private withinMap({ x, y }: Point): Point {
    const { width, height } = this.mapSize;
    const right = width * this.m_mapScale - view.width / 2;
    const bottom = view.height / 2 - height * this.m_mapScale;
    return {
      x: clamp(x, view.width / 2, right),
      y: clamp(y, bottom, -view.height / 2),
    };
  }

  private jump(index: QuickMove): void {
    const { x, y } = this.getQuickMoveTarget(index);
    this.setCamera(x, y);
  }

  private playSounds(): void {
    if (gd.mapmgr?.mapType !== mapModelType.room) return;
    GameAudioMgr.playFarmSnoring(pointOf(sleepSound), this.cameraVec);
    this.checkPlayDrum();
  }

  /** How loud the drum is from here. */
  checkPlayDrum(): void {
    if (gd.room.staffs.jobs.checkPlayDrum()) GameAudioMgr.playDrumBgm(pointOf(drumSound), this.cameraVec);
  }

  /** Tells everybody in the next frame, once for all moves of this one. */
  private asyncUI(): void {
    this.after(0, this.moved);
  }

  private moved(): void {
    if (!this.tweenMoving) {
      const done = this.m_guidecb;
      this.m_guidecb = undefined;
      done?.();
    }
    this.freshMapItems();
    gd.mapmgr?.emit(EventMapManagerId, eEventMapMgr.CameraMove);
  }

  // Touches

  private touchStart(touch: Touch): void {
    this.m_multiflag = touch.touches.length > 1;
    this.m_multiDistance = 0;
    if (!this.m_multiflag) this.nowLocation = touch.position;
  }

  private touchMove({ touches, position }: Touch): void {
    const [first, second] = touches;
    if (!this.m_multiflag) this.pan(position);
    else if (first && second && gd.player.isSwichMapScale()) {
      const distance = Math.hypot(first.position.x - second.position.x, first.position.y - second.position.y);
      if (this.m_multiDistance) this.changeMapScale(pinchFactor * (distance - this.m_multiDistance));
      this.m_multiDistance = distance;
    }
  }

  private pan(position: Point): void {
    const before = this.nowLocation;
    this.nowLocation = position;
    if (!before || this.tweenMoving || gd.guide.guideActive) return;
    const factor = farmDefine.farmMoveFactor;
    this.setCamera(
      this.node.x - factor * (position.x - before.x),
      this.node.y - factor * (position.y - before.y),
    );
  }

  private touchEnd({ touches }: Touch): void {
    // The finger that is left after a pinch doesn't drag.
    this.m_multiflag = touches.length > 0;
    this.after(guideDelay, this.showGuide);
  }

  private showGuide(): void {
    gd.guide.emitGuide();
  }

  private wheel({ scrollY }: Wheel): void {
    this.changeMapScale(scrollY * wheelFactor);
  }

  // Moves

  /** Seconds for the next move alone; 0 means the usual time. */
  set cameraMoveTime(seconds: number) {
    this.m_cameraMoveTime = seconds || usualMoveTime;
  }

  /** Moves to a point of the map times the scale. A move that still runs ends there, and its callback never comes. */
  tweenCamera(target: Point, callback?: (() => void) | null, owner?: unknown): void {
    const place = this.withinMap(target);
    const distance = Math.hypot(place.x - this.node.x, place.y - this.node.y);
    const isUsual = this.m_cameraMoveTime === usualMoveTime;
    const seconds = isUsual ? Math.min(distance / moveSpeed, usualMoveTime) : this.m_cameraMoveTime;
    this.m_cameraMoveTime = usualMoveTime;
    this.curMoveTween?.stop();
    this.curMoveTween = tween(
      this.node,
      together(
        to<Node>(seconds, place, 'quadInOut'),
        // In the same frame, or the camera would see where nothing has been laid yet.
        during(seconds, () => this.follow()),
      ),
      call(() => {
        this.curMoveTween = undefined;
        this.playSounds();
        this.asyncUI();
        callback?.call(owner);
      }),
    );
  }

  private follow(): void {
    this.freshMapItems();
    gd.mapmgr?.emit(EventMapManagerId, eEventMapMgr.CameraQuickMove);
  }

  ClickJumpBtn(index: QuickMove, callback?: (() => void) | null, owner?: unknown): void {
    this.tweenCamera(this.getQuickMoveTarget(index), callback, owner);
  }

  moveFunc(index: QuickMove, callback?: (() => void) | null, owner?: unknown): void {
    this.ClickJumpBtn(index, callback, owner);
  }

  private mapPointOf(index: QuickMove): Point {
    return index === QuickMove.workshop
      ? gd.config.outdoorMapData.factory1.p
      : pointOf(quickMoveTargets[index]);
  }

  /** Where the camera has to be to show the target. */
  getQuickMoveTarget(index: QuickMove): Point {
    const { x, y } = this.mapPointOf(index);
    return { x: x * this.m_mapScale, y: y * this.m_mapScale };
  }

  getQuickMoveTargetDistance(index: QuickMove): number {
    return this.getQuickMoveTargetDistance1(this.mapPointOf(index));
  }

  getQuickMoveTargetDistance1({ x, y }: Point): number {
    const { cameraVec } = this;
    return Math.hypot(x - cameraVec.x, y - cameraVec.y);
  }

  /** Where a node of the map is, as a point of the map. */
  mapPointAt(node: Node): Point {
    const { x, y } = this.node.parent!.toLocal(node.worldPosition);
    return { x: x / this.m_mapScale, y: y / this.m_mapScale };
  }

  /** Moves to what a step of the tutorial shows: a point of the map. */
  setMoveTargetPreset_Guide({ x, y }: Point, callback?: () => void): void {
    gd.guide.guideActive = true;
    this.m_guidecb = callback;
    this.tweenCamera({ x: x * this.m_mapScale, y: y * this.m_mapScale });
  }

  setGuideCookDish(callback: () => void): void {
    this.m_guidecb = callback;
    this.ClickJumpBtn(QuickMove.cooks);
  }

  /** A place of the maps' world in the interface, from its middle. */
  transUIpos(worldPos: Point): Point {
    return NodeFunc.uiCanvasNode()!.toLocal(this.camera.toView(worldPos));
  }

  // What is near enough to be seen

  freshMapItems(): void {
    const items = gd.mapmgr?.getMapShowItems() ?? [];
    for (const node of [...items]) {
      const item = node.isValid && node.parent ? node.get(BaseMapNode) : null;
      if (item) this.freshMapItem(item);
      else gd.mapmgr!.cleanMapItems(node);
    }
  }

  /** Shows an item that has come near, and hides one that is too far away. */
  freshMapItem(item: BaseMapNode): void {
    const { x, y } = item.node.worldPosition;
    const camera = this.cameraWorldPos;
    const [width, height] = farmEditorDefine.cameraShowArea;
    const isNear =
      Math.abs(camera.x - x) - item.outCameraWidth < width / 2 &&
      Math.abs(camera.y - y) - item.outCameraHeight < height / 2;
    if (isNear === item.outSeizeHide) item.freshShow(isNear);
  }
}
