import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import * as esbuild from 'esbuild';
import { CfgBundles } from '#globals/CfgBundles';
import { oldestBrowsers } from './oldestBrowsers';

const page = 'src/main/browser/page.ts';
const target = Object.entries(oldestBrowsers).map(([name, version]) => `${name}${version}`);

/** What the picture renderer would fetch for other pages than ours. Left out, it takes along all that only it needs. */
const spareParts: esbuild.Plugin = {
  name: 'spare parts',
  setup({ onResolve }) {
    onResolve({ filter: /(browserAll|webworkerAll|Renderer|BitmapFont)\.mjs$/ }, ({ path, kind }) =>
      kind === 'dynamic-import' ? { path, external: true } : undefined,
    );
  },
};

/**
 * What is loaded later builds on what is there by then. The bundler has to know, or it makes a file of its own for every
 * selection of modules that several later ones share.
 */
const laterCode: [files: RegExp, basis: string][] = [
  [/src[\\/]main[\\/]bundles[\\/]\w+\.ts$/, '#main/firstCode'],
  [/src[\\/]host[\\/]browser[\\/]panels\.ts$/, '#main/startCode'],
];
const ordered: esbuild.Plugin = {
  name: 'ordered',
  setup({ onLoad }) {
    for (const [filter, basis] of laterCode) {
      onLoad({ filter }, ({ path }) => {
        return { contents: `import '${basis}';\n${readFileSync(path, 'utf8')}`, loader: 'ts' };
      });
    }
  },
};

/** The game has to send what its server wants to hear. */
const { LOGIN_PASS } = process.env;
const settings: Record<string, string> = LOGIN_PASS ? { LOGIN_PASS: JSON.stringify(LOGIN_PASS) } : {};

/** Bundles the page's scripts: one for the start, and one for each bundle's screens that comes when it is needed. */
export async function buildScripts(folder: string): Promise<esbuild.Metafile> {
  const { metafile } = await esbuild.build({
    entryPoints: { page },
    outdir: folder,
    bundle: true,
    splitting: true,
    format: 'esm',
    target,
    minify: true,
    // Taps find their methods by class name.
    keepNames: true,
    metafile: true,
    external: ['long'],
    define: settings,
    plugins: [spareParts, ordered],
    // A file whose name has its digest never changes: browsers needn't ask for it again.
    entryNames: '[name]-[hash]',
    chunkNames: '[name]-[hash]',
    logLevel: 'warning',
  });
  return metafile;
}

/** What older browsers are lent. It stands in the page itself, since all other scripts count on it. */
export function lendingScript(): string {
  const { outputFiles } = esbuild.buildSync({
    entryPoints: ['src/main/browser/olderBrowsers.ts'],
    bundle: true,
    write: false,
    target,
    minify: true,
    logLevel: 'warning',
  });
  return outputFiles[0]!.text.trim();
}

/** The scripts of a source with all that they import at once, the source's own first. */
function scriptsOf({ outputs }: esbuild.Metafile, source: string): string[] {
  const found = new Set<string>();
  const add = (file: string): void => {
    if (!outputs[file] || found.has(file)) return;
    found.add(file);
    for (const { path, kind } of outputs[file].imports) if (kind === 'import-statement') add(path);
  };
  add(Object.keys(outputs).find((file) => outputs[file]!.entryPoint === source) ?? '');
  return [...found].map((file) => basename(file));
}

/** What the loading screen needs: fetched together, not one after another. The page's own script is the first. */
export const startScripts = (metafile: esbuild.Metafile): string[] => [
  ...new Set([page, 'src/main/startCode.ts'].flatMap((source) => scriptsOf(metafile, source))),
];

/** What each bundle brings that isn't there before it, by the bundle's folder, and what the phone's panels do. */
export function bundleScripts(metafile: esbuild.Metafile): Map<string, string[]> {
  const start = startScripts(metafile);
  const first = scriptsOf(metafile, 'src/main/firstCode.ts').filter((file) => !start.includes(file));
  const known = new Set([...start, ...first]);
  const panels = scriptsOf(metafile, 'src/host/browser/panels.ts').filter((file) => !start.includes(file));
  return new Map([
    ['phone', panels],
    ...CfgBundles.all.map((info): [string, string[]] => {
      if (CfgBundles.firstLoad.includes(info)) return [info.dirName, first];
      const own = scriptsOf(metafile, `src/main/bundles/${info.bundleName}.ts`);
      return [info.dirName, own.filter((file) => !known.has(file))];
    }),
  ]);
}
