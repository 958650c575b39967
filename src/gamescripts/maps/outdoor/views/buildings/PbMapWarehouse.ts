/*
 * Dresses one kind of view as the store of a given land. The land's id, kept by setData, picks
 * both pictures and the window that a tap opens.
 */
import { BaseNode } from '#cfw/BaseNode';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Point, part, Sprite } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';

/** The store of one of the lands. */
export class PbMapWarehouse extends BaseNode {
  @part(Sprite) icon!: Sprite;
  /** Says what lies inside. */
  @part(Sprite) smallicon!: Sprite;
  @part(UICusTouch) clickRect!: UICusTouch;
  private m_data: { landid: number } | undefined;

  override initialize(): void {
    super.initialize();
    this.clickRect.endListener = () => this.onClickWarehosue();
  }

  setData(data: { landid: number; p: Point }): void {
    this.m_data = data;
    this.node.place(data.p.x, data.p.y);
    // A landid of 2 gives "bl_2_ck" here and "icon_cangku2" for the small picture.
    this.icon.picture = this.getSpriteFrame(`bl_${data.landid}_ck`);
    this.smallicon.picture = this.getSpriteFrame(`icon_cangku${data.landid}`);
    // Uses the icon's height, so it comes after the icon's picture has been set.
    this.smallicon.node.parent!.y = this.icon.node.height / 2;
  }

  onClickWarehosue(): void {
    // Before setData there is no land to open, and a tap does nothing.
    if (this.m_data) NodeMgr.instance.firstMutex.showWareHouse(this.m_data.landid);
  }
}
