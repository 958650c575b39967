import { type Colour, darker, lighter, lineOf } from './colour';
import type { Pen } from './pen';

/**
 * Things with a floor plan, drawn as the map sees them: x runs to the lower right, y to the lower left and z up. The
 * middle of the plan is the picture's origin.
 */
export type Spot = [x: number, y: number, z: number];

export const onPicture = ([x, y, z]: Spot): [number, number] => [x - y, (x + y) / 2 - z];

/** A flat shape through its corners. */
export const outline = (...spots: Spot[]): string =>
  `M${spots.map((spot) => onPicture(spot).join(' ')).join('L')}Z`;

/** A box from corner to corner; each side can have a colour of its own. */
export const block = (
  pen: Pen,
  [x0, y0, z0]: Spot,
  [x1, y1, z1]: Spot,
  colour: Colour,
  { top = lighter(colour, 0.18), left = darker(colour, 0.06), right = darker(colour, 0.2) } = {},
): void => {
  const line = { lineColour: lineOf(colour), shade: 0.35 };
  pen.path(outline([x0, y1, z0], [x1, y1, z0], [x1, y1, z1], [x0, y1, z1]), left, line);
  pen.path(outline([x1, y1, z0], [x1, y0, z0], [x1, y0, z1], [x1, y1, z1]), right, line);
  pen.path(outline([x0, y0, z1], [x1, y0, z1], [x1, y1, z1], [x0, y1, z1]), top, line);
};

/** A flat shape on the side that looks to the lower left; x runs along the side. */
export const onLeftSide = (pen: Pen, y: number, corners: [x: number, z: number][], colour: Colour): void => {
  pen.path(outline(...corners.map(([x, z]): Spot => [x, y, z])), colour, { shade: 0.4, line: 1.5 });
};

/** A flat shape on the side that looks to the lower right; y runs along the side. */
export const onRightSide = (pen: Pen, x: number, corners: [y: number, z: number][], colour: Colour): void => {
  pen.path(outline(...corners.map(([y, z]): Spot => [x, y, z])), colour, { shade: 0.4, line: 1.5 });
};

/** The corners of a rectangle on either side, from the lower one to the upper one across. */
export const upright = (u0: number, z0: number, u1: number, z1: number): [u: number, z: number][] => [
  [u0, z0],
  [u1, z0],
  [u1, z1],
  [u0, z1],
];

/** A round thing standing upright: a pot, a barrel, a cup. */
export const tub = (
  pen: Pen,
  [x, y, z]: Spot,
  {
    width,
    height,
    foot = width,
    colour,
    inside,
  }: { width: number; height: number; foot?: number; colour: Colour; inside?: Colour },
): void => {
  const [cx, cy] = onPicture([x, y, z]);
  const top = width / 2;
  const bottom = foot / 2;
  pen.path(
    `M${cx - top} ${cy - height}L${cx - bottom} ${cy}A${bottom} ${bottom / 2} 0 0 0 ${cx + bottom} ${cy}L${cx + top} ${cy - height}Z`,
    colour,
  );
  pen.ellipse(cx, cy - height, width, width / 2, inside ?? lighter(colour, 0.2), {
    lineColour: lineOf(colour),
    shade: 0.5,
  });
};
