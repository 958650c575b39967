import { type Colour, darker, lighter, lineOf } from './colour';

/** A point of an outline; at a corner the line turns sharply. */
export type OutlinePoint = [x: number, y: number, corner?: boolean];

/** "3,4 10,-2! 5,9": points in turn, corners with an exclamation mark. */
export const points = (text: string): OutlinePoint[] =>
  text.split(' ').map((point) => {
    const [x, y] = point.split(',');
    return [Number(x), Number.parseFloat(y!), point.endsWith('!')];
  });

/** Points as such or as a text. */
export type Outline = string | OutlinePoint[];

const pointsOf = (outline: Outline): OutlinePoint[] =>
  typeof outline === 'string' ? points(outline) : outline;

export interface FillOptions {
  /** Width of the outline; 0 for none. */
  line?: number;
  lineColour?: Colour;
  /** How strongly light and shadow model the shape; 0 is flat. */
  shade?: number;
  alpha?: number;
}

/** One drawn part of a figure: SVG elements around the joint on which the part turns, y down as SVG has it. */
export interface Part {
  svg: string;
  /** Left, top, width and height of the drawing. */
  box: [number, number, number, number];
}

const outlineWidth = 1.9;
const short = (value: number): string => String(Math.round(value * 100) / 100);

/** Draws a part with the figures' common look: soft shapes, lit from the upper left, with a warm outline. */
export class Pen {
  private elements: string[] = [];
  /** By fill and shade. */
  private gradients = new Map<string, { id: string; xml: string }>();
  private clips = 0;

  /** A closed soft outline through the points. */
  blob(outline: Outline, fill: Colour, options: FillOptions = {}): this {
    return this.path(softOutline(pointsOf(outline)), fill, options);
  }

  path(d: string, fill: Colour, options: FillOptions = {}): this {
    return this.element(`path d="${d}"`, fill, options);
  }

  ellipse(
    x: number,
    y: number,
    width: number,
    height: number,
    fill: Colour,
    options: FillOptions = {},
  ): this {
    return this.element(
      `ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(width / 2)}" ry="${short(height / 2)}"`,
      fill,
      options,
    );
  }

  /** A rounded bar from point to point, as for limbs, handles and stripes. */
  bar(
    [x1, y1]: [number, number],
    [x2, y2]: [number, number],
    width: number,
    fill: Colour,
    options: FillOptions = {},
  ): this {
    const length = Math.hypot(x2 - x1, y2 - y1);
    const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
    return this.element(
      `rect x="${short(-width / 2)}" y="${short(-width / 2)}" width="${short(length + width)}" height="${short(
        width,
      )}" rx="${short(width / 2)}" transform="translate(${short(x1)} ${short(y1)}) rotate(${short(angle)})"`,
      fill,
      options,
    );
  }

  /** An open line. */
  line(d: string, colour: Colour, width = outlineWidth, alpha = 1): this {
    this.elements.push(
      `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${short(width)}" stroke-linecap="round" stroke-linejoin="round"${
        alpha < 1 ? ` opacity="${short(alpha)}"` : ''
      }/>`,
    );
    return this;
  }

  /** An open soft line through the points. */
  stroke(outline: Outline, colour: Colour, width = outlineWidth): this {
    return this.line(softLine(pointsOf(outline)), colour, width);
  }

  /** Draws only inside an outline, as for patterns on clothes. */
  inside(outline: Outline, draw: (pen: this) => void): this {
    const id = `c${this.clips++}`;
    this.elements.push(`<clipPath id="${id}"><path d="${softOutline(pointsOf(outline))}"/></clipPath>`);
    this.elements.push(`<g clip-path="url(#${id})">`);
    draw(this);
    this.elements.push('</g>');
    return this;
  }

  /** Draws moved, turned (degrees clockwise) and scaled. */
  at(
    x: number,
    y: number,
    draw: (pen: this) => void,
    { angle = 0, scaleX = 1, scaleY = 1 }: { angle?: number; scaleX?: number; scaleY?: number } = {},
  ): this {
    this.elements.push(
      `<g transform="translate(${short(x)} ${short(y)}) rotate(${short(angle)}) scale(${short(scaleX)} ${short(scaleY)})">`,
    );
    draw(this);
    this.elements.push('</g>');
    return this;
  }

  part(box: Part['box']): Part {
    const gradients = [...this.gradients.values()].map(({ xml }) => xml).join('');
    return { svg: `${gradients ? `<defs>${gradients}</defs>` : ''}${this.elements.join('')}`, box };
  }

  private element(shape: string, fill: Colour, options: FillOptions): this {
    const { line = outlineWidth, lineColour, shade = 1, alpha = 1 } = options;
    const paint = shade > 0 ? `url(#${this.gradient(fill, shade)})` : fill;
    const stroke =
      line > 0
        ? ` stroke="${lineColour ?? lineOf(fill)}" stroke-width="${short(line)}" stroke-linejoin="round"`
        : '';
    this.elements.push(
      `<${shape} fill="${paint}"${stroke}${alpha < 1 ? ` opacity="${short(alpha)}"` : ''}/>`,
    );
    return this;
  }

  /** The id of the light and shadow on a fill. */
  private gradient(fill: Colour, shade: number): string {
    const key = `${fill}${shade}`;
    const known = this.gradients.get(key);
    if (known) return known.id;
    const id = `g${this.gradients.size}`;
    const stops = [lighter(fill, 0.22 * shade), fill, darker(fill, 0.16 * shade)].map(
      (colour, index) => `<stop offset="${index / 2}" stop-color="${colour}"/>`,
    );
    const xml = `<linearGradient id="${id}" x1="0.2" y1="0" x2="0.75" y2="1">${stops.join('')}</linearGradient>`;
    this.gradients.set(key, { id, xml });
    return id;
  }
}

/** A part as a picture file of its own. */
export const partDocument = ({ svg, box: [left, top, width, height] }: Part): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${svg}</svg>`;

/** A picture file whose middle is the point around which it is drawn. */
export const centredDocument = (width: number, height: number, draw: (pen: Pen) => void): string => {
  const pen = new Pen();
  draw(pen);
  return partDocument(pen.part([-width / 2, -height / 2, width, height]));
};

/** How far the curve leans towards the neighbours of a point. */
const softness = 1 / 6;

const softOutline = (points: OutlinePoint[]): string => {
  const at = (index: number): OutlinePoint => points[(index + points.length) % points.length]!;
  const [startX, startY] = points[0]!;
  const curves = points.map((from, index) => bend(at(index - 1), from, at(index + 1), at(index + 2)));
  return `M${short(startX)} ${short(startY)}${curves.join('')}Z`;
};

const softLine = (points: OutlinePoint[]): string => {
  const [startX, startY] = points[0]!;
  const curves = points
    .slice(1)
    .map((to, index) =>
      bend(points[index - 1] ?? points[index]!, points[index]!, to, points[index + 2] ?? to),
    );
  return `M${short(startX)} ${short(startY)}${curves.join('')}`;
};

const bend = (before: OutlinePoint, from: OutlinePoint, to: OutlinePoint, after: OutlinePoint): string => {
  const leave = from[2] ? 0 : softness;
  const arrive = to[2] ? 0 : softness;
  const x1 = from[0] + (to[0] - before[0]) * leave;
  const y1 = from[1] + (to[1] - before[1]) * leave;
  const x2 = to[0] - (after[0] - from[0]) * arrive;
  const y2 = to[1] - (after[1] - from[1]) * arrive;
  return `C${short(x1)} ${short(y1)} ${short(x2)} ${short(y2)} ${short(to[0])} ${short(to[1])}`;
};
