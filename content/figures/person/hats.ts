/*
 * Draws hats over the hair, each style from a main colour and a trim colour. drawHat picks the
 * picture for the view and, where a style has no back, mirrors its front instead. Inside a style
 * the trim usually follows the main shape, because later shapes cover earlier ones.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import type { Pen } from '#content/figures/kit/pen';
import type { View } from './motions/basics';

type Draw = (pen: Pen, colour: Colour, trim: Colour) => void;

/** Hats in head coordinates; they sit on the hair. One that names no back looks the same from behind. */
const styles = {
  chef: {
    front: (pen, c, trim) => {
      pen.blob('-17,-44 -25,-54 -20,-66 -8,-67 3,-72 14,-67 24,-64 28,-53 20,-43', c);
      pen.line('M-7 -50Q-10 -56 -8 -61M7 -50Q9 -57 7 -63', darker(c, 0.2), 1.5, 0.7);
      // The band comes last and hides the lower edge of the puffed top.
      pen.blob('-19,-46 1,-51 22,-45 23,-37 2,-42 -20,-38', trim);
    },
  },
  cap: {
    front: (pen, c, trim) => {
      pen.blob('-24,-34 -20,-49 1,-56 21,-49 27,-34 4,-39', c);
      // The peak reaches out to -30 on the left, the side towards which faces look in front views.
      // That is why the cap has a back of its own, without a peak.
      pen.blob('-26,-34 -10,-40 8,-38 4,-32 -14,-29 -30,-27', trim);
      pen.ellipse(2, -55.5, 5, 3.6, trim);
    },
    back: (pen, c, trim) => {
      pen.blob('24,-33 20,-49 -1,-56 -21,-49 -27,-33 -4,-29', c);
      pen.ellipse(-2, -55.5, 5, 3.6, trim);
    },
  },
  straw: {
    front: (pen, c, trim) => {
      pen.blob('-38,-37 -20,-44 2,-47 26,-43 41,-33 26,-30 0,-33 -24,-32', c);
      pen.blob('-18,-42 -15,-56 2,-62 18,-56 22,-41 2,-45', c);
      pen.blob('-18.6,-41 -18,-47 2,-51 21,-46 22.4,-40 2,-45', trim);
      pen.line('M-9 -54Q2 -59 12 -54', darker(c, 0.25), 1.2, 0.6);
    },
  },
  /** Wide and pointed, of bamboo. */
  cone: {
    // A style may ignore the trim, as here, where the ribs are a darker shade of the main colour.
    front: (pen, c) => {
      pen.blob('3,-68 24,-50 41,-33! 22,-29 0,-30 -22,-31 -38,-36! -18,-52', c);
      const ribs = 'M3 -66L-19 -33M3 -66L2 -31M3 -66L23 -31M-20 -47Q2 -42 25 -45';
      pen.line(ribs, darker(c, 0.25), 1.2, 0.6);
    },
  },
  headscarf: {
    front: (pen, c, trim) => {
      pen.blob('-25,-31 -20,-48 1,-55 21,-48 28,-29 20,-34 2,-42 -14,-38', c);
      pen.blob('24,-31 35,-36 36,-29 34,-22 25,-28', c);
      dots(pen, trim, [-12, -45, 0, -49, 12, -46, 20, -38]);
    },
    back: (pen, c, trim) => {
      pen.blob('25,-30 20,-48 -1,-55 -21,-48 -28,-29 -16,-20 -3,-14! 13,-21', c);
      pen.blob('-3,-17 -13,-11 -10,-3 -3,-12', c).blob('-3,-17 6,-12 5,-3 -3,-12', c);
      // The knot is drawn after both tails to cover the point where they meet.
      pen.ellipse(-3, -16, 7, 6, darker(c, 0.08));
      dots(pen, trim, [-12, -45, 0, -49, 12, -46, -14, -32, -2, -36, 12, -33]);
    },
  },
  bandana: {
    front: (pen, c, trim) => {
      pen.blob('-25,-33 -22,-43 2,-48 24,-42 28,-30 22,-32 2,-39 -20,-33', c);
      pen.ellipse(-4, -42, 7, 6, trim, { shade: 0.4 });
    },
  },
  beret: {
    front: (pen, c) => {
      pen.blob('-22,-38 -24,-49 -6,-58 18,-58 33,-48 26,-37 2,-42', c);
      pen.line('M6 -58L8 -62', darker(c, 0.3), 2.6);
    },
  },
  tall: {
    front: (pen, c, trim) => {
      pen.blob('-32,-39 2,-47 36,-36 30,-31 2,-37 -28,-34', c);
      pen.blob('-19,-42 -18,-66! 3,-71 22,-65! 22,-40 2,-45', c);
      pen.blob('-19,-42 -19,-50 2,-54 22.4,-48 22,-40 2,-45', trim);
    },
  },
  flower: {
    front: (pen, c, trim) => {
      for (let petal = 0; petal < 5; petal++) {
        // Five petals stand 72 degrees apart on a circle of radius 5, starting at the top: petal 0
        // lies at 18,-49, petal 1 at about 22.8,-45.5.
        const angle = (petal * 72 * Math.PI) / 180;
        pen.ellipse(18 + Math.sin(angle) * 5, -44 - Math.cos(angle) * 5, 7.4, 7.4, c, { line: 1.2 });
      }
      // The centre comes after the petals, to cover where they overlap.
      pen.ellipse(18, -44, 6, 6, trim, { line: 0 });
    },
  },
  bow: {
    front: (pen, c) => {
      pen.blob('12,-51 -1,-59 -2,-46', c).blob('12,-51 25,-57 24,-43', c);
      pen.ellipse(12, -51, 7, 7.4, darker(c, 0.1));
    },
  },
  headband: {
    front: (pen, c) => {
      const band = 'M-23 -35Q-14 -50 3 -51Q21 -49 27 -30';
      // The same path is drawn twice: the darker stroke of 5.6 shows by 1.1 on either side of the
      // 3.4 stroke and so serves as an outline.
      pen.line(band, darker(c, 0.35), 5.6).line(band, c, 3.4);
      pen.line('M-17 -43Q-10 -50 0 -51', lighter(c, 0.5), 1.4, 0.7);
    },
  },
} satisfies Record<string, { front: Draw; back?: Draw }>;

/**
 * The places are a flat list of x and y in turn, so its length must be even: -12, -45, 0, -49
 * gives two dots.
 */
const dots = (pen: Pen, colour: Colour, places: number[]): void => {
  for (let i = 0; i < places.length; i += 2) {
    pen.ellipse(places[i]!, places[i + 1]!, 3, 3, colour, { line: 0, shade: 0 });
  }
};

export type HatStyle = keyof typeof styles;

/**
 * A front without a back is flipped about x 0, so a flower at x 18 appears at -18 from behind, on
 * the same side of the head. The annotation on the picked style lets back be read even where a
 * style does not have one.
 */
export const drawHat = (pen: Pen, view: View, style: HatStyle, colour: Colour, trim = '#fff4e2'): void => {
  const { front, back }: { front: Draw; back?: Draw } = styles[style];
  if (view === 'f') front(pen, colour, trim);
  else if (back) back(pen, colour, trim);
  else pen.at(0, 0, () => front(pen, colour, trim), { scaleX: -1 });
};
