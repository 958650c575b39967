/*
 * Checks that the close button works in each of the three window frames, with real built assets
 * and a headless engine.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets, Button, engine, prefab } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { popup, screen, sheet } from '#kit';
import { builtContent } from '#tests/support/content';
import { loadBundle } from '#tests/support/load';
import { BaseTipNode } from './BaseTipNode';

class UINotes extends BaseTipNode {}

beforeAll(async () => {
  // The source has to be set before the bundle is loaded from it.
  assets.useSource(new DiskAssets(`${await builtContent('popups')}/bundles`, {}));
  await loadBundle('resources');
});
beforeEach(() => {
  // Removes the window of the case before.
  engine.root.clearChildren();
  vi.spyOn(GameAudioMgr, 'playClick').mockReturnValue();
});

it.each([
  ['popup', () => popup(UINotes, { size: [400, 400] })],
  ['sheet', () => sheet(UINotes, { height: 400 })],
  ['screen', () => screen(UINotes, {})],
] as const)('the close button of a %s closes it', (frame, describe) => {
  const root = prefab('notes', frame, describe).create();
  engine.root.append(root);
  root.get(UINotes)!.setupUi();
  // Runs half a second in steps of a thirtieth. That must outlast the 0.3 seconds in which
  // `clickBlank` ignores taps, or the window would stay active.
  engine.run(0.5, 1 / 30);
  const close = root.getAll(Button).find(({ node }) => node.name === 'icon_gb')!;
  close.tap();
  expect(root.active).toBe(false);
});
