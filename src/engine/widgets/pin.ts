import { Component } from '#engine/core/component';
import type { Rect } from '#engine/core/geometry';
import { view } from '#engine/core/view';
import { prop } from '#engine/prefab/fields';

/**
 * Holds its node at edges of the parent's box, also when one of the two gets another size. Opposite edges stretch the
 * node with the parent.
 */
export class Pin extends Component {
  @prop left: number | undefined;
  @prop right: number | undefined;
  @prop top: number | undefined;
  @prop bottom: number | undefined;
  /** Measures from the part of the view that no notch covers; for children of nodes as large as the view. */
  @prop safe = false;

  protected override onAttach(): void {
    this.node.on('frame', this.hold, this);
    this.node.on('size', this.place, this);
  }

  override onEnable(): void {
    this.hold();
  }

  onWired(): void {
    this.hold();
  }

  hold(): void {
    const { node, left, right, top, bottom } = this;
    const frame = this.frame;
    if (!frame) return;
    if (left !== undefined && right !== undefined) node.width = (frame.width - left - right) / node.scaleX;
    if (top !== undefined && bottom !== undefined) node.height = (frame.height - top - bottom) / node.scaleY;
    this.place();
  }

  private place(): void {
    const { node, left, right, top, bottom } = this;
    const frame = this.frame;
    if (!frame) return;
    const bounds = node.bounds;
    if (left !== undefined) node.x += frame.x + left - bounds.x;
    else if (right !== undefined) node.x += frame.x + frame.width - right - bounds.x - bounds.width;
    if (bottom !== undefined) node.y += frame.y + bottom - bounds.y;
    else if (top !== undefined) node.y += frame.y + frame.height - top - bounds.y - bounds.height;
  }

  private get frame(): Rect | undefined {
    const box = this.node.parent?.box;
    if (!box || !this.safe) return box;
    const { safe } = view;
    return { x: box.x + safe.x, y: box.y + safe.y, width: safe.width, height: safe.height };
  }
}
