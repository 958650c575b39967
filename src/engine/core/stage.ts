import type { Node } from './node';

/** What a node tells its picture on the screen. */
export const Change = {
  Place: 1,
  /** Scale, rotation or opacity. */
  Pose: 2,
  /** Size, or the looks of a component that draws. */
  Look: 4,
  /** Order or number of children. */
  Order: 8,
  /** The camera that draws it. */
  Layer: 16,
  /** An animation has gone on, and nothing else. */
  Motion: 32,
} as const;

/** Draws the running nodes. Without one (in Node.js) everything works the same, unseen. */
export interface Renderer {
  /** The node runs from now on: it gets a view unless it has one. */
  appear(node: Node): void;
  disappear(node: Node): void;
  /** The node is gone for good. */
  forget(node: Node): void;
  /** Takes over the changes, clears each node's flags and draws a frame. What changes meanwhile counts for the next. */
  draw(changed: readonly Node[]): void;
  /** Whether nothing that the last frame was to show lacked its picture. */
  readonly isComplete: boolean;
}

/** What nodes and components share with the engine's loop. Game code talks to `engine` instead. */
export const stage = {
  renderer: undefined as Renderer | undefined,
  changed: [] as Node[],
  /** Destroyed in this frame; their views go at its end. */
  removed: [] as Node[],
  /** Number of the frame being run, for what starts in one frame and first counts in the next. */
  frame: 0,
  running: false,
};

/** The frame in which something that starts now must not count yet. */
export const birthFrame = (): number => (stage.running ? stage.frame : -1);
