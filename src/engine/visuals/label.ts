import { prop } from '../prefab/fields';
import { layOut, leastHeight, type TextLayout, type TextRun } from '../text/layout';
import { type Color, white } from './color';
import { Visual } from './visual';

/**
 * How a text and its node's box come together: the node grows with the text; the text wraps at the node's width, whose
 * height follows; or it wraps in a box of fixed size and shrinks until it fits.
 */
export type TextFit = 'grow' | 'wrap' | 'shrink';

const smallest = 10;

/** A line or a block of text in one colour. */
export class Label extends Visual {
  #text = '';
  #size = 24;
  #color = white;
  #outline: Color | null = null;
  #outlineWidth = 3;
  #align: 'left' | 'center' | 'right' = 'center';
  #fit: TextFit = 'grow';
  #lineHeight = 1.25;
  #layout: TextLayout = { runs: [], left: 0, width: 0, height: 0 };

  get text(): string {
    return this.#text;
  }
  @prop
  set text(text: string) {
    const shown = String(text ?? '');
    if (shown === this.#text) return;
    this.#text = shown;
    this.refresh();
  }

  /** The font size in units. */
  get size(): number {
    return this.#size;
  }
  @prop
  set size(size: number) {
    this.#size = size;
    this.refresh();
  }

  get color(): Color {
    return this.#color;
  }
  @prop
  set color(color: Color) {
    this.#color = color;
    this.refresh();
  }

  /** The colour of the line around the letters, or null for none. */
  get outline(): Color | null {
    return this.#outline;
  }
  @prop
  set outline(color: Color | null) {
    this.#outline = color;
    this.lookChanged();
  }

  get outlineWidth(): number {
    return this.#outlineWidth;
  }
  @prop
  set outlineWidth(width: number) {
    this.#outlineWidth = width;
    this.lookChanged();
  }

  get align(): 'left' | 'center' | 'right' {
    return this.#align;
  }
  @prop
  set align(align: 'left' | 'center' | 'right') {
    this.#align = align;
    this.refresh();
  }

  get fit(): TextFit {
    return this.#fit;
  }
  @prop
  set fit(fit: TextFit) {
    this.#fit = fit;
    this.refresh();
  }

  get lineHeight(): number {
    return this.#lineHeight;
  }
  @prop
  set lineHeight(lineHeight: number) {
    this.#lineHeight = lineHeight;
    this.refresh();
  }

  /** The placed pieces of text; the block as a whole lies in the middle of the node's box. */
  get layout(): TextLayout {
    return this.#layout;
  }

  protected override onAttach(): void {
    this.node.on('size', this.#boxChanged, this);
    this.refresh();
  }

  #boxChanged(): void {
    if (this.#fit !== 'grow') this.refresh();
  }

  /** The text as runs of one style each. */
  protected runs(size: number): TextRun[] {
    return [{ text: this.#text, size, color: this.#color }];
  }

  protected refresh(): void {
    if (!this.node) return;
    const { width, height } = this.node;
    const box = { lineHeight: this.#lineHeight, align: this.#align };
    if (this.#fit === 'grow') {
      this.#layout = layOut(this.runs(this.#size), box);
      this.node.resize(this.#layout.width, this.#layout.height);
    } else if (this.#fit === 'wrap') {
      this.#layout = layOut(this.runs(this.#size), { ...box, width });
      this.node.resize(width, this.#layout.height);
    } else {
      for (let size = this.#size; ; size = Math.max(smallest, size * 0.92)) {
        const runs = this.runs(size);
        if (size > smallest && leastHeight(runs, width, this.#lineHeight) > height + 0.5) continue;
        this.#layout = layOut(runs, { ...box, width });
        const fits = this.#layout.height <= height + 0.5 && this.#layout.width <= width + 0.5;
        if (fits || size <= smallest) break;
      }
    }
    this.lookChanged();
  }
}
