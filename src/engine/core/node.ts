import type { Component, ComponentType } from './component';
import { Emitter } from './emitter';
import { doAll, forAll } from './forAll';
import {
  apply,
  applyInverse,
  boundsThrough,
  clamp,
  type Matrix,
  multiply,
  type Point,
  type Rect,
  type Size,
} from './geometry';
import { newId } from './ids';
import { Change, stage } from './stage';
import type { Touch, Wheel } from './touch';

/** Which camera draws a node. */
export const Layer = { Map: 1, Interface: 1 << 25 } as const;

export interface NodeEvents {
  'touch-start': Touch;
  'touch-move': Touch;
  'touch-end': Touch;
  'touch-cancel': Touch;
  wheel: Wheel;
  /** The node's own size or anchor changed. */
  size: Node;
  /** The node got a parent, or its parent's box changed. */
  frame: Node;
  /** A child came, went, changed its place in the order, its size or its active flag. */
  children: Node;
}

/**
 * A place in the picture: position, size and order, with children and components.
 *
 * Everything about it can be written and read back at once, whether it runs or not: windows are filled and measured
 * before they are shown. A node runs while it and all its parents are active and it hangs on the stage.
 */
export class Node {
  readonly uuid = newId();
  /** What the renderer keeps for this node. */
  view: unknown;
  /** `Change` flags that the renderer hasn't taken over yet. */
  changes = 0;
  /** Children keep the order of the z that was last asked for, instead of plain places in the list. */
  sortsByZ = false;
  /** Children outside the node's box are neither drawn nor touched. */
  clips = false;
  /** Fingers that come down beside it may be meant for it. */
  isButton = false;

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _opacity = 255;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _active = true;
  private running = false;
  private valid = true;
  private _layer: number = Layer.Interface;
  private z = 0;
  private _parent: Node | null = null;
  private _children: Node[] = [];
  private _components: Component[] = [];
  private events: Emitter<NodeEvents> | undefined;
  private early: Emitter<NodeEvents> | undefined;

  constructor(
    public name = '',
    width = 0,
    height = 0,
  ) {
    this._width = width;
    this._height = height;
  }

  // Place

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this._x = value;
    this.changed(Change.Place);
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this._y = value;
    this.changed(Change.Place);
  }

  get position(): Point {
    return { x: this._x, y: this._y };
  }
  set position({ x, y }: Point) {
    this.place(x, y);
  }

  place(x: number, y: number): void {
    this._x = x;
    this._y = y;
    this.changed(Change.Place);
  }

  /** Where the node's anchor point lies in the world, whose origin is the bottom left of the visible area. */
  get worldPosition(): Point {
    return this._parent ? apply(this._parent.worldMatrix, this._x, this._y) : this.position;
  }
  set worldPosition({ x, y }: Point) {
    this.position = this._parent ? applyInverse(this._parent.worldMatrix, x, y) : { x, y };
  }

  get worldX(): number {
    return this.worldPosition.x;
  }
  set worldX(x: number) {
    this.worldPosition = { x, y: this.worldPosition.y };
  }

  get worldY(): number {
    return this.worldPosition.y;
  }
  set worldY(y: number) {
    this.worldPosition = { x: this.worldPosition.x, y };
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this._scaleX = value;
    this.changed(Change.Pose);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this._scaleY = value;
    this.changed(Change.Pose);
  }

  /** Both axes at once; reads the x axis. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(value: number) {
    this._scaleX = value;
    this._scaleY = value;
    this.changed(Change.Pose);
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    this._angle = value;
    this.changed(Change.Pose);
  }

  /** 0 to 255; a parent's applies to all below it. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    this._opacity = clamp(value, 0, 255);
    this.changed(Change.Pose);
  }

  get matrix(): Matrix {
    if (this._angle === 0) {
      return { a: this._scaleX, b: 0, c: 0, d: this._scaleY, e: this._x, f: this._y };
    }
    const radians = (this._angle * Math.PI) / 180;
    const cos = Math.cos(radians);
    const sin = Math.sin(radians);
    return {
      a: cos * this._scaleX,
      b: sin * this._scaleX,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      e: this._x,
      f: this._y,
    };
  }

  get worldMatrix(): Matrix {
    return this._parent ? multiply(this._parent.worldMatrix, this.matrix) : this.matrix;
  }

  /** A point of this node's space in the world. */
  toWorld(point: Point): Point {
    return apply(this.worldMatrix, point.x, point.y);
  }

  /** A point of the world in this node's space, measured from its anchor point. */
  toLocal(point: Point): Point {
    return applyInverse(this.worldMatrix, point.x, point.y);
  }

  // Size

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.resize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.resize(this._width, value);
  }

  get size(): Size {
    return { width: this._width, height: this._height };
  }
  set size({ width, height }: Size) {
    this.resize(width, height);
  }

  resize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.reshaped();
  }

  /** Where in its box the node's position lies: 0 left or bottom, 1 right or top. */
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.anchor(value, this._anchorY);
  }

  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.anchor(this._anchorX, value);
  }

  anchor(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.reshaped();
  }

  private reshaped(): void {
    this.changed(Change.Look);
    this.events?.emit('size', this);
    for (const child of this._children) child.emit('frame', child);
    this._parent?.childrenChanged();
  }

  /** The node's own box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  /** The upright rectangle around the node, in its parent's space. */
  get bounds(): Rect {
    return boundsThrough(this.matrix, this.box);
  }

  get worldBounds(): Rect {
    return boundsThrough(this.worldMatrix, this.box);
  }

  // Order and family

  get parent(): Node | null {
    return this._parent;
  }
  set parent(parent: Node | null) {
    if (parent) parent.append(this);
    else this.detach();
  }

  get children(): readonly Node[] {
    return this._children;
  }

  /** Adds a node as the last child, taking it from where it was. */
  append(child: Node): void {
    this.insert(child, -1);
  }

  /** Adds a node at a place among the children; a place that doesn't exist means the last. */
  insert(child: Node, index: number): void {
    if (!child.valid) return;
    for (let above: Node | null = this; above; above = above._parent) {
      if (above === child) throw new Error(`"${child.name}" can't go into itself`);
    }
    if (child._parent === this) {
      child.index = index;
      return;
    }
    const before = child._parent;
    child._parent = this;
    if (before) before.lose(child);
    this.seat(child, index);
    if (child._layer !== this._layer) child.layer = this._layer;
    child.emit('frame', child);
    this.rearranged();
    child.settle();
  }

  private lose(lost: Node): void {
    this._children = this._children.filter((child) => child !== lost);
    this.rearranged();
  }

  private rearranged(): void {
    this.changed(Change.Order);
    this.childrenChanged();
  }

  private seat(child: Node, index: number): void {
    const siblings = this._children;
    if (this.sortsByZ) {
      child.z = Math.max(index, 0);
      const above = siblings.findIndex((sibling) => sibling.z > child.z);
      siblings.splice(above < 0 ? siblings.length : above, 0, child);
    } else {
      siblings.splice(index < 0 || index > siblings.length ? siblings.length : index, 0, child);
    }
  }

  /** Takes the node off its parent; it lives on and can be added again. */
  detach(): void {
    const parent = this._parent;
    if (!parent) return;
    this._parent = null;
    parent.lose(this);
    this.settle();
  }

  /** The place among the siblings; later ones are drawn above. Writing one that doesn't exist means the last. */
  get index(): number {
    if (!this._parent) return 0;
    return this._parent.sortsByZ ? this.z : this._parent._children.indexOf(this);
  }
  set index(index: number) {
    const parent = this._parent;
    if (!parent) return;
    parent._children.splice(parent._children.indexOf(this), 1);
    parent.seat(this, index);
    parent.rearranged();
  }

  /** Puts the children into an order in one stable pass. */
  sortChildren(compare: (a: Node, b: Node) => number): void {
    const sorted = [...this._children].sort(compare);
    if (sorted.every((child, index) => child === this._children[index])) return;
    this._children = sorted;
    this.rearranged();
  }

  /** The first direct child of that name. */
  child(name: string): Node | null {
    return this._children.find((child) => child.name === name) ?? null;
  }

  /** Down a path of names: "uiCanvas/uiLayer". */
  find(path: string): Node | null {
    let found: Node | null = this;
    for (const name of path.split('/')) found = found?.child(name) ?? null;
    return found;
  }

  clearChildren(): void {
    for (const child of this._children) child.destroy();
  }

  /** The engine's: tells layouts on this node that they have to look again. */
  childrenChanged(): void {
    this.events?.emit('children', this);
  }

  // Life

  /** The node's own switch. Whether it really runs depends on its parents too. */
  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active || !this.valid) return;
    this._active = value;
    this.settle();
    this._parent?.childrenChanged();
  }

  /** Active with all its parents, up to the stage. */
  get isRunning(): boolean {
    return this.running;
  }

  /** False once destroyed. */
  get isValid(): boolean {
    return this.valid;
  }

  /** The engine's: lets this node and all below run or rest. */
  settle(): void {
    const running = this.valid && this._active && (this._parent?.isRunning ?? false);
    if (running === this.running) return;
    this.running = running;
    if (running) stage.renderer?.appear(this);
    else stage.renderer?.disappear(this);
    // A hook may turn everything round: each looks for itself whether it runs.
    forAll<Node | Component>([...this._components, ...this._children], (part) => part.settle());
  }

  /** The engine's: makes this node the one on which all running nodes hang. */
  becomeStage(): void {
    this.running = true;
    stage.renderer?.appear(this);
  }

  /** Ends the node and all below. They are invalid at once; hooks run now, pictures go at the end of the frame. */
  destroy(): void {
    if (!this.valid) return;
    const family = this.family();
    for (const node of family) node.valid = false;
    const parent = this._parent;
    doAll(
      () => this.settle(),
      () => forAll(family, (node) => node.end()),
      () => {
        if (parent) parent.lose(this);
      },
    );
  }

  /** The node and all below, parents first. */
  private family(): Node[] {
    return [this, ...this._children.flatMap((child) => child.family())];
  }

  private end(): void {
    // A hook that runs while a node above comes to rest finds this one still running.
    this.running = false;
    try {
      forAll([...this._components], (component) => component.destroy());
    } finally {
      this._parent = null;
      this._children = [];
      stage.removed.push(this);
    }
  }

  // Components

  get components(): readonly Component[] {
    return this._components;
  }

  /** Puts a new component of the class on the node, with its values set before it takes effect. */
  add<T extends Component>(type: new () => T, values: Partial<T> = {}): T {
    const component = new type();
    Object.assign(component, values);
    this._components.push(component);
    component.attach(this);
    component.settle();
    return component;
  }

  /** The first component of the class or of one derived from it. */
  get<T extends Component>(type: ComponentType<T>): T | null {
    return (this._components.find((component) => component instanceof type) as T | undefined) ?? null;
  }

  /** The component of the class, added if it isn't there. */
  need<T extends Component>(type: new () => T): T {
    return this.get(type) ?? this.add(type);
  }

  /** The component whose class, or one that it derives from, bears the name. */
  getByName(className: string): Component | null {
    return (
      this._components.find((component) => {
        for (let type = component.constructor; type.name; type = Object.getPrototypeOf(type)) {
          if (type.name === className) return true;
        }
        return false;
      }) ?? null
    );
  }

  /** All components of the class on this node and below, parents first. */
  getAll<T extends Component>(type: ComponentType<T>): T[] {
    const own = this._components.filter((component): component is T => component instanceof type);
    return [...own, ...this._children.flatMap((child) => child.getAll(type))];
  }

  /** The engine's: a component leaves. */
  drop(component: Component): void {
    this._components = this._components.filter((other) => other !== component);
  }

  // Events

  /** Listens on the way up from the touched node, or to the node's own changes. */
  on<K extends keyof NodeEvents>(type: K, handler: (event: NodeEvents[K]) => void, owner?: unknown): void {
    this.events ??= new Emitter();
    this.events.on(type, handler, owner);
  }

  /** Listens on the way down, before the nodes below. */
  onWayDown<K extends keyof NodeEvents>(
    type: K,
    handler: (event: NodeEvents[K]) => void,
    owner?: unknown,
  ): void {
    this.early ??= new Emitter();
    this.early.on(type, handler, owner);
  }

  /** Without a handler, all that the owner has set for the type, on both ways; without an owner, everyone's. */
  off<K extends keyof NodeEvents>(type: K, handler?: (event: NodeEvents[K]) => void, owner?: unknown): void {
    this.events?.off(type, handler, owner);
    this.early?.off(type, handler, owner);
  }

  hears(type: keyof NodeEvents): boolean {
    return (this.events?.hears(type) ?? false) || (this.early?.hears(type) ?? false);
  }

  /** The engine's: hands an event to the listeners of one way. */
  emit<K extends keyof NodeEvents>(type: K, event: NodeEvents[K], way: 'up' | 'down' = 'up'): void {
    (way === 'up' ? this.events : this.early)?.emit(type, event);
  }

  // Drawing

  /** The camera's layer bit. Setting it reaches all below; nodes added later take their parent's. */
  get layer(): number {
    return this._layer;
  }
  set layer(value: number) {
    this._layer = value;
    this.changed(Change.Layer);
    for (const child of this._children) child.layer = value;
  }

  /** A component that draws has changed its looks. */
  lookChanged(): void {
    this.changed(Change.Look);
  }

  /** The animation of a component that draws has gone on. */
  motionChanged(): void {
    this.changed(Change.Motion);
  }

  private changed(flag: number): void {
    if (this.view === undefined) return;
    if (this.changes === 0) stage.changed.push(this);
    this.changes |= flag;
  }
}
