import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ClipDocument } from '#engine/assets/clip';
import type { AssetEntry } from '#engine/assets/manifest';
import { clipFolders, figureRigs } from '../figures';
import { companyOf } from '../figures/companies';
import { type Part, partDocument } from '../figures/kit/pen';
import { figureDocument, type Rig } from '../figures/kit/rig';
import type { PictureList } from '../pictures/source';
import { keepOnly } from './files';

export interface BuiltFigures {
  /** The drawn parts. They belong into the sheets of the same bundle: hand them to `buildPictures` with its others. */
  pictures: PictureList;
  assets: AssetEntry[];
}

/** Pixels for one unit: the maps can be zoomed to one and a half, and screens are finer than the game's units. */
const scale = 2;

const shortHash = (text: string): string => createHash('sha256').update(text).digest('hex').slice(0, 12);

/**
 * Writes every figure's document into the bundle's folder. Parts that look alike become one picture among those who are
 * seen together, and figures that are alike share one file.
 */
export function buildFigures(bundleFolder: string): BuiltFigures {
  const pictures: PictureList = {};
  const paths = new Map<string, string>();
  const pathOf =
    (company: string) =>
    (part: Part): string => {
      const svg = partDocument(part);
      const key = `${company} ${svg}`;
      const path = paths.get(key) ?? `figures/${paths.size}`;
      paths.set(key, path);
      pictures[path] = { svg, scale, seenWith: company };
      return path;
    };
  mkdirSync(bundleFolder, { recursive: true });
  const files = new Set<string>();
  const write = (kind: 'figure' | 'clip', document: object): string => {
    const text = JSON.stringify(document);
    const file = `${kind}-${shortHash(text)}.json`;
    files.add(file);
    if (!existsSync(join(bundleFolder, file))) writeFileSync(join(bundleFolder, file), text);
    return file;
  };

  const assets = Object.entries(figureRigs).flatMap(([path, makeRig]): AssetEntry[] => {
    const rig = namingErrors(path, makeRig);
    const file = write(
      'figure',
      namingErrors(path, () => figureDocument(rig, pathOf(companyOf(path)))),
    );
    const clips = clipsOf(path, rig).map(
      ([clipPath, clip]): AssetEntry => ({ type: 'clip', path: clipPath, file: write('clip', clip) }),
    );
    return [{ type: 'figure', path, file }, ...clips];
  });
  keepOnly(files, bundleFolder, /^(figure|clip)-/);
  return { pictures, assets };
}

const namingErrors = <T>(path: string, work: () => T): T => {
  try {
    return work();
  } catch (error) {
    throw new Error(`Figure "${path}": ${(error as Error).message}`, { cause: error });
  }
};

function clipsOf(path: string, rig: Rig): [path: string, clip: ClipDocument][] {
  const [folder] = Object.entries(clipFolders).find(([, figures]) => path.startsWith(`${figures}/`)) ?? [];
  if (!folder) return [];
  const figure = path.split('/').at(-1)!;
  return Object.entries(rig.motions).map(([animation, { seconds }]) => {
    const name = `${figure}_${animation}`;
    return [`${folder}/${name}`, { name, length: seconds, loop: true, figure: { path, animation } }];
  });
}
