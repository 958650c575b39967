import { Node, type Point } from '#engine';
import type { BaseNode } from './BaseNode';
import { Logger } from './Logger';

/** Layer nodes by the parent under which windows share them; counted from 1. */
const sharedLayers = new WeakMap<Node, Node[]>();

/**
 * Moves listed children of a window to layers that all windows under one parent share, so that like pictures are drawn
 * together. The renderer batches by itself, so that a prefab needs this only to change the drawing order.
 */
export class NodeSeparates {
  __parent: Node | null = null;
  /** Each part's place within its window. */
  private offsets = new Map<Node, Point>();

  constructor(readonly __root: BaseNode) {}

  attach(): void {
    this.__parent = this.__root.node.parent;
  }

  /** The parts follow their window. */
  reSeparates(): void {
    const root = this.__root;
    if (!this.__parent?.isValid || !root.enableBatch || root.separates.length === 0) return;
    Logger.d('NodeSeparates<合并绘制处理> reSeparates', root.node.name);
    root.separates.forEach((part, index) => {
      if (!part?.isValid) return;
      const offset = this.offsets.get(part) ?? part.position;
      this.offsets.set(part, offset);
      const layer = this.layer(index + 1);
      if (part.parent !== layer) layer.append(part);
      part.place(root.node.x + offset.x, root.node.y + offset.y);
    });
  }

  /** The parts return into their window, each to its own place. */
  recoverSeparates(): void {
    const root = this.__root;
    if (!root.enableBatch || this.offsets.size === 0) return;
    Logger.d('NodeSeparates<合并绘制处理> recoverSeparates', root.node.name);
    root.separates.forEach((part, index) => {
      const offset = this.offsets.get(part);
      if (!part?.isValid || !offset) return;
      root.node.insert(part, index);
      part.position = offset;
    });
    this.offsets.clear();
  }

  private layer(index: number): Node {
    const parent = this.__parent!;
    const layers = sharedLayers.get(parent) ?? [];
    sharedLayers.set(parent, layers);
    if (!layers[index]?.isValid) {
      const layer = new Node(`layer_${index}`);
      parent.append(layer);
      layers[index] = layer;
    }
    return layers[index]!;
  }
}
