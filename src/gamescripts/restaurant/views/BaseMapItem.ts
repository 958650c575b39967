import { type Node, type Point, part } from '#engine';
import { mapModelType } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseMapNode } from '#game/maps/BaseMapNode';

/** What is placed on a map at a point of it. The map's layer draws what lies lower over what lies higher. */
export class BaseMapItem extends BaseMapNode {
  /**
   * Everything that is to be seen of it. The camera alone switches this node; what the models hide or show lies in it.
   * The root stays, or it would hear no events.
   */
  @part({ optional: true }) body?: Node;

  registBornGrid({ x, y }: Point): void {
    this.node.place(x, y);
  }

  /** From now on the camera hides it when it is far away. */
  addSelfInMapShow(map = mapModelType.room): void {
    this.mapMgr.addItems(this.node, map);
  }

  /** Looks at once whether it is near enough. */
  checkCameraShow(): void {
    NodeMgr.instance.cameraMgr?.freshMapItem(this);
  }

  override showNode(show: boolean): void {
    if (!this.body) return;
    this.body.active = show;
    this.outSeizeHide = !show;
  }
}
