import { shiftOf } from './camera';
import { contains, type Point } from './geometry';
import type { Node, NodeEvents } from './node';

type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

interface Finger {
  id: number;
  start: Point;
  previous: Point;
  position: Point;
  /** The nodes that follow this touch, the topmost first. */
  claims: Claim[];
}

interface Claim {
  target: Node;
}

/** What travels from the stage down to the touched node and up again. */
class Travelling {
  #stopped = false;

  /** Positions are in the interface: from the bottom left of the visible area. */
  constructor(
    readonly position: Point,
    readonly target: Node,
  ) {}

  /** Nobody further on the way hears of it. */
  stop(): void {
    this.#stopped = true;
  }

  get isStopped(): boolean {
    return this.#stopped;
  }
}

export class Touch extends Travelling {
  /** Set by a listener of the start: the nodes drawn below receive this touch too, to its end. */
  passesOn = false;

  constructor(
    readonly type: TouchType,
    private readonly finger: Finger,
    private readonly claim: Claim,
    private readonly fingers: ReadonlyMap<number, Finger>,
    /** A cancel that a scrolling ancestor made up, since the finger scrolls now. */
    readonly isMadeUp = false,
  ) {
    super(finger.position, claim.target);
  }

  get id(): number {
    return this.finger.id;
  }

  get start(): Point {
    return this.finger.start;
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

  /** The rest of the touch belongs to this node; the one that had it hears a made-up cancel. */
  takeOver(node: Node): void {
    if (this.claim.target === node) return;
    const cancel = new Touch('touch-cancel', this.finger, { target: this.claim.target }, this.fingers, true);
    this.claim.target = node;
    travel('touch-cancel', cancel);
  }
}

export class Wheel extends Travelling {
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

function travel<K extends TouchType | 'wheel'>(type: K, event: NodeEvents[K]): void {
  const way: Node[] = [];
  for (let node: Node | null = event.target; node; node = node.parent) way.push(node);
  for (let i = way.length - 1; i >= 0 && !event.isStopped; i--) way[i]!.emit(type, event, 'down');
  for (let i = 0; i < way.length && !event.isStopped; i++) way[i]!.emit(type, event);
}

/** Whether a node's box is seen at a point of the view. */
export function isAt(node: Node, point: Point): boolean {
  const shift = shiftOf(node.layer);
  return contains(node.box, node.toLocal({ x: point.x + shift.x, y: point.y + shift.y }));
}

/** The running nodes at a point that care, the topmost first. */
function* nodesAt(node: Node, point: Point, cares: (node: Node) => boolean): Generator<Node> {
  if (!node.isRunning || (node.clips && !isAt(node, point))) return;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const child = node.children[i];
    if (child) yield* nodesAt(child, point, cares);
  }
  if (cares(node) && isAt(node, point)) yield node;
}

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
  #fingers = new Map<number, Finger>();
  #waiting: (() => void)[] = [];

  constructor(private readonly root: Node) {}

  /** Keeps input that comes between frames for the start of the next one. */
  enqueue(input: () => void): void {
    this.#waiting.push(input);
  }

  run(): void {
    for (const input of this.#waiting.splice(0)) input();
  }

  press(id: number, x: number, y: number): void {
    if (this.#fingers.has(id)) this.cancel(id);
    const position = { x, y };
    const finger: Finger = { id, start: position, previous: position, position, claims: [] };
    this.#fingers.set(id, finger);
    for (const target of [...nodesAt(this.root, position, hearsTouches)]) {
      if (!target.isRunning || finger.claims.some((claim) => isAbove(target, claim.target))) continue;
      const claim = { target };
      finger.claims.push(claim);
      const touch = new Touch('touch-start', finger, claim, this.#fingers);
      travel('touch-start', touch);
      if (!touch.passesOn) break;
    }
  }

  move(id: number, x: number, y: number): void {
    const finger = this.#fingers.get(id);
    if (!finger) return;
    finger.previous = finger.position;
    finger.position = { x, y };
    this.#tell(finger, () => 'touch-move');
  }

  lift(id: number, x: number, y: number): void {
    const finger = this.#fingers.get(id);
    if (!finger) return;
    finger.previous = finger.position;
    finger.position = { x, y };
    this.#fingers.delete(id);
    this.#tell(finger, (target) => (isAt(target, finger.position) ? 'touch-end' : 'touch-cancel'));
  }

  cancel(id: number): void {
    const finger = this.#fingers.get(id);
    if (!finger) return;
    this.#fingers.delete(id);
    this.#tell(finger, () => 'touch-cancel');
  }

  #tell(finger: Finger, typeFor: (target: Node) => TouchType): void {
    for (const claim of [...finger.claims]) {
      if (!claim.target.isRunning) continue;
      const type = typeFor(claim.target);
      travel(type, new Touch(type, finger, claim, this.#fingers));
    }
  }

  wheel(x: number, y: number, scrollX: number, scrollY: number): void {
    const position = { x, y };
    for (const target of nodesAt(this.root, position, (node) => node.hears('wheel') || hearsTouches(node))) {
      travel('wheel', new Wheel(position, target, scrollX, scrollY));
      return;
    }
  }
}
