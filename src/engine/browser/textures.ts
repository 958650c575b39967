import { ImageSource, Rectangle, Texture } from 'pixi.js';
import type { Picture, Sheet } from '../assets/kinds';

/** The loaded image of a sheet, with the textures cut from it. */
class SheetTexture {
  readonly source: ImageSource;
  #cuts = new Map<Picture, Texture>();
  #parts = new Map<string, Texture>();

  constructor(readonly image: ImageBitmap | HTMLCanvasElement | OffscreenCanvas) {
    this.source = new ImageSource({
      resource: image as ImageBitmap,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
    });
  }

  of(picture: Picture): Texture {
    const known = this.#cuts.get(picture);
    if (known) return known;
    const { rect, size, trim, scale = 1 } = picture.entry;
    const texture = new Texture({
      source: this.source,
      frame: new Rectangle(...rect),
      orig: new Rectangle(0, 0, size[0] * scale, size[1] * scale),
      trim:
        trim && new Rectangle(...(trim.map((value) => value * scale) as [number, number, number, number])),
    });
    this.#cuts.set(picture, texture);
    return texture;
  }

  /** Another texture of the same picture, made once for each kind of use. */
  variant(picture: Picture, use: string, make: () => Texture): Texture {
    const key = `${picture.uuid} ${use}`;
    let texture = this.#parts.get(key);
    if (!texture) {
      texture = make();
      this.#parts.set(key, texture);
    }
    return texture;
  }

  destroy(): void {
    for (const texture of [...this.#cuts.values(), ...this.#parts.values()]) {
      texture.destroy(texture.source !== this.source);
    }
    this.source.destroy();
  }
}

/** Sheets whose pictures nobody uses any more give their memory back after so many frames. */
const patience = 300;

/** Turns sheets into textures when they are first needed, and frees those that nobody uses. */
export class Textures {
  #loading = new Map<Sheet, Promise<void>>();
  #idle = new Map<Sheet, number>();
  #loaded = new Set<Sheet>();

  constructor(
    /** A sheet's image has arrived: whatever shows it has to be drawn anew. */
    private readonly arrived: (sheet: Sheet) => void,
  ) {}

  load(sheet: Sheet): Promise<void> {
    if (sheet.texture) return Promise.resolve();
    const running = this.#loading.get(sheet);
    if (running) return running;
    const loading = this.#fetch(sheet).finally(() => this.#loading.delete(sheet));
    this.#loading.set(sheet, loading);
    return loading;
  }

  async #fetch(sheet: Sheet): Promise<void> {
    sheet.texture = new SheetTexture(sheet.pixels ? drawPixels(sheet.pixels) : await fetchImage(sheet.url));
    this.#loaded.add(sheet);
    this.arrived(sheet);
  }

  /** The picture's texture, or nothing while its sheet is still on the way. */
  get(picture: Picture): Texture | undefined {
    const texture = picture.sheet.texture as SheetTexture | undefined;
    if (texture) return texture.of(picture);
    this.load(picture.sheet).catch((error: Error) => console.error(`${picture.sheet.url}: ${error.message}`));
    return undefined;
  }

  /** The left, right, lower or upper part of a picture. */
  part(picture: Picture, share: number, from: 'left' | 'right' | 'bottom' | 'top'): Texture | undefined {
    const whole = this.get(picture);
    if (!whole) return undefined;
    const across = from === 'left' || from === 'right';
    const { frame, orig, trim } = whole;
    const length = (across ? orig.width : orig.height) * share;
    const start = from === 'right' ? orig.width - length : from === 'bottom' ? orig.height - length : 0;
    // The part of the packed rectangle that falls into the shown part of the natural picture.
    const packed = trim ?? new Rectangle(0, 0, orig.width, orig.height);
    const ratioX = frame.width / packed.width;
    const ratioY = frame.height / packed.height;
    const x0 = across ? Math.max(packed.x, start) : packed.x;
    const x1 = across ? Math.min(packed.x + packed.width, start + length) : packed.x + packed.width;
    const y0 = across ? packed.y : Math.max(packed.y, start);
    const y1 = across ? packed.y + packed.height : Math.min(packed.y + packed.height, start + length);
    if (x1 <= x0 || y1 <= y0) return Texture.EMPTY;
    return new Texture({
      source: whole.source,
      frame: new Rectangle(
        frame.x + (x0 - packed.x) * ratioX,
        frame.y + (y0 - packed.y) * ratioY,
        (x1 - x0) * ratioX,
        (y1 - y0) * ratioY,
      ),
      orig: new Rectangle(0, 0, orig.width, orig.height),
      trim: new Rectangle(x0, y0, x1 - x0, y1 - y0),
    });
  }

  grey(picture: Picture): Texture | undefined {
    const whole = this.get(picture);
    const sheet = picture.sheet.texture as SheetTexture | undefined;
    if (!whole || !sheet) return undefined;
    return sheet.variant(picture, 'grey', () => {
      const { frame, orig, trim } = whole;
      const canvas = document.createElement('canvas');
      canvas.width = Math.max(1, Math.round(frame.width));
      canvas.height = Math.max(1, Math.round(frame.height));
      const context = canvas.getContext('2d')!;
      context.filter = 'grayscale(1) brightness(0.92)';
      context.drawImage(
        sheet.image,
        frame.x,
        frame.y,
        frame.width,
        frame.height,
        0,
        0,
        canvas.width,
        canvas.height,
      );
      return new Texture({
        source: new ImageSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' }),
        frame: new Rectangle(0, 0, canvas.width, canvas.height),
        orig,
        trim: trim ?? undefined,
      });
    });
  }

  /** Called in every frame: frees what nobody has used for a while. */
  sweep(): void {
    for (const sheet of this.#loaded) {
      if (sheet.users > 0) this.#idle.delete(sheet);
      else {
        const idle = (this.#idle.get(sheet) ?? 0) + 1;
        this.#idle.set(sheet, idle);
        if (idle > patience) this.#free(sheet);
      }
    }
  }

  #free(sheet: Sheet): void {
    const texture = sheet.texture as SheetTexture;
    sheet.texture = undefined;
    this.#loaded.delete(sheet);
    this.#idle.delete(sheet);
    this.arrived(sheet);
    texture.destroy();
  }
}

async function fetchImage(url: string): Promise<ImageBitmap> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`status ${response.status}`);
  return createImageBitmap(await response.blob(), { premultiplyAlpha: 'none' });
}

function drawPixels({ width, height, data }: NonNullable<Sheet['pixels']>): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')!.putImageData(new ImageData(new Uint8ClampedArray(data), width, height), 0, 0);
  return canvas;
}
