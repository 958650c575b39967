/** What the staff sit on when they rest. The top is as high as a stool, under whoever sits there. */
import type { Colour } from '#content/figures/kit/colour';
import type { Pen } from '#content/figures/kit/pen';

const wood: Colour = '#c58a52';

const shadow = (pen: Pen): Pen => pen.ellipse(2, 3, 66, 32, '#3a2030', { line: 0, shade: 0, alpha: 0.16 });

/** A round seat: a tree stump, or a cushion. */
export function roundSeat(pen: Pen, side: Colour, top: Colour): void {
  shadow(pen)
    .path('M-21 -18L-22 0Q0 16 22 0L21 -18Z', side)
    .ellipse(0, -18, 42, 21, top)
    .ellipse(0, -18, 22, 11, top, { lineColour: side, line: 1.4 });
}

/** It looks to the lower right; or, with -1, to the lower left. */
export function rockingChair(pen: Pen, turn: 1 | -1): void {
  const outline = (...points: [x: number, y: number][]): string =>
    `M${points.map(([x, y]) => `${x * turn} ${y}`).join('L')}`;
  const rocker = (x: number, y: number): void => {
    const at = (dx: number, dy: number) => `${(x + dx) * turn} ${y + dy}`;
    pen.line(`M${at(-22, -13)}Q${at(-8, 12)} ${at(24, 9)}`, '#8a5137', 5);
  };
  const leg = (x: number, y: number): void => {
    pen.bar([x * turn, y], [x * turn, y - 18], 4, wood);
  };
  shadow(pen);
  rocker(14, -6);
  leg(22, -2);
  pen.path(`${outline([0, -30], [-25, -18], [-31, -54], [-6, -68])}Z`, wood);
  pen.line(outline([-8, -28], [-14, -60]), '#8a5137', 2).line(outline([-17, -24], [-23, -55]), '#8a5137', 2);
  pen.path(`${outline([0, -6], [25, -18], [0, -30], [-25, -18])}Z`, '#d79a5c');
  pen.path(`${outline([0, -10], [18, -19], [0, -28], [-18, -19])}Z`, '#e5664c');
  leg(-22, 0);
  leg(0, 11);
  rocker(-11, 6);
}
