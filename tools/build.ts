/*
 * Fills one folder with the scripts, content and page that players load. Scripts, content and page
 * pictures are built side by side, and the steps after them work from the finished folder and from
 * the metafile of the scripts. The manifests of the bundles and their scripts are merged into one
 * catalogue, whose file name depends on its text. The page is written after that, because it has
 * to name the catalogue's file, the start scripts and the first picture.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import type { Metafile } from 'esbuild';
import { nameWithDigest } from '#content/build/files';
import { buildContent } from '#content/build/main';
import { keepRecent } from '#content/build/recentBuilds';
import type { AssetEntry, BundleManifest, Catalogue, PictureEntry } from '#engine/assets/manifest';
import { writeLicenses } from './licenses';
import { buildPagePictures } from './pagePictures';
import { buildScripts, bundleScripts, lendingScript, startScripts } from './scripts';
import { writeOwnList } from './updates';

const cacheFolder = '.cache';

/** Documents of no more bytes stand in the catalogue itself. */
const smallDocument = 2000;

/**
 * Gives a copy of the manifest in which short JSON files have become notes that carry their parsed
 * content, which spares a request for each. A text of length 2000 still becomes a note, one of
 * 2001 stays a file. Shared entries stay files at any length.
 */
function withNotes(folder: string, manifest: BundleManifest): BundleManifest {
  const assets = manifest.assets.map((entry): AssetEntry => {
    if (entry.type !== 'json' || entry.isShared) return entry;
    const text = readFileSync(join(folder, entry.file), 'utf8');
    return text.length > smallDocument ? entry : { type: 'note', path: entry.path, json: JSON.parse(text) };
  });
  return { ...manifest, assets };
}

/** What all bundles hold, in one file: nobody has to ask for one after the other. */
function catalogueOf(folder: string, metafile: Metafile): Catalogue {
  const catalogue: Catalogue = {};
  for (const file of readdirSync(join(folder, 'bundles'), { recursive: true, encoding: 'utf8' })) {
    if (basename(file) !== 'manifest.json') continue;
    // The bundle's name is its path below the bundles folder, with forward slashes on Windows too:
    // a/b/manifest.json belongs to a/b.
    const bundle = dirname(file).replaceAll('\\', '/');
    const place = join(folder, 'bundles', bundle);
    catalogue[bundle] = withNotes(place, JSON.parse(readFileSync(join(place, 'manifest.json'), 'utf8')));
  }
  for (const [bundle, scripts] of bundleScripts(metafile)) {
    // A bundle of scripts alone has no manifest and gets empty lists. One that has a manifest
    // keeps its own, as it is spread after them.
    catalogue[bundle] = { assets: [], sheets: [], ...catalogue[bundle], scripts };
  }
  return catalogue;
}

/** The first picture is the loading screen's, which comes once for both: its file, and how wide that is beside it. */
function firstPicture({ loading }: Catalogue): { file: string; width: string } {
  // The build stops with an error here if the loading bundle has no such picture.
  const { sheet, rect } = loading!.assets.find(({ path }) =>
    path.startsWith('textures/evening/'),
  ) as PictureEntry;
  // The space to the left of the picture on its sheet is taken to be the same on the right. With 2
  // there and a picture 100 wide, the width becomes 104%.
  const margin = rect[0];
  return {
    file: `bundles/loading/${loading!.sheets[sheet]}`,
    width: `${(100 * (rect[2] + margin * 2)) / rect[2]}%`,
  };
}

/** They come with the page, after its first picture: a file of their own could be missing. */
const fontRules = (folder: string): string =>
  readFileSync(join(folder, 'fonts', 'fonts.css'), 'utf8').replaceAll('url("', 'url("fonts/');

function writePage(
  folder: string,
  scripts: readonly string[],
  catalogueFile: string,
  catalogue: Catalogue,
): void {
  const picture = firstPicture(catalogue);
  const early = scripts.map((script) => `<link rel="modulepreload" href="${script}" />`).join('\n    ');
  // Apart from first.webp, each placeholder is replaced only where it first occurs. The first
  // script takes the place of page.js, so the order of the list matters.
  const html = readFileSync('src/main/browser/index.html', 'utf8')
    .replace('<!-- early scripts -->', early)
    .replace('/* what older browsers are lent */', lendingScript)
    .replace('<!-- fonts -->', `<style>${fontRules(folder)}</style>`)
    .replace('page.js', scripts[0]!)
    .replace('catalogue.json', catalogueFile)
    .replaceAll('first.webp', picture.file)
    .replace('--first-width: 100%', `--first-width: ${picture.width}`);
  writeFileSync(join(folder, 'index.html'), html);
}

/** Builds all that the server hands to players. */
export async function build(folder = 'dist'): Promise<void> {
  for (const needed of [folder, cacheFolder]) mkdirSync(needed, { recursive: true });
  // All three must be done before the catalogue and the page are put together, but only the
  // scripts give back something that is needed later.
  const [metafile] = await Promise.all([
    buildScripts(folder),
    buildContent(folder, cacheFolder),
    buildPagePictures(folder),
  ]);
  writeOwnList(folder, JSON.parse(readFileSync('package.json', 'utf8')).version);
  writeLicenses(folder, metafile);
  const catalogue = catalogueOf(folder, metafile);
  const text = JSON.stringify(catalogue);
  const catalogueFile = nameWithDigest('catalogue', 'json', text);
  writeFileSync(join(folder, catalogueFile), text);
  writePage(folder, startScripts(metafile), catalogueFile, catalogue);
  // The metafile lists its outputs by path, while the pattern below is for bare names in the
  // folder itself.
  const scripts = Object.keys(metafile.outputs).map((file) => basename(file));
  keepRecent([...scripts, catalogueFile], folder, /^[^/]+\.js$|^catalogue-/);
}
