/*
 * Builds the prefabs of the plots and the glitter that the staying kinds share. Those kinds go
 * through plot() and differ in height, component and extra nodes. The animal has a layout of its
 * own, with a node for its animation and no signs of a lock. The names of the nodes match the part
 * fields of the components.
 */
import { type Content, has, type NodeDescription, node, prefab, Sprite } from '#engine';
import { atlas, bundle, moving, ripe, yard } from '#game/maps/outdoor/views/land';
import { tapArea } from '#game/maps/views/tapArea';
import { bar, label, picture } from '#kit';
import { PbMapBlock_C } from './PbMapBlock_C';
import { PbMapBlock_R } from './PbMapBlock_R';
import { PbMapBlock_S } from './PbMapBlock_S';
import { PbMapBlock_T } from './PbMapBlock_T';

/**
 * The sparks fade on separate curves: the first starts dark while the second starts bright, so
 * they don't all flash together.
 */
const pbAnimHarvest = prefab(bundle, 'prefabs/PbAnimHarvest', () =>
  node(
    'PbAnimHarvest',
    {},
    moving(1.2, 'opacity', { one: [0, 255], two: [255, 0], three: [60, 255] }),
    picture('one', 'theme/spark', { x: -34, y: 14, scale: 0.5 }),
    picture('two', 'theme/spark', { x: 30, y: 26, scale: 0.6 }),
    picture('three', 'theme/spark', { x: 4, y: -6, scale: 0.4 }),
  ),
);

/**
 * A plot that stays: its signs while it is locked, what belongs to its kind, and the crop. `top`: how high that grows.
 * Higher up the bar would seem to belong to the plot behind.
 */
const plot = (name: string, top: number, ...contents: Content[]): NodeDescription =>
  node(
    name,
    {},
    yard('nStates0', 'plot_closed'),
    yard('nStates1', 'plot_ready'),
    yard('nStates2', 'plot_stars'),
    ...contents,
    node('sprCrop', {}, has(Sprite, { natural: true })),
    bar('sprProgress', { y: top / 2, size: [92, 18] }),
    node('spineHarvest', { y: top / 2 }),
    ripe({ y: top }),
    label('txtStar', { y: 19, style: 'count', fontSize: 18 }),
    label('txtDbGridID', { style: 'count', fontSize: 16 }),
    tapArea('btnClick', { y: top / 2 - 14, size: [104, top + 30] }),
  );

/**
 * With a top of 56 the bar and the glitter sit at 28 and the basket at 56, and the tap area is 86
 * high around 14. A tree's 136 gives 68, 136, and 166 around 54. The tap area's lower edge is at
 * -29 each time, so a larger top extends it upwards only.
 */
export const blockPrefabs = [
  prefab(bundle, 'prefabs/PbMapBlock_C', () =>
    plot('PbMapBlock_C', 56, has(PbMapBlock_C, { pbAnimHarvest })),
  ),
  prefab(bundle, 'prefabs/PbMapBlock_R', () =>
    plot('PbMapBlock_R', 84, has(PbMapBlock_R, { pbAnimHarvest }), yard('nRatton', 'trellis')),
  ),
  prefab(bundle, 'prefabs/PbMapBlock_T', () =>
    plot(
      'PbMapBlock_T',
      136,
      has(PbMapBlock_T, { pbAnimHarvest, atlasPublic: atlas('land') }),
      node('sprTreeKeng', {}, has(Sprite, { natural: true })),
      node('sprTree', {}, has(Sprite, { natural: true })),
    ),
  ),
  prefab(bundle, 'prefabs/PbMapBlock_S', () =>
    node(
      'PbMapBlock_S',
      {},
      has(PbMapBlock_S),
      node('spineNode'),
      bar('sprProgress', { y: 48, size: [80, 16] }),
      ripe({ y: 96 }),
      tapArea('btnClick', { y: 40, size: [116, 100] }),
    ),
  ),
];
