import { Pen, partDocument } from '#content/figures/kit/pen';
import { ground, type Point, type Spot, tileSide } from '#content/layout/plan';
import type { PictureList, StackedPicture } from '#content/pictures/source';
import { patterns } from './floors';

/** Left, top, right and bottom on the map, y down. */
export type Bounds = readonly [number, number, number, number];

interface Layer {
  bounds: Bounds;
  svg: string;
}

interface Thing {
  bounds: Bounds;
  /** What stands further down is painted later. */
  foot: number;
  draw(pen: Pen): void;
}

const meets = (p: Bounds, q: Bounds): boolean => p[0] < q[2] && q[0] < p[2] && p[1] < q[3] && q[1] < p[3];

/** A map's painted ground. It is cut into square tiles, each of which draws only what reaches into it. */
export class Painting {
  private layers: Layer[] = [];
  private things: Thing[] = [];

  constructor(
    readonly size: { width: number; height: number },
    readonly origin: Point,
  ) {}

  /** Where a piece of ground lies on the painting. */
  at([a, b]: Spot, z = 0): [x: number, y: number] {
    return [this.origin.x + a - b, -this.origin.y + (a + b) / 2 - z];
  }

  /** Flat on the ground, drawn in the ground's own measures: x runs to the lower right, y to the lower left. */
  lay(from: Spot, to: Spot, svg: string): void {
    const corners = [from, [to[0], from[1]], to, [from[0], to[1]]].map((corner) => this.at(corner as Spot));
    const xs = corners.map(([x]) => x);
    const ys = corners.map(([, y]) => y);
    const reach = 30;
    this.layers.push({
      bounds: [
        Math.min(...xs) - reach,
        Math.min(...ys) - reach,
        Math.max(...xs) + reach,
        Math.max(...ys) + reach,
      ],
      svg: `<g transform="matrix(1 0.5 -1 0.5 ${this.origin.x} ${-this.origin.y})">${svg}</g>`,
    });
  }

  /** Something upright; it is drawn around its own point. */
  put(
    spot: Spot,
    { left, right = left, up, down = 30 }: { left: number; right?: number; up: number; down?: number },
    draw: (pen: Pen) => void,
    /** Painted as if it stood this much further down. */
    nearer = 0,
  ): void {
    const [x, y] = this.at(spot);
    this.things.push({
      bounds: [x - left, y - up, x + right, y + down],
      foot: y + nearer,
      draw: (pen) => pen.at(x, y, draw),
    });
  }

  /** Flat on the ground, but drawn in the picture's measures. */
  spread(bounds: Bounds, draw: (pen: Pen) => void): void {
    this.things.push({ bounds, foot: -10_000 + this.things.length / 1000, draw });
  }

  /** The ground at a point of the painting. */
  spotAt(x: number, y: number): Spot {
    return ground(this.origin)({ x, y: -y });
  }

  private _draw(bounds: Bounds): string {
    const [left, top, right, bottom] = bounds;
    const pen = new Pen();
    const things = this.things.filter((thing) => meets(thing.bounds, bounds));
    for (const thing of things.sort((p, q) => p.foot - q.foot)) thing.draw(pen);
    const layers = this.layers.filter((layer) => meets(layer.bounds, bounds)).map(({ svg }) => svg);
    const { svg, box } = pen.part([left, top, right - left, bottom - top]);
    return partDocument({ svg: `${patterns}${layers.join('')}${svg}`, box });
  }

  private get columns(): number {
    return Math.ceil(this.size.width / tileSide);
  }
  private get rows(): number {
    return Math.ceil(this.size.height / tileSide);
  }

  /** All of it, as small as this: what is seen for a moment of tiles that are on their way. */
  sketch(share: number): StackedPicture {
    const [width, height] = [this.columns * tileSide, this.rows * tileSide];
    const picture = { svg: this._draw([0, 0, width, height]) };
    const size = [Math.round(width * share), Math.round(height * share)] as [number, number];
    return { size, layers: [{ picture, x: 0, y: 0, width: size[0] }] };
  }

  /** Square pictures by the name that a row and a column have, both counted from 1 at the top left. */
  tiles(nameOf: (row: number, column: number, rows: number) => string): PictureList {
    const { columns, rows } = this;
    const list: PictureList = {};
    for (let row = 1; row <= rows; row++)
      for (let column = 1; column <= columns; column++) {
        const [left, top] = [(column - 1) * tileSide, (row - 1) * tileSide];
        list[nameOf(row, column, rows)] = {
          // As a stack it is packed like a photograph, not like a drawing of few colours.
          size: [tileSide, tileSide],
          layers: [
            { picture: { svg: this._draw([left, top, left + tileSide, top + tileSide]) }, x: 0, y: 0 },
          ],
        };
      }
    return list;
  }
}
