/*
 * Checks how `layOut` breaks a text whose last line would come out short.
 */
import { expect, it } from 'vitest';
import { layOut } from './layout';

/** The lines of a text in a box that holds so many characters across. */
function linesOf(text: string, across: number): string[] {
  const size = 20;
  const { runs } = layOut([{ text, size, color: 0 }], { width: across * size, lineHeight: 1, align: 'left' });
  return runs.map((run) => run.text);
}

// In a box 200 wide the last line needs 50: 完 has 20, 十完 40, 九十完 60, so the line above gives up
// two characters.
it('a short last line takes something from the one above it, and the others stay full', () => {
  const line = '一二三四五六七八九十';
  expect(linesOf(`${line}${line}${line}完`, 10)).toEqual([line, line, '一二三四五六七八', '九十完']);
  expect(linesOf(`${line}一二三四五`, 10)).toEqual([line, '一二三四五']);
});

it('a word that has room stays whole above a short last line', () => {
  expect(linesOf('Homecoming pie', 7)).toEqual(['Homecoming', 'pie']);
});
