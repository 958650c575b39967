/** Walls of the house behind its rooms. Each piece begins at its own point and runs along the ground. */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { block, onLeftSide, onPicture, onRightSide, type Spot, upright } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { flowers, lantern } from '#content/pictures/house/shapes';

/** "a": runs to the lower right and looks to the lower left; "b": the other way round. */
export type Run = 'a' | 'b';

/**
 * The body of a wall fills the depth from -14 to 0, so its face lies at depth 0. Whatever hangs
 * there counts its distance outwards from the face.
 */
const thick = 14;

/**
 * Height is measured from the ground to the underside of the beam, which adds another 10. Pictures
 * hang from fixed heights at their lower edge and from height at their upper one, so a low wall
 * squeezes them: the inner picture spans 63 to height - 27 and needs more than 90.
 */
export interface WallLook {
  height: number;
  plaster: Colour;
  wood: Colour;
  /** What hangs on this piece. */
  shows?: 'window' | 'picture' | 'shelf' | 'lantern' | 'clock' | 'pans' | 'ivy';
}

/** Draws on the wall's face: u along it, z up. */
export interface Face {
  panel(u0: number, z0: number, u1: number, z1: number, colour: Colour): void;
  shape(corners: [u: number, z: number][], colour: Colour): void;
  point(u: number, z: number, out?: number): [x: number, y: number];
  spot(u: number, out: number, z: number): Spot;
}

/**
 * Lets the drawings below ignore which way a wall runs. Shapes go to the left or right side, and
 * spots put u first for "a" but second for "b".
 */
export const faceOf = (pen: Pen, run: Run): Face => {
  const shape: Face['shape'] = (corners, colour) =>
    run === 'a' ? onLeftSide(pen, 0, corners, colour) : onRightSide(pen, 0, corners, colour);
  const spot: Face['spot'] = (u, out, z) => (run === 'a' ? [u, out, z] : [out, u, z]);
  return {
    shape,
    panel: (u0, z0, u1, z1, colour) => shape(upright(u0, z0, u1, z1), colour),
    point: (u, z, out = 0) => onPicture(spot(u, out, z)),
    spot,
  };
};

/**
 * Takes corners as along, depth, up, where negative depth lies behind the face, and swaps the
 * first two for "b". Without a top colour, block gets no top entry at all.
 */
const box = (pen: Pen, run: Run, from: Spot, to: Spot, colour: Colour, top?: Colour): void => {
  const turned = ([u, v, z]: Spot): Spot => (run === 'a' ? [u, v, z] : [v, u, z]);
  block(pen, turned(from), turned(to), colour, top ? { top } : {});
};

/**
 * Paints from the back forwards: body, wainscot, hanging, posts, beam. The posts and the beam
 * stand out in front of the face and therefore have to come last.
 */
export function wall(pen: Pen, run: Run, long: number, look: WallLook): void {
  const { height, plaster, wood } = look;
  const face = faceOf(pen, run);
  box(pen, run, [0, -thick, 0], [long, 0, height], plaster, wood);
  face.panel(0, 0, long, 34, wood);
  // The step is the length split into a whole number of boards near 24 wide. A length of 100 gives
  // 4 boards of 25, the first drawn from 2 to 23. Stopping 1 short of the end keeps rounding in
  // the sum from adding an extra board. From a length of 12 on, the count is at least one.
  for (let u = 0; u < long - 1; u += long / Math.round(long / 24))
    face.panel(u + 2, 4, u + long / Math.round(long / 24) - 2, 30, lighter(wood, 0.14));
  // The table is a constant declared further down, so wall may be called only once this module has
  // finished loading.
  if (look.shows) shown[look.shows](pen, face, long / 2, height, wood);
  // A post at each end, and the beam that carries the roof.
  for (const u of [0, long]) box(pen, run, [u - 5, -thick - 2, 0], [u + 5, 4, height], darker(wood, 0.1));
  box(pen, run, [-6, -thick - 3, height], [long + 6, 5, height + 10], darker(wood, 0.1), lighter(wood, 0.2));
}

/**
 * Keyed by the names in WallLook, so a new name there doesn't compile until it has its drawing
 * here.
 */
const shown: Record<
  NonNullable<WallLook['shows']>,
  (pen: Pen, face: Face, middle: number, height: number, wood: Colour) => void
> = {
  // With a height of 120 the pane runs from 46 to 106, and the crossbar lies at 80 to 84, just
  // above its middle. Frame, sky, meadow and gleam come before the bars, which would otherwise be
  // hidden.
  window: (_pen, face, u, height, wood) => {
    const [low, up] = [46, height - 14];
    face.panel(u - 34, low - 4, u + 34, up + 4, darker(wood, 0.1));
    face.panel(u - 29, low, u + 29, up, '#a9dcf0');
    face.panel(u - 29, low, u + 29, low + 14, '#9fce7c');
    face.shape(
      [
        [u - 20, low + 4],
        [u - 8, low + 4],
        [u + 6, up - 4],
        [u - 6, up - 4],
      ],
      '#dff4fa',
    );
    face.panel(u - 2, low, u + 2, up, darker(wood, 0.1));
    face.panel(u - 29, (low + up) / 2 + 4, u + 29, (low + up) / 2 + 8, darker(wood, 0.1));
    // Curtains, and a box with flowers below.
    face.shape(
      [
        [u - 34, up + 4],
        [u - 12, up + 4],
        [u - 30, low + 20],
        [u - 34, low + 16],
      ],
      '#f08a72',
    );
    face.shape(
      [
        [u + 34, up + 4],
        [u + 12, up + 4],
        [u + 30, low + 20],
        [u + 34, low + 16],
      ],
      '#f08a72',
    );
  },
  picture: (pen, face, u, height) => {
    face.panel(u - 22, 58, u + 22, height - 22, '#d9a04a');
    face.panel(u - 17, 63, u + 17, height - 27, '#bfe3ea');
    face.shape(
      [
        [u - 17, 63],
        [u + 17, 63],
        [u + 17, 72],
        [u + 6, 84],
        [u - 4, 74],
        [u - 10, 80],
        [u - 17, 73],
      ],
      '#4f9a78',
    );
    const [x, y] = face.point(u + 9, height - 35);
    pen.ellipse(x, y, 8, 8, '#ffd24f', { line: 0 });
  },
  // Ignores the height: the boards are fixed at 52 and 80. Jars stand 7 out on boards 13 deep,
  // from 26 left of the middle to 26 right in steps of 13. They are lifted by subtracting from y,
  // as y grows downwards on the picture.
  shelf: (pen, face, u, _height, wood) => {
    const jars: Colour[] = ['#e5664c', '#f2b93c', '#7fae6a', '#6fa8c0', '#c98ad0'];
    for (const z of [52, 80]) {
      const from = face.spot(u - 34, 0, z);
      const to = face.spot(u + 34, 13, z + 4);
      block(pen, from, to, wood);
      jars.forEach((colour, index) => {
        const [x, y] = face.point(u - 26 + index * 13, z + 4, 7);
        pen.ellipse(x, y - 7, 11, 15, colour, { line: 1.2 });
        pen.ellipse(x, y - 14, 8, 4, '#f4e2c0', { line: 1 });
      });
    }
  },
  lantern: (pen, face, u, height) => {
    const [x, y] = face.point(u, height - 12, 10);
    pen.ellipse(x, y + 24, 120, 110, '#ffe08a', { line: 0, shade: 0, alpha: 0.16 });
    lantern(pen, x, y, '#ff7a5c', 1.3);
  },
  clock: (pen, face, u, height) => {
    const [x, y] = face.point(u, height - 42, 3);
    pen.ellipse(x, y, 34, 38, '#b5703f').ellipse(x, y, 25, 29, '#fff6e2');
    pen.line(`M${x} ${y}L${x} ${y - 10}M${x} ${y}L${x + 7} ${y + 3}`, '#6a4432', 2.2);
  },
  // Both ends of the rail are converted to picture points first, and the pans are placed by their
  // share of the line between them. That way they follow its slope in either run.
  pans: (pen, face, u, height) => {
    const [x1, y1] = face.point(u - 36, height - 26, 4);
    const [x2, y2] = face.point(u + 36, height - 26, 4);
    pen.line(`M${x1} ${y1}L${x2} ${y2}`, '#6a5148', 4);
    for (const [index, share] of [0.1, 0.37, 0.64, 0.9].entries()) {
      const [x, y] = [x1 + (x2 - x1) * share, y1 + (y2 - y1) * share];
      pen.bar([x, y + 3], [x, y + 17], 3.4, '#6a5148', { line: 1 });
      pen.ellipse(x, y + 27, 20 - index * 1.6, 21 - index * 1.6, index % 2 ? '#b9c6ce' : '#e08a4f', {
        line: 1.5,
      });
    }
  },
  // Remainders scatter the leaves the same way each time. Leaf 3 gives 93 % 80 = 13 and 51 % 54 =
  // 51, so it sits at u - 27 and height - 51. As 31 and 80 share no factor, no two of the 26
  // leaves have the same u.
  ivy: (pen, face, u, height) => {
    for (let leaf = 0; leaf < 26; leaf++) {
      const [x, y] = face.point(u - 40 + ((leaf * 31) % 80), height - ((leaf * 17) % 54), 2);
      pen.ellipse(x, y, 15, 12, leaf % 3 ? '#7fbf62' : '#5fa552', { line: 1.2 });
    }
  },
};

/** A half-high wall that one can talk over, with flowers on it now and then. */
export function lowWall(pen: Pen, run: Run, long: number, wood: Colour, plants = false): void {
  box(pen, run, [0, -12, 0], [long, 0, 34], '#f3e2c2');
  const face = faceOf(pen, run);
  // At least one board, however short the wall. Edges are worked out from the index instead of
  // being summed: a length of 100 has 4 boards, the first from 3 to 22.
  const count = Math.max(1, Math.round(long / 26));
  for (let piece = 0; piece < count; piece++)
    face.panel((piece * long) / count + 3, 4, ((piece + 1) * long) / count - 3, 29, wood);
  box(pen, run, [-3, -16, 34], [long + 3, 4, 41], darker(wood, 0.08), lighter(wood, 0.25));
  if (!plants) return;
  // Pots stand on the cap's top at 41, midway across its depth of -16 to 4. At 30, 94 and 158 the
  // remainders by 128 are 30, 94 and 30, so the pot colours alternate. A wall of 40 or less gets
  // none.
  for (let u = 30; u < long - 10; u += 64)
    flowers(
      pen,
      face.spot(u, -6, 41),
      u % 128 < 64 ? '#e0804f' : '#5fa8a0',
      ['#ffd36a', '#ff9a8a', '#fff0c0'],
      0.9,
    );
}

/** A picket fence in the garden. */
export function pickets(pen: Pen, run: Run, long: number, colour: Colour): void {
  // The rails go first because the pickets stand further out and have to cover them.
  for (const z of [12, 27]) box(pen, run, [0, -4, z], [long, -1, z + 4], darker(colour, 0.06));
  for (let u = 6; u < long; u += 15) box(pen, run, [u - 4, -2, 0], [u + 4, 2, 38], colour);
}
