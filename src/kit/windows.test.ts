/*
 * Builds a popup and a sheet without a display, then taps on and beside the paper to see which
 * taps reach the backdrop's `close`.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { BaseNode } from '#cfw/BaseNode';
import { build, engine, useServices, view } from '#engine';
import { tap } from '#engine/headless/finger';
import { headlessServices } from '#engine/headless/headless';
import { popup, sheet } from '#kit';
import { useScreens } from '#tests/support/openScreen';

class Paper extends BaseNode {
  readonly close = vi.fn();
  override initialize(): void {
    this.setSplashClick('close');
  }
}

beforeAll(() => useScreens('kit'));
beforeEach(() => {
  useServices(headlessServices());
  // The root outlives a case; a window left there could catch the next one's taps.
  engine.root.clearChildren();
});

it.each([
  ['popup', () => popup(Paper, { size: [400, 400] })],
  ['sheet', () => sheet(Paper, { top: 200 })],
])('a tap on the paper of a %s goes nowhere, one beside it to the backdrop', (_, describe) => {
  const root = build(describe());
  root.place(view.width / 2, view.height / 2);
  engine.root.append(root);
  const window = root.get(Paper)!;
  window.setupUi();
  engine.tick();
  tap({ x: view.width / 2, y: view.height / 2 });
  expect(window.close).not.toHaveBeenCalled();
  // The upper left corner, 20 below the top edge: the sheet begins at 200, and the popup reaches
  // only 200 from the centre.
  tap({ x: 20, y: view.height - 20 });
  expect(window.close).toHaveBeenCalledOnce();
});
