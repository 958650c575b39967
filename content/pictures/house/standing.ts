import { Pen } from '../../figures/kit/pen';
import { footOf } from '../../layout/furniture';
import type { DrawnPicture } from '../source';

/** Space on both sides, for outlines. */
const margin = 6;

export interface Standing {
  /** Ground along a and b. */
  size: readonly [number, number];
  /** How high the thing is. */
  height: number;
}

/** A thing that stands on the maps, drawn around the middle of its ground. */
export function standing({ size, height }: Standing, draw: (pen: Pen) => void): DrawnPicture {
  const pen = new Pen();
  draw(pen);
  const half = (size[0] + size[1]) / 2 + margin;
  const foot = footOf(size);
  const top = height + foot;
  const { svg } = pen.part([0, 0, 0, 0]);
  const [width, total] = [half * 2, top + foot];
  return {
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${total}" viewBox="${-half} ${-top} ${width} ${total}">${svg}</svg>`,
    scale: 1.5,
  };
}
