import { expect, test, vi } from 'vitest';
import { assets } from '../assets/assets';
import type { AssetSource } from '../assets/bundle';
import { Node } from '../core/node';
import { ClipPlayer } from '../visuals/clipPlayer';
import { FigurePlayer } from '../visuals/figurePlayer';

const figure = {
  size: [10, 10],
  pictures: [],
  bones: [{ x: 0, y: 0 }],
  views: { all: [] },
  animations: { idle: { view: 'all', seconds: 1, bones: {} }, walk: { view: 'all', seconds: 1, bones: {} } },
};

const source: AssetSource = {
  manifest: async () => ({ assets: [{ type: 'figure', path: 'hen', file: 'hen.json' }], sheets: [] }),
  code: async () => {},
  json: async () => figure,
  sheet: async () => {},
  url: (_bundle, file) => file,
};

test('a clip can play a figure, which stands still while the clip does', async () => {
  assets.useSource(source);
  await new Promise<void>((resolve) => assets.loadBundle('resources', () => resolve()));
  const player = new Node('hen').add(ClipPlayer);
  player.clips = [{ name: 'hen_walk', length: 1, loop: true, figure: { path: 'hen', animation: 'walk' } }];
  player.play('hen_walk');
  const shown = player.node.get(FigurePlayer)!;
  await vi.waitFor(() => expect(shown.animation).toBe('walk'));
  player.pause();
  expect(shown.speed).toBe(0);
  player.resume();
  expect(shown.speed).toBe(1);
});
