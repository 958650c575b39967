/*
 * Draws the things people hold, carry or have around them as parts, with the hand or hanging point
 * at 0 and heights that grow downwards. The entries of `props` and the pole are drawn once when
 * the module loads and then shared by every person, while `basket` draws a new part for the load
 * it is given. Within a drawing later strokes cover earlier ones, so the order of the calls
 * matters.
 */
import { darker } from '#content/figures/kit/colour';
import { type Part, Pen } from '#content/figures/kit/pen';

/**
 * What people hold and have about them. A tool is drawn around the hand, in line with the arm: it points away from the
 * body downwards. What stands or floats is drawn around its own middle or foot.
 */
const wood = '#b98250';
const steel = '#cfd6dc';
const cream = '#fff4e2';

/**
 * Runs one drawing on a new pen and closes it with its box, given as left, top, width and height.
 * The default reaches from -30 to 30 across and from -40 to 40 down. A drawing that goes further
 * must bring its own: the net goes down to 44 and has a box that ends at 50.
 */
const tool = (draw: (pen: Pen) => void, box: Part['box'] = [-30, -40, 60, 80]): Part => {
  const pen = new Pen();
  draw(pen);
  return pen.part(box);
};

/**
 * The keys are the names that motions put into slots. `satisfies` checks that each value is a part
 * and still keeps the exact keys in the type.
 */
export const props = {
  ladle: tool((pen) => {
    pen.bar([0, -6], [0, 20], 3.2, wood);
    pen.blob('-6,19 6,19 5,26 0,28 -5,26', steel);
  }),
  spatula: tool((pen) => {
    pen.bar([0, -6], [0, 15], 3.2, wood);
    pen.blob('-4,14! 4,14! 6,25! -6,25!', steel);
  }),
  tongs: tool((pen) => {
    pen.bar([-1, -4], [-3, 22], 2.8, steel);
    pen.bar([1, -4], [3, 22], 2.8, steel);
    pen.ellipse(0, 24, 11, 8, '#c9683f');
  }),
  cleaver: tool((pen) => {
    pen.bar([0, -3], [0, 6], 4, wood);
    pen.blob('-2.4,5! -2.4,22! 9,22! 9,7!', steel);
    pen.line('M7 9L7 20', '#ffffff', 1.4, 0.9);
  }),
  teapot: tool((pen) => {
    pen.line('M8 -4C16 -4 16 8 8 8', '#8a5137', 3);
    pen.blob('-9,-6 8,-6 11,3 6,10 -7,10 -12,3', '#d98a5b');
    pen.blob('-10,-2 -19,-8! -17,-10! -8,-6', '#d98a5b');
    pen.ellipse(-0.5, -8, 12, 5, '#c2714a');
    pen.ellipse(-0.5, -11, 4.4, 4, '#f1c07a');
  }),
  shaker: tool((pen) => {
    pen.blob('-6,-9 6,-9 7,10 -7,10', '#f3b0a0');
    pen.blob('-6.4,-9 6.4,-9 4,-15 -4,-15', steel);
    pen.line('M-3.4 -4L-3.6 6', '#ffffff', 2, 0.7);
  }),
  /** Tea on its way down. */
  stream: tool(
    (pen) => {
      pen.line('M0 -12Q1 0 0 13', '#b96f48', 2.8);
    },
    [-6, -18, 12, 36],
  ),
  cup: tool((pen) => {
    pen.blob('-6,-7! 6,-7! 4.6,7 -4.6,7', '#8fc9bd');
    pen.ellipse(0, -7, 12, 4.4, '#b96f48');
    pen.line('M2 -8L5 -17', '#e2695c', 2.2);
  }),
  flask: tool((pen) => {
    pen.path('M-3 -15L3 -15L3 -6L10 7Q11 11 7 11L-7 11Q-11 11 -10 7L-3 -6Z', '#eaf6f4', {
      shade: 0.3,
      alpha: 0.95,
    });
    // The liquid goes over the glass and stays just inside it, with a half width of 10 against
    // about 11, so the glass shows as a rim.
    pen.path('M-5.4 0L5.4 0L9.2 7.4Q10 10 7 10L-7 10Q-10 10 -9.2 7.4Z', '#f2a65a', { line: 0 });
    pen.ellipse(-1, 4, 3, 3, '#ffe3a1', { line: 0, shade: 0 });
    pen.ellipse(3.6, 6.6, 2, 2, '#ffe3a1', { line: 0, shade: 0 });
    pen.bar([-3, -15], [3, -15], 3, '#d9c2a0');
  }),
  notepad: tool((pen) => {
    pen.blob('-7.4,-9! 7.4,-10! 8,8! -7,9!', cream);
    pen.bar([-7, -9], [7, -10], 3.4, '#d8575a');
    pen.line('M-4 -4L4.6 -4.6M-4 0L4.8 -0.6M-4 4L2 3.6', '#b59a86', 1.3);
  }),
  pencil: tool((pen) => {
    pen.bar([0, -7], [0, 7], 3.4, '#f2b84b');
    pen.blob('-1.6,7! 1.6,7! 0,11.4!', '#5e4037', { line: 0.8 });
  }),
  mop: tool(
    (pen) => {
      // The shaft runs equally far to both sides of 0, so the hand holds it in the middle.
      pen.bar([0, -26], [0, 26], 3.4, wood);
      pen.blob('-5,24 5,24 12,36 4,39 -4,39 -12,36', '#8ec5cf');
      pen.line('M-4 28L-6 37M0 28L0 38M4 28L6 37', darker('#8ec5cf', 0.35), 1.3);
    },
    [-20, -34, 40, 80],
  ),
  drumstick: tool((pen) => {
    pen.bar([0, -5], [0, 17], 3.2, wood);
    pen.ellipse(0, 19, 7, 7, '#d8575a');
  }),
  microphone: tool((pen) => {
    pen.bar([0, -4], [0, 8], 4.4, '#5b4a63');
    pen.ellipse(0, -8, 10, 10, steel);
    pen.line('M-4 -8L4 -8M0 -12L0 -4', darker(steel, 0.4), 1, 0.7);
  }),
  hoe: tool(
    (pen) => {
      pen.bar([0, -18], [0, 26], 3.4, wood);
      pen.blob('-2,23! 3,23! 3,27 -13,31! -14,26!', steel);
    },
    [-24, -28, 48, 68],
  ),
  picker: tool(
    (pen) => {
      pen.bar([0, -14], [0, 28], 3.2, wood);
      pen.blob('-7,28 7,28 5,40 -5,40', '#efc165');
      pen.ellipse(0, 28, 15, 5, darker('#efc165', 0.2));
      pen.ellipse(1, 28, 7.6, 7, '#e2695c');
    },
    [-24, -28, 48, 78],
  ),
  net: tool(
    (pen) => {
      pen.bar([0, -16], [0, 24], 3.2, wood);
      pen.blob('-10,25 10,25 7,40 0,44 -7,40', '#cfe6e2', { shade: 0.3, alpha: 0.85 });
      pen.line('M-6 27L-3 42M0 27L0 43M6 27L3 42M-9 31L9 31M-7.6 37L7.6 37', '#7fa7a5', 1);
      // Two half arcs, 20 across and back, because a single arc that ends where it starts draws
      // nothing. The hoop comes last and covers the upper edge of the mesh.
      pen.line('M-10 25a10 4 0 1 0 20 0a10 4 0 1 0 -20 0', '#8a5137', 2.2);
    },
    [-24, -28, 48, 78],
  ),
  bucket: tool((pen) => {
    // The curve's control points lie at -6, but the handle itself rises only to -2.5 in the
    // middle, close to the hand at 0.
    pen.line('M-9 8C-9 -6 9 -6 9 8', '#8a6a55', 2.2);
    pen.blob('-10,7! 10,7! 7.6,23 -7.6,23', '#7fb3c4');
    pen.ellipse(0, 7, 20, 6.6, '#efc165');
  }),
  /** On the back, its neck at the shoulder. */
  sack: tool(
    (pen) => {
      pen.blob('-7,-24! 7,-25! 5,-18 18,-7 20,11 10,20 -10,20 -20,11 -18,-7 -5,-18', '#e6cfa0');
      pen.line('M-5 -18Q0 -16 5 -18', '#a8604a', 3);
      pen.ellipse(0, 3, 14, 13, '#f2b84b', { line: 1 });
      pen.line('M0 -1L0 7M-3.4 1L3.4 5M3.4 1L-3.4 5', '#b9783a', 1.5);
    },
    [-26, -32, 52, 58],
  ),
  mallet: tool((pen) => {
    pen.bar([0, -10], [0, 18], 3.6, wood);
    pen.blob('-11,16 11,16 11,28 -11,28', '#cf9a63');
    pen.line('M-6 17L-6 27M6 17L6 27', darker('#cf9a63', 0.3), 1.4);
  }),
  /** Stands on the ground under somebody who sits. */
  stool: tool((pen) => {
    // Here 0 is the ground and the seat lies above it at -12. The legs are drawn first so that the
    // seat hides their tops; the middle one reaches 3 lower and so seems nearer.
    pen.bar([-8, -10], [-10, 0], 3.6, darker(wood, 0.15));
    pen.bar([9, -10], [11, 0], 3.6, darker(wood, 0.15));
    pen.bar([1, -9], [1, 3], 3.6, wood);
    pen.ellipse(0, -12, 30, 11, wood);
    pen.line('M-9 -13Q0 -9.6 9 -13', darker(wood, 0.25), 1.2, 0.7);
  }),
  water: tool(
    (pen) => {
      // Centred on the `floor` bone and shown in the slot `over`, so it covers the lower body; the
      // `alpha` of 0.92 lets a little show through.
      pen.ellipse(0, 0, 62, 25, '#8fd0d3', { line: 0, shade: 0.4, alpha: 0.92 });
      pen.line('M-22 1Q-16 6 -8 7M24 -2Q20 5 10 7M-14 -8Q0 -12 14 -8', '#eafaf6', 2, 0.8);
    },
    [-34, -16, 68, 34],
  ),
  /** A folded towel on the head of a bather. */
  foldedTowel: tool(
    (pen) => {
      // Drawn from the origin of the head bone at the neck, hence the heights around -50 that
      // bring it to the crown.
      pen.blob('-13,-50 0,-56 15,-51 16,-43 1,-47 -14,-42', cream);
      pen.line('M-10 -47Q1 -52 13 -47', '#e98f5a', 2);
    },
    [-24, -64, 48, 30],
  ),
  steam: tool(
    (pen) => {
      pen.line('M0 8C-6 2 6 -3 0 -9', '#ffffff', 4.6, 0.75);
      pen.line('M9 6C4 1 13 -3 9 -7', '#ffffff', 3.4, 0.55);
    },
    [-12, -16, 32, 30],
  ),
  bubbles: tool(
    (pen) => {
      for (const [x, y, size] of [
        [-7, 4, 9],
        [4, -2, 12],
        [10, 7, 6],
        [-1, 10, 7],
      ] as const) {
        // Each bubble gets a highlight up and to the left, in proportion to its size: the one of
        // 12 at 4, -2 has it at 2, -4.4 with a width of about 3.5.
        pen.ellipse(x, y, size, size, '#d8f1f5', { line: 1, lineColour: '#7fb3c4', shade: 0, alpha: 0.85 });
        pen.ellipse(x - size / 6, y - size / 5, size / 3.4, size / 3.4, '#ffffff', { line: 0, shade: 0 });
      }
    },
    [-16, -14, 34, 32],
  ),
  sparkle: tool(
    (pen) => {
      // Symmetrical around 0, so it grows and shrinks on the spot when a motion scales its bone.
      pen.path('M0 -8Q1 -1 8 0Q1 1 0 8Q-1 1 -8 0Q-1 -1 0 -8Z', '#fff3b8', {
        line: 1,
        lineColour: '#f2b84b',
        shade: 0,
      });
    },
    [-12, -12, 24, 24],
  ),
  note: tool(
    (pen) => {
      pen.line('M-2 6L-2 -8L8 -10L8 3', '#b5536b', 2.6);
      pen.ellipse(-5, 6.4, 7.6, 6, '#e98f9f', { line: 1.4 });
      pen.ellipse(5, 3.6, 7.6, 6, '#e98f9f', { line: 1.4 });
    },
    [-14, -16, 28, 30],
  ),
  chips: tool(
    (pen) => {
      pen.ellipse(-5, 2, 6, 4, '#8fbf5a', { line: 1 });
      pen.ellipse(3, -3, 6, 4, '#f08a4b', { line: 1 });
      pen.ellipse(7, 4, 5, 4, '#f6e08a', { line: 1 });
    },
    [-12, -10, 24, 20],
  ),
} satisfies Record<string, Part>;

/**
 * Each member needs a case in `basket`. The switch has no default, so a load without a case would
 * give an empty basket and no type error.
 */
export type Load = 'vegetables' | 'fruits' | 'fish' | 'eggs';

/** A full basket that hangs from a carrying pole; it swings on the knot at 0. */
export const basket = (load: Load): Part => {
  const pen = new Pen();
  // The cords meet at 0, the point the basket turns on, and come first so that goods and basket
  // cover their lower ends.
  pen.line('M0 0L-9 20M0 0L9 20', '#8a6a55', 1.6);
  switch (load) {
    case 'vegetables':
      pen.ellipse(-5, 19, 11, 10, '#8fbf5a');
      pen.ellipse(5, 18, 10, 10, '#6fa84e');
      pen.blob('0,10 4,19 -3,19', '#f08a4b');
      break;
    case 'fruits':
      pen.ellipse(-5, 18, 10, 10, '#e2695c');
      pen.ellipse(5, 18, 10, 10, '#f2a65a');
      pen.ellipse(0, 14, 10, 10, '#f2c84b');
      break;
    case 'fish':
      pen.blob('-9,19 -6,11 0,14 2,20', '#86b7cf');
      pen.blob('9,19 7,10 0,13 -1,20', '#f29a7a');
      break;
    case 'eggs':
      pen.ellipse(-5, 18, 9, 11, cream);
      pen.ellipse(5, 18, 9, 11, '#f6dcb8');
      pen.ellipse(0, 15, 9, 11, '#fff9ee');
  }
  // Drawn after the load, so the goods seem to lie inside: an egg reaches from 12.5 to 23.5, but
  // basket and rim cover it from about 17 down.
  pen.blob('-12,19! 12,19! 9.6,32 0,34 -9.6,32', '#d9a45f');
  pen.line('M-10.6 24Q0 27 10.6 24M-9.8 29Q0 31.6 9.8 29', darker('#d9a45f', 0.3), 1.3, 0.8);
  pen.ellipse(0, 19.4, 25, 5, darker('#d9a45f', 0.06), { shade: 0.3 });
  return pen.part([-16, -4, 32, 42]);
};

/**
 * Its middle lies at 0, and the curve lifts it there by about 5 above the ends. The ends are at
 * 40, just beyond the load bones at 38. In the rig those bones turn by -14 against the pole's 14,
 * so the baskets hang straight; change both angles together.
 */
export const pole: Part = new Pen().path('M-40 3Q0 -7 40 3L40 6Q0 -3 -40 6Z', wood).part([-44, -8, 88, 18]);
