import { copyNode, type Node } from '#engine';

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

  constructor(private readonly template: () => Node) {}

  fill<T>(entries: readonly T[], draw: (cell: Node, entry: T, index: number) => void): void {
    while (this.cells.length > entries.length) {
      const cell = this.cells.pop()!;
      cell.active = false;
      this.spare.unshift(cell);
    }
    entries.forEach((entry, index) => {
      const cell = this.cells[index] ?? this.add();
      draw(cell, entry, index);
    });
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
