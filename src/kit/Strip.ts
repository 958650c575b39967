import { type Component, copyNode, type Node } from '#engine';

/**
 * As many copies of a template as there are entries, side by side under its parent. The template is the first of them;
 * surplus ones are kept for the next time.
 *
 *     readonly rewards = new Strip(() => this.node_item);
 *     this.rewards.fill(goods, (cell, { num }) => { … });
 */
export class Strip {
  readonly cells: Node[] = [];
  private spare: Node[] = [];
  /** The template as it was before it was filled. */
  private master: Node | undefined;
  private drawNext = (): void => {};

  constructor(private readonly template: () => Node) {}

  fill<T>(entries: readonly T[], draw: (cell: Node, entry: T, index: number) => void): void {
    this.shorten(entries.length);
    entries.forEach((entry, index) => {
      draw(this.cell(index), entry, index);
    });
  }

  /** The same for heavy cells: the first comes now, and each frame of the owner's brings one more. */
  fillInSteps<T>(owner: Component, entries: readonly T[], draw: (cell: Node, entry: T) => void): void {
    this.shorten(entries.length);
    owner.cancel(this.drawNext);
    let index = 0;
    this.drawNext = () => {
      draw(this.cell(index), entries[index]!);
      index += 1;
    };
    if (entries.length > 0) this.drawNext();
    if (entries.length > 1) owner.every(0, this.drawNext, { times: entries.length - 1 });
  }

  private shorten(length: number): void {
    while (this.cells.length > length) {
      const cell = this.cells.pop()!;
      cell.active = false;
      this.spare.unshift(cell);
    }
  }

  private cell(index: number): Node {
    return this.cells[index] ?? this.add();
  }

  private add(): Node {
    const cell = this.spare.shift() ?? this.make();
    cell.active = true;
    this.cells.push(cell);
    return cell;
  }

  private make(): Node {
    const template = this.template();
    if (!this.master) {
      this.master = copyNode(template);
      return template;
    }
    const copy = copyNode(this.master);
    template.parent?.append(copy);
    return copy;
  }
}
