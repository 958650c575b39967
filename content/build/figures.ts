import { companyOf } from '#content/figures/companies';
import { clipFolders, figureRigs } from '#content/figures/index';
import { type Part, partDocument } from '#content/figures/kit/pen';
import { figureDocument, type Rig } from '#content/figures/kit/rig';
import type { PictureList } from '#content/pictures/source';
import type { ClipDocument } from '#engine/assets/clip';
import type { FigureDocument } from '#engine/figure/document';
import type { Documents } from './documents';

export interface BuiltFigures {
  /** The drawn parts. They belong into the sheets of the same bundle: hand them to `buildPictures` with its others. */
  pictures: PictureList;
  documents: Documents;
}

/** Pixels for one unit: the maps can be zoomed to one and a half, and screens are finer than the game's units. */
const scale = 2;

/** Draws every figure. Parts that look alike become one picture among those who are seen together. */
export function buildFigures(): BuiltFigures {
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
  const figure: Record<string, FigureDocument> = {};
  const clip: Record<string, ClipDocument> = {};
  for (const [path, makeRig] of Object.entries(figureRigs)) {
    const rig = namingErrors(path, makeRig);
    figure[path] = namingErrors(path, () => figureDocument(rig, pathOf(companyOf(path))));
    Object.assign(clip, clipsOf(path, rig));
  }
  return { pictures, documents: { figure, clip } };
}

const namingErrors = <T>(path: string, work: () => T): T => {
  try {
    return work();
  } catch (error) {
    throw new Error(`Figure "${path}": ${(error as Error).message}`, { cause: error });
  }
};

function clipsOf(path: string, rig: Rig): Record<string, ClipDocument> {
  const [folder] = Object.entries(clipFolders).find(([, figures]) => path.startsWith(`${figures}/`)) ?? [];
  if (!folder) return {};
  const figure = path.split('/').at(-1)!;
  return Object.fromEntries(
    Object.entries(rig.motions).map(([animation, { seconds }]) => {
      const name = `${figure}_${animation}`;
      return [`${folder}/${name}`, { name, length: seconds, loop: true, figure: { path, animation } }];
    }),
  );
}
