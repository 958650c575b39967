import type { Ramp } from '#content/pictures/palette';
import { box } from './paths';
import { down, shape } from './svg';

export interface PlateLook {
  radius?: number;
  /** Thickness of the outline. */
  outline?: number;
  /** Height of the darker rim at the bottom that makes it look thick. */
  rim?: number;
  /** How strongly the upper half reflects the light, 0 to 1. */
  gloss?: number;
}

/** The thick, softly shining plate that buttons, tabs and knobs are made of. */
export function plate(
  x: number,
  y: number,
  width: number,
  height: number,
  ramp: Ramp,
  { radius = height * 0.36, outline = 3, rim = 6, gloss = 0.75 }: PlateLook = {},
): string {
  const [left, top] = [x + outline, y + outline];
  const [w, h] = [width - outline * 2, height - outline * 2];
  const inner = radius - outline;
  const face = h - rim;
  const parts = [
    shape(box(x, y, width, height, radius), { fill: ramp.edge }),
    shape(box(left, top, w, h, inner), { fill: ramp.deep }),
    shape(box(left, top, w, face, inner), { fill: down(ramp.light, [0.55, ramp.base], [1, ramp.base]) }),
    // Light from above catches the upper edge and is thrown back a little by the lower one.
    shape(box(left + 1.5, top + 1.5, w - 3, face - 3, inner - 1.5), {
      stroke: down(
        [0, ramp.shine, 0.95],
        [0.4, ramp.shine, 0.15],
        [0.75, ramp.shine, 0],
        [1, ramp.shine, 0.35],
      ),
      width: 3,
    }),
  ];
  if (gloss) {
    const inset = Math.max(5, inner * 0.3);
    parts.push(
      shape(box(left + inset, top + 5, w - inset * 2, face * 0.42, inner - 4), {
        fill: down([0, '#ffffff', 0.62 * gloss], [1, '#ffffff', 0.06 * gloss]),
      }),
    );
  }
  return parts.join('');
}
