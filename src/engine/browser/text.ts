import { ImageSource, Texture } from 'pixi.js';
import { font } from '../text/font';
import type { TextLayout } from '../text/layout';
import { colorToHex } from '../visuals/color';
import type { Label } from '../visuals/label';

interface DrawnText {
  texture: Texture;
  users: number;
  /** Room around the text's box for its outline and for letters that reach over it. */
  margin: number;
}

/** Texts as pictures. Labels that show the same text in the same style share one. */
export class Texts {
  #drawn = new Map<string, DrawnText>();

  constructor(
    /** Pixels for one unit. */
    public resolution: number,
  ) {}

  take(label: Label): { key: string; texture: Texture; margin: number } {
    const { layout, outline, outlineWidth } = label;
    const key = JSON.stringify([layout, outline, outline === null ? 0 : outlineWidth, this.resolution]);
    let text = this.#drawn.get(key);
    if (!text) {
      text = this.#draw(layout, outline, outlineWidth);
      this.#drawn.set(key, text);
    }
    text.users += 1;
    return { key, texture: text.texture, margin: text.margin };
  }

  release(key: string): void {
    const text = this.#drawn.get(key);
    if (!text || --text.users > 0) return;
    this.#drawn.delete(key);
    text.texture.destroy(true);
  }

  #draw(layout: TextLayout, outline: number | null, outlineWidth: number): DrawnText {
    const largest = Math.max(0, ...layout.runs.map((run) => run.size));
    const margin = Math.ceil(largest * 0.15 + (outline === null ? 0 : outlineWidth)) + 1;
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.ceil((layout.width + margin * 2) * this.resolution));
    canvas.height = Math.max(1, Math.ceil((layout.height + margin * 2) * this.resolution));
    const context = canvas.getContext('2d')!;
    context.scale(this.resolution, this.resolution);
    context.lineJoin = 'round';
    const left = Math.min(0, ...layout.runs.map((run) => run.x));
    const draw = (paint: (text: string, x: number, y: number) => void, color?: number): void => {
      for (const run of layout.runs) {
        context.font = `${run.size}px ${font.family}`;
        context.fillStyle = colorToHex(color ?? run.color);
        paint.call(context, run.text, run.x - left + margin, run.baseline + margin);
      }
    };
    if (outline !== null) {
      context.strokeStyle = colorToHex(outline);
      context.lineWidth = outlineWidth * 2;
      draw(context.strokeText);
    }
    draw(context.fillText);
    const source = new ImageSource({
      resource: canvas,
      resolution: this.resolution,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    return { texture: new Texture({ source }), users: 0, margin };
  }
}
