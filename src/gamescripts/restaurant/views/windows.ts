/*
 * Declares the window record of the restaurant layer; the layer import is type-only, so it loads
 * no code.
 */
import { windowRecord } from '#cfw/windowRecord';
import type { UIRestaurantLayer } from './UIRestaurantLayer';

export const restaurantMap = windowRecord<UIRestaurantLayer>(
  'UIRestaurantLayer',
  'restaurant',
  'prefabs/UIRestaurantLayer',
);
