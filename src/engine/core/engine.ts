import { clock } from './clock';
import { startAll } from './component';
import { Emitter } from './emitter';
import { tellFaults } from './faults';
import { doAll, forAll } from './forAll';
import { FrameGate } from './frames';
import type { Rect } from './geometry';
import { Node } from './node';
import { scheduler } from './scheduler';
import { type Renderer, stage } from './stage';
import { Touches } from './touch';
import { tweens } from './tween';
import { updates } from './updates';
import { view } from './view';

export interface EngineEvents {
  /** The game went to the background, or came back. */
  hide: undefined;
  show: undefined;
  /** The visible area has another size. */
  resize: undefined;
  /** A file of the running game is gone: its server has a newer one. */
  outdated: undefined;
}

/** Whoever waits until everything is to be seen. */
interface Viewer {
  /** Seconds until it waits no longer. */
  left: number;
  then: () => void;
}

/** The one running game: its stage, its frames and its input. */
export class Engine {
  /** All running nodes hang on this one; its origin is the bottom left of the visible area. */
  readonly root = new Node('stage', view.width, view.height);
  readonly touches = new Touches(this.root);
  readonly events = new Emitter<EngineEvents>();
  readonly frames = new FrameGate();
  private viewers: Viewer[] = [];

  constructor() {
    this.root.anchor(0, 0);
    this.root.becomeStage();
  }

  /** Number of the frame that runs or has run last. */
  get frame(): number {
    return stage.frame;
  }

  /** From now on what runs is drawn. */
  useRenderer(renderer: Renderer): void {
    stage.renderer = renderer;
    const show = (node: Node): void => {
      if (!node.isRunning) return;
      renderer.appear(node);
      for (const child of node.children) show(child);
    };
    show(this.root);
  }

  /** Moves the game on by one frame. An error in the game's code doesn't keep the rest from it: it is thrown at the end. */
  tick(seconds = 1 / 60): void {
    stage.frame += 1;
    stage.running = true;
    doAll(
      () => clock.advance(seconds * 1000),
      () => this.touches.run(),
      startAll,
      () => updates.run(seconds),
      () => scheduler.run(seconds),
      () => tweens.run(seconds),
      () => {
        stage.running = false;
        for (const node of stage.removed.splice(0)) stage.renderer?.forget(node);
        stage.renderer?.draw(stage.changed.splice(0));
      },
      () => this.tellViewers(seconds),
      tellFaults,
    );
  }

  /** Calls back after the first frame in which nothing to be seen lacked its picture, or after so many seconds. */
  whenComplete(limit: number, then: () => void): void {
    this.viewers.push({ left: limit, then });
  }

  private tellViewers(seconds: number): void {
    const isComplete = stage.renderer?.isComplete ?? true;
    const waiting = this.viewers.splice(0);
    for (const viewer of waiting) viewer.left -= seconds;
    const isDone = ({ left }: Viewer): boolean => isComplete || left <= 0;
    this.viewers = waiting.filter((viewer) => !isDone(viewer));
    forAll(waiting.filter(isDone), ({ then }) => then());
  }

  /** Frame by frame through so many seconds, for tests and for runs faster than life. */
  run(seconds: number, frame = 1 / 60): void {
    for (let left = seconds; left > 1e-9; left -= frame) this.tick(Math.min(frame, left));
  }

  resize(height: number, safe: Rect = { x: 0, y: 0, width: view.width, height }): void {
    view.height = height;
    view.safe = safe;
    this.root.resize(view.width, height);
    this.events.emit('resize', undefined);
  }
}

export const engine = new Engine();
