import { Pen, partDocument } from '#content/figures/kit/pen';
import { footOf } from '#content/layout/furniture';
import type { DrawnPicture } from '#content/pictures/source';

/** Space on both sides, for outlines. */
const margin = 6;

export interface Standing {
  /** Ground along a and b. */
  size: readonly [number, number];
  /** How high the thing is. */
  height: number;
  /** The picture's middle is the thing's point, however little stands below it. */
  centred?: boolean;
}

/** A thing that stands on the maps, drawn around the middle of its ground. */
export function standing({ size, height, centred }: Standing, draw: (pen: Pen) => void): DrawnPicture {
  const pen = new Pen();
  draw(pen);
  const half = (size[0] + size[1]) / 2 + margin;
  const foot = footOf(size);
  const top = height + foot;
  const total = top + (centred ? top : foot);
  return { svg: partDocument(pen.part([-half, -top, half * 2, total])), scale: 1.5 };
}
