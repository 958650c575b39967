import { has, node, prefab } from '#engine';
import { picture } from '#kit';
import { BuffetDishUI } from './BuffetDishUI';

/** One of the plates that ride around the buffet. */
export const plate = prefab('gameres/restaurant', 'prefabs/BuffetDishUI', () =>
  node(
    'BuffetDishUI',
    {},
    has(BuffetDishUI),
    picture('', 'restaurant/tables/belt_plate'),
    node('dishNode', { y: 12, active: false }),
  ),
);
