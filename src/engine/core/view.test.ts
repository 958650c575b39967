/*
 * Checks that the view, scaled to the window's width, reaches the window's full height.
 */
import { expect, it } from 'vitest';
import { view, viewHeightFor } from './view';

it.each([
  [390, 797],
  [390, 844],
  [412, 915],
])('leaves no line of a window of %i by %i uncovered', (width, height) => {
  expect((viewHeightFor(width, height) * width) / view.width).toBeGreaterThanOrEqual(height);
});
