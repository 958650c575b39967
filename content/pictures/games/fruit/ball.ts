/** What the pieces of the fruit game have in common: round, soft, lit from the upper left, and each with a face. */
import { circle, oval } from '#content/pictures/draw/paths';
import { type Color, drawing, group, n, round, shape } from '#content/pictures/draw/svg';

/** Drawings count from the middle of the ball. */
export const radius = 100;
const skin = radius - 5;
const side = radius * 2;

/** From what catches the light to the outline. */
export type Skin = readonly [light: string, base: string, deep: string, edge: string];

export interface Features {
  /** On the skin, cut off at its edge. */
  skin?: string[];
  /** Behind the ball: ears, fins and claws reach out a little. */
  behind?: string[];
  /** Over skin and face. */
  front?: string[];
  face?: string;
}

/** A whole piece. */
export function ball([light, base, deep, edge]: Skin, features: Features = {}): string {
  const { behind = [], front = [], face = smile() } = features;
  const whole = circle(0, 0, skin);
  return drawing(
    side,
    side,
    group(
      { x: radius, y: radius },
      ...behind,
      shape(circle(0, 0, radius - 0.5), { fill: edge }),
      shape(whole, { fill: round(0.36, 0.28, 0.78, light, [0.5, base], [1, deep]) }),
      group({ within: whole }, ...(features.skin ?? [])),
      // The light from the upper left, and what the ground throws back.
      shape('M-72 -20Q-66 -66 -20 -76Q-46 -52 -56 -14Q-66 -4 -72 -20Z', {
        fill: '#ffffff',
        opacity: 0.42,
        blur: 2.5,
      }),
      shape('M-30 84Q30 96 72 44Q52 96 0 91Q-18 91 -30 84Z', { fill: '#ffffff', opacity: 0.22, blur: 3 }),
      face,
      ...front,
    ),
  );
}

const ink = '#3b2418';

interface FaceLook {
  y?: number;
  /** Between the middles of the eyes. */
  wide?: number;
  size?: number;
  cheeks?: string | false;
  mouth?: string | false;
  /** White eyes and a white mouth, for dark skins. */
  isOnDark?: boolean;
}

const eye = (x: number, y: number, size: number): string =>
  shape(oval(x, y, 8.5 * size, 11 * size), { fill: ink }) +
  shape(circle(x - 2.5 * size, y - 4 * size, 3.6 * size), { fill: '#ffffff' }) +
  shape(circle(x + 3 * size, y + 4.5 * size, 1.8 * size), { fill: '#ffffff', opacity: 0.8 });

/** Two eyes, red cheeks and a mouth. */
export function smile(look: FaceLook = {}): string {
  const { y = 12, wide = 62, size = 1, cheeks = '#ff6f6f', isOnDark = false } = look;
  const { mouth = `M${n(-11 * size)} ${n(y + 11)}Q0 ${n(y + 11 + 15 * size)} ${n(11 * size)} ${n(y + 11)}` } =
    look;
  const half = wide / 2;
  const onEach = (draw: (x: number) => string): string => draw(-half) + draw(half);
  const cheek = (x: number): string =>
    shape(oval(x + Math.sign(x) * 15 * size, y + 18 * size, 11 * size, 7 * size), {
      fill: cheeks || 'none',
      opacity: 0.5,
    });
  return [
    cheeks ? onEach(cheek) : '',
    isOnDark ? onEach((x) => shape(oval(x, y, 13 * size, 15 * size), { fill: '#ffffff' })) : '',
    onEach((x) => eye(x, y, size)),
    mouth ? shape(mouth, { stroke: isOnDark ? '#ffffff' : ink, width: 5 * size }) : '',
  ].join('');
}

/** The same on both sides. */
export const both = (part: string): string[] => [part, group({ mirror: true }, part)];

/** A leaf from the origin upwards, with its rib. */
export const leaf = (light: string, deep: string, move: Parameters<typeof group>[0] = {}): string =>
  group(
    move,
    shape('M0 0Q-20 -14 -14 -36Q-8 -50 0 -56Q8 -50 14 -36Q20 -14 0 0Z', {
      fill: light,
      stroke: deep,
      width: 4,
    }),
    shape('M0 -6V-40', { stroke: deep, width: 3, opacity: 0.6 }),
  );

/** Green that hangs over the top. */
export const tuft = (light = '#86d15a', deep = '#3f8a2c', count = 3, scale = 0.8): string[] =>
  Array.from({ length: count }, (_, index) =>
    leaf(light, deep, { y: -56, scale, turn: (index - (count - 1) / 2) * (count > 3 ? 46 : 58) }),
  );

export const stalk = (color = '#8a5a34', top = -92): string =>
  shape(`M0 -62Q-2 -78 8 ${top}`, { stroke: color, width: 11 });

/** Spots of one colour, each with its radius. */
export const spots = (
  fill: Color,
  opacity: number,
  ...places: [x: number, y: number, r: number][]
): string[] => places.map(([x, y, r]) => shape(circle(x, y, r), { fill, opacity }));
