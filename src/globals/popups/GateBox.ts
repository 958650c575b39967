import { BaseNode } from '#cfw/BaseNode';

/** The base of the boxes on the way into the game: they pop in, and take all touches. */
export class GateBox extends BaseNode {
  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
  }

  override playShow(): void {
    if (this.node.active) return;
    super.playShow();
    this._tipNodeScaleToMax();
  }
}
