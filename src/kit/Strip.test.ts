/*
 * Checks how `Strip` reuses and copies cells, and how it spreads the drawing over frames. Both
 * tests build a small tree, fill the strip several times and compare what its cells show.
 */
import { expect, test } from 'vitest';
import { build, Component, engine, Label, node } from '#engine';
import { label, row, Strip, template } from '#kit';

test('a strip reuses its cells before it makes new ones, each from the unfilled template', () => {
  const root = build(row('row', {}, template('cell', { size: [10, 10] }, label('lab'), node('marks'))));
  const strip = new Strip(() => root.child('cell')!);
  const show = (entries: number[]): string[] => {
    strip.fill(entries, (cell, entry) => {
      cell.child('lab')!.get(Label)!.text = String(entry);
      cell.child('marks')!.append(build(node('mark')));
    });
    return root.children
      .filter((cell) => cell.active)
      .map((cell) => `${cell.child('lab')!.get(Label)!.text}/${cell.child('marks')!.children.length}`);
  };
  expect(show([1, 2, 3])).toEqual(['1/1', '2/1', '3/1']);
  expect(show([4])).toEqual(['4/2']);
  // The number after the slash counts how often a cell was drawn. Hidden cells return in their old
  // order, so 6 and 7 take the second and third; 8 needs a new copy, which starts without marks.
  expect(show([5, 6, 7, 8])).toEqual(['5/3', '6/2', '7/2', '8/1']);
});

test('heavy cells come one in a frame, and of an earlier filling none comes any more', () => {
  const root = build(row('row', {}, template('cell', { size: [10, 10] }, label('lab'))));
  const strip = new Strip(() => root.child('cell')!);
  const owner = new Component();
  const fill = (entries: string[]): void =>
    strip.fillInSteps(owner, entries, (cell, entry) => {
      cell.child('lab')!.get(Label)!.text = entry;
    });
  const shown = (): string => strip.cells.map((cell) => cell.child('lab')!.get(Label)!.text).join('');
  fill(['a', 'b', 'c']);
  const first = shown();
  engine.tick();
  fill(['x', 'y']);
  // The tick had drawn "b"; the new filling has replaced only the first cell so far.
  const second = shown();
  engine.run(1);
  expect([first, second, shown()]).toEqual(['a', 'xb', 'xy']);
});
