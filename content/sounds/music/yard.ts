/*
 * Writes the yard's tune as text and arranges it for perform. The chords are worked out once at
 * load and feed the bass, guitar and marimba, while the melodies are parsed on each call of
 * yardTune. Theme, theme, middle and theme take eight bars each, so the starts 0, 8, 16 and 24
 * used below have to match the chords' order.
 */
import {
  bass,
  flute,
  glockenspiel,
  guitar,
  kalimba,
  marimba,
  shaker,
  softDrum,
  woodBlock,
} from '#content/sounds/synth/voices';
import { perform } from './band';
import { broken, everyBar, strummed, walkingBass } from './patterns';
import { harmony, melody } from './score';

/** A light tune for the fields, in G: thumbs on metal tongues, a whistle over the hedge, and a hop in the bass. */
const theme = 'G | Em7 | C | D | G | Em7 | Am7 D7 | G';
/**
 * The theme stands for bars 0 to 7, 8 to 15 and 24 to 31; a change to it alters all three.
 */
const chords = harmony([theme, theme, 'C | G/B | Am7 | G | C | D | Em7 | D7', theme].join('|'));

/**
 * Seven bars that lack their eighth: the two endings below complete them. Each bar must add up to
 * four beats, or melody throws.
 */
const stroll = `
  d5:.5 b4:.5 d5 e5:.5 d5:.5 b4 | g4:.5 a4:.5 b4 b4:.5 a4:.5 g4 | e4:.5 g4:.5 a4:.5 g4:.5 c5 b4:.5 a4:.5 | a4:1.5 b4:.5 a4 - |
  d5:.5 b4:.5 d5 g5:.5 e5:.5 d5 | e5:.5 d5:.5 b4 g4:.5 a4:.5 b4 | c5:.5 b4:.5 a4 a4:.5 b4:.5 c5:.5 a4:.5`;
/**
 * Ends on a rest, a breath before the theme returns or the loop starts over.
 */
const first = `${stroll} | g4:1.5 d4:.5 g4 -`;
/**
 * Ends on d5 instead, an upbeat to the e5 that opens the middle part.
 */
const second = `${stroll} | g4:1.5 b4:.5 g4 d5`;

/**
 * The last bar runs through the notes of D7, which pulls back to the G of the theme.
 */
const overTheHedge = `
  e5 g5:.5 e5:.5 e5 d5 | d5 b4:.5 d5:.5 g4:2 | c5 e5:.5 c5:.5 a4 c5 | b4:2 - d5 |
  e5 g5:.5 e5:.5 c5 e5 | d5 f#5:.5 a5:.5 f#5 d5 | e5 b4:.5 e5:.5 g5 e5 | d5:1.5 c5:.5 a4 f#4:.5 a4:.5`;

/** Far birds. */
const birds = `
  -:4 | -:3 d6:.25 e6:.25 d6:.5 | -:4 | -:2.5 a5:.25 b5:.25 d6 |
  -:4 | -:3 e6:.25 d6:.25 b5:.5 | -:4 | -:2 g5:.25 a5:.25 b5:.5 d6`;

/**
 * The 128 beats last about 68.6 s at this tempo. The kalimba carries the theme and rests in the
 * middle, where the flute leads. Before that the flute joins softly from beat 48, which is bar 12,
 * the second half of the repeated theme. The birds are heard twice, on the glockenspiel from bar 0
 * and on the flute from bar 24. The guitar plays off the beat except in the middle, and wood
 * blocks fill the ends of bars 7 and 23.
 */
export const yardTune = () =>
  perform({
    beatsPerMinute: 112,
    bars: 32,
    swing: 0.1,
    room: 0.5,
    players: [
      {
        voice: kalimba,
        gain: 0.42,
        notes: [
          ...melody(first),
          ...melody(second, { from: 8, strength: 0.75 }),
          ...melody(first, { from: 24, strength: 0.85 }),
        ],
      },
      {
        voice: flute,
        gain: 0.24,
        notes: [
          ...melody(first, { from: 8, strength: 0.5 }).filter(({ beat }) => beat >= 48),
          ...melody(overTheHedge, { from: 16, strength: 0.85 }),
          ...melody(birds, { from: 24, strength: 0.4 }),
        ],
      },
      { voice: glockenspiel, gain: 0.08, notes: melody(birds, { from: 0, strength: 0.6 }) },
      {
        voice: marimba,
        gain: 0.26,
        notes: [
          ...broken(chords, 8, 16, [0, -1, 2, 1, -1, 2, 1, -1], { strength: 0.55 }),
          ...broken(chords, 16, 24, [0, 2, 1, 3, 0, 2, 1, 3], { strength: 0.5 }),
          ...broken(chords, 24, 32, [0, -1, 2, 1, -1, 2, 3, 1], { strength: 0.55 }),
        ],
      },
      {
        voice: guitar,
        gain: 0.4,
        notes: [
          ...strummed(chords, 0, 16, [0.5, 1.5, 2.5, 3.5], { strength: 0.34, beats: 0.3 }),
          ...strummed(chords, 16, 24, [1, 3], { strength: 0.4, beats: 0.6 }),
          ...strummed(chords, 24, 32, [0.5, 1.5, 2.5, 3.5], { strength: 0.36, beats: 0.3 }),
        ],
      },
      {
        voice: bass,
        gain: 0.3,
        notes: [...walkingBass(chords, 0, 16), ...walkingBass(chords, 16, 32, { busy: true })],
      },
    ],
    beats: [
      ...everyBar(4, 32, [0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5], shaker(0.5), 0.14),
      ...everyBar(8, 16, [1, 3], woodBlock(980, 0.6), 0.12),
      ...everyBar(24, 32, [1, 2.5, 3], woodBlock(980, 0.6), 0.12),
      ...everyBar(8, 32, [0, 2], softDrum(0.6), 0.12),
      ...[7, 23].flatMap((bar) => everyBar(bar, bar + 1, [2.5, 3, 3.5], woodBlock(760, 0.7), 0.13)),
    ],
  });
