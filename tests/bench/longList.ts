/*
 * Compares the scrolling of a long list with that of a short one. Both are built once under the
 * engine's root and then take turns, each scrolling for a hundred frames while the other is
 * inactive, and the summed times are divided.
 */
import { CTableView } from '#cfw/CTableView';
import { CTableViewCell } from '#cfw/CTableViewCell';
import { build, engine, has, Label, node, part } from '#engine';
import { list } from '#kit/lists';
import type { Finding } from './finding';

class Entry extends CTableViewCell<string> {
  @part(Label) lab_name!: Label;

  override reload(_index: number, name: string): void {
    this.lab_name.text = name;
  }
}

/** The time of a hundred frames in which a list of four columns goes down to its end and up again. */
function scrolling(count: number): () => number {
  const entry = node('Entry', { size: [150, 180] }, has(Entry), node('lab_name', {}, has(Label)));
  const root = build(list('list', { size: [620, 900], gap: [5, 5] }, entry));
  engine.root.append(root);
  const view = root.get(CTableView)!;
  view.setLimitCol(4);
  view.setCellData(Array.from({ length: count }, (_, i) => `${i}`));
  // Switched on just while it is timed, or the ticks of one list would pay for the other as well.
  root.active = false;
  // Kept between the calls, so each goes on in the direction where the last one stopped.
  let step = 40;
  return () => {
    root.active = true;
    const start = performance.now();
    for (let frame = 0; frame < 100; frame++) {
      const { y } = view.offset;
      if (y + step < 0 || y + step > view.maxOffset.y) step = -step;
      view.scrollTo({ y: y + step });
      engine.tick();
    }
    root.active = false;
    return performance.now() - start;
  };
}

export async function run(): Promise<Finding> {
  const lists = [scrolling(50), scrolling(5000)];
  const times = [0, 0];
  for (let round = 0; round < 60; round++) {
    // The order changes from round to round, so neither list always has the advantage of running
    // second.
    for (const which of round % 2 ? [0, 1] : [1, 0]) {
      const time = lists[which]!();
      // The first rounds warm the machine up.
      if (round >= 20) times[which]! += time;
    }
  }
  engine.root.clearChildren();
  const value = times[1]! / times[0]!;
  return { value, tells: 'times as long to scroll through 5,000 entries as through 50; low is good' };
}
