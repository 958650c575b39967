/*
 * Draws the bare head and, as a separate part, the face with one of several expressions. drawSkull
 * works on a pen it is given, while drawFace makes its own pen and returns a finished part, so
 * faces can be exchanged while the head stays. The features share the positions of the eyes and
 * the eye line, and are layered from the cheeks up to the glasses.
 */
import { type Colour, darker, mix } from '#content/figures/kit/colour';
import { type OutlinePoint, type Part, Pen, points } from '#content/figures/kit/pen';
import type { FaceLook } from './look';
import type { View } from './motions/basics';

/** The head turns on the neck: y 0 is the chin's height, the skull reaches to -46. Faces look to the lower left. */
const skull = points('-22,-27 -17,-41 1,-47 19,-40 24,-25 20,-10 7,-2 -8,-2 -19,-9');

/**
 * Left, top, width and height: it spans x -44 to 44 and y -74 to 18, which leaves room above the
 * skull for hair and hats, the tall hat reaching -71.
 */
export const headBox: Part['box'] = [-44, -74, 88, 92];

export const drawSkull = (pen: Pen, skin: Colour, view: View): void => {
  // From behind, the skull is flipped and neither the ear nor its fold is drawn.
  if (view === 'b') {
    pen.blob(mirrored(skull), skin, { shade: 0.7 });
    return;
  }
  pen.ellipse(21, -20, 9, 11, skin, { shade: 0.4 });
  pen.blob(skull, skin, { shade: 0.7 });
  // The ear is drawn a second time, slightly smaller, because the skull has just covered the inner
  // part of the first one.
  pen.ellipse(21.5, -20, 8, 10, skin, { shade: 0.4 });
  pen.line('M20 -22 C23 -24 24 -20 21 -18', darker(skin, 0.25), 1.3);
};

/**
 * The corner mark is passed on, so sharp points stay sharp; only x changes its sign.
 */
const mirrored = (outline: OutlinePoint[]): OutlinePoint[] =>
  outline.map(([x, y, corner]) => [-x, y, corner]);

export type Expression = 'calm' | 'blink' | 'happy' | 'sing' | 'eat' | 'effort';

const ink = '#4a2a2a';
/**
 * The eyes centre on -3.5 rather than 0, because the face is turned to the left; the mouth sits at
 * -4 for the same reason.
 */
const leftEye = -12.5;
const rightEye = 5.5;
const eyeLine = -20;

/** Eyes, brows and mouth: a picture of its own, so that a face can blink, laugh and chew. */
export const drawFace = (face: FaceLook, skin: Colour, hair: Colour, expression: Expression): Part => {
  const pen = new Pen();
  const blush = mix(skin, '#f2686a', 0.42);
  pen.ellipse(-18, -12, 6.5, 4.4, blush, { line: 0, shade: 0, alpha: 0.75 });
  pen.ellipse(11.5, -12, 8, 4.6, blush, { line: 0, shade: 0, alpha: 0.75 });
  if (face.freckles) {
    for (const [x, y] of [
      [-15, -15],
      [-12, -13.4],
      [7, -15],
      [10, -13.6],
    ] as const)
      pen.ellipse(x, y, 1.5, 1.5, darker(skin, 0.35), { line: 0, shade: 0 });
  }
  // The left eye is the farther one in the turned face and is drawn at nine tenths of the size.
  for (const x of [leftEye, rightEye]) drawEye(pen, x, x === leftEye ? 0.9 : 1, face, expression);
  drawBrows(pen, face, hair, expression);
  drawMouth(pen, expression);
  // After the mouth, so that a full beard, whose edge is at -7.4 below the lips, covers the bottom
  // of a laughing mouth, which reaches -4.6.
  drawBeard(pen, face, hair, skin);
  if (face.glasses) {
    // The pale lenses go over the finished eyes, and the rims over the lenses.
    for (const x of [leftEye, rightEye])
      pen.ellipse(x, eyeLine + 0.5, 13, 13, '#ffffff', { shade: 0, line: 0, alpha: 0.25 });
    pen.line(circle(leftEye, eyeLine + 0.5, 6.6), face.glasses, 1.7);
    pen.line(circle(rightEye, eyeLine + 0.5, 7), face.glasses, 1.7);
    // The bridge joins the two rims from -5.9 to -1.5, and the side piece runs from 12.5 to the
    // ear. The numbers 6.6 and 7 are the radii of the rims above and must change with them.
    pen.line(
      `M${leftEye + 6.6} ${eyeLine}L${rightEye - 7} ${eyeLine}M${rightEye + 7} ${eyeLine}L20 -21`,
      face.glasses,
      1.7,
    );
  }
  // The box is the same for every expression, so the parts line up when one replaces another.
  return pen.part([-30, -40, 56, 46]);
};

/**
 * Two half circles, because an SVG arc that ends where it starts draws nothing.
 */
const circle = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0`;

const drawEye = (pen: Pen, x: number, size: number, face: FaceLook, expression: Expression): void => {
  const y = eyeLine;
  switch (expression) {
    case 'blink':
      pen.line(`M${x - 3.6 * size} ${y + 0.5}Q${x} ${y + 3.8} ${x + 3.6 * size} ${y + 0.5}`, ink, 1.9);
      return;
    case 'happy':
    case 'sing':
    case 'eat':
      pen.line(`M${x - 3.8 * size} ${y + 2}Q${x} ${y - 4.4} ${x + 3.8 * size} ${y + 2}`, ink, 2.1);
      return;
    case 'effort':
    case 'calm':
      // Gentle eyes are only lower, 8 instead of 10; round is also what an unset value gives.
      pen.ellipse(x, y, 7.2 * size, face.eyes === 'gentle' ? 8 : 10, ink, { line: 0, shade: 0 });
      pen.ellipse(x + 0.4, y + 2.4, 4.2 * size, 3.6, '#9a5a48', { line: 0, shade: 0, alpha: 0.8 });
      pen.ellipse(x - 1.1, y - 2.1, 3, 3.4, '#ffffff', { line: 0, shade: 0 });
      if (face.eyes === 'lashes') {
        // The sign of x tells the eyes apart, so the lashes point outwards on both. This holds
        // only while the eyes lie on either side of 0.
        const out = x < 0 ? -1 : 1;
        pen.line(
          `M${x + 2.2 * out} ${y - 3.6}L${x + 5.4 * out} ${y - 5}M${x + 3 * out} ${y - 1.4}L${x + 5.8 * out} ${y - 2}`,
          ink,
          1.4,
        );
      }
  }
};

const drawBrows = (pen: Pen, face: FaceLook, hair: Colour, expression: Expression): void => {
  const colour = darker(hair, 0.15);
  const width = { soft: 1.6, bold: 2.6, bushy: 4 }[face.brows ?? 'soft'];
  const y = eyeLine - 9;
  // Moves the inner ends of the brows; y grows downwards. From -29 they sink to -27.2 for effort,
  // which frowns, and rise to -30.6 for happy and sing.
  const inner = expression === 'effort' ? 1.8 : expression === 'happy' || expression === 'sing' ? -1.6 : -0.8;
  pen.line(
    `M${leftEye - 3.2} ${y + 1.4}Q${leftEye - 0.6} ${y - 1.4} ${leftEye + 2.4} ${y + inner}`,
    colour,
    width,
  );
  pen.line(
    `M${rightEye - 2.6} ${y + inner}Q${rightEye + 0.8} ${y - 1.4} ${rightEye + 3.8} ${y + 1.4}`,
    colour,
    width,
  );
};

const drawMouth = (pen: Pen, expression: Expression): void => {
  const x = -4;
  const y = -10.6;
  switch (expression) {
    case 'happy':
      pen.path(
        `M${x - 4.6} ${y - 0.6}Q${x} ${y + 0.8} ${x + 4.6} ${y - 0.6}Q${x + 3.6} ${y + 6} ${x} ${y + 6}Q${x - 3.6} ${y + 6} ${x - 4.6} ${y - 0.6}Z`,
        '#b4423f',
        { line: 1.4, lineColour: ink, shade: 0 },
      );
      pen.ellipse(x, y + 4.2, 4.6, 2.6, '#f58f86', { line: 0, shade: 0 });
      return;
    case 'sing':
      pen.ellipse(x, y + 1.6, 6.4, 7.6, '#b4423f', { line: 1.4, lineColour: ink, shade: 0 });
      pen.ellipse(x, y + 3.6, 4, 2.6, '#f58f86', { line: 0, shade: 0 });
      return;
    case 'eat':
      pen.ellipse(x, y + 0.8, 4.4, 3.6, '#b4423f', { line: 1.4, lineColour: ink, shade: 0 });
      return;
    case 'effort':
      pen.line(`M${x - 2.6} ${y + 0.8}Q${x} ${y - 0.8} ${x + 2.6} ${y + 0.8}`, ink, 1.7);
      return;
    case 'calm':
    // Blink keeps the calm mouth, and the brows are equal too, so a blink changes nothing but the
    // eyes.
    case 'blink':
      pen.line(`M${x - 3.4} ${y - 0.4}Q${x} ${y + 3} ${x + 3.4} ${y - 0.4}`, ink, 1.7);
  }
};

const drawBeard = (pen: Pen, face: FaceLook, hair: Colour, skin: Colour): void => {
  // Without a beard no case matches and nothing is drawn.
  switch (face.beard) {
    case 'moustache':
      pen.path(
        'M-4 -14C-7 -16 -13 -14 -14 -10C-10 -10.6 -7 -10.6 -4 -12C-1 -10.6 3 -10.6 7 -10C6 -14 -1 -16 -4 -14Z',
        hair,
        { line: 1.2 },
      );
      return;
    case 'goatee':
      pen.path('M-8.6 -5.6C-7 -7 -1 -7 0.6 -5.6C1 -1 -2 3.6 -4 4.6C-6 3.6 -9 -1 -8.6 -5.6Z', hair, {
        line: 1.2,
      });
      return;
    case 'full':
      pen.blob('-19,-12! -12,-8 -4,-7.4 6,-8 17,-16! 14,-4 4,3.4 -6,4 -15,-1', hair, { line: 1.2 });
      return;
    case 'stubble':
      pen.ellipse(-3, -5.4, 20, 8, mix(skin, hair, 0.3), { line: 0, shade: 0, alpha: 0.5 });
  }
};
