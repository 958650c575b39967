import { clamp, type Rect } from './geometry';

/** The visible area. It is always 720 wide; its height follows the window. */
export const view = {
  width: 720,
  height: 1280,
  /** What no notch or rounded corner covers. */
  safe: { x: 0, y: 0, width: 720, height: 1280 } as Rect,
};

export const lowestView = 1280;
export const highestView = 1600;

/**
 * The height of the visible area in a window of this shape. Rounded down, it would leave a bright line above all that
 * covers it.
 */
export const viewHeightFor = (windowWidth: number, windowHeight: number): number =>
  Math.ceil(clamp((view.width * windowHeight) / windowWidth, lowestView, highestView));
