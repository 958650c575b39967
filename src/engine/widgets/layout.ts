import { Component } from '#engine/core/component';
import type { Node } from '#engine/core/node';
import { prop } from '#engine/prefab/fields';

export type LayoutKind = 'row' | 'column' | 'grid';

/**
 * Puts its node's active children in a row, a column or a grid, and again whenever one of them comes, goes, or changes
 * its size. Works at once, on inactive nodes too. After a change of its own settings, call `arrange`.
 */
export class Layout extends Component {
  /** A row runs to the right, a column downwards, a grid fills line after line from the top left. */
  @prop kind: LayoutKind = 'row';
  @prop gap = 0;
  /** Between the lines of a grid; the gap when left out. */
  @prop lineGap: number | undefined;
  /** Space around the children: all sides, or left, top, right and bottom. */
  @prop padding: number | readonly [number, number, number, number] = 0;
  /** Where the children lie as a whole when there is more room than they need: 0 start, 0.5 middle, 1 end. */
  @prop align = 0.5;
  /** The node takes the size that the children need along the layout. */
  @prop fits = false;

  private busy = false;

  protected override onAttach(): void {
    this.node.on('children', this.arrange, this);
    this.node.on('size', this.arrange, this);
  }

  onWired(): void {
    this.arrange();
  }

  private get sides(): readonly [number, number, number, number] {
    const { padding } = this;
    return typeof padding === 'number' ? [padding, padding, padding, padding] : padding;
  }

  arrange(): void {
    if (this.busy) return;
    this.busy = true;
    try {
      const children = this.node.children.filter((child) => child.active);
      if (this.kind === 'grid') this.arrangeGrid(children);
      else this.arrangeLine(children, this.kind === 'row');
    } finally {
      this.busy = false;
    }
  }

  private arrangeLine(children: Node[], row: boolean): void {
    const [left, top, right, bottom] = this.sides;
    const extent = (child: Node): number => {
      const { width, height } = child.bounds;
      return row ? width : height;
    };
    const total =
      children.reduce((sum, child) => sum + extent(child), 0) + this.gap * Math.max(0, children.length - 1);
    if (this.fits && row) this.node.width = left + total + right;
    if (this.fits && !row) this.node.height = top + total + bottom;
    const box = this.node.box;
    const free = row ? box.width - left - right - total : box.height - top - bottom - total;
    let at = free * this.align;
    for (const child of children) {
      const size = extent(child);
      if (row) this.placeEdge(child, box.x + left + at, undefined);
      else this.placeEdge(child, undefined, box.y + box.height - top - at - size);
      at += size + this.gap;
    }
  }

  private arrangeGrid(children: Node[]): void {
    const [left, top, right, bottom] = this.sides;
    const inner = this.node.width - left - right;
    const lineGap = this.lineGap ?? this.gap;
    const lines: { children: Node[]; width: number; height: number }[] = [];
    for (const child of children) {
      const { width, height } = child.bounds;
      const line = lines.at(-1);
      if (line && line.width + this.gap + width <= inner + 0.01) {
        line.children.push(child);
        line.width += this.gap + width;
        line.height = Math.max(line.height, height);
      } else lines.push({ children: [child], width, height });
    }
    const total = lines.reduce((sum, line) => sum + line.height, 0) + lineGap * Math.max(0, lines.length - 1);
    if (this.fits) this.node.height = top + total + bottom;
    const box = this.node.box;
    // All lines start where the widest one does, so that columns stay columns in the last line too.
    const widest = Math.max(0, ...lines.map((line) => line.width));
    const start = box.x + left + (inner - widest) * this.align;
    let y = box.y + box.height - top;
    for (const line of lines) {
      let x = start;
      for (const child of line.children) {
        const { width, height } = child.bounds;
        this.placeEdge(child, x, y - height);
        x += width + this.gap;
      }
      y -= line.height + lineGap;
    }
  }

  /** Moves a child so that the left and bottom edges of its bounds lie there. */
  private placeEdge(child: Node, left: number | undefined, bottom: number | undefined): void {
    const bounds = child.bounds;
    child.place(
      left === undefined ? child.x : child.x + left - bounds.x,
      bottom === undefined ? child.y : child.y + bottom - bounds.y,
    );
  }
}
