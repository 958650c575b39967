/*
 * Builds the node of one debug cell, a translucent square with a small label, named as GridUI's
 * parts are.
 */
import { has, node, prefab, Sprite } from '#engine';
import { label } from '#kit';
import { GridUI } from './GridUI';

export const gridUI = prefab('gameres/restaurant', 'prefabs/gridUI', () =>
  node(
    'gridUI',
    { opacity: 150 },
    has(GridUI),
    node('colorRect', {}, has(Sprite, { source: 'theme/small_plain' })),
    label('lblShow', { style: 'count', fontSize: 14 }),
  ),
);
