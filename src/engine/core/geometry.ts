/** Points, rectangles and the 2 × 3 matrices that place nodes. y grows upward, angles are degrees counter-clockwise. */

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A rectangle by its bottom left corner. */
export interface Rect extends Point, Size {}

/** Maps (x, y) to (a·x + c·y + e, b·x + d·y + f). */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  e: number;
  f: number;
}

/** The nearest value between two others; where these leave no room, the high one. */
export const clamp = (value: number, low: number, high: number): number =>
  Math.min(high, Math.max(low, value));

/** The matrix that first does `inner`, then `outer`. */
export function multiply(outer: Matrix, inner: Matrix): Matrix {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    e: outer.a * inner.e + outer.c * inner.f + outer.e,
    f: outer.b * inner.e + outer.d * inner.f + outer.f,
  };
}

export const apply = (m: Matrix, x: number, y: number): Point => ({
  x: m.a * x + m.c * y + m.e,
  y: m.b * x + m.d * y + m.f,
});

const determinantOf = ({ a, b, c, d }: Matrix): number => a * d - b * c;

/** Whether nothing is left of what is seen through the matrix. */
export const isFlat = (m: Matrix): boolean => determinantOf(m) === 0;

/** The point that the matrix maps to (x, y). A matrix that squeezes everything flat has none: its origin is taken. */
export function applyInverse(m: Matrix, x: number, y: number): Point {
  const determinant = determinantOf(m);
  if (determinant === 0) return { x: 0, y: 0 };
  const dx = x - m.e;
  const dy = y - m.f;
  return { x: (m.d * dx - m.c * dy) / determinant, y: (m.a * dy - m.b * dx) / determinant };
}

export const contains = (rect: Rect, point: Point): boolean =>
  point.x >= rect.x && point.x <= rect.x + rect.width && point.y >= rect.y && point.y <= rect.y + rect.height;

/** The smallest upright rectangle around a rectangle seen through a matrix. */
export function boundsThrough({ a, b, c, d, e, f }: Matrix, { x, y, width, height }: Rect): Rect {
  const right = x + width;
  const top = y + height;
  const left = Math.min(a * x, a * right) + Math.min(c * y, c * top) + e;
  const bottom = Math.min(b * x, b * right) + Math.min(d * y, d * top) + f;
  return {
    x: left,
    y: bottom,
    width: Math.max(a * x, a * right) + Math.max(c * y, c * top) + e - left,
    height: Math.max(b * x, b * right) + Math.max(d * y, d * top) + f - bottom,
  };
}
