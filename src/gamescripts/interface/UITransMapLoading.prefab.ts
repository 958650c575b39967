/*
 * Builds the map curtain as a full-screen grove with a logo and the green bar whose fill
 * UITransMapLoading sets in update.
 */
import { has, node, prefab } from '#engine';
import { bar, FillScreen, grove, picture } from '#kit';
import { UITransMapLoading } from './UITransMapLoading';

prefab('gameres/public', 'prefabs/UITransMapLoading', () =>
  node(
    'UITransMapLoading',
    {},
    has(FillScreen),
    has(UITransMapLoading, { uiZindex: 8 }),
    grove(),
    picture('', 'theme/logo', { y: 120 }),
    bar('bar', { y: -140, size: [420, 40], color: 'green' }),
  ),
);
