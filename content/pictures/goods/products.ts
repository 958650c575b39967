/*
 * Holds three tables: the ingredients, a black outline of each, and the seeds or animals they come
 * from. The outlines are derived, so a new ingredient gets one by itself. The seed table is
 * written by hand and repeats the emoji codes and colour changes of many ingredients, which have
 * to be kept in step. Sacks, pails and jars are stacked from layers on the square of 128 that ware
 * sets.
 */
import { emoji, type PictureList, type PictureSource, type StackedPicture } from '#content/pictures/source';
import { riceEar } from './rice';
import { cube, placed, sack, stacked } from './ware';

/**
 * Four fish share one emoji and differ in colour alone. The pails in seedPictures repeat these
 * values as their own look objects, so a change here does not reach them.
 */
const fish = (hue: number, saturation = 1, lightness = 0) => emoji('1f41f', { hue, saturation, lightness });

/** Ingredients by the names that tables give them. */
export const products: PictureList = {
  wheat: emoji('1f33e'),
  carrot: emoji('1f955'),
  potato: emoji('1f954'),
  greens: emoji('1f96c'),
  rice: riceEar,
  corn: emoji('1f33d'),
  tomato: emoji('1f345'),
  broccoli: emoji('1f966'),
  soybean: emoji('1fad8', { hue: 50, saturation: 1.4, lightness: 28 }),
  onion: emoji('1f9c5'),
  garlic: emoji('1f9c4'),
  ginger: emoji('1fada'),
  chilli: emoji('1f336-fe0f'),
  eggplant: emoji('1f346'),
  sweet_potato: emoji('1f360'),
  peanut: emoji('1f95c'),
  mushroom: emoji('1f344', { hue: 32, saturation: 0.55, lightness: -4 }),
  cucumber: emoji('1f952'),
  pea: emoji('1fadb'),
  tea_leaf: emoji('1f33f'),
  apple: emoji('1f34e'),
  olive: emoji('1fad2'),
  lemon: emoji('1f34b'),
  peach: emoji('1f351'),
  chestnut: emoji('1f330'),
  strawberry: emoji('1f353'),
  watermelon: emoji('1f349'),
  pineapple: emoji('1f34d'),
  grape: emoji('1f347'),
  crucian: fish(0, 0.25, 4),
  carp: fish(170, 1.1, 4),
  perch: fish(-70, 0.6, 0),
  catfish: fish(50, 0.35, -14),
  shrimp: emoji('1f990'),
  crab: emoji('1f980'),
  pork: emoji('1f953'),
  egg: emoji('1f95a'),
  chicken: emoji('1f357'),
  milk: emoji('1f95b'),
  beef: emoji('1f969'),
  lamb: emoji('1f356'),
  duck: emoji('1f357', { hue: -18, saturation: 1.2, lightness: -12, mirror: true }),
  flour: sack('#fbeed8', '#d9bd98', placed('1f33e', 30, 42, 70)),
  tofu: cube('#fffdf6', '#f6ead6', '#e4d2b8'),
  oil: stacked(placed('1fad9', 0, 0, 128, { hue: -130, saturation: 2.2 }), placed('1fad2', 40, 50, 46)),
  green_tea: stacked(placed('1fad9', 0, 0, 128, { hue: -80, saturation: 1.4 }), placed('1f343', 34, 46, 60)),
  oolong: stacked(
    placed('1fad9', 0, 0, 128, { hue: -130, saturation: 1.5 }),
    placed('1f342', 34, 46, 60, { hue: 20, saturation: 0.8 }),
  ),
  black_tea: stacked(placed('1fad9', 0, 0, 128, { hue: 160, saturation: 1.3 }), placed('1f342', 34, 46, 60)),
};

/** Only the outline, for what has yet to be found out. */
function silhouette(source: PictureSource): PictureSource {
  // Standing after the spread, these two values replace the source's own, such as the mushroom's
  // 0.55 and -4, while everything else it carries is kept.
  if ('emoji' in source) return { ...source, saturation: 0, lightness: -100 };
  // Matches a hash and six hex digits in either case. A colour given by name or in three digits
  // would stay as it is, so drawings that need an outline, such as the rice and the sack, have to
  // write theirs in the long form.
  if ('svg' in source) return { ...source, svg: source.svg.replaceAll(/#[0-9a-f]{6}/gi, '#000000') };
  // The two checks above leave the stacked kind, and the cast relies on that. A new kind of source
  // needs its own branch before this line.
  const { layers } = source as StackedPicture;
  // Each layer keeps its place and width and has its picture blackened by the same function,
  // however deep the stacks go. Copies are made at every level, so the coloured pictures in
  // products are not touched.
  return { ...source, layers: layers.map((layer) => ({ ...layer, picture: silhouette(layer.picture) })) };
}

/**
 * Runs once on loading and reads the finished products table, so it has to stand below it. The key
 * carrot gives carrot_shade.
 */
export const productShades: PictureList = Object.fromEntries(
  Object.entries(products).map(([name, source]) => [`${name}_shade`, silhouette(source)]),
);

/** Seeds come in small bags that show what will grow from them; animals come as they are. */
const bagOf = (...print: StackedPicture['layers']): PictureSource => sack('#f6dca8', '#cf9a5c', ...print);
/**
 * The print runs from 28 to 28 + 74 = 102 across the bag. Rice is a drawing and has no emoji code,
 * so its entry calls bagOf directly with the same numbers.
 */
const seedBag = (code: string, look?: Parameters<typeof emoji>[1]): PictureSource =>
  bagOf(placed(code, 28, 40, 74, look));

/**
 * The pail's picture begins at y 16 and the animal is stacked after it. The entries place the
 * animal at y 0 or 2, so it rises above the pail.
 */
const inPail = (young: StackedPicture['layers'][number]): PictureSource =>
  stacked(placed('1faa3', 4, 16, 112), young);

/**
 * A key can't always be formed from the product's name: tea_leaf has seed_tea, pork has no
 * seed_pork, and seed_spice shows three products in one bag.
 */
export const seedPictures: PictureList = {
  seed_wheat: seedBag('1f33e'),
  seed_carrot: seedBag('1f955'),
  seed_greens: seedBag('1f96c'),
  seed_potato: seedBag('1f954'),
  seed_rice: bagOf({ picture: riceEar, x: 28, y: 40, width: 74 }),
  seed_corn: seedBag('1f33d'),
  seed_tomato: seedBag('1f345'),
  seed_onion: seedBag('1f9c5'),
  seed_broccoli: seedBag('1f966'),
  seed_eggplant: seedBag('1f346'),
  seed_peanut: seedBag('1f95c'),
  seed_soybean: seedBag('1fad8', { hue: 50, saturation: 1.4, lightness: 28 }),
  seed_spice: bagOf(
    placed('1f9c4', 20, 40, 48),
    placed('1fada', 60, 40, 48),
    placed('1f336-fe0f', 40, 70, 50),
  ),
  seed_sweet_potato: seedBag('1f360'),
  seed_mushroom: seedBag('1f344', { hue: 32, saturation: 0.55, lightness: -4 }),
  seed_cucumber: seedBag('1f952'),
  seed_pea: seedBag('1fadb'),
  seed_tea: seedBag('1f33f'),
  seed_olive: seedBag('1fad2'),
  seed_apple: seedBag('1f34e'),
  seed_lemon: seedBag('1f34b'),
  seed_peach: seedBag('1f351'),
  seed_chestnut: seedBag('1f330'),
  seed_strawberry: seedBag('1f353'),
  seed_watermelon: seedBag('1f349'),
  seed_pineapple: seedBag('1f34d'),
  seed_grape: seedBag('1f347'),
  seed_crucian: inPail(placed('1f41f', 34, 2, 58, { saturation: 0.25, lightness: 4 })),
  seed_carp: inPail(placed('1f41f', 34, 2, 58, { hue: 170, saturation: 1.1, lightness: 4 })),
  seed_shrimp: inPail(placed('1f990', 34, 0, 60)),
  seed_perch: inPail(placed('1f41f', 34, 2, 58, { hue: -70, saturation: 0.6 })),
  seed_catfish: inPail(placed('1f41f', 34, 2, 58, { hue: 50, saturation: 0.35, lightness: -14 })),
  seed_crab: inPail(placed('1f980', 34, 0, 60)),
  seed_pig: emoji('1f437'),
  seed_chicken: emoji('1f425'),
  seed_cow: emoji('1f42e'),
  seed_sheep: emoji('1f411'),
  seed_duck: emoji('1f986'),
};
