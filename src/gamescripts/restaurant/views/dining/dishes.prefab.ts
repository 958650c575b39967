/*
 * Describes how a dish looks in its two settings: a small one before a guest, and a larger one at
 * the pass. The latter carries a button and a hidden list of the dishes in a set meal. DishUI
 * drives both, and buffetDetailUI the list.
 */
import { has, type NodeDescription, node, prefab, Sprite } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { thing } from '#game/restaurant/views/figure';
import { colors, icon, picture, plate } from '#kit';
import { buffetDetailDishUI, buffetDetailUI } from './buffetDetailUI';
import { DishUI } from './DishUI';

/** A dish before a guest. */
export const dish = prefab('gameres/restaurant', 'prefabs/tinyDishUI', () =>
  thing(
    'tinyDishUI',
    DishUI,
    picture('', 'theme/shadow', { y: -10, size: [44, 18], opacity: 70 }),
    icon('showPlant', { size: [44, 44] }),
  ),
);

/**
 * The list has two rows of this many places, eight in all. Its plate and closing area follow from
 * the same numbers: 4 * 62 + 28 = 276 wide and 2 * 62 + 28 = 152 high.
 */
const columns = 4;
const cell = 62;

/**
 * Centres the grid on the list: index 0 lies at (-93, 31), index 5 in the second row at (-31,
 * -31). Only two rows are told apart, so an index from 8 on would cover a place of the second row.
 */
const detailDish = (index: number): NodeDescription =>
  node(
    `buffetDishs${index}`,
    { x: ((index % columns) - (columns - 1) / 2) * cell, y: index < columns ? cell / 2 : -cell / 2 },
    has(buffetDetailDishUI),
    node(
      'circle',
      { size: [34, 34], opacity: 90 },
      has(Sprite, { source: 'theme/circle', tint: colors.faint }),
    ),
    icon('showPlant', { size: [50, 50] }),
    picture('compelteIcon', 'theme/check_on', { x: 17, y: -17, size: [24, 24] }),
  );

/** The dishes of a set meal. A tap closes the list. */
const detail = (): NodeDescription =>
  node(
    'buffetDetail',
    { y: 96, active: false },
    has(buffetDetailUI),
    plate('', { look: 'bubble', size: [columns * cell + 28, cell * 2 + 28] }),
    ...Array.from({ length: columns * 2 }, (_, index) => detailDish(index)),
    tapArea('closeBtn', { size: [columns * cell + 28, cell * 2 + 28] }, 6),
  );

/** An order at the pass. */
export const passDish = (name: string, place: { x: number; y: number }): NodeDescription =>
  node(
    name,
    { ...place, active: false },
    has(DishUI),
    picture('', 'theme/shadow', { y: -12, size: [50, 20], opacity: 70 }),
    icon('showPlant', { size: [50, 50] }),
    tapArea(
      'buffetMoreBtn',
      { x: 20, y: 16, size: [40, 40] },
      3,
      picture('', 'theme/more', { size: [26, 26] }),
    ),
    detail(),
  );
