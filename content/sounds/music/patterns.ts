/*
 * Turns chords into notes for single players, and a list of beats into percussion. The functions
 * take a span of bars counted from 0, with the end left out, so neighbouring spans such as 0 to 8
 * and 8 to 16 join without doubling. Positions in the results are beats from the tune's start, so
 * the lists can simply be strung together for perform.
 */
import type { Beat } from './band';
import { beatsInBar, type Chord, type Note } from './score';

/** Ways to play along with chords. */

const within = (chords: Chord[], from: number, to: number): Chord[] =>
  chords.filter(({ beat }) => beat >= from * beatsInBar && beat < to * beatsInBar);

/** Root and fifth in turn, with a step towards the next root now and then. */
export const walkingBass = (
  chords: Chord[],
  from: number,
  to: number,
  { strength = 0.8, busy = false } = {},
): Note[] =>
  within(chords, from, to).flatMap(({ beat, beats, root }, index, all) => {
    // After the last chord the first one of this span follows, not the first of the tune.
    const next = all[(index + 1) % all.length]!.root;
    // Above 50 the fifth is taken from below to keep the bass low: root 45 gives 40 instead of 52,
    // root 41 gives 48.
    const fifth = root + 7 > 50 ? root - 5 : root + 7;
    const notes: Note[] = [{ beat, pitch: root, beats: Math.min(beats, busy ? 1 : 1.8), strength }];
    // Chords shorter than a bar get just their root; the offsets below would run into the next
    // chord.
    if (beats === 4) {
      notes.push({ beat: beat + 2, pitch: fifth, beats: 1.4, strength: strength * 0.85 });
      // Every second chord of the span ends with a short note two semitones from the next root, on
      // the near side: from 41 to 45 it is 43. An unchanged root is approached from above.
      if (index % 2 === 1)
        notes.push({
          beat: beat + 3.5,
          pitch: next > root ? next - 2 : next + 2,
          beats: 0.45,
          strength: strength * 0.6,
        });
      else if (busy) notes.push({ beat: beat + 1.5, pitch: root, beats: 0.4, strength: strength * 0.5 });
    }
    return notes;
  });

/** The chord's notes one after the other; the pattern counts them from the lowest, -1 rests. */
export const broken = (
  chords: Chord[],
  from: number,
  to: number,
  pattern: number[],
  { step = 0.5, strength = 0.5 } = {},
): Note[] =>
  within(chords, from, to).flatMap(({ beat, beats, notes }) =>
    Array.from({ length: Math.round(beats / step) }, (_, index) => index).flatMap((index) => {
      // The pattern is read by the place in the bar, not in the chord. With half-beat steps a
      // chord on the bar's third beat starts at entry 4, so a change of chord does not restart the
      // figure.
      const which = pattern[Math.round(((beat + index * step) % beatsInBar) / step) % pattern.length]!;
      if (which < 0) return [];
      // Chords may have three notes or four. With three, entry 3 is the lowest note an octave up.
      const pitch = notes[which % notes.length]! + (which >= notes.length ? 12 : 0);
      // Notes last 2.4 steps, so they ring into the following ones.
      return [
        { beat: beat + index * step, pitch, beats: step * 2.4, strength: strength * (index === 0 ? 1.1 : 1) },
      ];
    }),
  );

/** All notes at nearly the same time, as fingers stroke them. */
export const strummed = (
  chords: Chord[],
  from: number,
  to: number,
  at: number[],
  { strength = 0.45, beats = 0.8 } = {},
): Note[] =>
  within(chords, from, to).flatMap((chord) =>
    at
      .filter((offset) => offset < chord.beats)
      .flatMap((offset) =>
        chord.notes.map((pitch, index) => ({
          beat: chord.beat + offset + index * 0.022,
          pitch,
          beats,
          strength: strength * (1 - index * 0.06),
        })),
      ),
  );

/**
 * Chords laid down whole: all notes start together and last until the chord ends.
 */
export const held = (chords: Chord[], from: number, to: number, strength = 0.4): Note[] =>
  within(chords, from, to).flatMap(({ beat, beats, notes }) =>
    notes.map((pitch) => ({ beat, pitch, beats, strength })),
  );

/** The same beats in every bar. */
export const everyBar = (from: number, to: number, at: number[], sound: Beat['sound'], gain = 1): Beat[] =>
  Array.from({ length: to - from }, (_, bar) =>
    at.map((beat, index) => ({
      beat: (from + bar) * beatsInBar + beat,
      sound,
      gain: gain * (index % 2 ? 0.7 : 1),
    })),
  ).flat();
