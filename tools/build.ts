import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import * as esbuild from 'esbuild';
import { buildContent } from '#content/build/main';
import type { BundleManifest } from '#engine/assets/manifest';
import { CfgBundles } from '#globals/CfgBundles';
import { writeLicenses } from './licenses';
import { buildPagePictures } from './pagePictures';
import { writeOwnList } from './updates';

const cacheFolder = '.cache';
const page = 'src/main/browser/page.ts';

/** What the loading screen needs: fetched together, not one after another. */
const firstScripts = [page, 'src/main/startCode.ts'];

/** What the picture renderer would fetch for other pages than ours. Left out, it takes along all that only it needs. */
const spareParts: esbuild.Plugin = {
  name: 'spare parts',
  setup({ onResolve }) {
    onResolve({ filter: /(browserAll|webworkerAll|Renderer)\.mjs$/ }, ({ path, kind }) =>
      kind === 'dynamic-import' ? { path, external: true } : undefined,
    );
  },
};

/** The game has to send what its server wants to hear. */
const { LOGIN_PASS } = process.env;
const settings: Record<string, string> = LOGIN_PASS ? { LOGIN_PASS: JSON.stringify(LOGIN_PASS) } : {};

/** Bundles the page's scripts: one for the start, and one for each bundle's screens that comes when it is needed. */
async function buildScripts(folder: string): Promise<esbuild.Metafile> {
  const { metafile } = await esbuild.build({
    entryPoints: { page },
    outdir: folder,
    bundle: true,
    splitting: true,
    format: 'esm',
    target: 'es2022',
    minify: true,
    // Taps find their methods by class name.
    keepNames: true,
    metafile: true,
    external: ['long'],
    define: settings,
    plugins: [spareParts],
    // A file whose name has its digest never changes: browsers needn't ask for it again.
    entryNames: '[name]-[hash]',
    chunkNames: '[name]-[hash]',
    logLevel: 'warning',
  });
  const written = new Set(Object.keys(metafile.outputs).map((file) => basename(file)));
  for (const file of readdirSync(folder)) {
    if (file.endsWith('.js') && !written.has(file)) rmSync(join(folder, file));
  }
  return metafile;
}

/** The scripts of these sources with all that they import at once, the first one first. */
function scriptsOf({ outputs }: esbuild.Metafile, sources: readonly string[]): string[] {
  const found = new Set<string>();
  const add = (file: string): void => {
    if (!outputs[file] || found.has(file)) return;
    found.add(file);
    for (const { path, kind } of outputs[file].imports) if (kind === 'import-statement') add(path);
  };
  for (const source of sources) {
    add(Object.keys(outputs).find((file) => outputs[file]!.entryPoint === source) ?? '');
  }
  return [...found].map((file) => basename(file));
}

function writePage(folder: string, metafile: esbuild.Metafile): void {
  const scripts = scriptsOf(metafile, firstScripts);
  const early = scripts.map((script) => `<link rel="modulepreload" href="${script}" />`).join('\n    ');
  const html = readFileSync('src/main/browser/index.html', 'utf8')
    .replace('<!-- early scripts -->', early)
    .replace('page.js', scripts[0]!);
  writeFileSync(join(folder, 'index.html'), html);
}

/** A bundle that consists of code alone gets an empty list, so that nobody asks for a file that isn't there. */
function completeManifests(folder: string): void {
  const empty: BundleManifest = { assets: [], sheets: [] };
  for (const { dirName } of CfgBundles.all) {
    const file = join(folder, 'bundles', dirName, 'manifest.json');
    if (existsSync(file)) continue;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, JSON.stringify(empty));
  }
}

/** Builds all that the server hands to players. */
export async function build(folder = 'dist'): Promise<void> {
  for (const needed of [folder, cacheFolder]) mkdirSync(needed, { recursive: true });
  const [metafile] = await Promise.all([
    buildScripts(folder),
    buildContent(folder, cacheFolder),
    buildPagePictures(folder),
  ]);
  writePage(folder, metafile);
  writeLicenses(folder, metafile);
  completeManifests(folder);
  writeOwnList(folder, JSON.parse(readFileSync('package.json', 'utf8')).version);
}
