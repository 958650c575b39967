/*
 * Plays a clip that names a figure through ClipPlayer and follows the effect on the FigurePlayer
 * of the same node, with assets served from memory.
 */
import { expect, test } from 'vitest';
import { assets } from '#engine/assets/assets';
import { Node } from '#engine/core/node';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { ClipPlayer } from '#engine/visuals/clipPlayer';
import { FigurePlayer } from '#engine/visuals/figurePlayer';

const figure = {
  size: [10, 10],
  pictures: [],
  bones: [{ x: 0, y: 0 }],
  views: { all: [] },
  animations: { idle: { view: 'all', seconds: 1, bones: {} }, walk: { view: 'all', seconds: 1, bones: {} } },
};

test('a clip can play a figure, which stands still while the clip does', async () => {
  assets.useSource(new FakeAssets().add('figure', 'resources:hen', figure));
  assets.loadBundle('resources', () => {});
  // The manifest comes through a promise, so the bundle needs this turn before the clip plays.
  await settled();
  const player = new Node('hen').add(ClipPlayer);
  player.clips = [{ name: 'hen_walk', length: 1, loop: true, figure: { path: 'hen', animation: 'walk' } }];
  player.play('hen_walk');
  // The test never adds this component itself; it is there once the clip plays.
  const shown = player.node.get(FigurePlayer)!;
  await settled();
  expect(shown.animation).toBe('walk');
  player.pause();
  expect(shown.speed).toBe(0);
  player.resume();
  expect(shown.speed).toBe(1);
});
