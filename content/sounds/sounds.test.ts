/*
 * Renders every entry of sounds and measures the samples for loudness, peaks and clicks, then
 * checks how the score's text is parsed and refused. A new entry in sounds is tested without
 * further work here. Since each sound is really synthesized, whole tunes included, these tests do
 * real computing.
 */
import { expect, test } from 'vitest';
import { sounds, usual } from './index';
import { harmony, melody } from './music/score';
import { levelled, loudness } from './synth/loudness';
import { peak, type Signal, samples } from './synth/signal';

/** The largest jump from one sample to the next, where the end of a loop meets its start and anywhere. */
const jumps = (sound: Signal): { seam: number; anywhere: number } => {
  // Starts at 1, as sample 0 has no predecessor; its jump from the last sample is the seam.
  let anywhere = 0;
  for (let i = 1; i < sound.length; i++) anywhere = Math.max(anywhere, Math.abs(sound[i]! - sound[i - 1]!));
  return { seam: Math.abs(sound[0]! - sound.at(-1)!), anywhere };
};

test.each(Object.entries(sounds))(
  '%s is as loud as it should be, undistorted and without cracks',
  (_path, source) => {
    // The same default as in the table: without a level, -19 decibels are expected.
    const level = source.level ?? usual;
    const sound = levelled(source.play(), level);
    expect(sound.every(Number.isFinite)).toBe(true);
    expect(peak(sound)).toBeLessThan(0.9);
    expect(Math.abs(loudness(sound) - level)).toBeLessThan(1.5);
    if (source.loops) {
      const { seam, anywhere } = jumps(sound);
      // The seam may be half the largest jump inside the sound, since a lively sound hides more:
      // 0.1 inside allows 0.05. Quiet ones still get 0.02.
      expect(seam).toBeLessThan(Math.max(0.02, anywhere / 2));
    } else {
      // Played once, a sound has to start and end near zero, or its edges would click.
      expect(Math.abs(sound[0]!)).toBeLessThan(0.01);
      expect(peak(sound.slice(-samples(0.005)))).toBeLessThan(0.03);
    }
  },
);

test('the score is checked bar by bar', () => {
  // The rest yields no note but moves c5 to beat 2; the second bar starts at beat 4. Strength is
  // not compared.
  expect(melody('a4:1.5 -:.5 c5:2 | bb4!:4')).toMatchObject([
    { beat: 0, pitch: 69, beats: 1.5 },
    { beat: 2, pitch: 72 },
    { beat: 4, pitch: 70 },
  ]);
  expect(() => melody('a4 c5 | a4:4')).toThrow('bar 1 has 2 beats');
  expect(() => melody('h4:4')).toThrow('"h4" is no note');
  expect(() => harmony('Fm13')).toThrow('"Fm13" is no chord');
  // The bass lies under the chord, whichever note it is.
  for (const { root, notes } of harmony('F/A | Gm7 C7')) expect(root).toBeLessThan(notes[0]!);
});
