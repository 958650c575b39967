import { Asset } from './asset';
import type { PictureEntry } from './manifest';

/** A picture file. The renderer turns it into a texture when it is first needed and again after it was freed. */
export class Sheet {
  /** What the renderer keeps for it. */
  texture: unknown;
  /** Pictures of this sheet that are in use. An image that isn't the game's own goes with the last of them. */
  users = 0;
  /** Width and height in pixels, once it has been loaded to be drawn. */
  size: [number, number] = [0, 0];
  /** Pixels for one unit of the game, in the coarsest of its pictures; unknown for an image from the web. */
  scale: number | undefined;

  constructor(
    readonly url: string,
    /** Pixels instead of a file: red, green, blue and alpha of each, from the top left. */
    readonly pixels?: { width: number; height: number; data: Uint8ClampedArray },
  ) {
    if (pixels) this.size = [pixels.width, pixels.height];
  }
}

export class Picture extends Asset {
  constructor(
    readonly sheet: Sheet,
    readonly entry: PictureEntry,
  ) {
    super(entry.path);
    sheet.users += 1;
  }

  /** All of a loaded sheet as one picture. */
  static whole(sheet: Sheet): Picture {
    const { size, url } = sheet;
    return new Picture(sheet, { type: 'picture', path: url, sheet: 0, rect: [0, 0, ...size], size });
  }

  /** A picture of pixels: red, green, blue and alpha of each, from the top left. Whoever makes it frees it. */
  static ofPixels(width: number, height: number, data: Uint8ClampedArray): Picture {
    return Picture.whole(new Sheet('', { width, height, data }));
  }

  get width(): number {
    return this.entry.size[0];
  }

  get height(): number {
    return this.entry.size[1];
  }

  protected override dispose(): void {
    this.sheet.users -= 1;
  }

  protected override revive(): void {
    this.sheet.users += 1;
  }
}

/** Pictures by name. */
export class Atlas extends Asset {
  constructor(
    path: string,
    private readonly frames: ReadonlyMap<string, Picture>,
  ) {
    super(path);
  }

  frame(name: string): Picture | null {
    return this.frames.get(name) ?? null;
  }

  get names(): string[] {
    return [...this.frames.keys()];
  }
}

/** A document, parsed. */
export class JsonAsset<T = any> extends Asset {
  constructor(
    path: string,
    readonly json: T,
  ) {
    super(path);
  }
}

/** A sound to be played through the engine's `sound`. */
export class SoundAsset extends Asset {
  constructor(
    path: string,
    readonly url: string,
    /** The stretch that is repeated, in seconds; all of it when left out. */
    readonly loop?: [number, number],
  ) {
    super(path);
  }
}
