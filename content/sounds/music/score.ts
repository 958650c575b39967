/** How tunes are written down. */

export interface Note {
  /** Beats from the tune's start. */
  beat: number;
  /** Semitones, 69 is the A of 440 hertz. */
  pitch: number;
  beats: number;
  /** 0 to 1. */
  strength: number;
}

export const beatsInBar = 4;

const steps: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

export const frequencyOf = (pitch: number): number => 440 * 2 ** ((pitch - 69) / 12);

/** "f#5" and the like. */
const pitchOf = (name: string): number => {
  const match = /^([a-g])([#b]?)(\d)$/.exec(name);
  if (!match) throw new Error(`"${name}" is no note`);
  const [, letter, sign, octave] = match;
  return steps[letter!]! + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + (Number(octave) + 1) * 12;
};

/**
 * A voice: "c5:1.5 d5:.5 -:2 | g4*4". Notes last one beat unless they say otherwise, "-" is a rest, "!" stresses, "|"
 * ends a bar, which must be full.
 */
export const melody = (text: string, { from = 0, strength = 0.8 } = {}): Note[] =>
  text.split('|').flatMap((bar, index) => {
    let beat = 0;
    const notes: Note[] = [];
    for (const token of bar.trim().split(/\s+/)) {
      const [head, length = '1'] = token.split(':');
      const beats = Number(length);
      if (!(beats > 0)) throw new Error(`"${token}" has no length`);
      const stressed = head!.endsWith('!');
      const name = head!.replace('!', '');
      if (name !== '-') {
        const start = (from + index) * beatsInBar + beat;
        notes.push({ beat: start, pitch: pitchOf(name), beats, strength: strength * (stressed ? 1.15 : 1) });
      }
      beat += beats;
    }
    if (Math.abs(beat - beatsInBar) > 1e-6)
      throw new Error(`bar ${from + index + 1} has ${beat} beats: "${bar.trim()}"`);
    return notes;
  });

const chordShapes: Record<string, number[]> = {
  '': [0, 4, 7, 12],
  m: [0, 3, 7, 12],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  sus4: [0, 5, 7, 12],
  '6': [0, 4, 7, 9],
};

export interface Chord {
  beat: number;
  beats: number;
  /** The bass note, between e2 and d#3. */
  root: number;
  /** Three or four notes close together around middle c. */
  notes: number[];
}

/** "F | Gm7 C7 | Bb/D": chords share their bar evenly; after a slash stands another bass. */
export const harmony = (text: string): Chord[] =>
  text.split('|').flatMap((bar, index) => {
    const names = bar.trim().split(/\s+/);
    const beats = beatsInBar / names.length;
    return names.map((name, position): Chord => {
      const match = /^([A-G][#b]?)([a-z0-9]*)(?:\/([A-G][#b]?))?$/.exec(name);
      const shape = match && chordShapes[match[2]!];
      if (!match || !shape) throw new Error(`"${name}" is no chord`);
      const tone = (letter: string): number => pitchOf(`${letter.toLowerCase()}3`) % 12;
      const low = tone(match[3] ?? match[1]!);
      const notes = shape.map((step) => {
        const pitch = (tone(match[1]!) + step) % 12;
        return 55 + ((pitch - 55 + 120) % 12);
      });
      return {
        beat: index * beatsInBar + position * beats,
        beats,
        root: 40 + ((low - 40 + 120) % 12),
        notes: [...new Set(notes)].sort((a, b) => a - b),
      };
    });
  });
