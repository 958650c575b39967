import {
  Button,
  type Component,
  type ComponentType,
  colorFromHex,
  engine,
  InputBlocker,
  Layer,
  Node,
  type Point,
  type Touch,
  view,
} from '#engine';
import { Define } from './Define';

export type TouchPhase = 'began' | 'moved' | 'ended';

const touchPhases = [
  ['touch-start', 'began'],
  ['touch-move', 'moved'],
  ['touch-end', 'ended'],
  ['touch-cancel', 'ended'],
] as const;

interface ClickEventHandler {
  /** The node with the component whose method is called. */
  target: Node;
  /** The component's class name. */
  fileName: string;
  handle: string;
  button: Node | undefined;
  custom?: string;
  duration?: number;
  zoomScale?: number;
}

/** Window layers, touches and taps of nodes. */
export class NodeFunc {
  static __defaultlayers = new Map<number, Node>();
  static __uilayers = new Map<number, Node>();

  /** Forgets the layers of a scene that goes away. */
  static clearCanvas(): void {
    NodeFunc.__defaultlayers.clear();
    NodeFunc.__uilayers.clear();
  }

  /** The scene's root for the maps; with a component class, only if it has one. */
  static canvasNode(type?: ComponentType<Component>): Node | null {
    return withComponent(engine.root.find('Canvas'), type);
  }

  /** The scene's root for the interface, whose origin is the middle of the visible area. */
  static uiCanvasNode(type?: ComponentType<Component>): Node | null {
    return withComponent(engine.root.find('uiCanvas/uiLayer'), type);
  }

  static getCanvasDefaultLayer(index: number): Node {
    return layerOf(NodeFunc.__defaultlayers, NodeFunc.canvasNode(), 'canvas_defaultlayer_', index);
  }

  static getCanvasUILayer(index: number): Node {
    return layerOf(NodeFunc.__uilayers, NodeFunc.uiCanvasNode(), 'canvas_uilayer_', index);
  }

  static initCanvasUILayers(): void {
    const { None, Over } = Define.UILayerZindex;
    for (let index = None; index < Over; index++) NodeFunc.getCanvasUILayer(index);
  }

  static ui2DLayer(): number {
    return Layer.Interface;
  }

  static addTouchEvent(node: Node, callback: (phase: TouchPhase, touch: Touch) => void): void {
    node.need(InputBlocker);
    for (const [type, phase] of touchPhases) node.on(type, (touch) => callback(phase, touch), touchPhases);
  }

  /** Takes back all that `addTouchEvent` has set on the node. */
  static removeTouchEvent(node: Node): void {
    for (const [type] of touchPhases) node.off(type, undefined, touchPhases);
  }

  /** Whether touches on the node stop there or also reach what is drawn below. */
  static swallowTouches(node: Node, swallows: boolean): void {
    node.off('touch-start', undefined, NodeFunc);
    const setting = (touch: Touch): void => {
      touch.passesOn = !swallows;
    };
    node.on('touch-start', setting, NodeFunc);
  }

  /** Gives a node a tap, in place of the first one that it had. */
  static addClickEventHandler(options: ClickEventHandler): void {
    const { target, fileName, handle, button, custom = '', duration = 0.1, zoomScale = 0.98 } = options;
    if (!button?.isValid) return;
    const component = button.need(Button);
    component.duration = duration;
    component.zoom = zoomScale;
    const record = { target, component: fileName, method: handle, custom };
    component.clicks = [record, ...component.clicks.slice(1)];
  }

  /** Sets one side and scales the other in proportion. */
  static setNodeSize(node: Node, width: number, height: number): void {
    if (width > 0) node.resize(width, (node.height * width) / node.width);
    else if (height > 0) node.resize((node.width * height) / node.height, height);
  }

  static chexToColor(hex: string): number {
    return colorFromHex(hex);
  }

  /** The world position that a node has once its window has popped in. */
  static openPosition(node: Node): Point {
    let { x, y } = node.position;
    let around = node.parent;
    while (around && around.name !== 'nodeContent') {
      x = around.x + x * around.scaleX;
      y = around.y + y * around.scaleY;
      around = around.parent;
    }
    const middle = around?.worldPosition;
    return middle ? { x: middle.x + x, y: middle.y + y } : node.worldPosition;
  }

  /** A point of the visible area, measured from its middle instead of its bottom left. */
  static convertToCenter({ x, y }: Point): Point {
    return { x: x - view.width / 2, y: y - view.height / 2 };
  }

  /** Points spread evenly on a circle, counter-clockwise from the right. */
  static circleBisectionDots(centre: Point, radius: number, count: number): Point[] {
    return Array.from({ length: count }, (_, index) => {
      const angle = (index * 2 * Math.PI) / count;
      return { x: centre.x + radius * Math.cos(angle), y: centre.y + radius * Math.sin(angle) };
    });
  }
}

const withComponent = (node: Node | null, type?: ComponentType<Component>): Node | null =>
  !type || node?.get(type) ? node : null;

function layerOf(layers: Map<number, Node>, canvas: Node | null, name: string, index: number): Node {
  const known = layers.get(index);
  if (known?.isValid) return known;
  if (!canvas) throw new Error(`The scene has no canvas for the layer ${name}${index}`);
  const layer = new Node(`${name}${index}`);
  // Layers come when they are needed, in any order.
  const above = [...layers].filter(([other, { isValid }]) => other > index && isValid);
  canvas.insert(layer, Math.min(index, ...above.map(([, node]) => node.index)));
  layers.set(index, layer);
  return layer;
}
