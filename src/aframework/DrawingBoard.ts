import { clamp, type Point } from '#engine';
import { Logger } from './Logger';

/** Halves go up. */
const nearest = Math.round;

const nearestPoint = (x: number, y: number): Point => ({ x: nearest(x), y: nearest(y) });

const slope = (a: Point, b: Point): number => (b.y - a.y) / (b.x - a.x);

const isSame = (a: Point, b: Point): boolean => a.x === b.x && a.y === b.y;

/**
 * Pixels to draw on, with a count of how many have which colour; `Picture.ofPixels` shows them. y grows with the rows.
 * Shapes are filled with the current colour. What a rectangle or circle has beyond the board lands on its edge.
 */
export class DrawingBoard {
  protected pixelColor = new Uint8ClampedArray();
  /** The colour key of each pixel, by column and row; 0 where nothing has been painted. */
  protected pointColor: Int32Array[] = [];
  protected colorCount = new Map<number, number>();
  protected curColor = 0;
  protected tempR = 0;
  protected tempG = 0;
  protected tempB = 0;
  protected tempA = 0;
  /** Where the last line ended, with the corners there. */
  protected previousLineEndPos: Point = { x: 0, y: 0 };
  protected previousLineEndPosT: Point = { x: 0, y: 0 };
  protected previousLineEndPosB: Point = { x: 0, y: 0 };
  protected previousLineCircleEnd = true;
  protected previousLineWidth = 1;
  private _width = 0;
  private _height = 0;

  constructor(width: number, height: number, data?: ArrayLike<number>) {
    this.init(width, height, data);
  }

  init(width: number, height: number, data?: ArrayLike<number>): void {
    this._width = nearest(width);
    this._height = nearest(height);
    this.pixelColor = new Uint8ClampedArray(this._width * this._height * 4);
    this.pointColor = Array.from({ length: this._width }, () => new Int32Array(this._height));
    this.colorCount = new Map([[0, this._width * this._height]]);
    this.curColor = 0;
    this.tempR = this.tempG = this.tempB = this.tempA = 0;
    this.previousLineCircleEnd = true;
    this.previousLineWidth = 1;
    this.moveTo(0, 0);
    if (data) this.setData(data);
  }

  get width(): number {
    return this._width;
  }
  get height(): number {
    return this._height;
  }

  // Pixels

  /** Red, green, blue and alpha of each pixel, row after row. */
  getData(): Uint8ClampedArray {
    return this.pixelColor;
  }

  getBuffer(): ArrayBufferLike {
    return this.pixelColor.buffer;
  }

  copyData(target: number[] = []): number[] {
    this.pixelColor.forEach((value, i) => {
      target[i] = value;
    });
    return target;
  }

  setData(bytes: ArrayLike<number>): void {
    if (bytes.length !== this.pixelColor.length) {
      Logger.w('画板设置数据失败，数据长度与画板大小不一致。');
      return;
    }
    this.pixelColor.set(bytes);
    this.colorCount.clear();
    for (let i = 0; i < bytes.length / 4; i++) {
      const at = i * 4;
      const key = DrawingBoard.convertToNumber(bytes[at]!, bytes[at + 1]!, bytes[at + 2]!, bytes[at + 3]!);
      this.pointColor[i % this._width]![Math.floor(i / this._width)] = key;
      this.count(key, 1);
    }
  }

  /** Wipes the board. */
  reset(): void {
    this.pixelColor.fill(0);
    for (const column of this.pointColor) column.fill(0);
    for (const key of this.colorCount.keys()) this.colorCount.set(key, 0);
    this.colorCount.set(0, this._width * this._height);
  }

  clear(): void {
    this.reset();
  }

  // Colours

  /** A colour as one number. The lowest bit of red doesn't count, so that it never becomes negative. */
  static convertToNumber(r: number, g: number, b: number, a = 255): number {
    return ((r & 254) << 23) | (g << 16) | (b << 8) | a;
  }

  static convertToRGBA(key: number): { r: number; g: number; b: number; a: number } {
    return { r: (key >> 23) & 254, g: (key >> 16) & 255, b: (key >> 8) & 255, a: key & 255 };
  }

  setColor(r: number, g: number, b: number, a = 255): void {
    this.curColor = DrawingBoard.convertToNumber(r, g, b, a);
    [this.tempR, this.tempG, this.tempB, this.tempA] = [r, g, b, a];
    this.count(this.curColor, 0);
  }

  /** How many pixels have a colour; undefined if it has never been there. */
  getColorCount(r: number, g: number, b: number, a = 255): number | undefined {
    return this.colorCount.get(DrawingBoard.convertToNumber(r, g, b, a));
  }

  private count(key: number, change: number): void {
    this.colorCount.set(key, (this.colorCount.get(key) ?? 0) + change);
  }

  private paint(x: number, y: number): void {
    const before = this.pointColor[x]![y]!;
    if (before === this.curColor) return;
    this.pointColor[x]![y] = this.curColor;
    this.count(before, -1);
    this.count(this.curColor, 1);
    this.pixelColor.set([this.tempR, this.tempG, this.tempB, this.tempA], 4 * (y * this._width + x));
  }

  // Shapes

  private nearestX(x: number): number {
    return clamp(x, 0, this._width - 1);
  }

  private nearestY(y: number): number {
    return clamp(y, 0, this._height - 1);
  }

  /** Both corners belong to it: it is one pixel wider and higher than w and h. */
  rect(x: number, y: number, w: number, h: number): void {
    for (let row = this.nearestY(y); row <= this.nearestY(y + h); row++) this.fillRow(x, x + w, row);
  }

  circle(x: number, y: number, r: number): void {
    const center = nearestPoint(x, y);
    const radius = nearest(r);
    if (radius === 0) return;
    const last = this.nearestY(center.y + radius);
    for (let row = this.nearestY(center.y - radius); row <= last; row++) {
      const half = nearest(Math.sqrt(Math.max(0, radius ** 2 - (row - center.y) ** 2)));
      this.fillRow(center.x - half, center.x + half, row);
    }
  }

  private fillRow(left: number, right: number, y: number): void {
    const last = this.nearestX(right);
    for (let x = this.nearestX(left); x <= last; x++) this.paint(x, y);
  }

  private fillColumn(x: number, low: number, high: number): void {
    for (let y = low; y <= high; y++) this.paint(x, y);
  }

  triangle(x1: number, y1: number, x2: number, y2: number, x3: number, y3: number): void {
    this._triangle({ x: x1, y: y1 }, { x: x2, y: y2 }, { x: x3, y: y3 });
  }

  /** Cuts the triangle along the column of its middle corner. */
  private _triangle(...corners: [Point, Point, Point]): void {
    const [first, middle, last] = corners.sort((a, b) => a.x - b.x);
    let opposite = first;
    if (first.x !== middle.x) {
      opposite = { x: middle.x, y: nearest(first.y + (middle.x - first.x) * slope(first, last)) };
      if (opposite.y === middle.y) return;
    }
    const [low, high] = opposite.y < middle.y ? [opposite, middle] : [middle, opposite];
    this.uprightTriangle(high, low, first);
    this.uprightTriangle(high, low, last);
  }

  /** A triangle with one side along a column. */
  private uprightTriangle(high: Point, low: Point, tip: Point): void {
    if (tip.x === high.x) return;
    const last = Math.min(Math.max(high.x, tip.x), this._width - 1);
    for (let x = Math.max(0, Math.min(high.x, tip.x)); x <= last; x++) {
      const from = nearest(low.y + (x - low.x) * slope(low, tip));
      const to = nearest(high.y + (x - high.x) * slope(high, tip));
      this.fillColumn(x, this.nearestY(from), this.nearestY(to));
    }
  }

  /** A band of some height above the line from one point to another on its right. */
  private band(from: Point, to: Point, height: number): void {
    if (from.x === to.x) return;
    for (let x = Math.max(from.x, 0); x <= Math.min(to.x, this._width - 1); x++) {
      const low = from.y + nearest((x - from.x) * slope(from, to));
      this.fillColumn(x, Math.max(low, 0), Math.min(low + height, this._height - 1));
    }
  }

  // Lines

  setLineWidth(width: number): void {
    this.previousLineWidth = width;
  }

  /** Lines end round, or with corners that `lineTo` joins to the next line. */
  setLineCircleEnd(isRound: boolean): void {
    this.previousLineCircleEnd = isRound;
  }

  moveTo(x: number, y: number): void {
    const point = nearestPoint(x, y);
    this.previousLineEndPos = point;
    this.previousLineEndPosT = point;
    this.previousLineEndPosB = point;
  }

  line(x1: number, y1: number, x2: number, y2: number): void {
    this.stroke(nearestPoint(x1, y1), nearestPoint(x2, y2));
  }

  /** A line from the end of the last one. */
  lineTo(x: number, y: number): void {
    const from = this.previousLineEndPos;
    const to = nearestPoint(x, y);
    const corners = [this.previousLineEndPosT, this.previousLineEndPosB];
    if (!this.previousLineCircleEnd && !isSame(from, to) && !isSame(from, corners[0]!)) {
      const [top, bottom] = this.cornersAt(from, from, to);
      for (const corner of corners) this._triangle(top, bottom, corner);
    }
    this.stroke(from, to);
  }

  private stroke(from: Point, to: Point): void {
    if (isSame(from, to)) return;
    const width = this.previousLineWidth;
    const [left, right] = from.x <= to.x ? [from, to] : [to, from];
    if (from.y === to.y) this.rect(left.x, nearest(from.y - width / 2), right.x - left.x, width);
    else if (from.x === to.x) {
      this.rect(nearest(from.x - width / 2), Math.min(from.y, to.y), width, Math.abs(to.y - from.y));
    } else this.slantedLine(left, right);
    if (this.previousLineCircleEnd) {
      for (const { x, y } of [from, to]) this.circle(x, y, width / 2);
    }
    this.previousLineEndPos = to;
    [this.previousLineEndPosT, this.previousLineEndPosB] = this.cornersAt(to, from, to);
  }

  /** The two corners that a line from one point to another has at one of them. */
  private cornersAt({ x, y }: Point, from: Point, to: Point): [top: Point, bottom: Point] {
    const half = this.previousLineWidth / 2;
    let [dx, dy] = [0, 0];
    if (from.x === to.x) dx = nearest(half);
    else {
      const steepness = slope(from, to);
      const up = half / Math.hypot(steepness, 1);
      [dx, dy] = [nearest(up * steepness), nearest(up)];
    }
    return [
      { x: x - dx, y: y + dy },
      { x: x + dx, y: y - dy },
    ];
  }

  /** A turned rectangle: a band between the columns of its highest and its lowest corner, and a triangle on each side. */
  private slantedLine(from: Point, to: Point): void {
    const steepness = slope(from, to);
    const rises = steepness > 0;
    const [fromTop, fromBottom] = this.cornersAt(from, from, to);
    const [toTop, toBottom] = this.cornersAt(to, from, to);
    const [left, right, top, bottom] = rises
      ? [fromTop, toBottom, toTop, fromBottom]
      : [fromBottom, toTop, fromTop, toBottom];
    // A short thick line ends before its lower corner on the one side lies beside the upper one on the other.
    const isShort = rises ? bottom.x >= top.x : top.x >= bottom.x;
    const height = nearest(this.previousLineWidth * Math.hypot(steepness, 1));
    const reach = (bottom.x - top.x) / steepness;
    const belowTop = { x: top.x, y: isShort ? nearest(bottom.y + reach) : top.y - height };
    const aboveBottom = { x: bottom.x, y: isShort ? nearest(top.y - reach) : bottom.y + height };
    const columns: [high: Point, low: Point][] = [
      [top, belowTop],
      [aboveBottom, bottom],
    ];
    if (rises !== isShort) columns.reverse();
    const [first, second] = columns as [[Point, Point], [Point, Point]];
    this.uprightTriangle(...first, left);
    this.band(first[1], second[1], top.y - belowTop.y);
    this.uprightTriangle(...second, right);
  }
}
