import { Picture } from '#engine';
import { LZW } from './LZW';
import { type GIFControl, type GIFFrame, type GIFImage, type GIFInfo, readGif } from './readGif';

export const FileType = { UNKNOWN: 0, PNG: 1, JPG: 2, GIF: 3, WEBP: 4 } as const;
export type FileType = (typeof FileType)[keyof typeof FileType];

/** How files of a kind can be known, in hexadecimal digits. */
export const FileHead = {
  IMAGE_PNG: '89504e47',
  IMAGE_JPG: 'ffd8ff',
  IMAGE_GIF: '474946',
  RIFF: '52494646',
  WEBP_RIFF: '52494646',
  WEBP_WEBP: '57454250',
} as const;

/** A decoded file; the delays are in hundredths of a second. */
export interface GIFFrames {
  delays: number[];
  spriteFrames: Picture[];
  length: number;
}

/** More than this many pixels, all frames together, don't fit into the memory of a phone. */
const mostPixels = 2 ** 25;

/** First row and step of the four passes in which an interlaced image comes. */
const passes: [first: number, step: number][] = [
  [0, 8],
  [4, 8],
  [2, 4],
  [1, 2],
];

/** Makes pictures of the bytes of an animated GIF. */
export class GIF {
  protected _info: GIFInfo | undefined;
  protected _delays: number[] = [];
  protected _spriteFrames: Picture[] = [];
  /** What is seen after the last frame so far: red, green, blue and alpha of each pixel. */
  protected _lastData: Uint8ClampedArray = new Uint8ClampedArray();

  static detectFormat(hexText: string): FileType {
    if (hexText.includes(FileHead.IMAGE_GIF)) return FileType.GIF;
    if (hexText.includes(FileHead.IMAGE_PNG)) return FileType.PNG;
    if (hexText.includes(FileHead.IMAGE_JPG)) return FileType.JPG;
    const isWebp = hexText.includes(FileHead.WEBP_RIFF) && hexText.includes(FileHead.WEBP_WEBP);
    return isWebp ? FileType.WEBP : FileType.UNKNOWN;
  }

  static bytes2HexString(bytes: ArrayLike<number>): string {
    return Array.from(bytes, (byte) => (byte & 255).toString(16).padStart(2, '0')).join('');
  }

  set buffer(bytes: Uint8Array) {
    this.clear();
    const info = readGif(bytes);
    if (!hasSoundSizes(info)) throw new Error('解析出错');
    this._info = info;
  }

  clear(): void {
    this._info = undefined;
    this._delays = [];
    this._spriteFrames = [];
    this._lastData = new Uint8ClampedArray();
  }

  /** Decodes a file and answers within the call. Throws when the file is damaged. */
  handle(bytes: Uint8Array, done: (error: Error | null, frames?: GIFFrames) => void): void {
    this.buffer = bytes;
    const { length } = this._info!.frames;
    if (length === 0) {
      done(new Error('gif加载失败,帧长度为0'));
      return;
    }
    this.getSpriteFrame(length - 1);
    done(null, { delays: this._delays, spriteFrames: this._spriteFrames, length });
  }

  /** The picture of a frame, which builds upon those before it. */
  getSpriteFrame(index: number): Picture | undefined {
    const frames = this._info?.frames ?? [];
    for (const frame of frames.slice(this._spriteFrames.length, index + 1)) this.getTexture(frame);
    return this._spriteFrames[index];
  }

  /** Draws the next frame. The first one gives all pictures their size. */
  protected getTexture({ ctrl, img }: GIFFrame): void {
    const { frames, colorTab } = this._info!;
    const { w, h } = frames[0]!.img;
    const pixels = pixelsOf(img, ctrl, img.colorTab ?? colorTab);
    if (this._spriteFrames.length === 0) this._lastData = pixels;
    else if (!isEmptyMark(pixels)) this.join(pixels, img, replaces(ctrl, img, pixels));
    this._delays.push(ctrl.delay);
    this._spriteFrames.push(Picture.ofPixels(w, h, this._lastData.slice()));
  }

  /** Lays a frame over the picture so far, or puts it in its place with nothing around it. */
  private join(pixels: Uint8ClampedArray, { x, y, w, h }: GIFImage, isAlone: boolean): void {
    const whole = this._info!.frames[0]!.img;
    if (isAlone) this._lastData = new Uint8ClampedArray(this._lastData.length);
    for (let row = 0; row < Math.min(h, whole.h - y); row++) {
      for (let column = 0; column < Math.min(w, whole.w - x); column++) {
        const from = (row * w + column) * 4;
        if (!isAlone && pixels[from + 3] === 0) continue;
        this._lastData.set(pixels.subarray(from, from + 4), ((y + row) * whole.w + x + column) * 4);
      }
    }
  }
}

/** Whether the file has no more to draw than a device can hold. */
function hasSoundSizes({ frames }: GIFInfo): boolean {
  const areas = frames.map(({ img }) => img.w * img.h);
  return areas[0] !== 0 && Math.max(0, ...areas, areas.length * (areas[0] ?? 0)) <= mostPixels;
}

function pixelsOf(img: GIFImage, ctrl: GIFControl, colors: Uint8Array = new Uint8Array()): Uint8ClampedArray {
  const { w, h } = img;
  const pixels = new Uint8ClampedArray(w * h * 4);
  const rows = img.i ? passes.flatMap(([first, step]) => rowsFrom(first, step, h)) : rowsFrom(0, 1, h);
  LZW.decode(img.srcBuf, img.codeSize, w * h).forEach((color, i) => {
    const at = (rows[Math.floor(i / w)]! * w + (i % w)) * 4;
    for (let part = 0; part < 3; part++) pixels[at + part] = colors[color * 3 + part] ?? 0;
    pixels[at + 3] = ctrl.t && color === ctrl.tranIndex ? 0 : 255;
  });
  return pixels;
}

function rowsFrom(first: number, step: number, height: number): number[] {
  const rows: number[] = [];
  for (let row = first; row < height; row += step) rows.push(row);
  return rows;
}

/** A frame that begins with this pixel changes nothing. */
const isEmptyMark = ([red, green, blue, alpha]: Uint8ClampedArray): boolean =>
  red === 4 && green === 0 && blue === 0 && alpha === 0;

/** Whether nothing of the picture so far stays. Where the file leaves it open, mostly clear frames replace it. */
function replaces({ disp }: GIFControl, { w, h }: GIFImage, pixels: Uint8ClampedArray): boolean {
  if (disp <= 2) return disp === 2;
  const clearRows = rowsFrom(0, 2, h).filter((row) => {
    let clear = 0;
    for (let column = 0; column < w; column++) if (pixels[(row * w + column) * 4 + 3] === 0) clear += 1;
    return clear > w * 0.1;
  });
  return clearRows.length / (h / 2) > 0.6;
}
