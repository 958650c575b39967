import {
  type ALPHA_MODES,
  BufferImageSource,
  ColorMatrixFilter,
  Rectangle,
  Sprite,
  Texture,
  TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import type { Picture, Sheet } from '../assets/kinds';
import type { Side } from '../visuals/sprite';
import { fetchFile, wholeAnswer } from './fetchFile';
import { type Pixels, readPixels } from './readPixels';

/** Sizes in which a sheet is kept: whole, half and a quarter. */
const sharpSizes = 3;

/** Takes the colour out of a picture and darkens it a little. */
const wash = new ColorMatrixFilter();
const light = [0.3, 0.59, 0.11].map((share) => share * 0.92) as [number, number, number];
wash.matrix = [...light, 0, 0, ...light, 0, 0, ...light, 0, 0, 0, 0, 0, 1, 0];

/** A sheet on the graphics card, with the textures cut from it. */
class SheetTexture {
  readonly source: BufferImageSource;
  private cuts = new Map<Picture, Texture>();
  private greys = new Map<Picture, Texture>();

  constructor(
    private readonly renderer: WebGLRenderer,
    { width, height, data }: Pixels,
    alphaMode: ALPHA_MODES,
  ) {
    this.source = new BufferImageSource({
      resource: data,
      width,
      height,
      format: 'rgba8unorm',
      alphaMode,
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
      // There are no pixels left to upload again if the renderer dropped it.
      autoGarbageCollect: false,
    });
    // The renderer would go on halving the sheet until its pictures run into each other.
    Object.defineProperty(this.source, 'mipLevelCount', { get: () => sharpSizes, set: () => {} });
    renderer.texture.initSource(this.source);
    this.source.resource = null!;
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

  /** The same without its colours, painted when it is first needed. */
  greyOf(picture: Picture): Texture {
    const known = this.greys.get(picture);
    if (known) return known;
    const { frame, orig, trim } = this.of(picture);
    const plain = new Texture({ source: this.source, frame });
    const source = new TextureSource({
      width: Math.max(1, Math.round(frame.width)),
      height: Math.max(1, Math.round(frame.height)),
      autoGarbageCollect: false,
    });
    const texture = new Texture({ source, orig, trim: trim ?? undefined });
    const container = new Sprite({ texture: plain, filters: [wash] });
    this.renderer.render({ container, target: texture, clearColor: [0, 0, 0, 0] });
    container.destroy();
    plain.destroy();
    this.greys.set(picture, texture);
    return texture;
  }

  destroy(): void {
    for (const texture of this.greys.values()) texture.destroy(true);
    for (const texture of this.cuts.values()) texture.destroy();
    this.source.destroy();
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
  /** Sheets that something to be seen waits for. */
  private missing = new Set<Sheet>();
  /** Sheets that were read, and wait for their turn at the graphics card. */
  private ready: (() => void)[] = [];

  constructor(
    private readonly renderer: WebGLRenderer,
    /** A sheet's image has come: whatever shows it has to be looked at again. */
    private readonly arrived: (sheet: Sheet) => void,
    /** Whether a sheet is to be seen now, also when its pictures count as freed. */
    private readonly isSeen: (sheet: Sheet) => boolean,
  ) {}

  /** Whether sheets are on their way. */
  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  /** Whether everything to be seen has its picture. */
  get isComplete(): boolean {
    return this.missing.size === 0;
  }

  load(sheet: Sheet): Promise<void> {
    if (sheet.texture) return Promise.resolve();
    const running = this.loading.get(sheet);
    if (running) return running;
    const loading = this.fetch(sheet).finally(() => this.loading.delete(sheet));
    this.loading.set(sheet, loading);
    return loading;
  }

  private async fetch(sheet: Sheet): Promise<void> {
    if (sheet.pixels) return this.take(sheet, sheet.pixels, 'premultiply-alpha-on-upload');
    const pixels = await fetchFile(sheet.url, async (response) =>
      readPixels(await wholeAnswer(response).blob()),
    );
    await new Promise<void>((done) => this.ready.push(done));
    this.take(sheet, pixels, 'premultiplied-alpha');
  }

  private take(sheet: Sheet, pixels: Pixels, alphaMode: ALPHA_MODES): void {
    sheet.size = [pixels.width, pixels.height];
    sheet.texture = new SheetTexture(this.renderer, pixels, alphaMode);
    this.loaded.add(sheet);
    this.arrived(sheet);
  }

  /** The picture's texture, or nothing while its sheet is still on the way. */
  get(picture: Picture, grey = false): Texture | undefined {
    const { sheet } = picture;
    const texture = sheet.texture as SheetTexture | undefined;
    if (texture) return grey ? texture.greyOf(picture) : texture.of(picture);
    if (!this.missing.has(sheet)) this.need(sheet);
    return undefined;
  }

  private async need(sheet: Sheet): Promise<void> {
    this.missing.add(sheet);
    try {
      await this.load(sheet);
    } catch (error) {
      console.error((error as Error).message);
    } finally {
      this.missing.delete(sheet);
    }
  }

  /** Called in every frame: takes the next sheet to the graphics card, and frees what nobody has used for a while. */
  turn(): void {
    this.ready.shift()?.();
    for (const sheet of this.loaded) {
      const idle = sheet.users > 0 ? 0 : (this.idle.get(sheet) ?? 0) + 1;
      if (idle <= patience) this.idle.set(sheet, idle);
      else if (this.isSeen(sheet)) this.idle.set(sheet, 0);
      else this.free(sheet);
    }
  }

  /** The graphics card has lost everything: what is to be seen is fetched again. */
  forget(): void {
    for (const sheet of this.loaded) this.free(sheet);
  }

  private free(sheet: Sheet): void {
    const texture = sheet.texture as SheetTexture;
    sheet.texture = undefined;
    this.loaded.delete(sheet);
    this.idle.delete(sheet);
    texture.destroy();
  }
}
