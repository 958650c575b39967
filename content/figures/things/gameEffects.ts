/*
 * Builds the bursts for prizes and small games from shared parts, rings and throws. Each rig
 * combines layers whose keys are written for one named animation, and these layers have faded or
 * been switched off by its end. `praise` is the one with two animations, so its layers are also
 * tied to their own name. Changing a length means changing the key times inside the layers as
 * well.
 */
import type { Colour } from '#content/figures/kit/colour';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, scaled, wave } from '#content/figures/kit/track';
import { flower, glint, opening, ring, star, starShape, thrown } from './bursts';
import { type Layer, thing } from './thing';

/** Flowers that open behind won prizes. */
export const bouquet = (): Rig =>
  thing([560, 560], { idle: 1.6 }, [
    opening('idle', ring('#ffe596'), 0.9, 0.6, 6.5),
    ...thrown('idle', {
      parts: [flower('#ffb3c0'), flower('#ffd98a'), flower('#c9b3f0'), glint],
      count: 18,
      seconds: 1.6,
      reach: 280,
      fall: 40,
      size: 2,
    }),
    ...thrown('idle', {
      parts: [flower('#ff9f8a'), glint, flower('#a9dca0')],
      count: 12,
      seconds: 1.4,
      reach: 170,
      fall: 26,
      size: 1.5,
      start: 0.1,
    }),
  ]);

/** Two fruits have become one. */
export const merged = (): Rig =>
  thing([120, 120], { idle: 0.6 }, [
    opening('idle', ring('#ffffff'), 0.45, 0.5, 1.7),
    ...thrown('idle', {
      parts: [
        new Pen().ellipse(0, 0, 12, 12, '#ffd24f').part([-8, -8, 16, 16]),
        glint,
        new Pen().ellipse(0, 0, 9, 9, '#ff9f6a').part([-7, -7, 14, 14]),
      ],
      count: 11,
      seconds: 0.6,
      reach: 84,
    }),
  ]);

/** A piece of the board is cleared away. */
export const cleared = (): Rig =>
  thing([90, 90], { idle: 0.5 }, [
    opening('idle', ring('#fff3b8'), 0.35, 0.3, 1.1),
    ...thrown('idle', { parts: [glint, star('#ffd24f')], count: 8, seconds: 0.5, reach: 52 }),
  ]);

/** A burst behind the words of praise. */
export const praise = (): Rig => {
  // Ten blades, 36 degrees apart. At their far end they are 38 wide where a step spans about 82,
  // so clear gaps remain between them.
  const rays = (colour: Colour): Part => {
    const pen = new Pen();
    for (let ray = 0; ray < 10; ray++)
      pen.at(
        0,
        0,
        () => void pen.blob('-9,-30! 9,-30! 19,-130! -19,-130!', colour, { line: 0, shade: 0, alpha: 0.55 }),
        { angle: ray * 36 },
      );
    // The outer corners lie about 131 from the centre, so the box of 140 to each side holds them.
    return pen.part([-140, -140, 280, 280]);
  };
  // Layers for one kind of praise: the rays spring open to 1.15, settle at 0.45 and turn by 50
  // degrees as they fade, with parts flying out from 0.1. `thrown` doesn't set `only`, so it is
  // added to each of its layers; without it they would not be limited to this animation.
  const shine = (name: string, part: Part, others: Part[], count: number): Layer[] => [
    {
      part,
      only: [name],
      moves: {
        [name]: {
          angle: keysBy('linear', 0, 0, 1.5, 50),
          ...scaled(keysBy('out', 0, 0.1, 0.3, 1.15, 0.45, 1)),
        },
      },
      fades: { [name]: keysBy('linear', 0, 0, 0.1, 1, 1.1, 1, 1.5, 0) },
    },
    ...thrown(name, { parts: others, count, seconds: 1.3, reach: 200, fall: 60, size: 1.6, start: 0.1 }).map(
      (layer) => ({ ...layer, only: [name] }),
    ),
  ];
  // Both lengths must be the 1.5 seconds the rays are keyed for. `extra` throws 16 parts instead
  // of 10.
  return thing([300, 300], { good: 1.5, extra: 1.5 }, [
    ...shine('good', rays('#ffe596'), [star('#ffd24f'), glint], 10),
    ...shine('extra', rays('#ffc2d6'), [flower('#ffb3c0'), star('#ffd24f'), glint], 16),
  ]);
};

/** The bomb of the tile game. */
export const bomb = (): Rig => {
  // The fuse ends at x 34, y -42 in the drawing, and the spark layer is placed at 34 and 42 to sit
  // on that end.
  const shape = new Pen()
    .ellipse(0, 2, 54, 52, '#5b4a63')
    .bar([12, -24], [17, -31], 12, '#7a6a80')
    .line('M18 -33Q24 -46 34 -42', '#c98f58', 4)
    .ellipse(-11, -8, 14, 11, '#9a8aa8', { line: 0 })
    .part([-36, -54, 76, 90]);
  // Used twice, first as the burning fuse and then among the parts the blast throws.
  const spark = new Pen().blob(starShape, '#ffb347').part([-14, -14, 28, 28]);
  // The moment of the blast is 0.38. The bomb twitches and swells to 1.3 by 0.36, then it and the
  // fuse spark vanish in one step. The four fireballs become visible between 0.36 and 0.37, just
  // before that, so no empty picture shows. They grow from 0.2 and are gone at 0.9, while the
  // thrown parts start at 0.38. Moving the blast means moving these times together.
  return thing([140, 140], { idle: 1 }, [
    {
      part: shape,
      moves: {
        idle: {
          ...scaled(keys(0, 0.7, 0.12, 1.1, 0.2, 1, 0.28, 1.16, 0.36, 1.3)),
        },
      },
      fades: { idle: keysBy('step', 0, 1, 0.38, 0) },
    },
    {
      part: spark,
      x: 34,
      y: 42,
      moves: {
        idle: { angle: keysBy('linear', 0, 0, 0.38, 260), scaleX: wave(0.38, 0.3, { times: 3, around: 1 }) },
      },
      fades: { idle: keysBy('step', 0, 1, 0.38, 0) },
    },
    ...[
      [-26, -10, '#ff9f4a'],
      [24, 8, '#ffd95e'],
      [0, 26, '#ff7a4a'],
      [4, -24, '#fff0b8'],
    ].map(
      ([x, y, colour]): Layer => ({
        part: new Pen().ellipse(0, 0, 60, 56, String(colour), { line: 0 }).part([-32, -30, 64, 60]),
        x: Number(x),
        y: Number(y),
        moves: {
          idle: {
            ...scaled(keysBy('out', 0.36, 0.2, 0.62, 1.4, 1, 1.6)),
          },
        },
        fades: { idle: keysBy('linear', 0, 0, 0.36, 0, 0.37, 1, 0.6, 0.9, 0.9, 0) },
      }),
    ),
    ...thrown('idle', { parts: [glint, spark], count: 10, seconds: 1, reach: 100, start: 0.38 }),
  ]);
};
