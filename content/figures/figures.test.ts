/*
 * Holds the figures against the game's tables, so that a row can't name a figure or an animation
 * that doesn't exist. Paths are made from the rows, built into figures through `figureRigs`, and
 * asked for the names the game plays.
 */
import { expect, test } from 'vitest';
import { seeds } from '#content/tables/farm/seeds';
import { guests } from '#content/tables/guests/guests';
import { facilities } from '#content/tables/places/facilities';
import { staff } from '#content/tables/staff/staff';
import { Figure } from '#engine/figure/figure';
import { figureRigs } from './index';
import { figureDocument } from './kit/rig';

const walking = ['f_idle', 'b_idle', 'f_walk', 'b_walk'];

/** What the game plays on a member of the staff, by `staffType`. */
const played: Record<number, string[]> = {
  1: ['cook', 'wait'],
  2: ['f_work', 'b_work'],
  3: ['wait', 'work_1', 'work_yes', 'work_no'],
  4: ['work', 'f_run', 'b_run'],
  5: ['work', 'wait'],
  6: ['cook', 'wait'],
  7: ['work'],
  8: ['work'],
  9: ['work'],
  12: ['f_work', 'b_work', 'work', 'sit'],
  13: ['f_work', 'b_work', 'work', 'sit'],
  14: ['f_work', 'b_work', 'work', 'sit'],
  15: ['f_work', 'b_work', 'work', 'sit'],
  16: ['f_work_1', 'b_work_1', 'f_work_2'],
  21: ['f_work', 'b_work'],
  22: ['f_work', 'b_work'],
  23: ['f_work', 'b_work'],
  24: ['f_work', 'b_work'],
  31: ['cook'],
  32: ['cook'],
};

/** Facilities whose look is a figure, by `showType`: what follows its name, and what is played. */
const moving: Record<number, { after?: string; names: string[] }> = {
  9: { after: '_guodi', names: ['idle'] },
  10: { after: '_guodi', names: ['idle'] },
  11: { after: '_guodi', names: ['idle'] },
  13: { names: ['cook'] },
  14: { names: ['cook'] },
  15: { names: ['cook'] },
  16: { names: ['cook'] },
  17: { names: ['idle', 'work', 'work_2'] },
  22: { names: ['cook', 'wait', 'work'] },
  23: { names: ['idle'] },
};

/** Benches for tea stand side by side, each with animations of its own. */
const teaBench = 23;

/**
 * The callback answers `'part'` whatever it's asked, which is enough here: the tests look at
 * animations, not pictures.
 */
const figureAt = (path: string): Figure => {
  const rig = figureRigs[path];
  if (!rig) throw new Error(`there is no figure "${path}"`);
  return new Figure(figureDocument(rig(), () => 'part'));
};

/**
 * Absent animations are returned, so one run lists them all; an absent figure throws in `figureAt`
 * and ends the test at once.
 */
const missing = (path: string, names: string[]): string[] => {
  const figure = figureAt(path);
  return names.filter((name) => !figure.has(name)).map((name) => `${path}: ${name}`);
};

test('every figure can be posed', () => {
  // The path is passed as the message, so a failure tells which figure broke.
  for (const path of Object.keys(figureRigs)) expect(() => figureAt(path), path).not.toThrow();
});

test('whoever a table names can do what the game has them do', () => {
  const faults = [
    ...staff.rows.flatMap(({ image_1, staffType, workType }) => [
      ...missing(`spines_new/${image_1}`, [...walking, 'bath', ...(played[Number(staffType)] ?? [])]),
      ...(workType === teaBench
        ? missing(`spines_new/${image_1}`, ['cook_1', 'cook_2', 'wait_1', 'wait_2'])
        : []),
    ]),
    ...guests.rows.flatMap(({ image_1 }) => (image_1 ? missing(`spines/guests/${image_1}`, walking) : [])),
    ...seeds.rows.flatMap(({ grow_3, grow_4 }) =>
      [grow_3, grow_4]
        .filter((name) => name !== '')
        .flatMap((name) => missing(`spines/animals/${name}`, ['idle', 'walk'])),
    ),
    ...facilities.rows.flatMap(({ showType, image_1, image_2 }) => {
      // A `showType` without an entry gets no names, and its look isn't checked as a figure. Type
      // 9 with `fa_1_9_1` is sought as `spines_new/fa_1_9_1_guodi`.
      const { after = '', names } = moving[showType] ?? { names: [] };
      // Either image may be a figure instead of a picture, marked by its prefix. Those six
      // characters are cut off below: `spine/mill_1` leads to `spines_new/mill_1`.
      const inParts = [image_1, image_2].filter((value) => value.startsWith('spine/'));
      return [
        ...(names.length ? missing(`spines_new/${image_1}${after}`, names) : []),
        ...inParts.flatMap((value) =>
          missing(`spines_new/${value.slice(6)}`, [showType === 30 ? 'wait' : 'work']),
        ),
      ];
    }),
    ...missing('spines_new/rNPC_Exchange1', walking),
  ];
  expect(faults).toEqual([]);
});
