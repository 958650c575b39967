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
import type { Picture } from '#engine/assets/kinds';
import type { Side } from '#engine/visuals/sprite';
import type { Pixels } from './readPixels';

/** Pictures are kept in half their size as well, and in a quarter. With less they would run into each other. */
const smallest = 1 / 4;

const bytesOfPixel = 4;

type Four = [number, number, number, number];

/** Takes the colour out of a picture and darkens it a little. */
const wash = new ColorMatrixFilter();
const light = [0.3, 0.59, 0.11].map((share) => share * 0.92) as [number, number, number];
wash.matrix = [...light, 0, 0, ...light, 0, 0, ...light, 0, 0, 0, 0, 0, 1, 0];

/** Pixels that lie on the graphics card alone. Nothing could bring them back if the renderer dropped them. */
class CardSource extends BufferImageSource {
  constructor(
    renderer: WebGLRenderer,
    { width, height, data }: Pixels,
    alphaMode: ALPHA_MODES,
    sizes: number,
  ) {
    super({
      resource: data as Uint8ClampedArray,
      width,
      height,
      format: 'rgba8unorm',
      alphaMode,
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
      autoGarbageCollect: false,
    });
    if (data instanceof ImageBitmap) this.uploadMethodId = 'image';
    // The renderer would go on halving them. WebGL 1 halves no picture of such a size.
    const kept = renderer.context.supports.nonPowOf2mipmaps ? sizes : 1;
    Object.defineProperty(this, 'mipLevelCount', { get: () => kept, set: () => {} });
    renderer.texture.initSource(this);
    if (data instanceof ImageBitmap) data.close();
    this.resource = null!;
    this.options.resource = undefined;
  }
}

const emptySource = (width: number, height: number): TextureSource =>
  new TextureSource({
    width: Math.max(1, Math.ceil(width)),
    height: Math.max(1, Math.ceil(height)),
    autoGarbageCollect: false,
  });

/** A sheet on the graphics card, with the textures cut from it. */
export class SheetTexture {
  private cuts = new Map<Picture, Texture>();
  private greys = new Map<Picture, Texture>();

  private constructor(
    private readonly renderer: WebGLRenderer,
    private readonly source: TextureSource,
    /** Its pixels for one of the sheet's own, across: 1, or less where nobody would see them all. */
    readonly fineness: number,
  ) {}

  static ofPixels(
    renderer: WebGLRenderer,
    pixels: Pixels,
    alphaMode: ALPHA_MODES,
    fineness = 1,
  ): SheetTexture {
    const sizes = 1 + Math.max(0, Math.floor(Math.log2(fineness / smallest)));
    return new SheetTexture(renderer, new CardSource(renderer, pixels, alphaMode, sizes), fineness);
  }

  /** What it takes on the card. */
  get bytes(): number {
    const { pixelWidth, pixelHeight, mipLevelCount } = this.source;
    return pixelWidth * pixelHeight * bytesOfPixel * (mipLevelCount > 1 ? 4 / 3 : 1);
  }

  /** A smaller copy. */
  reduced(share: number): SheetTexture {
    const { renderer, source, fineness } = this;
    const small = emptySource(source.width * share, source.height * share);
    const container = new Sprite(new Texture({ source }));
    container.scale = share;
    renderer.render({ container, target: new Texture({ source: small }), clearColor: [0, 0, 0, 0] });
    container.destroy({ texture: true });
    return new SheetTexture(renderer, small, fineness * share);
  }

  of(picture: Picture): Texture {
    const known = this.cuts.get(picture);
    if (known) return known;
    const { rect, size, trim, scale = 1 } = picture.entry;
    const texture = new Texture({
      source: this.source,
      frame: new Rectangle(...(rect.map((value) => value * this.fineness) as Four)),
      orig: new Rectangle(0, 0, size[0] * scale, size[1] * scale),
      trim: trim && new Rectangle(...(trim.map((value) => value * scale) as Four)),
    });
    this.cuts.set(picture, texture);
    return texture;
  }

  /** The same without its colours, painted when it is first needed. */
  greyOf(picture: Picture): Texture {
    const known = this.greys.get(picture);
    if (known) return known;
    const { frame, orig, trim } = this.of(picture);
    // Copied pixel by pixel: between them it would become blurred.
    const whole = frame.clone().ceil();
    const plain = new Texture({ source: this.source, frame: whole });
    const source = emptySource(whole.width, whole.height);
    const part = new Rectangle(frame.x - whole.x, frame.y - whole.y, frame.width, frame.height);
    const texture = new Texture({ source, frame: part, orig, trim: trim ?? undefined });
    const container = new Sprite({ texture: plain, filters: [wash] });
    this.renderer.render({ container, target: new Texture({ source }), clearColor: [0, 0, 0, 0] });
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
