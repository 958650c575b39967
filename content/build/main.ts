/*
 * Runs all builders and gathers what they return into one manifest per bundle. Figures are drawn
 * first, because their parts are packed with the pictures of the common bundle; then the tables
 * are checked, and pictures, sounds and fonts are built side by side. Documents are added to the
 * manifests after that, and the manifests are written last, when nothing more can join them.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pictures as listedPictures } from '#content/pictures/index';
import { buildTables } from '#content/tables/build';
import { checkTables } from '#content/tables/check';
import type { AssetEntry, BundleManifest } from '#engine/assets/manifest';
import { writeDocument, writeTogether } from './documents';
import { buildFigures } from './figures';
import { filesOf } from './files';
import { buildFonts } from './fonts';
import { buildPictures } from './pictures';
import { keepRecent } from './recentBuilds';
import { buildSounds } from './sounds';

const common = 'resources';
const tablesBundle = 'firstscene/config';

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
  // Appends to the bundle's manifest in place, or starts one without sheets for a bundle that has
  // no pictures.
  const add = (bundle: string, assets: AssetEntry[]): void => {
    const manifest = manifests.get(bundle) ?? { assets: [], sheets: [] };
    manifest.assets.push(...assets);
    manifests.set(bundle, manifest);
  };

  const figures = buildFigures();
  const own = listedPictures[common]!;
  // A copy with the figures' parts as one more list; the imported listing stays unchanged.
  // `checkTables` below gets only the names from `own`, without those parts.
  const listed = { ...listedPictures, [common]: { ...own, lists: [...own.lists, figures.pictures] } };
  const faults = checkTables(new Set(own.lists.flatMap((list) => Object.keys(list))));
  // If `judge` returns instead of throwing, the build goes on despite the faults.
  if (faults.length > 0) judge(faults);
  const [pictures, sounds] = await Promise.all([
    buildPictures(listed, bundles, cacheFolder),
    buildSounds(join(bundles, common), cacheFolder),
    buildFonts(join(outFolder, 'fonts'), cacheFolder),
  ]);
  // Has to come before the first `add`: `set` replaces a whole manifest and would drop the entries
  // added until then.
  for (const [bundle, built] of Object.entries(pictures)) manifests.set(bundle, built);
  const { config, texts, others } = buildTables();
  add(common, writeTogether(join(bundles, common), 'figures', figures.documents));
  add(common, sounds);
  add(tablesBundle, writeTogether(join(bundles, tablesBundle), 'tables', { json: config }));
  for (const [path, json] of Object.entries(texts))
    add(common, [writeDocument(join(bundles, common), path, json)]);
  for (const [bundle, documents] of Object.entries(others)) {
    const folder = join(bundles, bundle);
    for (const [path, json] of Object.entries(documents)) add(bundle, [writeDocument(folder, path, json)]);
  }

  const files: string[] = [];
  for (const [bundle, manifest] of manifests) {
    mkdirSync(join(bundles, bundle), { recursive: true });
    writeFileSync(join(bundles, bundle, 'manifest.json'), JSON.stringify(manifest));
    // Names are relative to `bundles`, such as "resources/manifest.json", because the one
    // `keepRecent` call below covers all bundles together.
    files.push(...filesOf(manifest).map((name) => `${bundle}/${name}`));
  }
  keepRecent(files, bundles);
}
