import { Bytes } from './bytes';
import type { Contour, Point } from './outline';

/** A point of an outline on the font's grid. */
export interface Dot {
  x: number;
  y: number;
  /** Or a point that the line only bends towards. */
  onLine: boolean;
}

/** The contours of one glyph. */
export type GlyphDots = readonly (readonly Dot[])[];

/** Points of a contour on the font's grid. A point half-way between two bends is implied and left out. */
export function dotsOf(contour: Contour, scale: number): Dot[] {
  const dot = ([x, y]: Point, onLine: boolean): Dot => ({
    x: Math.round(x * scale),
    y: Math.round(y * scale),
    onLine,
  });
  const dots = contour.flatMap((segment) =>
    segment.length === 2 ? [dot(segment[0], true)] : [dot(segment[0], true), dot(segment[1], false)],
  );
  const distinct = dots.filter((here, i) => {
    const before = dots.at(i - 1)!;
    return here.x !== before.x || here.y !== before.y;
  });
  return distinct.filter((here, i) => {
    const before = distinct.at(i - 1)!;
    const after = distinct[(i + 1) % distinct.length]!;
    if (!here.onLine || before.onLine || after.onLine) return true;
    return Math.abs(before.x + after.x - 2 * here.x) > 1 || Math.abs(before.y + after.y - 2 * here.y) > 1;
  });
}

/** A step from one dot to the next: a flag that says how many bits its parts take, and these bits. */
function writeStep(x: number, y: number, onLine: boolean, flags: number[], data: number[]): void {
  const [width, height] = [Math.abs(x), Math.abs(y)];
  const signs = (x < 0 ? 0 : 1) + (y < 0 ? 0 : 2);
  const base = onLine ? 0 : 128;
  if (x === 0 && height < 1280) {
    flags.push(base + ((height & 0xf00) >> 7) + (signs >> 1));
    data.push(height & 0xff);
  } else if (y === 0 && width < 1280) {
    flags.push(base + 10 + ((width & 0xf00) >> 7) + (signs & 1));
    data.push(width & 0xff);
  } else if (width < 65 && height < 65) {
    flags.push(base + 20 + ((width - 1) & 0x30) + (((height - 1) & 0x30) >> 2) + signs);
    data.push((((width - 1) & 0xf) << 4) | ((height - 1) & 0xf));
  } else if (width < 769 && height < 769) {
    flags.push(base + 84 + 12 * ((width - 1) >> 8) + (((height - 1) & 0x300) >> 6) + signs);
    data.push((width - 1) & 0xff, (height - 1) & 0xff);
  } else {
    flags.push(base + 120 + signs);
    data.push(width >> 4, ((width & 0xf) << 4) | (height >> 8), height & 0xff);
  }
}

/** A count, mostly in one byte. */
function writeCount(value: number, to: number[]): void {
  if (value < 253) to.push(value);
  else if (value < 506) to.push(255, value - 253);
  else to.push(253, value >> 8, value & 0xff);
}

/** All outlines in the order that packs best: first the counts of all glyphs, then the flags of all, then the steps. */
export function drawGlyphs(glyphs: readonly GlyphDots[]): Buffer {
  const contourCounts = new Bytes();
  const dotCounts: number[] = [];
  const flags: number[] = [];
  const steps: number[] = [];
  for (const contours of glyphs) {
    contourCounts.u16(contours.length);
    if (!contours.length) continue;
    let [x, y] = [0, 0];
    for (const dots of contours) {
      writeCount(dots.length, dotCounts);
      for (const dot of dots) {
        writeStep(dot.x - x, dot.y - y, dot.onLine, flags, steps);
        ({ x, y } = dot);
      }
    }
    writeCount(0, steps);
  }
  const streams = [contourCounts.buffer, dotCounts, flags, steps, []].map((stream) => Buffer.from(stream));
  // No glyph brings its own box: the reader computes them.
  const boxes = Buffer.alloc(4 * Math.floor((glyphs.length + 31) / 32));
  const sizes = [...streams, boxes, Buffer.alloc(0)].map((stream) => stream.length);
  const header = new Bytes().u16(0, 0, glyphs.length, 1).u32(...sizes);
  return Buffer.concat([header.buffer, ...streams, boxes]);
}
