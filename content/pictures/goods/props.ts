/*
 * Builds the table of currencies, tools and packs from one list of icons, then derives the entries
 * for the maps from that same list. Four icons are entered again under their own names, and
 * because that group is spread last, it replaces the plain ones. The dropped things are copied at
 * size 56 under longer keys, as gold_dropShowTips from gold.
 */
import { emoji, type PictureList, type PictureSource, together } from '#content/pictures/source';
import { coin } from './coin';
import { chefHat, drumsticks, placed, sack, stacked } from './ware';

/**
 * The lists of names further down look up their pictures here, so a key has to be renamed in both
 * places. The assertion and the cast hide a miss from the compiler: a dropped name without an icon
 * would yield an object with nothing but its size.
 */
const icons: PictureList = {
  gold: coin,
  diamond: emoji('1f48e'),
  star: emoji('2b50'),
  brush: emoji('1f58c-fe0f'),
  chef_hat: chefHat,
  sunshine: emoji('1f31e'),
  dew: emoji('1f4a7'),
  drumstick: drumsticks,
  hammer: emoji('1f528'),
  skip_ticket: emoji('1f3ab'),
  lantern: emoji('1f3ee'),
  icon_xiaodenglong2: emoji('1f3ee'),
  recipe_scrap: emoji('1f4dc'),
  research_s: stacked(placed('1f4dc', 0, 0, 118), placed('1f9ea', 58, 56, 70), placed('2b50', 2, 0, 50)),
  research_a: stacked(placed('1f4dc', 0, 0, 118, { hue: -20, saturation: 0.8 }), placed('1f9ea', 58, 56, 70)),
  research_b: stacked(
    placed('1f4dc', 0, 0, 118, { saturation: 0.5, lightness: -16 }),
    placed('1f9ea', 58, 56, 70, { saturation: 0.6 }),
  ),
  icon_tongyongyingliao: emoji('1f964', { saturation: 0.3 }),
  pack_first: emoji('1f381', { hue: 180 }),
  pack_chef: emoji('1f381'),
  pack_tickets_small: stacked(placed('1f3ab', 8, 24, 100), placed('1f3ab', 22, 8, 100)),
  pack_tickets_large: stacked(placed('1f381', 0, 0, 120, { hue: 60 }), placed('1f3ab', 40, 56, 84)),
  vip_day: emoji('1f3c5', { saturation: 0.4 }),
  vip_week: emoji('1f3c5'),
  vip_month: emoji('1f451', { hue: 120 }),
  vip_forever: emoji('1f451'),
  sunflower: emoji('1f33b'),
  money_sack: sack('#f2d59a', '#c08a45', { picture: coin, x: 30, y: 46, width: 68 }),
};

/** What guests leave lying on the tables is shown smaller. */
const dropped = ['gold', 'diamond', 'brush', 'drumstick', 'skip_ticket', 'chef_hat', 'sunshine', 'dew'];

/** Currencies, tools and packs. */
export const props: PictureList = {
  ...icons,
  ...together('on the maps', {
    ...Object.fromEntries(['gold', 'diamond', 'star', 'sunflower'].map((name) => [name, icons[name]!])),
    ...Object.fromEntries(
      dropped.map((name) => [`${name}_dropShowTips`, { ...icons[name], size: 56 } as PictureSource]),
    ),
  }),
};
