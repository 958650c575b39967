/*
 * Gathers one table of pictures for features, presents, levels, a task and the senders of letters.
 * Plain entries are single emoji; the others are composed when the module loads, by heap or by the
 * vessels from ware. One sender is cut as a square window out of a still of a drawn figure, and so
 * is a finished SVG string.
 */
import { grandpa } from '#content/figures/cast/grandpa';
import { still } from '#content/figures/kit/still';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';
import { coin } from './coin';
import { chefHat, placed, potOf, stacked, tray } from './ware';

/** A heap of so many of the same. */
const heap = (picture: PictureSource, count: number): PictureSource => {
  // Top left corners for pictures 64 wide on the square of 128. The rows run from top to bottom,
  // so each lower piece overlaps those above it, and the rightmost place still fits: 64 + 64 =
  // 128.
  const places = [
    [32, 4],
    [6, 26],
    [58, 26],
    [32, 46],
    [0, 56],
    [64, 56],
  ] as const;
  // The first places are taken in order, so a count of 3 gives a top piece with one at each side
  // below it. A single piece is 96 wide and reaches the right edge exactly, 32 + 96 = 128. There
  // are six places, so a count above 6 gives no more than six pieces.
  return stacked(...places.slice(0, count).map(([x, y]) => ({ picture, x, y, width: count > 1 ? 64 : 96 })));
};

/** What the star levels open, and who writes letters. */
export const features: PictureList = {
  feature_facilities: emoji('1fa91'),
  feature_staff: chefHat,
  feature_menu: emoji('1f4d6'),
  feature_guests: emoji('1f46a'),
  feature_drum: emoji('1f941'),
  feature_field: emoji('1f33e'),
  feature_vines: emoji('1f952'),
  feature_workshop: emoji('2699-fe0f'),
  feature_match: emoji('1f9e9'),
  feature_merge: emoji('1f349'),
  feature_tiles: emoji('1f004'),
  feature_sign: emoji('1f4c5'),
  feature_activities: emoji('1f389'),
  feature_privileges: emoji('1f451'),
  feature_orchard: emoji('1f34e'),
  feature_trader: emoji('1f42b'),
  feature_decorate: emoji('1f3a8'),
  feature_pond: emoji('1f41f'),
  feature_pasture: emoji('1f404'),
  feature_group_meals: tray('#f2b76c', '#b06a2c', placed('1f35c', 4, 16, 62), placed('1f372', 62, 20, 60)),
  feature_hot_pot: potOf('#c22f2a', '#fff0cf', placed('1f990', 36, 8, 56)),
  feature_buffet: emoji('1f363'),
  feature_stage: emoji('1f3a4'),
  feature_drinks: emoji('1f375'),
  feature_research: emoji('1f9ea'),
  // Presents of the first week: diamonds and gold, more of them each day, and lanterns beside them.
  icon_jiangli2: heap(emoji('1f48e'), 1),
  icon_jiangli3: heap(coin, 2),
  icon_jiangli6: heap(emoji('1f48e'), 3),
  icon_jiangli7: heap(coin, 4),
  icon_jiangli10: heap(emoji('1f48e'), 5),
  icon_jiangli11: heap(coin, 6),
  icon_jiangli14: heap(emoji('1f48e'), 6),
  icon_jiangli15: chefHat,
  // The restaurant grows from a seedling to a star.
  level_1: emoji('1f331'),
  level_2: emoji('1f33f'),
  level_3: emoji('1fab4'),
  level_4: emoji('1f333'),
  level_5: emoji('1f332'),
  level_6: emoji('1f3e1'),
  level_7: emoji('1f3ef'),
  level_8: emoji('1f31f'),
  // Bringing the food to the table.
  task_403: tray('#dfe6ea', '#9fb0bb', placed('1f35c', 26, 2, 76)),
  sender_post: emoji('1f4ee'),
  sender_news: emoji('1f4f0'),
  sender_grandpa: { svg: still(grandpa(true), 'idle', 0, [-39, -133, 78, 78]), size: 128 },
  sender_crew: emoji('1f9d1-200d-1f373'),
  sender_merge: emoji('1f349', { mirror: true }),
  sender_match: emoji('1f9e9', { hue: 60 }),
  sender_tiles: emoji('1f004'),
};
