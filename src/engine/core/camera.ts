import { Component } from './component';
import type { Point } from './geometry';
import { Layer } from './node';
import { view } from './view';

const cameras = new Map<number, Camera>();

/** How far the picture of a layer is shifted: what lies at this point of the world is seen at the bottom left. */
export function shiftOf(layer: number): Point {
  const camera = cameras.get(layer);
  if (!camera) return { x: 0, y: 0 };
  const { x, y } = camera.node.worldPosition;
  return { x: x - view.width / 2, y: y - view.height / 2 };
}

/** Films a layer from its node's place, which appears in the middle of the view. The interface needs none. */
export class Camera extends Component {
  layer: number = Layer.Map;

  override onEnable(): void {
    cameras.set(this.layer, this);
  }

  override onDisable(): void {
    if (cameras.get(this.layer) === this) cameras.delete(this.layer);
  }

  /** A point of the view in the world of the camera's layer. */
  toWorld(point: Point): Point {
    const shift = shiftOf(this.layer);
    return { x: point.x + shift.x, y: point.y + shift.y };
  }

  /** A point of the layer's world in the view. */
  toView(point: Point): Point {
    const shift = shiftOf(this.layer);
    return { x: point.x - shift.x, y: point.y - shift.y };
  }
}
