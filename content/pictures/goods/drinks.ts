/*
 * Lists the drinks by name. Some are a single emoji as it is; the others are a cup or a glass in
 * three colours, followed by one or more small pictures of what is in them. Those pictures come
 * from placed, directly for cups and through the two helpers for glasses.
 */
import { emoji, type PictureList } from '#content/pictures/source';
import { cup, glass, placed } from './ware';

/**
 * A second addition to a glass, further right and lower than onRim. The type of look is read from
 * emoji itself, so it follows any change there.
 */
const corner = (code: string, look?: Parameters<typeof emoji>[1]) => placed(code, 78, 70, 48, look);
/**
 * Holds the place and size of the fruit in one spot, so that it sits alike on each glass.
 */
const onRim = (code: string, look?: Parameters<typeof emoji>[1]) => placed(code, 8, 8, 44, look);

/** Drinks: hot ones in cups, cold ones in glasses, each in its own colour and with what it is made of. */
export const drinks: PictureList = {
  green_tea_cup: cup('#dff3c9', '#8fbf6a', '#b9d95a', placed('1f343', 40, 62, 40)),
  lemonade: glass('#fff3a0', '#ffd94a', '#f0604a', onRim('1f34b')),
  apple_juice: emoji('1f9c3'),
  oolong_cup: cup('#f6dcae', '#c08a4a', '#d98a3c', placed('1f342', 40, 62, 40)),
  black_tea_cup: cup('#ffe3e3', '#d97a86', '#b5442a', placed('1f339', 40, 58, 42)),
  warm_milk: emoji('1f95b'),
  milk_tea: emoji('1f9cb'),
  grape_juice: emoji('1f377'),
  ginger_tea: cup('#ffd9a0', '#d98a3c', '#e8a33a', placed('1fada', 38, 60, 44)),
  peach_oolong: glass('#ffd0a8', '#f08a5a', '#8fc95a', onRim('1f351')),
  strawberry_shake: glass('#ffd6dc', '#f58aa0', '#ffffff', onRim('1f353')),
  melon_slush: glass('#ff9a8a', '#e8384f', '#6cc233', onRim('1f349')),
  pineapple_fizz: emoji('1f379'),
  chestnut_latte: cup('#e3cbb5', '#9a6f50', '#c99a6b', placed('1f330', 40, 60, 40)),
  corn_milk: cup('#fff3b0', '#e0b03a', '#ffdf6b', placed('1f33d', 38, 58, 44)),
  vineyard_sparkle: glass('#e0b8ff', '#8a4fd0', '#ffd84d', onRim('1f347'), corner('2728')),
  spruce_tip_tea: cup('#cfe9d6', '#4f9a74', '#8fc98a', placed('1f332', 38, 56, 44)),
  olive_tonic: emoji('1f378'),
  peanut_milk: glass('#fff4e0', '#e6c79a', '#c9784f', onRim('1f95c')),
  house_secret: emoji('1f9c9'),
};
