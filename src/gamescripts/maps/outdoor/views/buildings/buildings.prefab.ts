/*
 * Describes the node trees of the store and the workshop, each with its view class, its tap area
 * and small signs that bob without end.
 */
import { has, node, prefab, Sprite } from '#engine';
import { atlas, bundle, moving, yard } from '#game/maps/outdoor/views/land';
import { tapArea } from '#game/maps/views/tapArea';
import { PbFactory } from './PbFactory';
import { PbMapWarehouse } from './PbMapWarehouse';

/**
 * The bobbing belongs to the parent and names the child it moves: `smallicon` goes from y 0 to 6
 * at 1.2 seconds and back to 0 at 2.4. The parent's own y, such as 210 for `marks`, stays
 * untouched.
 */
export const buildingPrefabs = [
  prefab(bundle, 'prefabs/PbMapWarehouse', () =>
    node(
      'PbMapWarehouse',
      {},
      has(PbMapWarehouse, { atlas: atlas('land') }),
      node('icon', {}, has(Sprite, { natural: true })),
      node(
        'sign',
        {},
        moving(2.4, 'y', { smallicon: [0, 6] }),
        node('smallicon', {}, has(Sprite, { natural: true })),
      ),
      tapArea('clickRect', { y: -2, size: [280, 240] }),
    ),
  ),
  prefab(bundle, 'prefabs/PbFactory', () =>
    node(
      'PbFactory',
      {},
      has(PbFactory),
      node('spineNode'),
      node(
        'marks',
        { y: 210 },
        moving(2.4, 'y', { nRedDot: [0, 6], nChuizi: [0, 6] }),
        yard('nRedDot', 'lacking'),
        yard('nChuizi', 'hammer'),
      ),
      tapArea('clickRect', { y: 70, size: [230, 230] }),
    ),
  ),
];
