import type { Texture, WebGLRenderer } from 'pixi.js';
import { clock } from '#engine/core/clock';
import { font, letters } from '#engine/text/font';
import type { TextLayout } from '#engine/text/layout';
import { colorToHex } from '#engine/visuals/color';
import type { Label } from '#engine/visuals/label';
import { type PageSlot, TextPages } from './textPages';

export interface DrawnText {
  key: string;
  texture: Texture;
  /** Room around the text's box for its outline and for letters that reach over it. */
  margin: number;
  slot: PageSlot;
  users: number;
}

/** The canvas that texts are drawn on grows by this many pixels. */
const canvasStep = 256;

const face = `20px "${font.family}"`;

/** Milliseconds for which texts wait for the font, and after which it is asked for again when it didn't come. */
const patience = 15_000;
const pause = 3000;

/** Browsers remember a font file that didn't come, unless its rule is written anew. */
function declareAnew(): void {
  const lost = [...document.fonts].flatMap(({ status, unicodeRange }) =>
    status === 'error' ? unicodeRange : [],
  );
  for (const sheet of document.styleSheets) {
    [...sheet.cssRules].forEach((rule, index) => {
      if (!(rule instanceof CSSFontFaceRule)) return;
      if (!lost.includes(rule.style.getPropertyValue('unicode-range'))) return;
      sheet.deleteRule(index);
      sheet.insertRule(rule.cssText, index);
    });
  }
}

/** The same for texts that look alike, wherever they lie in their boxes. */
const keyOf = ({ runs, left }: TextLayout, outline: string): string =>
  runs.reduce(
    (key, run) => `${key}|${run.x - left} ${run.baseline} ${run.size} ${run.color} ${run.text}`,
    outline,
  );

/** Texts as pictures. Labels that show the same text in the same style share one. */
export class Texts {
  /** Pixels for one unit. Texts are drawn exactly as fine as the screen, so that nothing blurs them. */
  resolution = 1;
  private drawn = new Map<string, DrawnText>();
  private readonly pages: TextPages;
  /** All texts are drawn here first: a canvas costs more than a text. */
  private canvas = document.createElement('canvas');
  private context = this.canvas.getContext('2d', { willReadFrequently: true })!;
  /** Characters that can be drawn, and those that have been asked for. */
  private ready = new Set<string>();
  private asked = new Set<string>();

  constructor(
    renderer: WebGLRenderer,
    /** Letters have arrived: whatever shows text has to be looked at again. */
    private readonly arrived: () => void,
  ) {
    this.pages = new TextPages(renderer);
    letters.load = (text) => this.load(text);
  }

  /** Everything drawn so far is of no more use. */
  forget(): void {
    this.drawn.clear();
    this.pages.clear();
  }

  /** The label's text as a picture, or nothing while its letters are on the way. */
  take(label: Label): DrawnText | undefined {
    const { layout, outline, outlineWidth } = label;
    const key = keyOf(layout, outline === null ? '' : `${outline} ${outlineWidth}`);
    let text = this.drawn.get(key);
    if (!text) {
      if (!this.hasLetters(layout)) return undefined;
      text = { key, users: 0, ...this.draw(layout, outline, outlineWidth) };
      this.drawn.set(key, text);
    }
    text.users += 1;
    return text;
  }

  release(text: DrawnText): void {
    text.users -= 1;
    // Its page may have been forgotten meanwhile, and another text drawn under the same key.
    if (text.users > 0 || this.drawn.get(text.key) !== text) return;
    this.drawn.delete(text.key);
    text.texture.destroy();
    this.pages.remove(text.slot);
  }

  /** The font comes in parts, each when a text first needs it. */
  private hasLetters(layout: TextLayout): boolean {
    const missing = layout.runs.flatMap(({ text }) => [...text].filter((letter) => !this.ready.has(letter)));
    if (missing.length === 0) return true;
    if (document.fonts.check(face, missing.join(''))) {
      for (const letter of missing) this.ready.add(letter);
      return true;
    }
    const unasked = missing.filter((letter) => !this.asked.has(letter));
    if (unasked.length > 0) this.ask(unasked);
    return false;
  }

  private async ask(missing: string[]): Promise<void> {
    for (const letter of missing) this.asked.add(letter);
    await this.load(missing.join(''));
    // Those that the font doesn't have are drawn in another one.
    for (const letter of missing) this.ready.add(letter);
    this.arrived();
  }

  /** What doesn't come is drawn in another font until it does. */
  private async load(text: string): Promise<void> {
    const late = new Promise<never>((_, fail) => {
      clock.later(patience, () => fail(new Error('it takes its time')));
    });
    try {
      await Promise.race([document.fonts.load(face, text), late]);
    } catch (error) {
      console.error(`The font failed to load: ${(error as Error).message}`);
      clock.later(pause, () => this.loadAgain(text));
    }
  }

  private async loadAgain(text: string): Promise<void> {
    declareAnew();
    await this.load(text);
    if (!document.fonts.check(face, text)) return;
    this.forget();
    this.arrived();
  }

  private draw(
    layout: TextLayout,
    outline: number | null,
    outlineWidth: number,
  ): Pick<DrawnText, 'texture' | 'margin' | 'slot'> {
    const { resolution } = this;
    const largest = Math.max(0, ...layout.runs.map((run) => run.size));
    const margin = Math.ceil(largest * 0.15 + (outline === null ? 0 : outlineWidth)) + 1;
    const width = Math.ceil((layout.width + margin * 2) * resolution);
    const height = Math.ceil((layout.height + margin * 2) * resolution);
    const context = this.clear(width, height);
    context.setTransform(resolution, 0, 0, resolution, 0, 0);
    context.lineJoin = 'round';
    const draw = (paint: (text: string, x: number, y: number) => void): void => {
      for (const run of layout.runs) {
        context.font = `${run.size}px "${font.family}"`;
        context.fillStyle = colorToHex(run.color);
        paint.call(context, run.text, run.x - layout.left + margin, run.baseline + margin);
      }
    };
    if (outline !== null) {
      context.strokeStyle = colorToHex(outline);
      context.lineWidth = outlineWidth * 2;
      draw(context.strokeText);
    }
    draw(context.fillText);
    return { margin, ...this.pages.add(this.canvas, width, height) };
  }

  /** The canvas grows when it has to; its upper left part is empty, also a little around the text. */
  private clear(width: number, height: number): CanvasRenderingContext2D {
    const context = this.context;
    const room = 16;
    if (this.canvas.width < width + room || this.canvas.height < height + room) {
      const grown = (side: number): number => Math.ceil((side + room) / canvasStep) * canvasStep;
      this.canvas.width = Math.max(this.canvas.width, grown(width));
      this.canvas.height = Math.max(this.canvas.height, grown(height));
    }
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width + room, height + room);
    return context;
  }
}
