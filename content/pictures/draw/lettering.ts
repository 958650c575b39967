/*
 * Turns a text into one SVG path by scaling each letter's contours and moving right by its
 * advance. The letter source is built on the first call and kept for later ones.
 */
import { LetterSource } from '#content/fonts/source';
import { n } from './svg';

let letters: LetterSource | undefined;

/** A text in the game's font as a path: its left end stands at (0, 0) on the line. */
export function lettering(text: string, size: number): { path: string; width: number } {
  letters ??= new LetterSource(180);
  const scale = size / 1000;
  let x = 0;
  let path = '';
  for (const character of text) {
    const letter = letters.letter(character);
    if (!letter) throw new Error(`The font has no "${character}"`);
    for (const contour of letter.outline) {
      // Outlines count upwards and SVG counts downwards, hence the minus on y.
      const at = (point: readonly [number, number]) => `${n(x + point[0] * scale)} ${n(-point[1] * scale)}`;
      path += `M${at(contour[0]![0])}`;
      for (const segment of contour) {
        path += segment.length === 2 ? `L${at(segment[1])}` : `Q${at(segment[1])} ${at(segment[2])}`;
      }
      path += 'Z';
    }
    x += letter.advance * scale;
  }
  return { path, width: x };
}
