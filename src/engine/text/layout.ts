import type { Color } from '#engine/visuals/color';
import { font, widthOfText } from './font';

/** A piece of text in one style. */
export interface TextRun {
  text: string;
  size: number;
  color: Color;
}

/** A run at its place: from the left edge of the text's box and down from its top edge to the baseline. */
export interface PlacedRun extends TextRun {
  x: number;
  baseline: number;
  width: number;
}

export interface TextLayout {
  runs: PlacedRun[];
  /** Where the leftmost run begins. */
  left: number;
  width: number;
  height: number;
}

export interface TextBox {
  /** Where lines break; without it they only break at "\n". */
  width?: number;
  /** Distance of two baselines as a share of the size. */
  lineHeight: number;
  align: 'left' | 'center' | 'right';
}

/** Marks that must not begin a line. */
const neverFirst = /[，。、；：？！）》」』”’…,.;:?!)\]%]/;
/** What such a mark takes along to the next line: one character of a script that breaks everywhere. */
const loose = /.([\u3400-\u9fff\uf900-\ufaff])$/u;
const blanks = /[ \t]+$/;
const anyBlanks = /\s+/g;
/** A word that stays together: anything but blanks and characters of scripts that break everywhere. */
const piece = /[ \t]+|[^\s\u2e80-\u9fff\uf900-\ufaff\uff00-\uffef]+|./gu;

interface Line {
  runs: PlacedRun[];
  width: number;
  size: number;
}

/** A last line looks lost that is shorter than so many characters and than this share of the others. */
const lonelyLength = 3.2;
const lonelyShare = 0.25;
/** So many characters earlier a line may break to spare the text that. */
const earliest = 5;
const pause = /[，。；：？！…,.;:?!]\s*$/;

/** The runs between breaks that the text itself asks for. */
function paragraphsOf(runs: readonly TextRun[]): TextRun[][] {
  const paragraphs: TextRun[][] = [[]];
  for (const run of runs) {
    const [first, ...others] = run.text.split('\n');
    paragraphs.at(-1)!.push({ ...run, text: first! });
    for (const text of others) paragraphs.push([{ ...run, text }]);
  }
  return paragraphs;
}

/** How wide the lines may be, and the one of them that is to end earlier, by so much. */
interface Room {
  width: number;
  early?: { line: number; by: number };
}

function breakLines(runs: readonly TextRun[], room: Room): Line[] {
  const lines: Line[] = [{ runs: [], width: 0, size: runs[0]?.size ?? 0 }];
  for (const run of runs) for (const [text] of run.text.matchAll(piece)) put(text, run, lines, room);
  return lines;
}

/**
 * Breaks the last line but one a little earlier where the last would be left with a character or a short word: best
 * where the sentence pauses.
 */
function breakWell(runs: readonly TextRun[], width = Number.POSITIVE_INFINITY): Line[] {
  const lines = breakLines(runs, { width });
  if (lines.length === 1) return lines;
  const { size } = lines.at(-1)!;
  const least = Math.min(size * lonelyLength, width * lonelyShare);
  const endsWell = (some: Line[]): boolean => some.at(-1)!.width >= least;
  if (endsWell(lines)) return lines;
  const lastButOne = lines.length - 2;
  const better = Array.from({ length: earliest }, (_, spared) =>
    breakLines(runs, { width, early: { line: lastButOne, by: (spared + 1) * size } }),
  ).filter((tried) => tried.length === lines.length && endsWell(tried));
  return better.find((tried) => pause.test(tried.at(-2)!.runs.at(-1)?.text ?? '')) ?? better[0] ?? lines;
}

/** Breaks runs into lines and gives every piece its place. */
export function layOut(runs: readonly TextRun[], box: TextBox): TextLayout {
  const lines = paragraphsOf(runs).flatMap((paragraph) => breakWell(paragraph, box.width));
  const width = Math.max(0, ...lines.map((line) => line.width));
  const room = box.width ?? width;
  const share = { left: 0, center: 0.5, right: 1 }[box.align];
  const { ascent, descent } = font;
  let top = 0;
  for (const line of lines) {
    const height = line.size * box.lineHeight;
    const baseline = top + (height - (ascent + descent) * line.size) / 2 + ascent * line.size;
    const start = (room - line.width) * share;
    for (const run of line.runs) {
      run.x += start;
      run.baseline = baseline;
    }
    top += height;
  }
  const placed = lines.flatMap((line) => line.runs);
  const left = placed.reduce((least, run) => Math.min(least, run.x), placed[0]?.x ?? 0);
  return { runs: placed, left, width, height: top };
}

/** A text can't be lower than this, however it breaks. */
export function leastHeight(runs: readonly TextRun[], width: number, lineHeight: number): number {
  let length = 0;
  let size = Number.POSITIVE_INFINITY;
  for (const run of runs) {
    length += widthOfText(run.text.replace(anyBlanks, ''), run.size);
    size = Math.min(size, run.size);
  }
  return length > 0 ? Math.ceil(length / width - 0.01) * size * lineHeight : 0;
}

function put(text: string, run: TextRun, lines: Line[], room: Room): void {
  const line = lines.at(-1)!;
  const width = widthOfText(text, run.size);
  const most = room.early?.line === lines.length - 1 ? room.width - room.early.by : room.width;
  const fits = line.width + width <= most + 0.01;
  if (!fits && line.width > 0) {
    // The blank at which a line breaks belongs to neither line.
    const last = line.runs.at(-1)!;
    const carried = neverFirst.test(text[0]!) ? last.text.match(loose)?.[1] : '';
    if (carried !== undefined) {
      shorten(line, carried || (last.text.match(blanks)?.[0] ?? ''));
      lines.push({ runs: [], width: 0, size: run.size });
      if (carried) put(carried, last, lines, room);
      if (text.trim()) put(text, run, lines, room);
      return;
    }
  }
  // A word that has room in the box stays whole, also where its line is to end early.
  if (width > room.width && text.length > 1) {
    for (const character of text) put(character, run, lines, room);
    return;
  }
  const last = line.runs.at(-1);
  if (last && last.size === run.size && last.color === run.color) {
    last.text += text;
    last.width += width;
  } else line.runs.push({ ...run, text, x: line.width, baseline: 0, width });
  line.width += width;
  line.size = Math.max(line.size, run.size);
}

/** Takes the end off a line. */
function shorten(line: Line, end: string): void {
  const last = line.runs.at(-1)!;
  const width = widthOfText(end, last.size);
  last.text = last.text.slice(0, last.text.length - end.length);
  last.width -= width;
  line.width -= width;
  if (!last.text) line.runs.pop();
}
