/*
 * Holds the dining room's tune as text and arranges it for the band. Harmony reads the chords once
 * when the module loads, so a misspelt chord fails there; the melodies are parsed when
 * restaurantTune is called. The patterns then derive bass, guitar and strings from the same
 * chords, and perform renders everything into one loop. Bars are counted from 0 in four parts of
 * eight, and melodies, chords and percussion must agree on these.
 */
import {
  bass,
  brush,
  flute,
  glockenspiel,
  guitar,
  shaker,
  softDrum,
  strings,
  woodBlock,
  zither,
} from '#content/sounds/synth/voices';
import { perform } from './band';
import { broken, everyBar, held, strummed, walkingBass } from './patterns';
import { harmony, melody } from './score';

/**
 * A warm, unhurried tune for the dining room, in F: theme, theme again with the flute, a middle part that looks out of
 * the window, and the theme once more.
 */
const theme = 'F | Dm7 | Gm7 | C7 | F/A | Bb | Gm7 C7 | F';
/**
 * Four parts of eight bars make the 32 that perform is told below. Two chords in a bar, as in "Gm7
 * C7", get two beats each.
 */
const chords = harmony([theme, theme, 'Bb | F/A | Gm7 | Dm7 | Bb | Am7 | Gm7 | C7', theme].join('|'));

/**
 * Seven bars, left open without a closing "|", so that either ending can supply the eighth. A "|"
 * too many would make an empty bar, which melody rejects.
 */
const opening = `
  c5:1.5 a4:.5 c5 d5 | a4:1.5 g4:.5 f4:2 | g4 bb4:.5 d5:.5 c5 bb4 | g4:1.5 a4:.5 g4:2 |
  c5:1.5 a4:.5 c5 f5 | d5:1.5 c5:.5 d5 f5 | d5:.5 c5:.5 bb4 a4:.5 g4:.5 e4`;
/**
 * The rising a4 and c5 lead into the theme's first note, c5, both at bar 8 and where the loop
 * begins again.
 */
const question = `${opening} | f4:2 a4 c5`;
const answer = `${opening} | f4:3 -`;

/**
 * Eight bars over the chords of bars 16 to 23; the closing g4, a4, bb4 climb back to the theme's
 * c5.
 */
const middle = `
  d5:2 f5 d5 | c5:3 a4 | bb4 c5:.5 d5:.5 c5 bb4 | a4:3 - |
  d5:1.5 e5:.5 f5 g5 | e5:1.5 c5:.5 c5:2 | bb4 d5 c5:.5 bb4:.5 a4 | g4:2 a4 bb4`;

/** The flute answers where the theme holds its breath. */
const replies = `
  -:4 | -:2 c5:.5 d5:.5 f5 | -:4 | -:2 bb4:.5 c5:.5 e5 |
  -:4 | -:4 | -:4 | -:1 f5:.5 e5:.5 c5 a4`;

/**
 * At 100 beats a minute the 128 beats last 76.8 s. The zither opens, the flute takes over at bar 8
 * and leads the middle, and from 24 both play. The glockenspiel picks every third note of the
 * middle, an octave higher. Percussion thickens from part to part but thins out in the middle, and
 * wood blocks mark the ends of bars 7, 15 and 31.
 */
export const restaurantTune = () =>
  perform({
    beatsPerMinute: 100,
    bars: 32,
    swing: 0.07,
    room: 0.6,
    players: [
      {
        voice: zither,
        gain: 0.8,
        notes: [...melody(question), ...melody(question, { from: 24, strength: 0.85 })],
      },
      {
        voice: flute,
        gain: 0.3,
        notes: [
          ...melody(answer, { from: 8, strength: 0.85 }),
          ...melody(middle, { from: 16, strength: 0.8 }),
          ...melody(replies, { from: 24, strength: 0.55 }),
        ],
      },
      {
        voice: glockenspiel,
        gain: 0.07,
        notes: melody(middle, { from: 16, strength: 0.7 })
          .filter((_, index) => index % 3 === 0)
          .map((note) => ({ ...note, pitch: note.pitch + 12 })),
      },
      {
        voice: bass,
        gain: 0.36,
        notes: [
          ...walkingBass(chords, 0, 16),
          ...walkingBass(chords, 16, 24, { strength: 0.7 }),
          ...walkingBass(chords, 24, 32, { busy: true }),
        ],
      },
      {
        voice: guitar,
        gain: 0.42,
        notes: [
          ...strummed(chords, 0, 8, [1, 3], { strength: 0.45 }),
          ...strummed(chords, 8, 16, [1, 2.5, 3], { strength: 0.42, beats: 0.6 }),
          ...broken(chords, 16, 24, [0, 2, 1, 3, 2, 3, 1, 2], { strength: 0.5 }),
          ...strummed(chords, 24, 32, [1, 1.5, 3], { strength: 0.45, beats: 0.6 }),
        ],
      },
      {
        voice: strings,
        gain: 0.09,
        notes: [...held(chords, 12, 16, 0.3), ...held(chords, 16, 24, 0.5), ...held(chords, 28, 32, 0.35)],
      },
    ],
    beats: [
      ...everyBar(4, 16, [0.5, 1, 1.5, 2.5, 3, 3.5], shaker(0.5), 0.16),
      ...everyBar(16, 24, [1, 3], shaker(0.5), 0.14),
      ...everyBar(24, 32, [0.5, 1, 1.5, 2.5, 3, 3.5], shaker(0.5), 0.18),
      ...everyBar(8, 16, [1, 3], brush(0.5), 0.2),
      ...everyBar(24, 32, [1, 3], brush(0.5), 0.22),
      ...everyBar(8, 16, [0, 2.5], softDrum(0.6), 0.15),
      ...everyBar(24, 32, [0, 2, 2.5], softDrum(0.6), 0.15),
      ...[7, 15, 31].flatMap((bar) => everyBar(bar, bar + 1, [3, 3.5], woodBlock(820, 0.6), 0.14)),
    ],
  });
