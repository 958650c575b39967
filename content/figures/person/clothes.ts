/*
 * Draws the body below the head from a person's look: trunk, arm, leg and the bust for bathing.
 * Each exported function fills a Pen of its own around the part's joint and ends with the box of
 * that drawing. The Pen lays later shapes over earlier ones, so the order of calls is the order of
 * layers, from skin to accessories. Nothing is shared between calls except the look itself, and
 * trim, skin and bottoms are read from it with the same fallbacks, so that sleeves and legs match
 * the trunk.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { type OutlinePoint, type Part, Pen, points } from '#content/figures/kit/pen';

import { type Look, skins } from './look';
import type { View } from './motions/basics';

/**
 * A new top needs a case in drawTrunk, and a decision in drawArm about its sleeves and in drawLeg
 * about bare legs.
 */
export type Top =
  'shirt' | 'tee' | 'sweater' | 'tunic' | 'chefCoat' | 'vest' | 'overalls' | 'jacket' | 'dress' | 'robe';
/**
 * Trousers cover the leg in drawLeg, shorts only its upper end; a skirt is drawn with the trunk
 * and leaves the legs bare.
 */
export type Bottom = 'trousers' | 'shorts' | 'skirt';

/** The trunk turns on the hips: y 0 is the hips' height, the neck lies at -36. */
const trunk = points('-10.5,-35 -15,-24 -15.5,-10 -14.5,1.5 0,4 14.5,1.5 15.5,-10 15.5,-24 11.5,-35 0,-38');
/**
 * Trousers and shorts at the hips, and also the lap of a seated skirt or dress.
 */
const seat = points('-13.5,-8 13.5,-8 14,3 7,7 0,6 -7,7 -14,3');
/**
 * Begins at -12, well above the trunk's lower edge, so that no gap opens at the waist.
 */
const skirt = points('-13,-12 13,-12 17,0 20.5,11 9,14 -9,14 -20.5,11 -17,0');

const cream = '#fff4e2';

/**
 * Without a bottom of their own, overalls lend their colour to the legs. The trunk and the legs
 * both ask here, so seat and trouser legs can't differ.
 */
const bottomOf = (look: Look): [Bottom, Colour] =>
  look.bottom ?? ['trousers', look.top[0] === 'overalls' ? look.top[1] : '#6d5a73'];

/** Of a person who sits, the lap hides whatever hangs below the hips. */
export const drawTrunk = (look: Look, view: View, seated = false): Part => {
  const pen = new Pen();
  // Without a trim, the colour goes 55 percent of the way to the light tone: '#204060' gives
  // '#9ba4a6'.
  const [style, colour, trim = lighter(colour, 0.55)] = look.top;
  const [bottom, bottomColour] = bottomOf(look);
  const skin = skins[look.skin ?? 'light'];
  const front = view === 'f';
  // The neck comes first, so that the top covers its lower half.
  pen.ellipse(0, -37, 12, 9, darker(skin, 0.1), { shade: 0 });
  // A dress or robe brings its own lower half. For other tops the bottom goes down first, so that
  // their hem falls over it.
  if (style !== 'dress' && style !== 'robe') {
    if (bottom === 'skirt' && !seated) drawSkirt(pen, bottomColour);
    else pen.blob(seat, bottomColour, { shade: 0.6 });
  }
  switch (style) {
    case 'dress':
      if (seated) pen.blob(seat, colour);
      else drawSkirt(pen, colour, trim);
      // The bodice is a slimmer trunk cut off at the waist: the point 14.5,1.5 becomes 13.63,-7.
      // Without the cut it would hang over the skirt.
      pen.blob(
        trunk.map(([x, y]) => [x * 0.94, Math.min(y, -7)] as OutlinePoint),
        colour,
      );
      pen.bar([-12.5, -9], [12.5, -9], 3.4, trim, { line: 1, shade: 0.3 });
      if (front) collar(pen, trim);
      break;
    case 'robe':
      pen.blob(
        seated ? trunk : '-10.5,-35 -15.5,-22 -16,-4 -18,14 0,17 18,14 16,-4 16,-22 11.5,-35 0,-38',
        colour,
      );
      // The fold's edge runs down to the hem. Seated, the short trunk replaces the long outline,
      // and 0 keeps the line within it.
      if (front) crossed(pen, trim, seated ? 0 : 14);
      pen.blob('-16,-12 0,-9 16,-12 16.4,-6 0,-3 -16.4,-6', trim);
      break;
    case 'tunic':
      pen.blob(
        seated ? trunk : '-10.5,-35 -15,-24 -15.5,-8 -16.5,5 0,8 16.5,5 15.5,-8 15.5,-24 11.5,-35 0,-38',
        colour,
      );
      if (front) crossed(pen, trim, seated ? 0 : 6);
      pen.blob('-15.8,-9 0,-6.4 15.8,-9 16,-4.4 0,-1.8 -16,-4.4', trim);
      break;
    case 'chefCoat':
      pen.blob(trunk, colour);
      if (front) {
        // Front details centre on about x -3 rather than 0, because the front view is turned to
        // the left, where the shoes point too.
        pen.line('M-7 -35Q-8 -18 -7 2', darker(colour, 0.25), 1.3);
        for (const y of [-27, -19, -11])
          for (const x of [-11, -2]) pen.ellipse(x, y, 3, 3, trim, { line: 0.9, shade: 0 });
        collar(pen, trim);
      }
      break;
    case 'overalls':
      // The whole trunk is the shirt in the trim colour, and the overalls lie on it. The sleeves
      // in drawArm take the trim for the same reason.
      pen.blob(trunk, trim);
      pen.blob('-14.8,-14 14.8,-14 15,0 0,4 -15,0', colour);
      if (front) {
        pen.blob('-11,-25! 5,-25! 8,-11 -13,-11', colour);
        pen.bar([-10, -25], [-8, -34], 3.6, colour, { shade: 0.3 });
        pen.bar([4, -25], [7, -34], 3.6, colour, { shade: 0.3 });
        // The buttons come after the straps and cover their lower ends.
        pen.ellipse(-10, -24, 3, 3, '#ffd166', { line: 0.9 });
        pen.ellipse(4.4, -24, 3, 3, '#ffd166', { line: 0.9 });
        pen.path('M-7 -19L1 -19L0.4 -14Q-3 -12 -6.4 -14Z', darker(colour, 0.08), { line: 1.1, shade: 0 });
      } else {
        // From behind the straps cross at about y -22.6 and end where the trousers begin.
        pen.bar([-8, -34], [6, -14], 3.6, colour, { shade: 0.3 });
        pen.bar([8, -34], [-6, -14], 3.6, colour, { shade: 0.3 });
      }
      break;
    case 'jacket':
      if (front) {
        // The trim shows as a shirt between the two open halves, 7 wide at the neck and 10 at y
        // -16.
        pen.blob(trunk, trim);
        pen.blob('1,-37 11.5,-35 15.5,-24 16,-8 15.5,3! 3,4! 2,-16', colour);
        pen.blob('-6,-37 -10.5,-35 -15,-24 -15.8,-8 -15,3! -9,4! -8,-16', colour);
        pen.line('M2 -36L6 -28L3 -22M-6 -36L-10 -28L-8 -22', darker(colour, 0.3), 1.3);
      } else pen.blob(trunk, colour);
      break;
    case 'vest':
      // Shirt first, vest over it. From behind the vest is 5 percent narrower, which leaves a rim
      // of shirt about 0.8 wide at each side.
      pen.blob(trunk, trim);
      if (front) {
        pen.blob('5,-36! 11,-34 14,-22 15,-6 14,3 2,4.4! -3,-14!', colour);
        pen.blob('-8,-36! -11,-34 -14,-22 -15,-6 -14,3 -4,4.4! -3,-14!', colour);
        for (const y of [-10, -3]) pen.ellipse(-0.4, y, 2.6, 2.6, '#ffd166', { line: 0.8, shade: 0 });
      } else
        pen.blob(
          trunk.map(([x, y]) => [x * 0.95, y] as OutlinePoint),
          colour,
        );
      break;
    case 'sweater':
      pen.blob(trunk, colour);
      // The stripes reach to 18 and beyond, past the trunk's 15.5, and the clip cuts them along
      // its curve.
      pen.inside(trunk, () => {
        pen.bar([-18, -20], [18, -20], 3.6, trim, { line: 0, shade: 0 });
        pen.bar([-18, -13], [18, -13], 3.6, trim, { line: 0, shade: 0 });
      });
      pen.line('M-14 -1Q0 2 14 -1', darker(colour, 0.25), 1.3);
      pen.blob('-9,-37 9,-37 9,-32 0,-30 -9,-32', colour);
      break;
    case 'shirt':
      pen.blob(trunk, colour);
      if (front) {
        pen.line('M-3 -32Q-4.4 -16 -3.6 3', darker(colour, 0.25), 1.2);
        for (const y of [-24, -15, -6]) pen.ellipse(-3.9, y, 2.2, 2.2, trim, { line: 0.8, shade: 0 });
        collar(pen, trim);
      }
      break;
    case 'tee':
      pen.blob(trunk, colour);
      if (front) pen.ellipse(-3, -17, 9, 9, trim, { line: 0, shade: 0 });
      pen.line('M-6 -36.4Q-1 -32 6 -36.4', darker(colour, 0.28), 1.5);
  }
  // The apron goes over the finished top but under the shadow and the extras.
  if (look.apron) drawApron(pen, look.apron, view);
  // The head's shadow on the chest.
  pen.ellipse(0, -36, 21, 9, '#56233a', { line: 0, shade: 0, alpha: 0.2 });
  // Extras lie in the order the look lists them, a later one over an earlier one.
  for (const extra of look.extras ?? []) drawExtra(pen, extra, view, trim);
  // The box spans -32 to 32 across and -48 to 22 down, enough for the longest robe. The rig places
  // the picture by the middle of this box, so it must describe the drawing's real frame.
  return pen.part([-32, -48, 64, 70]);
};

const drawSkirt = (pen: Pen, colour: Colour, hem?: Colour): void => {
  pen.blob(skirt, colour);
  // The hem runs out to 23 while the skirt ends at 20.5, so the clip trims its ends to the skirt's
  // edge.
  if (hem) pen.inside(skirt, () => void pen.stroke('-23,7 -9,10.6 9,10.6 23,7', hem, 2.8));
  pen.line('M-8 -4Q-10 4 -11 9M7 -4Q9 4 10 9', darker(colour, 0.25), 1.2, 0.7);
};

const collar = (pen: Pen, colour: Colour): void => {
  // Both flaps meet in the sharp corner at -3,-32; the exclamation marks keep the tips pointed.
  pen.blob('-4,-37 -10,-35 -9,-29! -3,-32!', colour, { line: 1.2 });
  pen.blob('-3,-37 7,-36 5,-29! -3,-32!', colour, { line: 1.2 });
};

const crossed = (pen: Pen, trim: Colour, hem: number): void => {
  // An open line has no outline, so each is drawn twice: 4.6 wide in dark, then 2.8 in the trim,
  // which leaves 0.9 of dark on either side. The second stroke stops at -2,-28, where it
  // disappears under the first.
  pen.line(`M6 -36Q0 -26 -12 -18M-7 -36Q-5 -31 -2 -28`, darker(trim, 0.35), 4.6);
  pen.line(`M6 -36Q0 -26 -12 -18M-7 -36Q-5 -31 -2 -28`, trim, 2.8);
  pen.line(`M-9 -3Q-10 ${hem / 2} -10 ${hem}`, darker(trim, 0.3), 1.2, 0.6);
};

const drawApron = (pen: Pen, colour: Colour, view: View): void => {
  if (view === 'b') {
    // Dark and wide below, coloured and narrow above gives the bands an outline; the bow then
    // covers the middle of the waistband.
    pen.line('M-15 -9Q0 -6 15 -9M-9 -36Q-4 -33 0 -33Q4 -33 9 -36', darker(colour, 0.3), 3.6);
    pen.line('M-15 -9Q0 -6 15 -9M-9 -36Q-4 -33 0 -33Q4 -33 9 -36', colour, 2);
    pen.blob('0,-7.5 -8,-12 -8,-4', colour, { line: 1.2 });
    pen.blob('0,-7.5 8,-12 8,-4', colour, { line: 1.2 });
    return;
  }
  // The straps start at -26, just inside the bib, whose later shape hides their ends.
  pen.line('M-9 -26L-8 -36M4 -26L6 -36M-14 -10L15 -10', darker(colour, 0.3), 3);
  pen.blob('-10,-27! 5,-27! 9,-12 11,8 -2,11 -15,8 -14,-12', colour);
  pen.path('M-9 -5L4 -5L3.4 2Q-2.5 4 -8.4 2Z', lighter(colour, 0.25), { line: 1.1, shade: 0 });
};

const drawExtra = (pen: Pen, extra: NonNullable<Look['extras']>[number], view: View, trim: Colour): void => {
  const s = view === 'f' ? 1 : -1;
  switch (extra) {
    case 'scarf':
      pen.blob('-12,-38 12,-38 13,-32 0,-28 -13,-32', '#e2695c');
      if (view === 'f') pen.blob('4,-32 10,-32 12,-16! 5,-16!', '#e2695c');
      return;
    case 'bowTie':
      if (view === 'b') return;
      pen.blob('-3,-32 -10,-36 -10,-28', '#d8575a', { line: 1.2 });
      pen.blob('-3,-32 4,-36 4,-28', '#d8575a', { line: 1.2 });
      return;
    case 'satchel':
      pen.line(`M${9 * s} -34L${-12 * s} -5`, '#6f4630', 4);
      pen.line(`M${9 * s} -34L${-12 * s} -5`, '#a86c42', 2.2);
      pen.blob('-21,-9 -8,-8 -8,4 -21,4', '#b97a4a');
      pen.line(`M${-20 * s} -3Q${-14 * s} 0 ${-9 * s} -3`, '#7d4f33', 1.3);
      return;
    case 'necklace':
      if (view === 'f')
        for (const [x, y] of [
          [-8, -31],
          [-5, -28.6],
          [-1, -28],
          [3, -29.4],
          [6, -32],
        ] as const)
          pen.ellipse(x, y, 3.4, 3.4, '#ffe3a1', { line: 0.8 });
      return;
    case 'badge':
      if (view === 'f') pen.ellipse(7, -24, 5.4, 5.4, '#ffd166', { line: 1.1 });
      return;
    case 'towel':
      pen.blob('-12,-38 12,-38 12,-33 0,-31 -12,-33', cream);
      if (view === 'f') {
        pen.blob('-13,-36 -8,-36 -9,-20 -14,-20', cream);
        pen.blob('7,-36 12,-36 13,-20 8,-20', cream);
      }
      return;
    case 'backpack':
      // From the front only the shoulder straps show; the bag itself belongs to the back view.
      if (view === 'f') {
        pen.line('M-9 -35Q-13 -26 -12 -14M8 -35Q11 -26 11 -14', darker(trim, 0.4), 4.4);
        pen.line('M-9 -35Q-13 -26 -12 -14M8 -35Q11 -26 11 -14', trim, 2.6);
      } else {
        pen.blob('-11,-33 11,-33 14,-18 12,-3 -12,-3 -14,-18', trim);
        pen.blob('-8,-17 8,-17 9,-6 -9,-6', darker(trim, 0.1));
      }
  }
};

/** For the hot spring: bare shoulders over a towel. */
export const drawBather = (look: Look): { bust: Part; armBare: Part } => {
  const skin = skins[look.skin ?? 'light'];
  const bust = new Pen();
  bust.ellipse(0, -37, 12, 9, darker(skin, 0.1), { shade: 0 });
  bust.blob(trunk, skin, { shade: 0.7 });
  bust.ellipse(0, -36, 21, 9, '#56233a', { line: 0, shade: 0, alpha: 0.16 });
  // The towel covers the bust from about -22 down, so only shoulders and chest stay bare.
  bust.blob('-16,-22 0,-19 16,-22 16,0 0,4 -16,0', cream);
  bust.line('M-15 -18Q0 -15 15 -18', '#e98f5a', 1.8);
  const arm = new Pen();
  // A bar reaches half its width past both points: this one runs from -4.3 to 22.3.
  arm.bar([0, 0], [0, 18], 8.6, skin, { shade: 0.5 });
  return { bust: bust.part([-22, -48, 44, 56]), armBare: arm.part([-10, -10, 20, 40]) };
};

/** The arm hangs from the shoulder at 0, its hand ends at 25. */
export const drawArm = (look: Look, bent: boolean, view: View): Part => {
  const pen = new Pen();
  const [style, colour, trim = lighter(colour, 0.55)] = look.top;
  const skin = skins[look.skin ?? 'light'];
  // Vest and overalls have no sleeves, so the arm shows the shirt beneath, which drawTrunk paints
  // in the trim.
  const sleeve = style === 'vest' || style === 'overalls' ? trim : colour;
  const short = style === 'tee' || style === 'dress';
  if (bent) {
    // The forearm points to the left in the front view and to the right in the back view. The sign
    // is the opposite of the one in drawLeg.
    const s = view === 'f' ? -1 : 1;
    const elbow: [number, number] = [-1.5 * s, 10];
    // Hand, forearm, upper arm: each later shape covers the end of the one before.
    pen.ellipse(14.5 * s, 9.4, 9.6, 9.2, skin, { shade: 0.5 });
    pen.bar(elbow, [9.5 * s, 10.4], 8.6, short ? skin : sleeve, { shade: 0.6 });
    pen.bar([0, 0], elbow, 9.6, sleeve, { shade: 0.6 });
    // Hides the outline between upper arm and forearm.
    pen.ellipse(elbow[0], elbow[1], 6.4, 6.4, short ? skin : sleeve, { line: 0, shade: 0 });
    // Equally wide on both sides, since the hand reaches about 19.3 to the left or to the right.
    return pen.part([-22, -10, 44, 32]);
  }
  pen.ellipse(0, 20.4, 9.6, 9.4, skin, { shade: 0.5 });
  if (short) {
    pen.bar([0, 2], [0, 17], 7.8, skin, { shade: 0.5 });
    pen.bar([0, 0], [0, 6], 10.4, sleeve, { shade: 0.6 });
  } else {
    // The rounded end reaches 17.9 and overlaps the hand, whose top is at 15.7.
    pen.bar([0, 0], [0, 13], 9.8, sleeve, { shade: 0.6 });
    pen.line('M-4 14.6Q0 16.4 4 14.6', darker(sleeve, 0.3), 1.3);
  }
  return pen.part([-10, -10, 20, 40]);
};

/** The leg hangs from the hip at 0, its sole lies at 27. */
export const drawLeg = (look: Look, view: View, sitting = false): Part => {
  const pen = new Pen();
  const [bottom, colour] = bottomOf(look);
  const skin = skins[look.skin ?? 'light'];
  const shoe = look.shoes ?? '#7a4c3a';
  // A dress is asked for separately, because without a bottom in the look bottomOf answers
  // trousers.
  const bare = bottom !== 'trousers' || look.top[0] === 'dress';
  const s = view === 'f' ? 1 : -1;
  if (sitting) {
    // The thigh points at the viewer, so that the knee hides it; a skirt covers it.
    const [style, dress] = look.top;
    const covered = style === 'dress' || style === 'robe' ? dress : colour;
    // Moved up by 9, the sole lies at 18 instead of 27, as the shin is foreshortened.
    drawShoe(pen, shoe, -9, -9, s);
    pen.bar([-8.4, 5], [-9, 10], 8.8, bare ? skin : colour, { shade: 0.6 });
    pen.bar([0, -1], [-7.4, 3], 12.4, covered, { shade: 0.6 });
    return pen.part([-30, -12, 46, 42]);
  }
  // The shoe goes first, so that the trouser leg or shin falls over its upper edge.
  drawShoe(pen, shoe, 0, 0, s);
  pen.bar([0, -1], [0, 16.5], bare ? 8.8 : 10.6, bare ? skin : colour, { shade: 0.6 });
  if (bottom === 'shorts') pen.bar([0, -1], [0, 7], 11.4, colour, { shade: 0.6 });
  return pen.part([-16, -10, 32, 42]);
};

/**
 * With s at 1 the toe points left, at x - 9.4; with -1 the shoe is mirrored and the toe lies at x
 * + 9.4. The sole is 27 below y.
 */
const drawShoe = (pen: Pen, colour: Colour, x: number, y: number, s: number): void => {
  pen.blob(
    [
      [x - 9.4 * s, y + 23],
      [x - 3 * s, y + 18],
      [x + 5 * s, y + 17.6],
      [x + 6.2 * s, y + 24],
      [x + 4.6 * s, y + 27],
      [x - 7.4 * s, y + 27],
    ],
    colour,
  );
};
