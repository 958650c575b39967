import type { Ease, Track } from '#engine/figure/document';

const short = (value: number): number => Math.round(value * 1000) / 1000;

/** Values at moments: keys(0, 5, 0.4, -5). They rest softly at each key unless told otherwise. */
export const keys = (...timesAndValues: number[]): Track => ['smooth', ...timesAndValues.map(short)];

export const keysBy = (ease: Ease, ...timesAndValues: number[]): Track => [
  ease,
  ...timesAndValues.map(short),
];

/** A value that never changes. */
export const still = (value: number): Track => ['step', 0, value];

/** The same in width and height. */
export const scaled = (track: Track): { scaleX: Track; scaleY: Track } => ({ scaleX: track, scaleY: track });

export interface WaveOptions {
  /** How often it swings there and back within the loop. */
  times?: number;
  /** The share of one swing by which it comes late. */
  late?: number;
  /** The value around which it swings. */
  around?: number;
}

/** Swings around a value, highest at the start of the loop, and closes seamlessly. */
export const wave = (
  seconds: number,
  height: number,
  { times = 1, late = 0, around = 0 }: WaveOptions = {},
): Track => {
  const half = seconds / times / 2;
  const track: number[] = [];
  // One extreme before the loop and one after it, so that the curve is whole at both ends.
  for (let index = -2; (index - 1 + late * 2) * half < seconds; index++) {
    const time = (index + late * 2) * half;
    if (time + half <= 0) continue;
    track.push(short(time), short(around + (index % 2 === 0 ? height : -height)));
  }
  return ['smooth', ...track];
};

/** What a slot shows from given moments on: changes(0, 'calm', 1.9, 'blink'). */
export const changes = (...timesAndParts: (number | string | null)[]): [number, string | null][] =>
  timesAndParts.flatMap((value, index) =>
    typeof value === 'number' ? [[value, timesAndParts[index + 1] as string | null]] : [],
  );
