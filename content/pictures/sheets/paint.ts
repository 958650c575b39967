/*
 * Turns a picture source into raw RGBA pixels of a requested size. The function paint picks a
 * painter by the kind of source, gets a sharp pipeline back and runs it. A stack calls paint again
 * for each layer, so stacks may hold any kind, even other stacks. Sizes in game units come from
 * sizeOf, and the painters work out from them how many pixels a unit takes.
 */
import { existsSync, readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import sharp, { type Sharp } from 'sharp';
import type { DrawnPicture, EmojiPicture, PictureSource, StackedPicture } from '#content/pictures/source';
import { crop, type Pixels } from './pixels';

/**
 * An ES module has no require of its own, so one is made. Resolving package.json finds the
 * package's folder wherever it is installed.
 */
const emojiPackage = createRequire(import.meta.url).resolve('@lobehub/fluent-emoji-3d/package.json');
const emojiFolder = join(dirname(emojiPackage), 'assets');
export const emojiVersion: string = createRequire(import.meta.url)(emojiPackage).version;

const transparent = { r: 0, g: 0, b: 0, alpha: 0 };

/** Code points without the mark that only asks for a coloured picture. */
const plainCode = (code: string): string => code.toLowerCase().replaceAll('-fe0f', '');
let emojiFiles: Map<string, string> | undefined;

/**
 * The exact name wins. Otherwise both sides are compared without "-fe0f", so a code with the mark
 * finds a file without it, and the reverse.
 */
function emojiFile(code: string): string {
  const exact = join(emojiFolder, `${code}.webp`);
  if (existsSync(exact)) return exact;
  // Read at the first miss and kept, so the folder is listed once at most.
  emojiFiles ??= new Map(
    readdirSync(emojiFolder).map((file) => [plainCode(file.replace(/\.webp$/, '')), join(emojiFolder, file)]),
  );
  const file = emojiFiles.get(plainCode(code));
  if (!file) throw new Error(`there is no emoji "${code}"`);
  return file;
}

/** Width and height in units of the game. */
export function sizeOf(source: PictureSource): [number, number] {
  // Stacks end here, since their size must be a pair; that is why the cast to a drawing below
  // holds.
  if (Array.isArray(source.size)) return source.size;
  if ('emoji' in source) return [source.size ?? 128, source.size ?? 128];
  const { svg } = source as DrawnPicture;
  // Only the opening tag is searched, because shapes inside have widths too. The space before the
  // name keeps "stroke-width" from matching; a value such as "100%" counts as none and throws.
  const root = /<svg\b[^>]*>/.exec(svg)?.[0] ?? '';
  const [width, height] = ['width', 'height'].map((side) =>
    Number(new RegExp(`\\s${side}="([\\d.]+)"`).exec(root)?.[1]),
  );
  if (!width || !height) throw new Error('the drawing names no width and height');
  // A single number is the width: 60 for a drawing of 120 by 88 gives 60 by 44.
  return source.size ? [source.size, (source.size * height) / width] : [width, height];
}

async function paintEmoji(source: EmojiPicture, width: number, height: number): Promise<Sharp> {
  let picture = sharp(emojiFile(source.emoji));
  const { hue = 0, saturation = 1, lightness = 0 } = source;
  if (hue || saturation !== 1 || lightness) picture = picture.modulate({ hue, saturation, lightness });
  if (source.mirror) picture = picture.flop();
  // Sharp turns clockwise, hence the minus. The result must be rendered first, as metadata
  // describes the input, not pending steps. At 40 degrees a square of 256 grows to about 361, and
  // its middle 256 are kept.
  if (source.angle) {
    // A turned picture keeps its scale and its place: what then reaches over the square is cut off.
    const turned = await picture.rotate(-source.angle, { background: transparent }).png().toBuffer();
    const { width: w, height: h } = await sharp(turned).metadata();
    const side = 256;
    picture = sharp(turned).extract({
      left: Math.floor((w - side) / 2),
      top: Math.floor((h - side) / 2),
      width: side,
      height: side,
    });
  }
  return picture.resize(width, height, { fit: 'contain', background: transparent });
}

function paintDrawing(source: DrawnPicture, width: number, height: number): Sharp {
  const { svg } = source;
  // A misspelt gradient or clip name stops the build here instead of quietly spoiling the picture.
  for (const [, id] of svg.matchAll(/url\(#([^)]+)\)/g)) {
    if (!svg.includes(`id="${id}"`)) throw new Error(`the drawing uses "${id}", which it doesn't define`);
  }
  const [natural] = sizeOf({ svg });
  // At 72 an SVG renders at its natural size. Asking 240 pixels of a 120 wide drawing gives 144,
  // so it is drawn sharp rather than enlarged afterwards.
  const density = Math.min(100_000, Math.max(1, (72 * width) / natural));
  return sharp(Buffer.from(svg), { density }).resize(width, height, { fit: 'fill' });
}

async function paintStack(source: StackedPicture, width: number, height: number): Promise<Sharp> {
  const scale = width / source.size[0];
  const layers: {
    input: Buffer;
    raw: { width: number; height: number; channels: 4 };
    left: number;
    top: number;
  }[] = [];
  for (const layer of source.layers) {
    const [w, h] = sizeOf(layer.picture);
    // Pixels per unit of this layer: a 128 wide emoji shown 96 wide at scale 2 gets 1.5, so 192
    // pixels.
    const shown = ((layer.width ?? w) / w) * scale;
    const pixels = await paint(layer.picture, Math.round(w * shown), Math.round(h * shown));
    const [x, y] = [Math.round(layer.x * scale), Math.round(layer.y * scale)];
    // Sharp refuses a layer larger than the canvas, so only the visible part is handed over. With
    // x at -40, 300 pixels on a canvas of 200 give columns 40 to 239.
    const [left, top] = [Math.max(0, x), Math.max(0, y)];
    const seenWidth = Math.min(width, x + pixels.width) - left;
    const seenHeight = Math.min(height, y + pixels.height) - top;
    if (seenWidth <= 0 || seenHeight <= 0) continue;
    const seen = crop(pixels, [left - x, top - y, seenWidth, seenHeight]);
    layers.push({ input: seen.data, raw: { width: seenWidth, height: seenHeight, channels: 4 }, left, top });
  }
  return sharp({ create: { width, height, channels: 4, background: transparent } }).composite(layers);
}

/** Draws a picture as large as asked. */
export async function paint(source: PictureSource, width: number, height: number): Promise<Pixels> {
  let picture: Sharp;
  if ('emoji' in source) picture = await paintEmoji(source, width, height);
  else if ('svg' in source) picture = paintDrawing(source, width, height);
  else picture = await paintStack(source, width, height);
  const { data, info } = await picture.ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  // Cropping and pasting count four bytes for each pixel.
  if (info.channels !== 4) throw new Error(`has ${info.channels} channels in place of 4`);
  return { width: info.width, height: info.height, data };
}
