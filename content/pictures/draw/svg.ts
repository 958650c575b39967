/** Something to paint with that a drawing has to define first: a gradient, a blur, a cut. */
export interface Definition {
  id: string;
  xml: string;
}

export type Color = string | Definition;

export interface Look {
  fill?: Color;
  stroke?: Color;
  /** Of the stroke. */
  width?: number;
  opacity?: number;
  /** Lengths of strokes and gaps. */
  dash?: string;
  /** How far the shape runs out softly. */
  blur?: number;
  /** Shows the shape only within this path. */
  within?: string;
}

/** The same text always gets the same id, so that one drawing always reads the same. */
function define(kind: string, attributes: string, content: string): Definition {
  let hash = 5381;
  for (const character of kind + attributes + content) hash = (hash * 33 + character.charCodeAt(0)) % 2 ** 40;
  const id = `${kind[0]}${hash.toString(36)}`;
  return { id, xml: `<${kind} id="${id}" ${attributes}>${content}</${kind}>` };
}

/** Numbers as short as they can be without being seen. */
export const n = (value: number): string => String(Math.round(value * 100) / 100);

type Stop = string | [share: number, color: string, opacity?: number];

const stopsOf = (stops: Stop[]): string =>
  stops
    .map((stop, i) => {
      const [share, color, opacity = 1] =
        typeof stop === 'string' ? ([i / (stops.length - 1), stop] as const) : stop;
      return `<stop offset="${n(share)}" stop-color="${color}"${opacity === 1 ? '' : ` stop-opacity="${opacity}"`}/>`;
    })
    .join('');

/** From top to bottom of the shape. */
export const down = (...stops: Stop[]): Definition =>
  define('linearGradient', 'x1="0" y1="0" x2="0" y2="1"', stopsOf(stops));
/** From left to right of the shape. */
export const across = (...stops: Stop[]): Definition => define('linearGradient', '', stopsOf(stops));
/** From a point of the shape (0 to 1 on both axes) outwards. */
export const round = (x: number, y: number, radius: number, ...stops: Stop[]): Definition =>
  define('radialGradient', `cx="${n(x)}" cy="${n(y)}" r="${n(radius)}"`, stopsOf(stops));
/** From the origin outwards, as far as the radius in units, whatever the shape. */
export const around = (radius: number, ...stops: Stop[]): Definition =>
  define('radialGradient', `gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${n(radius)}"`, stopsOf(stops));

const blurred = (radius: number): Definition =>
  define(
    'filter',
    'x="-60%" y="-60%" width="220%" height="220%"',
    `<feGaussianBlur stdDeviation="${n(radius)}"/>`,
  );
const cut = (path: string): Definition => define('clipPath', '', `<path d="${path}"/>`);

function attributesOf(look: Look): { definitions: string; attributes: string } {
  const needed: Definition[] = [];
  const use = (definition: Definition): string => {
    needed.push(definition);
    return `url(#${definition.id})`;
  };
  const color = (value: Color): string => (typeof value === 'string' ? value : use(value));
  const attributes = [`fill="${look.fill ? color(look.fill) : 'none'}"`];
  if (look.stroke) {
    attributes.push(`stroke="${color(look.stroke)}" stroke-width="${n(look.width ?? 1)}"`);
    attributes.push('stroke-linejoin="round" stroke-linecap="round"');
  }
  if (look.opacity !== undefined) attributes.push(`opacity="${n(look.opacity)}"`);
  if (look.dash) attributes.push(`stroke-dasharray="${look.dash}"`);
  if (look.blur) attributes.push(`filter="${use(blurred(look.blur))}"`);
  if (look.within) attributes.push(`clip-path="${use(cut(look.within))}"`);
  const definitions = needed.length ? `<defs>${needed.map(({ xml }) => xml).join('')}</defs>` : '';
  return { definitions, attributes: attributes.join(' ') };
}

/** A path with its look. */
export function shape(path: string, look: Look): string {
  const { definitions, attributes } = attributesOf(look);
  return `${definitions}<path d="${path}" ${attributes}/>`;
}

export interface Move {
  x?: number;
  y?: number;
  scale?: number;
  /** Mirrored about its own vertical. */
  mirror?: boolean;
  /** Degrees clockwise. */
  turn?: number;
  opacity?: number;
  within?: string;
}

/** Parts moved, turned and faded together. */
export function group(move: Move, ...parts: string[]): string {
  const { x = 0, y = 0, scale = 1, turn = 0 } = move;
  const steps = [`translate(${n(x)} ${n(y)})`];
  if (turn) steps.push(`rotate(${n(turn)})`);
  if (scale !== 1 || move.mirror) steps.push(`scale(${n(move.mirror ? -scale : scale)} ${n(scale)})`);
  const clip = move.within ? cut(move.within) : undefined;
  const attributes = [`transform="${steps.join(' ')}"`];
  if (move.opacity !== undefined) attributes.push(`opacity="${n(move.opacity)}"`);
  const inner = `<g ${attributes.join(' ')}>${parts.join('')}</g>`;
  return clip ? `<defs>${clip.xml}</defs><g clip-path="url(#${clip.id})">${inner}</g>` : inner;
}

/** A whole document. */
export const drawing = (width: number, height: number, ...parts: string[]): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${parts.join('')}</svg>`;
