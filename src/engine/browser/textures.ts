import { ImageSource, Rectangle, Texture } from 'pixi.js';
import type { Picture, Sheet } from '../assets/kinds';
import type { Side } from '../visuals/sprite';
import { fetchFile, wholeAnswer } from './fetchFile';

/** Sizes in which a sheet is kept: whole, half and a quarter. */
const sharpSizes = 3;

/** The loaded image of a sheet, with the textures cut from it. */
class SheetTexture {
  readonly source: ImageSource;
  private cuts = new Map<Picture, Texture>();
  private greys = new Map<Picture, Texture>();

  constructor(readonly image: ImageBitmap | HTMLCanvasElement | OffscreenCanvas) {
    this.source = new ImageSource({
      resource: image as ImageBitmap,
      alphaMode: 'premultiply-alpha-on-upload',
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
    });
    // The renderer would go on halving the sheet until its pictures run into each other.
    Object.defineProperty(this.source, 'mipLevelCount', { get: () => sharpSizes, set: () => {} });
  }

  of(picture: Picture): Texture {
    const known = this.cuts.get(picture);
    if (known) return known;
    const { rect, size, trim, scale = 1 } = picture.entry;
    const texture = new Texture({
      source: this.source,
      frame: new Rectangle(...rect),
      orig: new Rectangle(0, 0, size[0] * scale, size[1] * scale),
      trim:
        trim && new Rectangle(...(trim.map((value) => value * scale) as [number, number, number, number])),
    });
    this.cuts.set(picture, texture);
    return texture;
  }

  /** The same without its colours, made when it is first needed. */
  greyOf(picture: Picture): Texture {
    const known = this.greys.get(picture);
    if (known) return known;
    const { frame, orig, trim } = this.of(picture);
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.round(frame.width));
    canvas.height = Math.max(1, Math.round(frame.height));
    const context = canvas.getContext('2d', { willReadFrequently: true })!;
    context.drawImage(this.image, -frame.x, -frame.y);
    const pixels = context.getImageData(0, 0, canvas.width, canvas.height);
    wash(pixels.data);
    context.putImageData(pixels, 0, 0);
    const texture = new Texture({
      source: new ImageSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' }),
      frame: new Rectangle(0, 0, canvas.width, canvas.height),
      orig,
      trim: trim ?? undefined,
    });
    this.greys.set(picture, texture);
    return texture;
  }

  destroy(): void {
    for (const texture of this.greys.values()) texture.destroy(true);
    for (const texture of this.cuts.values()) texture.destroy();
    this.source.destroy();
  }
}

/** Takes the colour out of pixels and darkens them a little. */
function wash(data: Uint8ClampedArray): void {
  for (let i = 0; i < data.length; i += 4) {
    const light = (data[i]! * 0.3 + data[i + 1]! * 0.59 + data[i + 2]! * 0.11) * 0.92;
    data[i] = light;
    data[i + 1] = light;
    data[i + 2] = light;
  }
}

/** A new texture that shows the left, right, lower or upper part of another. */
export function partOf(whole: Texture, share: number, from: Side): Texture {
  const across = from === 'left' || from === 'right';
  const { frame, orig, trim } = whole;
  const length = (across ? orig.width : orig.height) * share;
  const start = from === 'right' ? orig.width - length : from === 'bottom' ? orig.height - length : 0;
  // The part of the packed rectangle that falls into the shown part of the natural picture.
  const packed = trim ?? new Rectangle(0, 0, orig.width, orig.height);
  const ratioX = frame.width / packed.width;
  const ratioY = frame.height / packed.height;
  const clip = (at: number, size: number): [number, number] => {
    const low = Math.max(at, start);
    return [low, Math.max(0, Math.min(at + size, start + length) - low)];
  };
  const [x, width] = across ? clip(packed.x, packed.width) : [packed.x, packed.width];
  const [y, height] = across ? [packed.y, packed.height] : clip(packed.y, packed.height);
  return new Texture({
    source: whole.source,
    frame: new Rectangle(
      frame.x + (x - packed.x) * ratioX,
      frame.y + (y - packed.y) * ratioY,
      width * ratioX,
      height * ratioY,
    ),
    orig,
    trim: new Rectangle(x, y, width, height),
  });
}

/** Sheets whose pictures nobody uses any more give their memory back after so many frames. */
const patience = 300;

/** Turns sheets into textures when they are first needed, and frees those that nobody uses. */
export class Textures {
  private loading = new Map<Sheet, Promise<void>>();
  private idle = new Map<Sheet, number>();
  private loaded = new Set<Sheet>();

  constructor(
    /** A sheet's image has come: whatever shows it has to be looked at again. */
    private readonly arrived: (sheet: Sheet) => void,
    /** Whether a sheet is to be seen now, also when its pictures count as freed. */
    private readonly isSeen: (sheet: Sheet) => boolean = () => false,
  ) {}

  load(sheet: Sheet): Promise<void> {
    if (sheet.texture) return Promise.resolve();
    const running = this.loading.get(sheet);
    if (running) return running;
    const loading = this.fetch(sheet).finally(() => this.loading.delete(sheet));
    this.loading.set(sheet, loading);
    return loading;
  }

  private async fetch(sheet: Sheet): Promise<void> {
    const image = sheet.pixels ? drawPixels(sheet.pixels) : await fetchImage(sheet.url);
    sheet.size = [image.width, image.height];
    sheet.texture = new SheetTexture(image);
    this.loaded.add(sheet);
    this.arrived(sheet);
  }

  /** The picture's texture, or nothing while its sheet is still on the way. */
  get(picture: Picture, grey = false): Texture | undefined {
    const texture = picture.sheet.texture as SheetTexture | undefined;
    if (texture) return grey ? texture.greyOf(picture) : texture.of(picture);
    this.load(picture.sheet).catch((error: Error) => console.error(error.message));
    return undefined;
  }

  /** Called in every frame: frees what nobody has used for a while. */
  sweep(): void {
    for (const sheet of this.loaded) {
      const idle = sheet.users > 0 ? 0 : (this.idle.get(sheet) ?? 0) + 1;
      if (idle <= patience) this.idle.set(sheet, idle);
      else if (this.isSeen(sheet)) this.idle.set(sheet, 0);
      else this.free(sheet);
    }
  }

  private free(sheet: Sheet): void {
    const texture = sheet.texture as SheetTexture;
    sheet.texture = undefined;
    this.loaded.delete(sheet);
    this.idle.delete(sheet);
    texture.destroy();
  }
}

const fetchImage = (url: string): Promise<ImageBitmap> =>
  fetchFile(url, async (response) => createImageBitmap(await wholeAnswer(response).blob()));

function drawPixels({ width, height, data }: NonNullable<Sheet['pixels']>): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')!.putImageData(new ImageData(new Uint8ClampedArray(data), width, height), 0, 0);
  return canvas;
}
