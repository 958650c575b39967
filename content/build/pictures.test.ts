/*
 * Builds small bundles into a temporary folder and compares entries, sheet pixels and error
 * messages with what the sources ask for. Boxes of plain colour make positions easy to work out by
 * hand. The second suite leaves the sheets aside: it paints the theme's bordered pictures directly
 * and checks that their middles can be stretched.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, describe, expect, it } from 'vitest';
import { paint, sizeOf } from '#content/pictures/sheets/paint';
import { emoji, type PictureList } from '#content/pictures/source';
import { theme } from '#content/pictures/theme/index';
import type { PictureEntry } from '#engine/assets/manifest';
import { buildPictures } from './pictures';

/**
 * Shared by the tests of this file, the cache included. Each successful build clears the cache of
 * groups it didn't use itself, so only the latest one's remain.
 */
const folder = mkdtempSync(join(tmpdir(), 'pictures-'));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * The atlas "marks" is always asked for, so a list needs at least one path under "marks/", or the
 * build fails.
 */
const build = (...lists: PictureList[]) =>
  buildPictures({ shop: { lists, atlases: ['marks'] } }, join(folder, 'out'), join(folder, 'cache'));

/** A coloured box in an otherwise empty drawing. */
const boxed = (size: number, x: number, y: number, width: number, height: number, color: string) => ({
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"><rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${color}"/></svg>`,
});

describe('built pictures', () => {
  // One picture for each way through the painting: empty borders cut off, a scale of 2, stretch
  // borders, an emoji, and layers written with the quality 100.
  const list: PictureList = {
    'marks/red': boxed(60, 10, 20, 30, 15, '#ff0000'),
    'marks/green': { ...boxed(40, 4, 6, 8, 30, '#00ff00'), scale: 2 },
    'marks/blue': { ...boxed(50, 0, 0, 50, 50, '#0000ff'), border: [10, 10, 10, 10] },
    'marks/tomato': emoji('1f345', { size: 64 }),
    'marks/pair': {
      size: [80, 40],
      layers: [
        { picture: boxed(40, 0, 0, 40, 40, '#ff00ff'), x: -20, y: 0 },
        { picture: boxed(40, 0, 0, 40, 40, '#ffff00'), x: 60, y: 10, width: 20 },
      ],
      quality: 100,
    },
  };

  it('lie where their entries say, without their empty borders', async () => {
    const { sheets, assets } = (await build(list)).shop!;
    const pictures = new Map(assets.map((asset) => [asset.path, asset as PictureEntry]));
    expect(pictures.get('marks/red/spriteFrame')!.trim).toEqual([10, 20, 30, 15]);
    // Size and trim stay in the drawing's units while the rect counts pixels: at scale 2 the box
    // of 8 by 30 takes 16 by 60 in the sheet.
    const green = pictures.get('marks/green/spriteFrame')!;
    expect([green.size, green.trim, green.rect.slice(2)]).toEqual([
      [40, 40],
      [4, 6, 8, 30],
      [16, 60],
    ]);
    expect(pictures.get('marks/blue/spriteFrame')!.trim).toBeUndefined();

    // `ensureAlpha` makes it four bytes per pixel whatever the file holds; the offsets below count
    // on that.
    const pixels = await Promise.all(
      sheets.map((file) =>
        sharp(join(folder, 'out', 'shop', file))
          .ensureAlpha()
          .raw()
          .toBuffer({ resolveWithObject: true }),
      ),
    );
    // `part` gives left, top, right and bottom as shares of the rect. For the pair, 80 by 40,
    // [0.75, 0.25, 1, 0.75] means x from 60 to 79 and y from 10 to 29; the -1 keeps the far
    // corners inside the area.
    const expectColor = (name: string, color: number[], part = [0, 0, 1, 1]) => {
      const { sheet, rect } = pictures.get(`marks/${name}/spriteFrame`)!;
      const { data, info } = pixels[sheet]!;
      const left = rect[0] + part[0]! * rect[2];
      const right = rect[0] + part[2]! * rect[2] - 1;
      const top = rect[1] + part[1]! * rect[3];
      const bottom = rect[1] + part[3]! * rect[3] - 1;
      for (const [x, y] of [
        [left, top],
        [right, top],
        [left, bottom],
        [right, bottom],
      ] as const) {
        const at = (y * info.width + x) * 4;
        const found = [...data.subarray(at, at + 4)];
        // The channel that is furthest off decides. The tolerance is wide because the sheets are
        // written with losses.
        const off = Math.max(...found.map((value, i) => Math.abs(value - color[i]!)));
        expect(off, `${name} at ${x}, ${y}: ${found}`).toBeLessThan(64);
      }
    };
    expectColor('red', [255, 0, 0, 255]);
    expectColor('green', [0, 255, 0, 255]);
    expectColor('blue', [0, 0, 255, 255]);
    // Layers that reach over the edge are cut off there.
    const pair = pictures.get('marks/pair/spriteFrame')!;
    // The left layer fills the whole height at one edge and the right one touches the other, so
    // there is nothing to trim.
    expect([pair.size, pair.trim]).toEqual([[80, 40], undefined]);
    expectColor('pair', [255, 0, 255, 255], [0, 0, 0.25, 1]);
    expectColor('pair', [255, 255, 0, 255], [0.75, 0.25, 1, 0.75]);
  });

  it('share sheets with what is seen with them, wherever it is filed, as long as its scale is the same', async () => {
    const box = boxed(8, 0, 0, 8, 8, '#123456');
    // The first three share company, scale and quality. "signs/fine" differs in scale, and
    // "signs/other" falls back to its folder "signs", which makes three groups.
    const list: PictureList = {
      'marks/left': { ...box, seenWith: 'bar' },
      'signs/left': { ...box, seenWith: 'bar' },
      'signs/right': { ...boxed(8, 0, 0, 8, 8, '#654321'), seenWith: 'bar' },
      'signs/fine': { ...box, seenWith: 'bar', scale: 2 },
      'signs/other': box,
    };
    // Entries keep the order of the list; the atlas comes after them and is left over here.
    const { assets } = (await build(list)).shop!;
    const [left, same, right, fine, other] = assets as PictureEntry[];
    expect(right!.sheet).toBe(left!.sheet);
    expect(new Set([left, fine, other].map((entry) => entry!.sheet)).size).toBe(3);
    // The same picture under another path takes no room.
    expect(same!.rect).toEqual(left!.rect);
    // Both lie in the same sheet, so equal rects would mean that one covers the other.
    expect(right!.rect).not.toEqual(left!.rect);
  });

  it('come from the cache until something changes', async () => {
    const before = await build(list);
    expect(await build(list)).toEqual(before);
    // The new picture joins a group that exists already, which changes the group's content and
    // with it the digest in the sheet's name.
    const after = (await build(list, { 'marks/new': boxed(8, 0, 0, 8, 8, '#123456') })).shop!;
    expect(after.sheets).not.toEqual(before.shop!.sheets);
    // Atlases follow the pictures, so the last entry is the atlas. Its frames are keyed by the
    // path without the folder.
    const atlas = after.assets.at(-1)!;
    expect(atlas).toMatchObject({ type: 'atlas', path: 'marks', frames: { new: 'marks/new/spriteFrame' } });
  });

  // Each row has a name, the expected reason and then one or more lists. A path listed twice needs
  // two lists, as one object can't hold a key twice.
  it.each<[string, RegExp, ...PictureList[]]>([
    ['an unknown emoji', /there is no emoji "nope"/, { 'marks/bad': emoji('nope') }],
    [
      'a path listed twice',
      /is listed twice/,
      { 'marks/bad': emoji('1f345') },
      { 'marks/bad': emoji('1f346') },
    ],
    ['an unusable path', /unusable path/, { 'marks/bad/spriteFrame': emoji('1f345') }],
    ['a drawing that is cut short', /./, { 'marks/bad': { svg: '<svg width="9" height="9"><path d="' } }],
    ['a drawing without a size', /width and height/, { 'marks/bad': { svg: '<svg></svg>' } }],
    [
      'a colour that is not defined',
      /"fade", which it doesn't define/,
      { 'marks/bad': boxed(9, 0, 0, 9, 9, 'url(#fade)') },
    ],
    ['nothing to see', /shows nothing/, { 'marks/bad': boxed(9, 0, 0, 0, 0, 'red') }],
    [
      'too wide borders',
      /borders/,
      { 'marks/bad': { ...boxed(9, 0, 0, 9, 9, 'red'), border: [5, 5, 5, 5] } },
    ],
  ])('fail with their name for %s', async (_, reason, ...lists) => {
    // If a build succeeds by mistake, `failure` is the result and not a text, and the matches
    // below fail.
    const failure = await build(...lists).catch((error: Error) => error.message);
    // The quote after the path is left open, so that "marks/bad/spriteFrame" fits too.
    expect(failure).toMatch(/Picture "marks\/bad/);
    expect(failure).toMatch(reason);
  });
});

describe('the theme', () => {
  const stretched = Object.entries(theme).filter(([, picture]) => picture.border);

  it.each(stretched)('%s has an even middle that can be stretched', async (_, picture) => {
    const [width, height] = sizeOf(picture);
    const [left, top, right, bottom] = picture.border!;
    const { data } = await paint(picture, width, height);
    // Four bytes per pixel, row by row.
    const at = (x: number, y: number) => data.subarray((y * width + x) * 4, (y * width + x) * 4 + 4);
    const apart = (a: Buffer, b: Buffer) => Math.max(...a.map((value, i) => Math.abs(value - b[i]!)));
    // To the sides nothing may change; downwards colours may run softly into each other.
    let [sideways, downwards] = [0, 0];
    // Every pixel is compared with the first column of the middle, not with its neighbour, so even
    // a slow drift adds up and shows. All rows count, those in the top and bottom borders too, as
    // they are stretched sideways as well.
    for (let y = 0; y < height; y++) {
      for (let x = left + 1; x < width - right; x++)
        sideways = Math.max(sideways, apart(at(left, y), at(x, y)));
    }
    // Here neighbours are compared: a run of 3 per row passes however far it goes in the end,
    // while a hard edge fails.
    for (let x = left; x < width - right; x++) {
      for (let y = top + 1; y < height - bottom; y++)
        downwards = Math.max(downwards, apart(at(x, y - 1), at(x, y)));
    }
    expect(sideways).toBeLessThan(4);
    expect(downwards).toBeLessThan(16);
  });
});
