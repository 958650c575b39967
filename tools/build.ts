import { copyFileSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import * as esbuild from 'esbuild';
import { buildContent } from '#content/build/main';
import { buildPagePictures } from './pagePictures';
import { writeOwnList } from './updates';

const outFolder = 'dist';
const cacheFolder = '.cache';

/** What the picture renderer would fetch for other pages than ours. Left out, it takes along all that only it needs. */
const spareParts: esbuild.Plugin = {
  name: 'spare parts',
  setup({ onResolve }) {
    onResolve({ filter: /(browserAll|webworkerAll|Renderer)\.mjs$/ }, ({ path, kind }) =>
      kind === 'dynamic-import' ? { path, external: true } : undefined,
    );
  },
};

/** Bundles the page: one script for the start, and one for each bundle's screens that comes when it is needed. */
export async function buildPage(entry: string, folder: string): Promise<esbuild.Metafile> {
  mkdirSync(folder, { recursive: true });
  const { metafile } = await esbuild.build({
    entryPoints: { page: entry },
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
    plugins: [spareParts],
    chunkNames: '[name]-[hash]',
    logLevel: 'warning',
  });
  const written = new Set(Object.keys(metafile.outputs).map((file) => basename(file)));
  for (const file of readdirSync(folder)) {
    if (file.endsWith('.js') && !written.has(file)) rmSync(join(folder, file));
  }
  return metafile;
}

/** Builds all that the server hands to players into `dist/`. */
export async function build(): Promise<void> {
  mkdirSync(outFolder, { recursive: true });
  const [metafile] = await Promise.all([
    buildPage('src/main/browser/page.ts', outFolder),
    buildContent(outFolder, cacheFolder),
    buildPagePictures(outFolder),
  ]);
  copyFileSync('src/main/browser/index.html', join(outFolder, 'index.html'));
  mkdirSync(cacheFolder, { recursive: true });
  writeFileSync(join(cacheFolder, 'page.meta.json'), JSON.stringify(metafile));
  writeOwnList(outFolder, JSON.parse(readFileSync('package.json', 'utf8')).version);
}
