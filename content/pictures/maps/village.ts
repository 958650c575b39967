/** What lies around the restaurant: neighbours' houses, boats, fields. */
import { type Colour, darker } from '#content/figures/kit/colour';
import { block, onPicture, outline } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { faceOf } from './walls';

export interface CottageLook {
  wall: Colour;
  roof: Colour;
  door: Colour;
  /** Half of its length and width. */
  size?: readonly [number, number];
}

/**
 * Paints a cottage around its middle, from back to front, since later shapes cover earlier ones:
 * shadow, base, walls with their openings, far slope, gable, near slope and chimney. Lengths run
 * along the two ground axes, with height as the third number.
 */
export function cottage(pen: Pen, { wall, roof, door, size: [a, b] = [96, 78] }: CottageLook): void {
  pen.path(
    outline([-a - 8, -b - 8, 0], [a + 14, -b - 8, 0], [a + 14, b + 14, 0], [-a - 8, b + 14, 0]),
    '#2f3a30',
    {
      line: 0,
      shade: 0,
      alpha: 0.16,
    },
  );
  block(pen, [-a, -b, 0], [a, b, 14], '#b9ab98');
  block(pen, [-a + 4, -b + 4, 14], [a - 4, b - 4, 104], wall);
  // Faces are drawn from a corner, so move there.
  const [lx, ly] = onPicture([0, b - 4, 0]);
  pen.at(lx, ly, () => {
    const face = faceOf(pen, 'a');
    face.panel(-18, 14, 16, 76, darker(door, 0.2));
    face.panel(-14, 14, 12, 72, door);
    // The windows move with the length of the house, but their width is fixed. With a half length
    // under about 61, the right one would run into the door frame.
    for (const u of [-a * 0.64, a * 0.56]) {
      face.panel(u - 18, 40, u + 18, 80, '#8a5a3c');
      face.panel(u - 14, 44, u + 14, 76, '#ffe9a8');
      face.panel(u - 1.5, 44, u + 1.5, 76, '#8a5a3c');
    }
    const [x, y] = face.point(7, 42);
    pen.ellipse(x, y, 5, 5, '#ffd24f', { line: 1 });
  });
  const [rx, ry] = onPicture([a - 4, 0, 0]);
  pen.at(rx, ry, () => {
    const face = faceOf(pen, 'b');
    face.panel(-20, 40, 20, 82, '#8a5a3c');
    face.panel(-16, 44, 16, 78, '#ffe9a8');
    face.panel(-1.5, 44, 1.5, 78, '#8a5a3c');
    face.panel(-22, 32, 22, 41, '#c98a52');
    // Whole steps of 9 make `u` even and odd by turns, so the five flowers alternate in colour.
    for (let u = -18; u <= 18; u += 9) {
      const [x, y] = face.point(u, 44, 4);
      pen.ellipse(x, y, 10, 9, u % 2 ? '#ff9a8a' : '#ffd36a', { line: 1.1 });
    }
  });
  // The eaves at 98 lie below the top of the walls at 104, but they also stand out beyond them.
  // Over the wall the slope has risen to about 113, so no gap shows.
  const [low, up] = [98, 176];
  const [wide, deep] = [a + 12, b + 14];
  pen.path(
    outline([-wide, -deep, low], [wide, -deep, low], [wide, 0, up], [-wide, 0, up]),
    darker(roof, 0.22),
  );
  pen.path(outline([a - 4, -b + 4, 102], [a - 4, b - 4, 102], [a - 4, 0, up - 10]), darker(wall, 0.08));
  pen.path(outline([-wide, deep, low], [wide, deep, low], [wide, 0, up], [-wide, 0, up]), roof);
  // Six lines divide the near slope into seven strips. The first lies a seventh of the way up, at
  // a height of about 109.
  for (let row = 1; row < 7; row++) {
    const share = row / 7;
    const [x1, y1] = onPicture([-wide, deep * (1 - share), low + (up - low) * share]);
    const [x2, y2] = onPicture([wide, deep * (1 - share), low + (up - low) * share]);
    pen.line(`M${x1} ${y1}L${x2} ${y2}`, darker(roof, 0.25), 2, 0.6);
  }
  // Boards along the edge of the roof.
  const edge = `M${[onPicture([wide, deep, low]), onPicture([wide, 0, up]), onPicture([wide, -deep, low])].map((spot) => spot.join(' ')).join('L')}`;
  // The same line twice: the light one of 5 leaves 1.7 of the dark one showing at each side.
  pen.line(edge, darker(roof, 0.5), 8.4).line(edge, '#fbf0da', 5);
  // It stands on the near slope and rises 20 above the ridge, so it comes after the roof.
  block(pen, [-a + 26, 6, 140], [-a + 46, 26, 196], '#c98a6a');
}

/**
 * The lower edge of the inside repeats the upper edge of the hull point for point; change both
 * paths together or a gap opens.
 */
export const boat = (pen: Pen, colour: Colour): void => {
  pen.ellipse(2, 6, 124, 44, '#2f6f80', { line: 0, shade: 0, alpha: 0.3 });
  pen.path('M-58 -14Q-40 22 6 24Q48 20 62 -6Q30 12 0 8Q-34 6 -58 -14Z', colour);
  pen.path('M-58 -14Q-22 -26 10 -22Q46 -18 62 -6Q30 12 0 8Q-34 6 -58 -14Z', '#f0cf9a');
  pen.path('M-30 -15L-20 -19L-8 3L-20 2ZM18 -19L30 -18L36 0L24 4Z', '#c98f58', { line: 1.4 });
};

/**
 * It looks to the left; the head covers the body, and the eye comes last.
 */
export const duck = (pen: Pen, colour: Colour = '#fffaf0'): void => {
  pen.ellipse(1, 3, 34, 12, '#2f6f80', { line: 0, shade: 0, alpha: 0.3 });
  pen.blob('-15,-7 -6,-12 6,-10 15,-14 13,-2 0,3 -11,1', colour, { line: 1.5 });
  pen.ellipse(-9, -16, 13, 12, colour, { line: 1.5 });
  pen.path('M-15 -17L-22 -14L-15 -13Z', '#ffa53c', { line: 1.1 });
  pen.ellipse(-10, -18, 2, 2.4, '#4a2a2a', { line: 0, shade: 0 });
};
