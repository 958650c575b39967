import { prop } from '#engine/prefab/fields';
import { layOut, leastHeight, type TextLayout, type TextRun } from '#engine/text/layout';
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
  private _text = '';
  private _size = 24;
  private _color = white;
  private _outline: Color | null = null;
  private _outlineWidth = 3;
  private _align: 'left' | 'center' | 'right' = 'center';
  private _fit: TextFit = 'grow';
  private _lineHeight = 1.25;
  private _layout: TextLayout = { runs: [], left: 0, width: 0, height: 0 };

  get text(): string {
    return this._text;
  }
  @prop
  set text(text: string) {
    const shown = String(text ?? '');
    if (shown === this._text) return;
    this._text = shown;
    this.refresh();
  }

  /** The font size in units. */
  get size(): number {
    return this._size;
  }
  @prop
  set size(size: number) {
    if (size === this._size) return;
    this._size = size;
    this.refresh();
  }

  get color(): Color {
    return this._color;
  }
  @prop
  set color(color: Color) {
    if (color === this._color) return;
    this._color = color;
    this.refresh();
  }

  /** The colour of the line around the letters, or null for none. */
  get outline(): Color | null {
    return this._outline;
  }
  @prop
  set outline(color: Color | null) {
    this._outline = color;
    this.lookChanged();
  }

  get outlineWidth(): number {
    return this._outlineWidth;
  }
  @prop
  set outlineWidth(width: number) {
    this._outlineWidth = width;
    this.lookChanged();
  }

  get align(): 'left' | 'center' | 'right' {
    return this._align;
  }
  @prop
  set align(align: 'left' | 'center' | 'right') {
    this._align = align;
    this.refresh();
  }

  get fit(): TextFit {
    return this._fit;
  }
  @prop
  set fit(fit: TextFit) {
    this._fit = fit;
    this.refresh();
  }

  get lineHeight(): number {
    return this._lineHeight;
  }
  @prop
  set lineHeight(lineHeight: number) {
    this._lineHeight = lineHeight;
    this.refresh();
  }

  /** The placed pieces of text; the block as a whole lies in the middle of the node's box. */
  get layout(): TextLayout {
    return this._layout;
  }

  protected override onAttach(): void {
    this.node.on('size', this.boxChanged, this);
    this.refresh();
  }

  private boxChanged(): void {
    if (this._fit !== 'grow') this.refresh();
  }

  /** The text as runs of one style each. */
  protected runs(size: number): TextRun[] {
    return [{ text: this._text, size, color: this._color }];
  }

  protected refresh(): void {
    if (!this.node) return;
    const { width, height } = this.node;
    const box = { lineHeight: this._lineHeight, align: this._align };
    if (this._fit === 'grow') {
      this._layout = layOut(this.runs(this._size), box);
      this.node.resize(this._layout.width, this._layout.height);
    } else if (this._fit === 'wrap') {
      this._layout = layOut(this.runs(this._size), { ...box, width });
      this.node.resize(width, this._layout.height);
    } else {
      for (let size = this._size; ; size = Math.max(smallest, size * 0.92)) {
        const runs = this.runs(size);
        if (size > smallest && leastHeight(runs, width, this._lineHeight) > height + 0.5) continue;
        this._layout = layOut(runs, { ...box, width });
        const fits = this._layout.height <= height + 0.5 && this._layout.width <= width + 0.5;
        if (fits || size <= smallest) break;
      }
    }
    this.lookChanged();
  }
}
