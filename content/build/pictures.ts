/*
 * Turns the listed drawings of each bundle into packed WebP sheets and the entries that tell where
 * each picture lies. Pictures are sorted into groups, and each group is painted, packed and stored
 * in a cache folder named after a hash of its sources. The bundle then gets copies of the sheets,
 * and `gather` joins the groups' entries under one numbering. The cache is tidied only when all
 * bundles are through.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import sharp, { type WebpOptions } from 'sharp';
import { longestSide, pack } from '#content/pictures/sheets/pack';
import { emojiVersion, paint, sizeOf } from '#content/pictures/sheets/paint';
import { crop, type Pixels, visibleRect } from '#content/pictures/sheets/pixels';
import type { BundlePictures, PictureSource } from '#content/pictures/source';
import type { AtlasEntry, PictureEntry } from '#engine/assets/manifest';
import { copyMissing, keepOnly, nameWithDigest } from './files';

/** Raise it when the same sources come out differently. */
const version = 4;

export interface BuiltPictures {
  /** Files in the bundle's folder. */
  sheets: string[];
  /**
   * The sheets of the groups that the listing names under `first`, and below under `next`. They
   * are in `sheets` as well, and both are empty if the listing names none.
   */
  first: string[];
  next: string[];
  assets: (PictureEntry | AtlasEntry)[];
}

/** Pictures that share sheets: they are seen together, have one scale, and are written in the same way. */
interface Group {
  /**
   * Not unique: groups that differ only in scale or quality have the same name.
   */
  name: string;
  pictures: [string, PictureSource][];
  quality: number;
}

const usualQuality = 82;

/**
 * This is what a group's index.json holds. The sheet numbers in `entries` count from 0 within the
 * group until `gather` shifts them.
 */
interface BuiltGroup {
  name: string;
  sheets: string[];
  entries: Record<string, PictureEntry>;
}

/** With the folder of the cache that holds its sheets. */
interface StoredGroup extends BuiltGroup {
  folder: string;
}

const namingErrors = async <T>(bundle: string, path: string, work: () => T | Promise<T>): Promise<T> => {
  try {
    // Without the `await`, a rejected promise would leave the function before `catch` could add
    // the name.
    return await work();
  } catch (error) {
    throw new Error(`Picture "${path}" of the bundle "${bundle}": ${(error as Error).message}`, {
      cause: error,
    });
  }
};

/** All pictures of a bundle by path. */
function joinLists(bundle: string, { lists }: BundlePictures): Map<string, PictureSource> {
  const all = new Map<string, PictureSource>();
  for (const [path, source] of lists.flatMap((list) => Object.entries(list))) {
    // Empty steps as in "a//b" are refused, and so is the ending "/spriteFrame", which is added to
    // each path later.
    const fault = all.has(path)
      ? 'is listed twice'
      : !/^[^/]+(\/[^/]+)*$/.test(path) || path.endsWith('/spriteFrame')
        ? 'has an unusable path'
        : undefined;
    if (fault) throw new Error(`Picture "${path}" of the bundle "${bundle}" ${fault}`);
    all.set(path, source);
  }
  return all;
}

function groupsOf(pictures: Map<string, PictureSource>): Group[] {
  const groups = new Map<string, Group>();
  for (const [path, source] of pictures) {
    // Without `seenWith` the first folder of the path decides: "marks/red" lands under the key
    // "marks,1,82".
    const { seenWith = path.split('/')[0]!, scale = 1, quality = usualQuality } = source;
    const key = [seenWith, scale, quality].join();
    const group = groups.get(key) ?? { name: seenWith, pictures: [], quality };
    groups.set(key, group);
    group.pictures.push([path, source]);
  }
  return [...groups.values()];
}

/** Other presets soften the outlines. */
const writingOf = ({ quality }: Group): WebpOptions => ({
  effort: 6,
  ...(quality === 100
    ? { nearLossless: true, quality: 70 }
    : { quality, preset: 'icon', alphaQuality: 90, smartSubsample: true }),
});

/** What is listed under several paths is drawn once. */
function drawingsOf({ pictures }: Group): { source: PictureSource; paths: string[] }[] {
  const drawings = new Map<string, { source: PictureSource; paths: string[] }>();
  for (const [path, source] of pictures) {
    // The whole source is the key, options included, so only sources that agree in everything
    // share a drawing.
    const key = JSON.stringify(source);
    const drawing = drawings.get(key) ?? { source, paths: [] };
    drawings.set(key, drawing);
    drawing.paths.push(path);
  }
  return [...drawings.values()];
}

/** What an entry says of a picture, wherever that lies. */
type Look = Omit<PictureEntry, 'type' | 'path' | 'sheet' | 'rect'>;

/**
 * Paints at full size in pixels, then finds out how much of it is worth keeping. The look is in
 * the drawing's units, the returned part in pixels.
 */
async function paintPicture(source: PictureSource): Promise<{ look: Look; part: Pixels }> {
  const size = sizeOf(source);
  const scale = source.scale ?? 1;
  const [width, height] = size.map((side) => Math.round(side * scale)) as [number, number];
  // The messages here are only halves of a sentence: `namingErrors` puts the picture and its
  // bundle in front.
  if (Math.max(width, height) > longestSide) throw new Error(`is larger than ${longestSide} pixels`);
  const full = await paint(source, width, height);
  const visible = visibleRect(full);
  if (!visible) throw new Error('shows nothing');
  const look: Look = { size };
  if (scale !== 1) look.scale = scale;
  if (source.border) {
    const [left, top, right, bottom] = source.border;
    if (left + right > size[0] || top + bottom > size[1]) throw new Error('has borders wider than itself');
    // A stretched picture is cut along its borders and therefore kept whole.
    look.border = source.border;
    return { look, part: full };
  }
  if (visible[2] === full.width && visible[3] === full.height) return { look, part: full };
  const [x, y, w, h] = visible;
  // Back from pixels to units: at scale 2 a visible [8, 12, 16, 60] becomes [4, 6, 8, 30].
  look.trim = [x / scale, y / scale, w / scale, h / scale];
  return { look, part: crop(full, visible) };
}

/** Draws and packs a group into a folder of the cache, unless it lies there already. */
async function buildGroup(bundle: string, group: Group, cache: string): Promise<StoredGroup> {
  // The key covers the sources, their order and the group's name, but neither the painting code
  // nor `writingOf`. After a change there `version` must rise, or old sheets keep coming from the
  // cache. The bundle isn't part of it, so equal groups of two bundles share a folder.
  const key = createHash('sha256')
    .update(JSON.stringify([version, emojiVersion, group]))
    .digest('hex')
    .slice(0, 16);
  const folder = join(cache, key);
  const index = join(folder, 'index.json');
  // The index is written after the sheets, so where it exists they are complete.
  if (existsSync(index)) return { folder, ...JSON.parse(readFileSync(index, 'utf8')) };

  const drawings = drawingsOf(group);
  // A drawing with several paths is reported under its first.
  const painted = await Promise.all(
    drawings.map(({ paths, source }) => namingErrors(bundle, paths[0]!, () => paintPicture(source))),
  );
  const { sheets, places } = pack(painted.map(({ part }) => part));
  const entries: BuiltGroup['entries'] = {};
  // `places` and `drawings` are read by the same index as `painted`, so none of them may be
  // reordered on its own.
  painted.forEach(({ look, part }, i) => {
    const { sheet, x, y } = places[i]!;
    // All paths of one drawing point to the same rect.
    for (const name of drawings[i]!.paths) {
      const path = `${name}/spriteFrame`;
      entries[path] = { type: 'picture', path, sheet, rect: [x, y, part.width, part.height], ...look };
    }
  });
  mkdirSync(folder, { recursive: true });
  const files = await Promise.all(
    sheets.map(async ({ width, height, data }) => {
      const sheet = sharp(data, { raw: { width, height, channels: 4 } });
      const content = await sheet.webp(writingOf(group)).toBuffer();
      const file = nameWithDigest(`pictures-${group.name.replaceAll(/\W+/g, '_')}`, 'webp', content);
      writeFileSync(join(folder, file), content);
      return file;
    }),
  );
  const built: BuiltGroup = { name: group.name, sheets: files, entries };
  // Has to stay last: a build that breaks off earlier leaves no index, and the next one draws the
  // group again.
  writeFileSync(index, JSON.stringify(built));
  return { folder, ...built };
}

/**
 * Frames are keyed by what follows the folder: "marks/new" becomes "new" in the atlas "marks". The
 * slash in the comparison keeps out folders that merely begin alike, such as "marksmen".
 */
function atlasOf(bundle: string, folder: string, paths: Iterable<string>): AtlasEntry {
  const frames: Record<string, string> = {};
  for (const path of paths) {
    if (path.startsWith(`${folder}/`)) frames[path.slice(folder.length + 1)] = `${path}/spriteFrame`;
  }
  if (!Object.keys(frames).length)
    throw new Error(`Atlas "${folder}" of the bundle "${bundle}" has no pictures`);
  return { type: 'atlas', path: folder, frames };
}

/** Draws every picture and packs them into sheets in the bundles' folders. What hasn't changed comes from the cache. */
export async function buildPictures(
  bundles: Record<string, BundlePictures>,
  outFolder: string,
  cacheFolder: string,
): Promise<Record<string, BuiltPictures>> {
  const cache = join(cacheFolder, 'pictures');
  mkdirSync(cache, { recursive: true });
  // Collects the cache folders of all bundles. Tidying after a single bundle would remove what the
  // others still copy from.
  const used = new Set<string>();
  const built = await Promise.all(
    Object.entries(bundles).map(async ([bundle, listed]) => {
      const pictures = joinLists(bundle, listed);
      const groups = groupsOf(pictures);
      const parts = await Promise.all(groups.map((group) => buildGroup(bundle, group, cache)));
      for (const part of parts) used.add(basename(part.folder));
      const result = gather(bundle, listed, [...pictures.keys()], parts);
      const out = join(outFolder, bundle);
      for (const { sheets, folder } of parts) copyMissing(sheets, folder, out);
      return [bundle, result] as const;
    }),
  );
  // Not reached when a picture fails, so the cache then keeps its older groups.
  keepOnly(used, cache);
  return Object.fromEntries(built);
}

/** Joins the groups of a bundle: entries in the order of the lists, sheets counted through. */
function gather(
  bundle: string,
  listed: BundlePictures,
  paths: readonly string[],
  parts: readonly BuiltGroup[],
): BuiltPictures {
  const sheets: string[] = [];
  const entries: Record<string, PictureEntry> = {};
  for (const part of parts) {
    for (const [path, entry] of Object.entries(part.entries)) {
      // `sheets` holds only the earlier groups' files at this point: after a group with two
      // sheets, the next one's sheet 0 becomes 2. The push has to follow the loop.
      entries[path] = { ...entry, sheet: entry.sheet + sheets.length };
    }
    sheets.push(...part.sheets);
  }
  const atlases = (listed.atlases ?? []).map((folder) => atlasOf(bundle, folder, paths));
  // Takes the sheets of every group with the name, whatever its scale or quality. A name that no
  // group has adds nothing.
  const sheetsOf = (companies: readonly string[] = []): string[] =>
    companies.flatMap((name) => parts.flatMap((part) => (part.name === name ? part.sheets : [])));
  const [first, next] = [sheetsOf(listed.first), sheetsOf(listed.next)];
  return {
    sheets,
    first,
    next,
    assets: [...paths.map((path) => entries[`${path}/spriteFrame`]!), ...atlases],
  };
}
