import { shiftOf } from './camera';
import { clock } from './clock';
import { forAll } from './forAll';
import { contains, isFlat, type Point } from './geometry';
import { Layer, type Node } from './node';

/** Milliseconds after a tap, and units around it, in which another one is still meant for what was there. */
const doubleTap = { time: 300, distance: 30 };

/** So wide is a fingertip: it reaches smaller buttons beside their edges too, where it finds no other one. */
const fingertip = 80;

type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

interface Finger {
  id: number;
  start: Point;
  previous: Point;
  position: Point;
  /** When it came down and when it left, by the steady clock. */
  came: number;
  left: number;
  /** The nodes that follow this touch, the topmost first. */
  targets: Node[];
}

/** What travels from the stage down to the touched node and up again. */
class Travelling {
  private stopped = false;

  /** Positions are in the interface: from the bottom left of the visible area. */
  constructor(
    readonly position: Point,
    readonly target: Node,
  ) {}

  /** Nobody further on the way hears of it. */
  stop(): void {
    this.stopped = true;
  }

  get isStopped(): boolean {
    return this.stopped;
  }
}

export class Touch extends Travelling {
  /** Set by a listener of the start: the nodes drawn below receive this touch too, to its end. */
  passesOn = false;

  constructor(
    readonly type: TouchType,
    private readonly finger: Finger,
    target: Node,
    private readonly fingers: ReadonlyMap<number, Finger>,
    /** A cancel that a scrolling ancestor made up, since the finger scrolls now. */
    readonly isMadeUp = false,
  ) {
    super(finger.position, target);
  }

  get id(): number {
    return this.finger.id;
  }

  get start(): Point {
    return this.finger.start;
  }

  /** Once the finger has left: for how many milliseconds it was there, however late the game hears of it. */
  get duration(): number {
    return this.finger.left - this.finger.came;
  }

  /** How far the finger has come since the event before. */
  get delta(): Point {
    const { position, previous } = this.finger;
    return { x: position.x - previous.x, y: position.y - previous.y };
  }

  /** All fingers that are down now. */
  get touches(): { id: number; position: Point; start: Point }[] {
    return [...this.fingers.values()].map(({ id, position, start }) => ({ id, position, start }));
  }

  /** The rest of the touch belongs to this node; the target, and whatever lies in the node, hears a made-up cancel. */
  takeOver(node: Node): void {
    const { finger, fingers, target } = this;
    if (target === node) return;
    const losers = finger.targets.filter((other) => other === target || isAbove(node, other));
    finger.targets = [node, ...finger.targets.filter((other) => !losers.includes(other))];
    const way = new Way();
    for (const loser of losers) way.travel(new Touch('touch-cancel', finger, loser, fingers, true));
  }
}

export class Wheel extends Travelling {
  readonly type = 'wheel';

  constructor(
    position: Point,
    target: Node,
    /** Units scrolled; positive means away from the user. */
    readonly scrollX: number,
    readonly scrollY: number,
  ) {
    super(position, target);
  }
}

/** From the stage down to the target and up again. Who stands on the way to several targets hears of it once. */
class Way {
  /** Who has heard of it, and whether it ended there. */
  private down = new Map<Node, boolean>();
  private up = new Map<Node, boolean>();

  travel(event: Touch | Wheel): void {
    const way: Node[] = [];
    for (let node: Node | null = event.target; node; node = node.parent) way.push(node);
    if (this.pass(event, [...way].reverse(), 'down', this.down)) this.pass(event, way, 'up', this.up);
  }

  /** Whether it goes on. */
  private pass(
    event: Touch | Wheel,
    way: Node[],
    direction: 'up' | 'down',
    heard: Map<Node, boolean>,
  ): boolean {
    for (const node of way) {
      if (!heard.has(node)) {
        node.emit(event.type, event as Touch & Wheel, direction);
        heard.set(node, event.isStopped);
      }
      if (heard.get(node)) return false;
    }
    return true;
  }
}

/** A point of the view in the node's own space. */
export function pointOn(node: Node, { x, y }: Point): Point {
  const shift = shiftOf(node.layer);
  return node.toLocal({ x: x + shift.x, y: y + shift.y });
}

/** Whether a node's box is seen at a point of the view. */
export const isAt = (node: Node, point: Point): boolean =>
  !isFlat(node.worldMatrix) && contains(node.box, pointOn(node, point));

/** All running nodes but those that are cut off at a point, the topmost first. */
function* nodesBelow(node: Node, point: Point): Generator<Node> {
  if (!node.isRunning || (node.clips && !isAt(node, point))) return;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const child = node.children[i];
    if (child) yield* nodesBelow(child, point);
  }
  yield node;
}

/** The running nodes at a point that care, the topmost first. */
function* nodesAt(root: Node, point: Point, cares: (node: Node) => boolean): Generator<Node> {
  for (const node of nodesBelow(root, point)) if (cares(node) && isAt(node, point)) yield node;
}

/** How far beside a button of the interface a finger comes down that reaches it. */
function distanceTo(button: Node, { x, y }: Point): number {
  const { x: left, y: bottom, width, height } = button.worldBounds;
  const across = Math.abs(x - left - width / 2);
  const up = Math.abs(y - bottom - height / 2);
  const isReached = across <= Math.max(fingertip, width) / 2 && up <= Math.max(fingertip, height) / 2;
  return isReached && width * height > 0
    ? Math.hypot(Math.max(0, across - width / 2), Math.max(0, up - height / 2))
    : Number.POSITIVE_INFINITY;
}

const takesTaps = ({ isButton, layer }: Node): boolean => isButton && layer === Layer.Interface;

const hearsTouches = (node: Node): boolean =>
  node.hears('touch-start') ||
  node.hears('touch-end') ||
  node.hears('touch-move') ||
  node.hears('touch-cancel');

const isAbove = (ancestor: Node, node: Node): boolean => {
  for (let above = node.parent; above; above = above.parent) if (above === ancestor) return true;
  return false;
};

/** Brings fingers and mouse to the nodes. Points are in the visible area, from its bottom left. */
export class Touches {
  private _fingers = new Map<number, Finger>();
  private waiting: (() => void)[] = [];
  private lastTap?: { target: Node | undefined; position: Point; time: number };

  constructor(private readonly root: Node) {}

  /** Whom a touch would reach first at this point. */
  targetAt(position: Point): Node | undefined {
    const [topmost] = nodesAt(this.root, position, hearsTouches);
    return topmost;
  }

  /** Keeps input that comes between frames for the start of the next one. */
  enqueue(input: () => void): void {
    this.waiting.push(input);
  }

  run(): void {
    forAll(this.waiting.splice(0), (input) => input());
  }

  /** The time is the touch's own: it may have waited for a late frame. */
  press(id: number, x: number, y: number, time = clock.steady()): void {
    if (this._fingers.has(id)) this.cancel(id);
    const position = { x, y };
    const finger: Finger = {
      id,
      start: position,
      previous: position,
      position,
      came: time,
      left: time,
      targets: [],
    };
    this._fingers.set(id, finger);
    if (this.isLate(position, time)) return;
    const way = new Way();
    const hit = [...nodesAt(this.root, position, hearsTouches)];
    const beside = this.buttonBeside(position, hit[0]);
    for (const target of beside ? [beside, ...hit] : hit) {
      if (!target.isRunning || finger.targets.some((other) => isAbove(target, other))) continue;
      finger.targets.push(target);
      const touch = new Touch('touch-start', finger, target, this._fingers);
      way.travel(touch);
      if (!touch.passesOn) break;
    }
  }

  /**
   * The small button nearest to a finger that has come down on no other one, and on nothing of the map. What lies below
   * the hit node is covered.
   */
  private buttonBeside(position: Point, hit: Node | undefined): Node | undefined {
    if (hit?.layer === Layer.Map) return undefined;
    for (let node = hit ?? null; node; node = node.parent) if (node.isButton) return undefined;
    let [nearest, least]: [Node | undefined, number] = [undefined, Number.POSITIVE_INFINITY];
    for (const node of nodesBelow(this.root, position)) {
      if (node === hit) break;
      const distance = takesTaps(node) ? distanceTo(node, position) : least;
      if (distance < least) [nearest, least] = [node, distance];
    }
    return nearest;
  }

  move(id: number, x: number, y: number): void {
    const finger = this._fingers.get(id);
    if (!finger) return;
    finger.previous = finger.position;
    finger.position = { x, y };
    this.tell(finger, () => 'touch-move');
  }

  lift(id: number, x: number, y: number, time = clock.steady()): void {
    const finger = this._fingers.get(id);
    if (!finger) return;
    finger.previous = finger.position;
    finger.position = { x, y };
    finger.left = time;
    this._fingers.delete(id);
    this.lastTap = { target: finger.targets[0], position: finger.position, time };
    const isOn = (target: Node): boolean =>
      isAt(target, finger.position) ||
      (takesTaps(target) && distanceTo(target, finger.position) < Number.POSITIVE_INFINITY);
    this.tell(finger, (target) => (isOn(target) ? 'touch-end' : 'touch-cancel'));
  }

  /** Whether this is the second of two quick taps, and the first has closed what both were meant for. */
  private isLate({ x, y }: Point, time: number): boolean {
    if (!this.lastTap) return false;
    const { target, position, time: before } = this.lastTap;
    const isClosed = target?.isValid && !target.isRunning;
    const distance = Math.hypot(x - position.x, y - position.y);
    return !!isClosed && distance < doubleTap.distance && time - before < doubleTap.time;
  }

  cancel(id: number, time = clock.steady()): void {
    const finger = this._fingers.get(id);
    if (!finger) return;
    finger.left = time;
    this._fingers.delete(id);
    this.tell(finger, () => 'touch-cancel');
  }

  private tell(finger: Finger, typeFor: (target: Node) => TouchType): void {
    const way = new Way();
    for (const target of finger.targets) {
      // Someone on the way may have taken the touch over.
      if (!target.isRunning || !finger.targets.includes(target)) continue;
      way.travel(new Touch(typeFor(target), finger, target, this._fingers));
    }
  }

  wheel(x: number, y: number, scrollX: number, scrollY: number): void {
    const position = { x, y };
    for (const target of nodesAt(this.root, position, (node) => node.hears('wheel') || hearsTouches(node))) {
      new Way().travel(new Wheel(position, target, scrollX, scrollY));
      return;
    }
  }
}
