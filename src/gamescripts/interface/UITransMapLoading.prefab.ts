import { has, node, prefab, Sprite } from '#engine';
import { bar, FillScreen, picture } from '#kit';
import { UITransMapLoading } from './UITransMapLoading';

prefab('gameres/public', 'prefabs/UITransMapLoading', () =>
  node(
    'UITransMapLoading',
    {},
    has(FillScreen),
    has(UITransMapLoading, { uiZindex: 8 }),
    node('', {}, has(FillScreen), has(Sprite, { source: 'theme/grove', mode: 'tiled' })),
    picture('', 'theme/logo', { y: 120 }),
    bar('bar', { y: -140, size: [420, 40], color: 'green' }),
  ),
);
