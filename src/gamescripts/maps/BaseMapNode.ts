import { BaseNode } from '#cfw/BaseNode';
import { NodeFunc } from '#cfw/NodeFunc';
import { type Node, type Point, prop } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventMapManagerId, eEventMapMgr } from '#game/definitions/eventIds';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { mapMgr } from './mapMgr';

/** The base of what stands on a map. The camera hides it while it is far away. */
export class BaseMapNode extends BaseNode {
  /** How much farther than others it reaches sideways and upwards, and so is seen. */
  @prop outCameraWidth = 0;
  @prop outCameraHeight = 0;
  /** The camera has hidden it. */
  outSeizeHide = false;

  get mapMgr(): mapMgr {
    return gd.mapmgr!;
  }

  override onEnable(): void {
    super.onEnable();
    // Most don't care where the camera is, and there are hundreds.
    if (this.cameraMoveFresh === BaseMapNode.prototype.cameraMoveFresh) return;
    this.hearModel(this.mapMgr, EventMapManagerId, ({ code }) => {
      if (code === eEventMapMgr.CameraMove) this.cameraMoveFresh();
    });
  }

  /** The camera has come to another place. */
  cameraMoveFresh(): void {}

  /** Draws anew what the models say. */
  freshActive(): void {}

  /** The camera's: it has come near, or gone. */
  freshShow(show: boolean): void {
    this.showNode(show);
    if (show) this.freshActive();
  }

  showNode(show: boolean): void {
    this.node.active = show;
    this.outSeizeHide = !show;
  }

  /** Where a node of a map is in the visible area. */
  static mapWorldPostion(node: Node): Point {
    return NodeMgr.instance.cameraMgr!.camera.toView(node.worldPosition);
  }

  /** The same from the area's middle. */
  static mapToCenterPostion(node: Node): Point {
    return NodeFunc.convertToCenter(BaseMapNode.mapWorldPostion(node));
  }

  mapWordPostion(): Point {
    return BaseMapNode.mapWorldPostion(this.node);
  }

  mapCenterPostion(): Point {
    return BaseMapNode.mapToCenterPostion(this.node);
  }
}
