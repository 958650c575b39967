import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AssetEntry, BundleManifest } from '#engine/assets/manifest';
import { pictures as listedPictures } from '../pictures';
import { buildTables } from '../tables/build';
import { checkTables } from '../tables/check';
import { buildFigures } from './figures';
import { keepOnly } from './files';
import { buildFonts } from './fonts';
import { buildPictures } from './pictures';
import { buildSounds } from './sounds';

const common = 'resources';
const tablesBundle = 'firstscene/config';

/** Writes a file only when its content is new, so that an unchanged build leaves everything as it is. */
function keep(file: string, text: string): void {
  try {
    if (readFileSync(file, 'utf8') === text) return;
  } catch {
    // It isn't there yet.
  }
  writeFileSync(file, text);
}

/** JSON documents of a bundle, by path. */
function writeDocuments(folder: string, documents: Record<string, object>): AssetEntry[] {
  mkdirSync(folder, { recursive: true });
  return Object.entries(documents).map(([path, document]) => {
    const file = `${path.replaceAll('/', '.')}.json`;
    keep(join(folder, file), JSON.stringify(document));
    return { type: 'json', path, file };
  });
}

/** The same in one file, for documents that are always wanted together: dozens of requests take their time. */
function writeTogether(folder: string, documents: Record<string, object>): AssetEntry[] {
  const file = 'documents.json';
  mkdirSync(folder, { recursive: true });
  keep(join(folder, file), JSON.stringify(documents));
  keepOnly([file, 'manifest.json'], folder);
  return Object.keys(documents).map((path) => ({ type: 'json', path, file, isShared: true }));
}

function refuse(faults: string[]): void {
  throw new Error(`The content has faults:\n${faults.join('\n')}`);
}

/**
 * Builds every bundle of the game into a folder: pictures, figures, sounds, tables and texts, and the fonts. Faults in
 * the tables stop it, unless somebody else judges them.
 */
export async function buildContent(
  outFolder: string,
  cacheFolder: string,
  judge: (faults: string[]) => void = refuse,
): Promise<void> {
  const bundles = join(outFolder, 'bundles');
  const manifests = new Map<string, BundleManifest>();
  const add = (bundle: string, assets: AssetEntry[], sheets: string[] = []): void => {
    const manifest = manifests.get(bundle) ?? { assets: [], sheets: [] };
    manifest.assets.push(...assets);
    manifest.sheets.push(...sheets);
    manifests.set(bundle, manifest);
  };

  const figures = buildFigures(join(bundles, common));
  const own = listedPictures[common]!;
  const listed = { ...listedPictures, [common]: { ...own, lists: [...own.lists, figures.pictures] } };
  const faults = checkTables(new Set(own.lists.flatMap((list) => Object.keys(list))));
  if (faults.length > 0) judge(faults);
  const [pictures, sounds] = await Promise.all([
    buildPictures(listed, bundles, cacheFolder),
    buildSounds(join(bundles, common), cacheFolder),
    buildFonts(join(outFolder, 'fonts'), cacheFolder),
  ]);
  for (const [bundle, { assets, sheets }] of Object.entries(pictures)) add(bundle, assets, sheets);
  add(common, figures.assets);
  add(common, sounds);
  const { config, texts, others } = buildTables();
  add(tablesBundle, writeTogether(join(bundles, tablesBundle), config));
  add(common, writeDocuments(join(bundles, common), texts));
  for (const [bundle, documents] of Object.entries(others)) {
    add(bundle, writeDocuments(join(bundles, bundle), documents));
  }

  for (const [bundle, manifest] of manifests) {
    keep(join(bundles, bundle, 'manifest.json'), JSON.stringify(manifest));
  }
  keepOnly(
    [...manifests.keys()].map((bundle) => bundle.split('/', 1)[0]!),
    bundles,
  );
}
