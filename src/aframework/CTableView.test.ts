/*
 * Runs real lists on the engine's stage and checks which cells exist, where they lie and in what
 * order they hear of things. The cells write each reload, `scrollEnd` and tap into one shared log,
 * which is emptied before each test and again inside tests to cut off what came earlier. With a
 * view of 300 × 200 and cells of 100 × 80, the expected numbers follow from the list's own
 * arithmetic. Refreshes and scroll ends are delayed, so tests must run the engine before they look
 * for them.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Button, build, engine, has, type Node, node } from '#engine';
import { list } from '#kit/lists';
import { CTableView } from './CTableView';
import { CTableView_Inner } from './CTableView_Inner';
import { CTableView_Out } from './CTableView_Out';
import { CTableViewCell } from './CTableViewCell';

let log: string[] = [];

class Cell extends CTableViewCell<string> {
  override reload(index: number, entry: string): void {
    log.push(`${index}${entry}`);
  }
  override scrollEnd(): void {
    log.push(`end ${this.curIndex}`);
  }
  onTap(): void {
    log.push(`tap ${this.curIndex}`);
  }
}

const cell = node('Cell', { size: [100, 80] }, has(Cell), has(Button, { click: 'onTap' }));

/** Puts a list on the stage whose view is 300 × 200. */
function show(options: Partial<Parameters<typeof list>[1]> = {}, ...beside: Parameters<typeof node>[2][]) {
  const place = { x: 300, y: 600, size: [300, 200] as const };
  const root = build(list('list', { ...place, ...options }, cell, ...beside));
  engine.root.append(root);
  return root.get(CTableView)!;
}

const letters = (count: number): string[] => Array.from({ length: count }, (_, i) => 'abcdefghij'[i % 10]!);

const built = (view: CTableView): number[] =>
  view.cells.flatMap((cell, index) => (cell && cell.curIndex === index ? [index] : []));
const places = (view: CTableView): [number, number][] =>
  view.cells.map((cell) => [cell!.node.x, cell!.node.y] as [number, number]);

beforeEach(() => {
  log = [];
});
afterEach(() => engine.root.clearChildren());

it('lays its cells out in rows, or in columns when it scrolls sideways', () => {
  const view = show({ gap: [5, 10], padding: [0, 20] });
  view.setLimitCol(2);
  view.setCellData(letters(5));
  // Columns count from the middle of the view: 50 - 150 = -100, then 105 further. Rows count down
  // from the top of the content: -(20 + 40) = -60, then 90 further.
  expect(places(view)).toEqual([
    [-100, -60],
    [5, -60],
    [-100, -150],
    [5, -150],
    [-100, -240],
  ]);
  expect(view.contentHeight).toBe(20 + 3 * 90);

  const sideways = show({ horizontal: true, gap: [5, 10], padding: [20, 0] });
  sideways.setLimitRow(2);
  sideways.setCellData(letters(3));
  expect(places(sideways)).toEqual([
    [70, 60],
    [70, -30],
    [175, 60],
  ]);
  expect(sideways.content.width).toBe(20 + 2 * 105);
});

it('has cells only for the lines in view, and uses them again', () => {
  const view = show();
  view.setLimitCol(1);
  view.setCellData(letters(5000));
  // Three rows fill 200, and one more is made because the first may be half out of view.
  expect(built(view)).toEqual([0, 1, 2, 3]);
  const nodes = new Set(view.content.children);
  log = [];
  view.scrollTo({ y: 85 });
  expect(built(view)).toEqual([1, 2, 3, 4]);
  expect(log).toEqual(['4e']);
  view.scrollTo({ y: view.maxOffset.y }, 2);
  engine.run(2.2);
  // The greatest offset is 5000 × 80 - 200, which is 4997.5 lines. The range stops at the last
  // entry, so there are three cells instead of four.
  expect(built(view)).toEqual([4997, 4998, 4999]);
  expect(view.content.children.every((node) => nodes.has(node))).toBe(true);
});

it('starts anew with new entries, and leaves out those that are missing', () => {
  const view = show();
  view.setLimitCol(1);
  view.setCellData(letters(50));
  view.scrollTo({ y: 1000 });
  log = [];
  view.setCellData(['x', null, undefined, 'y']);
  expect(log).toEqual(['0x', '3y']);
  expect(view.offset.y).toBe(0);
  view.freshCellData(['a', 'b', 'c', 'd']);
  // Entries 1 and 2 had no cell, and this call only redraws cells that exist, so "b" and "c" stay
  // unseen.
  expect(log.slice(2)).toEqual(['0a', '3d']);
  log = [];
  view.setCellData([]);
  engine.run(1);
  expect([view.content.children.length, log]).toEqual([0, []]);
});

it('brings a line into the middle, its cells one per frame', () => {
  const view = show();
  view.setLimitCol(1);
  view.setCellData(letters(100));
  // Lets the `scrollEnd` of the first filling, due after 0.1 s, pass before the log is emptied.
  engine.run(0.2);
  log = [];
  view.scrollToItemIndex(50);
  expect(view.getScrollOffset().y).toBe(50 * 80 - 100 + 40);
  const made: number[] = [];
  for (let frame = 0; frame < 7; frame++) {
    engine.tick();
    made.push(log.length);
  }
  expect(made).toEqual([0, 0, 1, 2, 3, 8, 8]);
  expect(log).toEqual(['49j', '50a', '51b', '52c', 'end 49', 'end 50', 'end 51', 'end 52']);

  view.scrollToIndex(0, 0.3);
  engine.run(0.15);
  expect(view.getScrollOffset().y).toBeGreaterThan(0);
  // What was still to come must not bring back cells of a list that is gone.
  view.setCellData(['z']);
  log = [];
  engine.run(1);
  // The new entries cancelled both the movement and its delayed refresh, so what remains is the
  // end of their own filling.
  expect(log).toEqual(['end 0']);
});

it('keeps its place when the screen changes its shape', () => {
  const view = show();
  view.setLimitCol(1);
  view.setCellData(letters(100));
  view.scrollTo({ y: 800 });
  view.frame.resize(400, 400);
  expect(view.offset.y).toBe(800);
  expect(built(view)).toEqual([10, 11, 12, 13, 14, 15]);
  expect(view.cells[10]!.node.worldBounds.x).toBe(view.frame.worldBounds.x);
});

it('keeps its place when its entries change, and has their cells at once', () => {
  const view = show();
  view.setLimitCol(1);
  view.changeCellData(letters(100));
  view.scrollTo({ y: 800 });
  for (const count of [100, 101, 13]) {
    view.changeCellData(letters(count));
    expect([view.offset.y, built(view)]).toEqual([800, [10, 11, 12, 13].filter((index) => index < count)]);
  }
  view.changeCellData(letters(4));
  expect([view.offset.y, built(view)]).toEqual([120, [1, 2, 3]]);
});

it('shows the buttons of a row while there is something on their side', () => {
  const button = (name: string) => node(name, { y: 200, size: [40, 40] }, has(Button));
  const view = show({ horizontal: true }, button('btn_left'), button('btn_right'));
  const shown = (): boolean[] => [view.btn_left!.active, view.btn_right!.active];
  view.setLimitRow(1);
  view.setCellData(letters(4));
  expect(shown()).toEqual([false, true]);
  const tapButton = ({ worldPosition: { x, y } }: Node): void => {
    engine.touches.press(1, x, y);
    engine.touches.lift(1, x, y);
    engine.tick();
  };
  tapButton(view.btn_right!);
  // A tap moves by one stride of 100, which is all that 400 of content in a view of 300 allows.
  // Offsets to the right read as negative.
  expect([view.offset.x, ...shown()]).toEqual([-100, true, false]);
  view.setCellData(letters(2));
  expect(shown()).toEqual([false, false]);
});

/** A row of the outer list: ten cells that scroll sideways. */
class Row extends CTableViewCell<string> {
  declare tbview: CTableView_Out;
  get row(): CTableView_Inner {
    return this.node.getAll(CTableView_Inner)[0]!;
  }
  override reload(): void {
    // The outer list sets `tbview` before it fills the cell, so it can be read here.
    this.row.setOutView(this.tbview);
    this.row.setLimitRow(1);
    this.row.setCellData(letters(10));
  }
}

it('gives a drag to the list of its direction, when one lies in the other', () => {
  const row = list('row', { type: CTableView_Inner, horizontal: true, size: [300, 80] }, cell);
  const place = { x: 300, y: 600, size: [300, 200] as const };
  const root = build(
    list('outer', { type: CTableView_Out, ...place }, node('Row', { size: [300, 80] }, has(Row), row)),
  );
  engine.root.append(root);
  const outer = root.get(CTableView_Out)!;
  outer.setLimitCol(1);
  outer.setCellData(letters(20));
  const inner = (outer.cells[0] as Row).row;
  // Subtracting from 0 avoids -0, which `toEqual` tells apart from 0.
  const offsets = (): [number, number] => [0 - inner.offset.x, outer.offset.y];
  engine.run(0.5);
  log = [];
  // The finger stays down, so that the offsets can be read before `lift` ends the drag.
  const drag = (dx: number, dy: number): void => {
    engine.touches.press(1, 300, 650);
    engine.tick();
    for (let step = 1; step <= 5; step++)
      engine.touches.move(1, 300 + (dx * step) / 5, 650 + (dy * step) / 5);
  };
  const lift = (dx: number, dy: number): void => {
    engine.touches.lift(1, 300 + dx, 650 + dy);
    engine.tick();
  };

  // Too short to count as a drag: neither list moves, and the cell under the finger still gets its
  // tap.
  drag(-4, 3);
  expect(offsets()).toEqual([0, 0]);
  lift(-4, 3);
  expect(log).toEqual(['tap 1']);

  drag(-50, 10);
  expect(offsets()).toEqual([50, 0]);
  lift(-50, 10);
  drag(10, 50);
  expect(offsets()).toEqual([50, 65]);
  lift(10, 50);
  // Scrolling also logs reloads and ends, so only taps are compared: neither drag may add one.
  expect(log.filter((line) => line.startsWith('tap'))).toEqual(['tap 1']);
  expect(inner.content.getAll(Button).some((button) => button.isPressed)).toBe(false);
});
