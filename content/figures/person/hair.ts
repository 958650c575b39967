/*
 * Draws the hair of a person, each style as a pair of pictures for the front and the back view,
 * some with loose hair that moves apart from them. Many fronts close the shared crown line with a
 * hairline of their own through cap, and many backs come from backCap; shine and strands then go
 * on top. Shapes cover what was drawn before them, so the order of calls inside a style decides
 * what lies over what. The keys of the table give the type of style names that a person's look
 * refers to.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { type OutlinePoint, type Pen, points } from '#content/figures/kit/pen';

type Draw = (pen: Pen, colour: Colour) => void;

/** A hair style in head coordinates. What hangs loose swings on a bone of its own: behind the body in front views. */
interface Hair {
  /**
   * Front and back name the view, not the layer: one picture is for a person facing the viewer,
   * the other for one facing away.
   */
  front: Draw;
  back: Draw;
  /**
   * Either view may be left out, as in the bob and the braid, so code that draws loose hair must
   * check for each.
   */
  loose?: { front?: Draw; back?: Draw };
}

/** The outer line of hair that lies close, from the left temple over the crown to the nape. */
const crown = points('-24.5,-19! -26,-33 -16,-48 2,-53 20,-47 28,-30 26,-12!');

/**
 * The hairline has to run from the right temple back to the left, because it is appended to a
 * crown that ends at 26,-12 and began at -24.5,-19. Given the other way round, the outline would
 * cross itself.
 */
const cap = (pen: Pen, colour: Colour, hairline: OutlinePoint[]): void => {
  pen.blob([...crown, ...hairline], colour);
};

/**
 * Everything hangs on y. With the default -43 the long streak runs from -13,-41 to 7,-47 and the
 * short one from 12,-45.4 to 14.6,-44; a style with a higher hairline passes -44 to move both up
 * by one.
 */
const gloss = (pen: Pen, colour: Colour, y = -43): void => {
  pen.line(`M-13 ${y + 2}Q-4 ${y - 5} 7 ${y - 4}`, lighter(colour, 0.5), 3, 0.55);
  pen.line(`M12 ${y - 2.4}L14.6 ${y - 1}`, lighter(colour, 0.5), 3, 0.55);
};

/**
 * One path may hold several strands, each beginning with its own M, so a single call can draw them
 * all at the same width.
 */
const strand = (pen: Pen, colour: Colour, d: string): void => {
  pen.line(d, darker(colour, 0.3), 1.3, 0.8);
};

/** Hair seen from behind: it covers the whole skull down to the nape. */
const backCap = (pen: Pen, colour: Colour, nape = -6): void => {
  // Only the last four points follow the nape; the skull part stays fixed. A nape of -9 puts them
  // at -15, -9, -8 and -12, which gives a short cut, while -2 lets the hair reach lower.
  pen.blob(
    [
      [26, -22],
      [25, -36],
      [14, -49],
      [-3, -53],
      [-20, -46],
      [-28, -28],
      [-25, nape - 6],
      [-13, nape],
      [4, nape + 1],
      [18, nape - 3],
    ],
    colour,
  );
  gloss(pen, colour);
  // The strands are measured from the nape too, so they keep their distance from the lower edge:
  // with -9 the first runs from -12 up to -29.
  strand(
    pen,
    colour,
    `M-15 ${nape - 3}Q-18 ${nape - 12} -15 ${nape - 20}M-4 ${nape - 1}Q-6 ${nape - 10} -4 ${nape - 17}M8 ${nape - 2}Q10 ${nape - 11} 7 ${nape - 18}`,
  );
};

/**
 * Runs from right to left, as cap needs, with its high notch at 5,-38.
 */
const sweptFringe = points('21,-13 19,-26! 10,-31 5,-38! -2,-31 -12,-28 -20,-29');

/**
 * The two small notches at 7,-32 and -9,-32 keep the even edge from looking like a plain bar.
 */
const straightFringe = points('20.5,-12 19.5,-28! 9,-29.5 7,-32! 5,-29.5 -7,-29.5 -9,-32! -10,-29 -20,-27.5');

/**
 * The parting is the high point at -4,-42, from which the hair falls to both temples.
 */
const partedFringe = points('20.5,-12 18,-24! 8,-32 -4,-42! -12,-34 -20,-26');

/**
 * The table has no type annotation on purpose of its keys: satisfies checks every entry against
 * Hair, yet keeps the exact names from which HairStyle is derived.
 */
const styles = {
  crop: {
    // The strand starts at 5,-38, exactly in the notch of the fringe, so the two must move
    // together.
    front: (pen, c) => {
      cap(pen, c, sweptFringe);
      gloss(pen, c);
      strand(pen, c, 'M5 -38Q8 -43 6 -47');
    },
    back: (pen, c) => backCap(pen, c, -9),
  },
  bowl: {
    front: (pen, c) => {
      cap(pen, c, straightFringe);
      gloss(pen, c);
    },
    back: (pen, c) => backCap(pen, c, -7),
  },
  spiky: {
    // Spikes break the crown line, so this style has a whole outline of its own and does not
    // follow changes to crown or backCap.
    front: (pen, c) => {
      pen.blob(
        '-24,-20! -27,-31 -29,-41! -20,-44 -20,-55! -8,-51 -1,-60! 7,-52 19,-56! 21,-46 32,-43! 28,-30 31,-20! 25,-12! 19,-25! 13,-28 9,-36! 4,-28 -3,-36! -9,-27 -15,-34! -19,-26',
        c,
      );
      gloss(pen, c);
    },
    back: (pen, c) => {
      pen.blob(
        '26,-20 31,-32! 24,-40 25,-51! 12,-50 3,-60! -6,-52 -18,-56! -21,-45 -32,-42! -28,-28 -30,-16! -20,-13 -16,-4! -8,-10 0,-3! 7,-10 16,-5! 19,-13',
        c,
      );
      gloss(pen, c);
    },
  },
  curly: {
    // Built in three layers: a ring of large curls, a filling over their inner halves, and smaller
    // curls along the forehead.
    front: (pen, c) => {
      curls(pen, c, [
        [-23, -27, 15],
        [-20, -41, 18],
        [-6, -50, 20],
        [11, -49, 20],
        [23, -39, 18],
        [27, -25, 15],
        [25, -12, 13],
      ]);
      // Without an outline the filling hides the inner edges of the ring, so that only the
      // scalloped rim stays visible. It has to come after the ring and before the forehead curls.
      pen.blob('-23,-27 -16,-44 2,-50 20,-43 25,-26 21,-20 14,-31 2,-33 -10,-31', c, {
        line: 0,
        shade: 0.5,
      });
      curls(pen, c, [
        [-12, -33, 12],
        [0, -36, 13],
        [12, -33, 12],
      ]);
      gloss(pen, c, -44);
    },
    back: (pen, c) => {
      curls(pen, c, [
        [-25, -16, 15],
        [-27, -30, 16],
        [-19, -44, 18],
        [-4, -51, 20],
        [12, -48, 19],
        [23, -37, 17],
        [25, -22, 15],
        [17, -10, 15],
        [4, -6, 15],
        [-11, -7, 15],
      ]);
      // Sizes are full widths and heights, so this filling covers x -25 to 23 and y -48 to -8,
      // inside the ring of curls around it.
      pen.ellipse(-1, -28, 48, 40, c, { line: 0, shade: 0.5 });
      gloss(pen, c, -42);
    },
  },
  slick: {
    // The hairline rises to -41 and leaves the forehead bare. The third value, true, marks a
    // corner where the outline does not round off.
    front: (pen, c) => {
      cap(pen, c, [
        [21, -14],
        [20, -27, true],
        [12, -37],
        [-2, -41],
        [-14, -37],
        [-20, -28],
      ]);
      gloss(pen, c, -44);
      strand(pen, c, 'M-4 -41Q2 -48 10 -49M8 -39Q14 -44 20 -44');
    },
    back: (pen, c) => backCap(pen, c, -9),
  },
  bob: {
    front: (pen, c) => {
      cap(pen, c, straightFringe);
      // The locks that frame the face lie over the cheeks.
      pen.blob('17,-32 27,-30 29,-14 24,-1 16,0! 18.5,-14', c);
      pen.blob('-19,-30 -26,-28 -28,-13 -24,-3! -20,-12', c);
      gloss(pen, c);
    },
    back: (pen, c) => {
      pen.blob('-3,-53 14,-49 25,-36 27,-18 26,-3! 16,1 2,2 -14,1 -28,-4! -29,-20 -28,-34 -19,-46', c);
      gloss(pen, c);
      strand(pen, c, 'M-15 -2Q-19 -14 -17 -24M-3 0Q-5 -14 -4 -24M10 -1Q12 -14 9 -24M20 -4Q22 -14 19 -22');
    },
    loose: {
      // Only the front view needs this piece behind the body; from behind, the fixed back picture
      // already reaches down to 2.
      front: (pen, c) => void pen.blob('-22,-30 22,-30 28,-10 22,2 -14,2 -25,-8', c, { shade: 0.4 }),
    },
  },
  long: {
    front: (pen, c) => {
      cap(pen, c, partedFringe);
      pen.blob('18,-31 28,-29 29,-12 27,5 21,8! 20,-10', c);
      pen.blob('-20,-29 -26,-27 -28,-10 -25,3! -21,-9', c);
      gloss(pen, c);
    },
    back: (pen, c) => backCap(pen, c, -2),
    loose: {
      // The darker tone sets the hair behind the body apart from the locks beside the face, which
      // use the plain colour.
      front: (pen, c) =>
        void pen.blob('-23,-32 0,-40 25,-32 31,-6 29,18 15,26 -12,25 -26,15 -27,-8', darker(c, 0.12), {
          shade: 0.5,
        }),
      // The outline begins with the same points as backCap, -3,-53, 14,-49 and 25,-36, so at rest
      // the swinging mass lines up with the fixed cap.
      back: (pen, c) => {
        pen.blob('-3,-53 14,-49 25,-36 28,-12 27,14 14,26 -2,28 -17,25 -29,12 -30,-12 -28,-32 -19,-46', c);
        gloss(pen, c);
        strand(pen, c, 'M-12 23Q-15 8 -13 -10M2 25Q2 10 1 -8M15 23Q17 10 14 -8');
      },
    },
  },
  wavy: {
    front: (pen, c) => {
      cap(pen, c, partedFringe);
      pen.blob('18,-31 28,-29 26,-18 31,-9 27,-1 30,7 22,10! 21,-2 19,-14', c);
      pen.blob('-20,-29 -26,-27 -25,-18 -30,-10 -26,-3 -28,4 -22,5! -21,-10', c);
      gloss(pen, c);
    },
    back: (pen, c) => backCap(pen, c, -2),
    loose: {
      front: (pen, c) =>
        void pen.blob('-23,-32 25,-32 29,-10 25,10 -20,8 -26,-8', darker(c, 0.12), { shade: 0.5 }),
      back: (pen, c) => {
        pen.blob(
          '-3,-53 14,-49 25,-36 27,-18 32,-6 28,4 30,12 16,14 8,18 -4,14 -14,17 -28,11 -27,2 -32,-7 -27,-20 -27,-34 -19,-46',
          c,
        );
        gloss(pen, c);
        strand(pen, c, 'M-10 14Q-14 4 -10 -6M8 15Q11 4 7 -6');
      },
    },
  },
  bun: {
    front: (pen, c) => {
      // Drawn before the cap, which covers its base: the bun reaches down to -48 and the crown
      // rises to -53. From behind the order is reversed and the bun lies on top.
      pen.ellipse(6, -57, 20, 18, c);
      cap(pen, c, partedFringe);
      gloss(pen, c);
      strand(pen, c, 'M0 -59Q6 -63 12 -58');
    },
    back: (pen, c) => {
      backCap(pen, c, -9);
      pen.ellipse(-5, -53, 22, 19, c);
      strand(pen, c, 'M-12 -54Q-5 -60 2 -54M-9 -50Q-4 -54 1 -50');
    },
  },
  twinBuns: {
    front: (pen, c) => {
      pen.ellipse(-18, -51, 17, 16, c);
      pen.ellipse(23, -48, 18, 17, c);
      cap(pen, c, straightFringe);
      gloss(pen, c);
    },
    back: (pen, c) => {
      backCap(pen, c, -9);
      pen.ellipse(-22, -47, 19, 18, c);
      pen.ellipse(18, -50, 18, 17, c);
      strand(pen, c, 'M-3 -50Q-4 -30 -2 -10');
    },
  },
  ponytail: {
    front: (pen, c) => {
      cap(pen, c, sweptFringe);
      gloss(pen, c);
    },
    back: (pen, c) => backCap(pen, c, -9),
    loose: {
      front: (pen, c) => void pen.blob('18,-44 30,-46 38,-32 38,-12 31,2! 27,-14 22,-30', c),
      back: (pen, c) => {
        pen.blob('-8,-42 4,-42 11,-26 10,-4 0,12! -11,-4 -14,-26', c);
        // The tie has a fixed colour that does not depend on the hair, and comes last to cover the
        // top of the tail.
        pen.ellipse(-2, -41, 14, 7, '#d8575a', { shade: 0.6 });
      },
    },
  },
  braid: {
    front: (pen, c) => {
      cap(pen, c, partedFringe);
      gloss(pen, c);
      // The steps of 7 or 8 are smaller than the heights, about 11 down to 8.3, so each link
      // overlaps the one above. This braid is part of the fixed front picture and does not swing.
      for (const [x, y, size] of [
        [25, -8, 12],
        [25.5, 0, 11.5],
        [24.5, 8, 11],
        [22.5, 15, 9],
      ] as const)
        pen.ellipse(x, y, size, size * 0.92, c);
      pen.blob('19.5,18 25,18 25,27! 18,25', c);
      pen.bar([19.5, 19], [24.5, 19.6], 3.4, '#d8575a', { shade: 0.4 });
    },
    back: (pen, c) => backCap(pen, c, -6),
    loose: {
      back: (pen, c) => {
        for (const [y, size] of [
          [-4, 14],
          [5, 13.5],
          [14, 12],
          [22, 10],
        ] as const)
          pen.ellipse(-2, y, size, size * 0.9, c);
        // The band covers the joint between the last link, which ends at 26.5, and the tuft that
        // begins at 28.
        pen.bar([-4.6, 27], [0.6, 27], 3.4, '#d8575a', { shade: 0.4 });
        pen.blob('-5,28 1,28 2,36! -6,36!', c);
      },
    },
  },
  twintails: {
    front: (pen, c) => {
      cap(pen, c, straightFringe);
      gloss(pen, c);
    },
    back: (pen, c) => {
      backCap(pen, c, -9);
      strand(pen, c, 'M-3 -50Q-4 -30 -2 -10');
    },
    loose: {
      front: (pen, c) => {
        pen.blob('24,-34 37,-34 42,-16 36,5! 29,-8', c);
        pen.blob('-22,-34 -34,-34 -39,-17 -33,3! -27,-8', c);
        pen.ellipse(26, -33, 7, 9, '#d8575a', { shade: 0.6 });
        pen.ellipse(-24, -33, 7, 9, '#d8575a', { shade: 0.6 });
      },
      back: (pen, c) => {
        pen.blob('23,-34 35,-34 40,-16 34,5! 27,-8', c);
        pen.blob('-25,-34 -37,-34 -42,-17 -36,3! -30,-8', c);
        pen.ellipse(24, -33, 7, 9, '#d8575a', { shade: 0.6 });
        pen.ellipse(-26, -33, 7, 9, '#d8575a', { shade: 0.6 });
      },
    },
  },
  topknot: {
    front: (pen, c) => {
      // Knot and band come before the cap so that its upper edge overlaps them; from behind they
      // follow backCap and lie over it.
      pen.blob('1,-50 0,-60 7,-64 14,-59 12,-50', c);
      pen.bar([3, -52], [11, -52], 3.6, '#c65a3f', { shade: 0.4 });
      cap(pen, c, [
        [21, -14],
        [20, -27, true],
        [10, -38],
        [-4, -41],
        [-15, -36],
        [-20, -28],
      ]);
      gloss(pen, c, -43);
    },
    back: (pen, c) => {
      backCap(pen, c, -9);
      pen.blob('-12,-48 -13,-59 -6,-64 1,-59 0,-48', c);
      pen.bar([-10, -50], [-2, -50], 3.6, '#c65a3f', { shade: 0.4 });
    },
  },
  halfBald: {
    // There is no cap here, only a patch at each temple, and the shine is white because it falls
    // on skin.
    front: (pen, c) => {
      pen.blob('17,-33 25,-32 28,-20 24,-10! 19,-20', c);
      pen.blob('-20,-31 -25,-29 -25,-20! -21,-24', c);
      pen.line('M-9 -43Q-2 -46 4 -45', '#ffffff', 3, 0.5);
    },
    back: (pen, c) => {
      pen.blob('24,-31 25,-18 14,-7 -3,-5 -20,-9 -27,-20 -24,-33 -12,-26 8,-26', c);
      pen.line('M-9 -43Q-2 -46 4 -45', '#ffffff', 3, 0.5);
    },
  },
  bald: {
    // The hair colour is not needed, so the parameter is left out; only the shine on the scalp
    // remains.
    front: (pen) => void pen.line('M-9 -43Q-2 -46 4 -45', '#ffffff', 3, 0.5),
    back: (pen) => void pen.line('M-9 -43Q-2 -46 4 -45', '#ffffff', 3, 0.5),
  },
} satisfies Record<string, Hair>;

/**
 * As a const below the table, this exists only once the module has loaded. That is enough, since
 * the drawings call it when they run, not while the table is built.
 */
const curls = (pen: Pen, colour: Colour, spots: [x: number, y: number, size: number][]): void => {
  for (const [x, y, size] of spots) pen.ellipse(x, y, size, size, colour);
};

export type HairStyle = keyof typeof styles;

/**
 * Widened to Hair so that loose can be read on any style; the exact type of the table has no such
 * property on styles without it.
 */
export const hairStyles: Record<HairStyle, Hair> = styles;
