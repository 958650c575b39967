import type { Pixels } from './pixels';
import { paste } from './pixels';

/** The largest texture that every device takes. */
const largest = 2048;
/** How often a picture's outermost pixels are repeated around it. */
const gutter = 2;

interface Frame {
  index: number;
  width: number;
  height: number;
  x: number;
  y: number;
}

/** A stretch of the lower edge of what a sheet holds so far. */
interface Step {
  x: number;
  y: number;
  width: number;
}

/** Fills a sheet from the top, like bricks that fall upwards. */
class Sheet {
  readonly frames: Frame[] = [];
  height = 0;
  private edge: Step[];

  constructor(private readonly space: number) {
    this.edge = [{ x: 0, y: 0, width: space }];
  }

  get width(): number {
    return Math.max(...this.frames.map((frame) => frame.x + frame.width));
  }

  get area(): number {
    return this.width * this.height;
  }

  /** Puts a frame as far up as it fits; false when it doesn't. */
  add(frame: Frame): boolean {
    let best: { x: number; y: number } | undefined;
    for (const { x } of this.edge) {
      if (x + frame.width > this.space) break;
      const under = this.edge.filter((step) => step.x < x + frame.width && step.x + step.width > x);
      const y = Math.max(...under.map((step) => step.y));
      if (y + frame.height <= largest && (!best || y < best.y)) best = { x, y };
    }
    if (!best) return false;
    Object.assign(frame, best);
    this.frames.push(frame);
    this.height = Math.max(this.height, frame.y + frame.height);
    this.lower(frame);
    return true;
  }

  private lower({ x, y, width, height }: Frame): void {
    const [from, to] = [x, x + width];
    const rest = this.edge.flatMap((step): Step[] => {
      const end = step.x + step.width;
      if (end <= from || step.x >= to) return [step];
      const pieces: Step[] = [];
      if (step.x < from) pieces.push({ ...step, width: from - step.x });
      if (end > to) pieces.push({ ...step, x: to, width: end - to });
      return pieces;
    });
    this.edge = [...rest, { x, y: y + height, width }].sort((a, b) => a.x - b.x);
  }
}

export interface Packed {
  sheet: number;
  x: number;
  y: number;
}

/** Lays frames on sheets of a width, the highest ones first. */
function fill(frames: readonly Frame[], width: number): Sheet[] {
  const sheets: Sheet[] = [];
  for (const frame of frames.map((frame) => ({ ...frame }))) {
    if (sheets.some((sheet) => sheet.add(frame))) continue;
    const sheet = new Sheet(width);
    sheet.add(frame);
    sheets.push(sheet);
  }
  return sheets;
}

const widthsTried = 12;

/** Lays pictures side by side on as few and as small sheets as it can; the places come in the order of the pictures. */
export function pack(pictures: readonly Pixels[]): { sheets: Pixels[]; places: Packed[] } {
  const frames = pictures.map(({ width, height }, index): Frame => {
    return { index, width: width + gutter * 2, height: height + gutter * 2, x: 0, y: 0 };
  });
  frames.sort((a, b) => b.height - a.height || b.width - a.width || a.index - b.index);
  const widest = Math.max(...frames.map((frame) => frame.width));
  const tries = Array.from({ length: widthsTried }, (_, i) =>
    fill(frames, Math.ceil(widest + ((largest - widest) * i) / (widthsTried - 1))),
  );
  const area = (sheets: readonly Sheet[]): number => sheets.reduce((sum, sheet) => sum + sheet.area, 0);
  const [sheets] = tries.sort((a, b) => a.length - b.length || area(a) - area(b)) as [Sheet[]];
  const places: Packed[] = [];
  const filled = sheets.map(({ width, height, frames }, sheet): Pixels => {
    const pixels: Pixels = { width, height, data: Buffer.alloc(width * height * 4) };
    for (const { index, x, y } of frames) {
      places[index] = { sheet, x: x + gutter, y: y + gutter };
      paste(pixels, pictures[index]!, x + gutter, y + gutter, gutter);
    }
    return pixels;
  });
  return { sheets: filled, places };
}

/** The longest side, in pixels, that a picture may have. */
export const longestSide = largest - gutter * 2;
