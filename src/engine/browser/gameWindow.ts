import { engine } from '#engine/core/engine';
import type { Point } from '#engine/core/geometry';
import { highestView, lowestView, view, viewHeightFor } from '#engine/core/view';
import { EditBox } from '#engine/widgets/editBox';
import { WebRenderer } from './renderer';
import { WebKeyboard } from './webKeyboard';

/** Finer pictures than these, counted across, cost more than they show. */
const mostPixels = 1440;

const wheelLine = 32;

/** The game's place in the page: as large as the window allows, upright also on a wide screen. */
export class GameWindow {
  readonly canvas = document.createElement('canvas');
  readonly renderer = new WebRenderer();

  constructor(
    readonly frame: HTMLElement,
    /** What the page shows in the frame is seen until the game draws over it. */
    private readonly isClear = false,
  ) {
    frame.append(this.canvas);
    Object.assign(this.canvas.style, {
      display: 'block',
      width: '100%',
      height: '100%',
      touchAction: 'none',
    });
  }

  async start(): Promise<void> {
    await this.renderer.start(this.canvas, this.isClear);
    this.fit();
    window.addEventListener('resize', () => this.fit());
    const keyboard = new WebKeyboard(this.frame);
    EditBox.keyboard = keyboard;
    this.listen(keyboard);
    engine.useRenderer(this.renderer);
    document.addEventListener('visibilitychange', () => {
      engine.events.emit(document.hidden ? 'hide' : 'show', undefined);
    });
    const turn = (now: number): void => {
      requestAnimationFrame(turn);
      const seconds = engine.frames.pass(now);
      if (seconds > 0) engine.tick(seconds);
    };
    requestAnimationFrame(turn);
  }

  private fit(): void {
    const { innerWidth, innerHeight, devicePixelRatio } = window;
    // Whole pixels of the screen, so that nothing is blurred on its way there.
    const whole = (length: number): number => Math.floor(length * devicePixelRatio) / devicePixelRatio;
    const width = whole(Math.min(innerWidth, (innerHeight * view.width) / lowestView));
    const height = whole(Math.min(innerHeight, (width * highestView) / view.width));
    Object.assign(this.frame.style, { width: `${width}px`, height: `${height}px` });
    // What the page lays over the game measures in the game's units.
    this.frame.style.setProperty('--unit', `${width / view.width}px`);
    const sharpness = Math.min(devicePixelRatio, mostPixels / width);
    this.renderer.resize(Math.round(width * sharpness), Math.round(height * sharpness));
    const unitsHigh = viewHeightFor(width, height);
    engine.resize(unitsHigh, this.safeArea(unitsHigh, width));
  }

  /** The part that no notch covers, from the style that the page gives the frame's paddings. */
  private safeArea(unitsHigh: number, width: number) {
    const style = getComputedStyle(this.frame);
    const scale = view.width / width;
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

  private pointOf(event: MouseEvent): Point {
    const box = this.canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - box.left) * view.width) / box.width,
      y: ((box.bottom - event.clientY) * view.height) / box.height,
    };
  }

  /** Input waits for the next frame, so that everything in the game happens in frames. */
  private listen(keyboard: WebKeyboard): void {
    const { canvas } = this;
    const { touches } = engine;
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button > 0) return;
      canvas.setPointerCapture(event.pointerId);
      const { x, y } = this.pointOf(event);
      keyboard.press({ x, y });
      touches.enqueue(() => touches.press(event.pointerId, x, y, event.timeStamp));
    });
    canvas.addEventListener('pointermove', (event) => {
      const { x, y } = this.pointOf(event);
      touches.enqueue(() => touches.move(event.pointerId, x, y));
    });
    canvas.addEventListener('pointerup', (event) => {
      const { x, y } = this.pointOf(event);
      touches.enqueue(() => touches.lift(event.pointerId, x, y, event.timeStamp));
      keyboard.lift({ x, y });
    });
    // The browser would make a click of it, which takes the focus from the text field again.
    canvas.addEventListener('touchend', (event) => event.preventDefault());
    canvas.addEventListener('pointercancel', (event) => {
      touches.enqueue(() => touches.cancel(event.pointerId, event.timeStamp));
    });
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        const { x, y } = this.pointOf(event);
        // Some browsers count in lines.
        const step = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? wheelLine : 1;
        touches.enqueue(() => touches.wheel(x, y, -event.deltaX * step, -event.deltaY * step));
      },
      { passive: false },
    );
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }
}
