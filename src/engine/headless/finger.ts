import { engine } from '#engine/core/engine';

/** A finger taps a place of the visible area; a frame passes. */
export function tap({ x, y }: { x: number; y: number }): void {
  engine.touches.press(1, x, y);
  engine.touches.lift(1, x, y);
  engine.tick();
}
