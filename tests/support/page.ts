import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { build } from 'esbuild';

/** The page around a script `page.js`. */
export const pageHtml = '<!doctype html><body style="margin:0"><script type="module" src="page.js"></script>';

/** A TypeScript file with all it needs, as one script for the browser. */
export async function bundleForPage(entry: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [entry],
    bundle: true,
    write: false,
    format: 'esm',
    target: 'es2022',
    minify: true,
    keepNames: true,
    logLevel: 'warning',
  });
  return outputFiles[0]!.text;
}

/** What browsers want to be told about the files of a built game. */
const types: Record<string, string> = {
  '.css': 'text/css',
  '.js': 'text/javascript',
  '.json': 'application/json',
};

/** Serves a TypeScript file as a page of its own, with the game's built content beside it if it needs that. */
export async function servePage(
  entry: string,
  contentFolder?: string,
): Promise<{ url: string; close: () => void }> {
  const script = await bundleForPage(entry);
  const fonts = contentFolder ? '<link rel="stylesheet" href="fonts/fonts.css">' : '';
  const server = createServer((request, response) => {
    const path = (request.url ?? '/').replace(/\?.*/, '');
    const file = contentFolder && path !== '/' && join(contentFolder, path);
    response.setHeader('content-type', types[extname(path)] ?? 'text/html; charset=utf-8');
    if (path === '/page.js') response.end(script);
    else if (path === '/') response.end(pageHtml + fonts);
    else if (file && existsSync(file)) response.end(readFileSync(file));
    else response.writeHead(404).end();
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}/`, close: () => server.close() };
}
