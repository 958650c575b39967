import { has, node, prefab, Sprite } from '#engine';
import { MapEditCom } from '#game/maps/debug/MapEditCom';
import { PbMapBgLayer } from '#game/maps/PbMapBgLayer';
import { itemLayerMgr } from './itemLayerMgr';
import { UIRestaurantLayer } from './UIRestaurantLayer';

/** The root lies at the map's top left corner, and so does everything in it. */
prefab('gameres/restaurant', 'prefabs/UIRestaurantLayer', () =>
  node(
    'UIRestaurantLayer',
    {},
    has(UIRestaurantLayer),
    node(
      'bgLayer',
      {},
      has(PbMapBgLayer),
      node('sketch', { anchor: [0, 1] }, has(Sprite, { source: 'a_room_images/sketch' })),
    ),
    node('ground'),
    node('nodeLayer', {}, has(itemLayerMgr)),
    node('sky'),
    node('cells', {}, has(MapEditCom)),
  ),
);
