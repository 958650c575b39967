/*
 * Ties the engine to a browser page: it sizes a frame and its canvas to the window, drives the
 * engine from animation frames and passes pointer and wheel input on. Sizes and positions are
 * converted from CSS pixels to view units, with y growing upwards from the bottom edge. The
 * renderer has to be started before anything is fitted or drawn.
 */
import { engine } from '../core/engine';
import type { Point } from '../core/geometry';
import { highestView, lowestView, view, viewHeightFor } from '../core/view';
import { WebRenderer } from './renderer';

/** The game's place in the page: as large as the window allows, upright also on a wide screen. */
export class GameWindow {
  readonly canvas = document.createElement('canvas');
  readonly renderer = new WebRenderer();

  constructor(readonly frame: HTMLElement) {
    frame.append(this.canvas);
    Object.assign(this.canvas.style, {
      display: 'block',
      width: '100%',
      height: '100%',
      touchAction: 'none',
    });
  }

  async start(): Promise<void> {
    await this.renderer.start(this.canvas);
    this.#fit();
    window.addEventListener('resize', () => this.#fit());
    this.#listen();
    engine.useRenderer(this.renderer);
    document.addEventListener('visibilitychange', () => {
      engine.events.emit(document.hidden ? 'hide' : 'show', undefined);
    });
    // The next frame is requested first, so an error thrown in a tick doesn't end the loop. Where
    // no time is to be played, the tick is left out.
    const turn = (now: number): void => {
      requestAnimationFrame(turn);
      const seconds = engine.frames.pass(now);
      if (seconds > 0) engine.tick(seconds);
    };
    requestAnimationFrame(turn);
  }

  #fit(): void {
    const { innerWidth, innerHeight } = window;
    // A wide window limits the width by its height: if the view were 720 wide and lowestView 1080,
    // a window 900 high would give 600 pixels. The next line cuts off height beyond highestView.
    const width = Math.min(innerWidth, (innerHeight * view.width) / lowestView);
    const height = Math.min(innerHeight, (width * highestView) / view.width);
    Object.assign(this.frame.style, { width: `${width}px`, height: `${height}px` });
    const sharpness = Math.min(window.devicePixelRatio || 1, 2);
    const unitsHigh = viewHeightFor(width, height);
    const pixelsWide = Math.round(width * sharpness);
    // Derived from the rounded width, not from the height, so that a unit has the same number of
    // pixels both ways.
    this.renderer.resize(pixelsWide, Math.round((pixelsWide * unitsHigh) / view.width));
    engine.resize(unitsHigh, this.#safeArea(unitsHigh, width));
  }

  /** The part that no notch covers, from the style that the page gives the frame's paddings. */
  #safeArea(unitsHigh: number, width: number) {
    const style = getComputedStyle(this.frame);
    const scale = view.width / width;
    // A missing or unreadable value parses to NaN and counts as 0.
    const read = (side: string): number =>
      Number.parseFloat(style.getPropertyValue(`--safe-${side}`)) * scale || 0;
    const [left, right, top, bottom] = ['left', 'right', 'top', 'bottom'].map(read) as [
      number,
      number,
      number,
      number,
    ];
    return { x: left, y: bottom, width: view.width - left - right, height: unitsHigh - top - bottom };
  }

  /**
   * The box is measured anew for each event, as the frame may have moved or changed its size.
   */
  #pointOf(event: MouseEvent): Point {
    const box = this.canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - box.left) * view.width) / box.width,
      y: ((box.bottom - event.clientY) * view.height) / box.height,
    };
  }

  /** Input waits for the next frame, so that everything in the game happens in frames. */
  #listen(): void {
    const { canvas } = this;
    const { touches } = engine;
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button > 0) return;
      // Moves and the lift still arrive here when the pointer leaves the canvas.
      canvas.setPointerCapture(event.pointerId);
      const { x, y } = this.#pointOf(event);
      touches.enqueue(() => touches.press(event.pointerId, x, y));
    });
    canvas.addEventListener('pointermove', (event) => {
      const { x, y } = this.#pointOf(event);
      touches.enqueue(() => touches.move(event.pointerId, x, y));
    });
    canvas.addEventListener('pointerup', (event) => {
      const { x, y } = this.#pointOf(event);
      touches.enqueue(() => touches.lift(event.pointerId, x, y));
    });
    canvas.addEventListener('pointercancel', (event) => {
      touches.enqueue(() => touches.cancel(event.pointerId));
    });
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        const { x, y } = this.#pointOf(event);
        const { deltaX, deltaY } = event;
        // The browser's deltaY grows downwards, the game's y upwards, hence the sign; deltaX is
        // turned round too.
        touches.enqueue(() => touches.wheel(x, y, -deltaX, -deltaY));
      },
      { passive: false },
    );
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }
}
