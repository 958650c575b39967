/** Red, green, blue and alpha of each pixel, row by row from the top left. */
export interface Pixels {
  width: number;
  height: number;
  data: Buffer;
}

/** x, y, width and height from the top left corner. */
export type Rect = [number, number, number, number];

/** The smallest rectangle that holds everything visible, or nothing for an empty picture. */
export function visibleRect({ width, height, data }: Pixels): Rect | undefined {
  const rowIsEmpty = (y: number): boolean => {
    for (let i = y * width * 4 + 3; i < (y + 1) * width * 4; i += 4) if (data[i]) return false;
    return true;
  };
  let top = 0;
  while (top < height && rowIsEmpty(top)) top += 1;
  if (top === height) return undefined;
  let bottom = height;
  while (rowIsEmpty(bottom - 1)) bottom -= 1;
  let [left, right] = [width, 0];
  for (let y = top; y < bottom; y++) {
    const row = y * width * 4 + 3;
    let x = 0;
    while (x < left && !data[row + x * 4]) x += 1;
    left = Math.min(left, x);
    x = width;
    while (x > right && !data[row + (x - 1) * 4]) x -= 1;
    right = Math.max(right, x);
  }
  return [left, top, right - left, bottom - top];
}

export function crop({ width, data }: Pixels, [x, y, w, h]: Rect): Pixels {
  const part = Buffer.alloc(w * h * 4);
  for (let row = 0; row < h; row++) {
    const from = ((y + row) * width + x) * 4;
    data.copy(part, row * w * 4, from, from + w * 4);
  }
  return { width: w, height: h, data: part };
}

/**
 * Copies a picture into a larger one at (x, y), with its outermost pixels repeated around it: where a picture is drawn
 * scaled, the renderer mixes in what lies beside it.
 */
export function paste(into: Pixels, part: Pixels, x: number, y: number, repeated: number): void {
  const row = Buffer.alloc((part.width + repeated * 2) * 4);
  for (let line = -repeated; line < part.height + repeated; line++) {
    const from = Math.min(Math.max(line, 0), part.height - 1) * part.width * 4;
    const end = from + part.width * 4;
    part.data.copy(row, repeated * 4, from, end);
    for (let i = 0; i < repeated; i++) {
      part.data.copy(row, i * 4, from, from + 4);
      part.data.copy(row, (repeated + part.width + i) * 4, end - 4, end);
    }
    row.copy(into.data, ((y + line) * into.width + x - repeated) * 4);
  }
}
