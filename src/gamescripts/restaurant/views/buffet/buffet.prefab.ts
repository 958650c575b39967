/*
 * Builds the node trees for the buffet's belt, which BuffetUI drives, and for a single seat,
 * driven by BuffetTableUI. The views find their nodes by name, so a node and its field must be
 * renamed together.
 */
import { belt, footOf } from '#content/layout/furniture';
import { has, node, prefab } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { pictured, plant, thing } from '#game/restaurant/views/figure';
import { TrashCleanBtnUI } from '#game/restaurant/views/TrashCleanBtnUI';
import { picture } from '#kit';
import { BuffetTableUI } from './BuffetTableUI';
import { BuffetUI } from './BuffetUI';

const feed = belt.feed.point;

/**
 * BuffetUI walks the children of dishPoint by index, so the order of belt.places is the route of
 * the plates. tableFoodNode stays empty here because born fills it only while it has no children.
 */
export const buffet = pictured(
  'BuffetUI',
  BuffetUI,
  picture('', 'restaurant/tables/belt_feed', {
    x: feed.x,
    y: feed.y - footOf(belt.feed.size),
    anchor: [0.5, 0],
  }),
  node('dishPoint', {}, ...belt.places.map((place) => node('', place))),
  node('bornFoodPoint', belt.newDish),
  node('arriveFoodNode', belt.dishJoins),
  node('driftNode'),
  node('tableFoodNode'),
  node('cleanBtn', { x: -150, y: 60, active: false }, has(TrashCleanBtnUI), node('showPlace')),
);

export const buffetSeat = prefab('gameres/restaurant', 'prefabs/BuffetTableUI', () =>
  thing(
    'BuffetTableUI',
    BuffetTableUI,
    node('ground', {}, plant('showPlant', { y: -footOf([50, 50]), anchor: [0.5, 0] })),
    tapArea('pickMoneyBtn', { size: [70, 70] }, 4),
  ),
);
