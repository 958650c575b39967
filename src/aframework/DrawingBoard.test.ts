/*
 * Draws on small boards and checks the pixels and the colour counts. Shapes are compared as rows
 * of text, while lines are judged by their area, since rounding makes their exact pixels hard to
 * state.
 */
import { expect, it } from 'vitest';
import { DrawingBoard } from './DrawingBoard';

/** What a red pen leaves on a small board, the highest row first. */
function drawn(draw: (board: DrawingBoard) => void): string[] {
  const board = new DrawingBoard(16, 10);
  board.setColor(255, 0, 0);
  board.setLineWidth(4);
  board.setLineCircleEnd(false);
  draw(board);
  // Every fourth byte is alpha, so any painted pixel becomes a mark, whatever its colour.
  const marks = Array.from({ length: 160 }, (_, i) => (board.getData()[4 * i + 3] ? '#' : '.')).join('');
  return marks.match(/.{16}/g)!.reverse();
}

const area = (rows: string[]): number => rows.join('').replaceAll('.', '').length;

it('draws shapes, and what lies beyond the edge onto it', () => {
  // Both corners are clamped to (0, 0), which leaves one pixel.
  expect(drawn((board) => board.rect(-50, -50, 10, 10)).at(-1)).toBe('#...............');
  // Both edges count: (4 + 1) × (2 + 1) = 15.
  expect(area(drawn((board) => board.rect(3, 3, 4, 2)))).toBe(15);
  expect(drawn((board) => board.circle(7, 4, 3)).slice(2, 9)).toEqual([
    '.......#........',
    '.....#####......',
    '....#######.....',
    '....#######.....',
    '....#######.....',
    '.....#####......',
    '.......#........',
  ]);
  expect(drawn((board) => board.triangle(2, 1, 12, 1, 7, 6)).slice(3, 9)).toEqual([
    '.......#........',
    '......###.......',
    '.....#####......',
    '....#######.....',
    '...#########....',
    '..###########...',
  ]);
});

it('draws lines as thick as they are to be, in any direction, and joins them', () => {
  // At width 4 the first end gives the long case of `slantedLine`, the other two the short one,
  // where the lower corner isn't left of the upper one's column.
  for (const [x, y] of [
    [13, 7],
    [7, 8],
    [4, 8],
  ] as const) {
    const rising = drawn((board) => board.line(3, 2, x, y));
    const falling = drawn((board) => board.line(3, 9 - 2, x, 9 - y));
    const expected = 4 * Math.hypot(x - 3, y - 2);
    // The ideal area is width times length; whole pixels and inclusive edges make the wide
    // tolerance necessary.
    for (const rows of [rising, falling]) expect(Math.abs(area(rows) / expected - 1)).toBeLessThan(0.45);
  }
  const [bent, apart] = [true, false].map((isJoined) =>
    drawn((board) => {
      board.line(2, 2, 7, 7);
      // `lineTo` draws the same stroke as the `line` below, but first fills the gap at the bend
      // with triangles.
      if (isJoined) board.lineTo(12, 2);
      else board.line(7, 7, 12, 2);
    }),
  );
  expect(area(bent!)).toBeGreaterThan(area(apart!));
});

it('counts its colours', () => {
  const board = new DrawingBoard(4, 4);
  board.setColor(255, 10, 20, 30);
  board.rect(0, 0, 1, 1);
  // Painting a pixel in the colour it already has changes no count, so 4 of the 16 stay painted.
  board.rect(0, 0, 1, 1);
  expect([board.getColorCount(0, 0, 0, 0), board.getColorCount(255, 10, 20, 30)]).toEqual([12, 4]);
  // Red comes back as 254 because the key drops its lowest bit.
  expect(DrawingBoard.convertToRGBA(DrawingBoard.convertToNumber(255, 10, 20, 30))).toEqual({
    r: 254,
    g: 10,
    b: 20,
    a: 30,
  });
  const copy = new DrawingBoard(4, 4, board.copyData());
  expect(copy.getColorCount(255, 10, 20, 30)).toBe(4);
  // A 4 × 4 board needs 64 bytes; other lengths are refused and the picture stays.
  copy.setData(new Uint8Array(63));
  expect(copy.getColorCount(255, 10, 20, 30)).toBe(4);
  copy.reset();
  // A wiped colour stays known with a count of 0, unlike one that was never there.
  expect([copy.getColorCount(0, 0, 0, 0), copy.getColorCount(255, 10, 20, 30)]).toEqual([16, 0]);
  expect(copy.getColorCount(1, 2, 3)).toBeUndefined();
});
