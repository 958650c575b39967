/*
 * Turns tagged text into the runs that `layOut` takes. Open colours and sizes lie on two stacks,
 * and a run gets the top of each, so the two kinds of tag may also overlap.
 */
import { colorFromHex } from '#engine/visuals/color';
import type { TextRun } from './layout';

const tag = /<color=(#[0-9a-fA-F]{6,8})>|<size=(\d+(?:\.\d+)?)>|<br\s*\/?>|<\/(color|size)>/g;

/** Reads text with nested tags: `<color=#ff8a00>…</color>`, `<size=30>…</size>`, `<br/>`. Others stay as written. */
export function readMarkup(text: string, plain: Omit<TextRun, 'text'>): TextRun[] {
  const runs: TextRun[] = [];
  const colors = [plain.color];
  const sizes = [plain.size];
  const add = (piece: string): void => {
    if (piece) runs.push({ text: piece, color: colors.at(-1)!, size: sizes.at(-1)! });
  };
  let from = 0;
  for (const match of text.matchAll(tag)) {
    add(text.slice(from, match.index));
    from = match.index + match[0].length;
    const [, color, size, closed] = match;
    // The plain style stays at the bottom of its stack: a surplus closing tag vanishes from the
    // text and changes nothing.
    if (color) colors.push(colorFromHex(color));
    else if (size) sizes.push(Number(size));
    else if (closed === 'color' && colors.length > 1) colors.pop();
    else if (closed === 'size' && sizes.length > 1) sizes.pop();
    else if (!closed) add('\n');
  }
  add(text.slice(from));
  return runs;
}
