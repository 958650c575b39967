/*
 * Builds the quick-move window from the list of places, one button for each, in a grid. A place's
 * index sets its position, the name of its button and the argument of its click, so the list's
 * order is also the layout.
 */
import { prefab } from '#engine';
import { hud } from '#game/interface/bars/barButton';
import { button, colors, label, picture, popup } from '#kit';
import { places } from './places';
import { UIQuickMove } from './UIQuickMove';

const columns = 3;
/**
 * Only buttons 0 to 3 get the labels for unlocked land.
 */
const farmAreas = 4;

/** The farm's places take the first two rows, with their blocks below them; the restaurant's the three others. */
const rows = [240, 112, -24, -128, -232] as const;
/**
 * Index 4 gives column 1 and row 1, so x 0 and y 112. The five rows hold 15 places; one more would
 * have no y.
 */
const at = (index: number) => ({
  x: ((index % columns) - 1) * 190,
  y: rows[Math.floor(index / columns)]!,
});

prefab('gameres/quickmove', 'prefabs/UIQuickMove', () =>
  popup(
    UIQuickMove,
    { size: [650, 760], title: 'quickmove_001' },
    ...places.map(({ caption, map }, index) =>
      button(
        `place${index}`,
        {
          ...at(index),
          size: [178, 84],
          color: map === places[0]!.map ? 'green' : 'yellow',
          click: ['onClickJump', String(index)],
          caption,
        },
        index < farmAreas && label(`blocks${index}`, { y: -54, fontSize: 20 }),
        index < farmAreas &&
          label(`tip${index}`, {
            x: 58,
            y: -54,
            style: 'name',
            fontSize: 22,
            color: colors.good,
            opacity: 0,
          }),
      ),
    ),
    picture('node_pos', hud('here'), { size: [52, 52] }),
  ),
);
