import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import { StaticFiles } from '#server/shell/staticFiles';
import { launchBrowser, openTab } from './chromium';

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

/** Serves a TypeScript file as a page of its own, with the game's built content beside it if it needs that. */
async function servePage(entry: string, content?: string): Promise<{ url: string; close: () => void }> {
  const script = await bundleForPage(entry);
  const fonts = content ? '<link rel="stylesheet" href="fonts/fonts.css">' : '';
  const files = content ? new StaticFiles(content) : undefined;
  const server = createServer(async (request, response) => {
    const path = (request.url ?? '/').replace(/\?.*/, '');
    if (path === '/page.js') response.setHeader('content-type', 'text/javascript').end(script);
    else if (path === '/')
      response.setHeader('content-type', 'text/html; charset=utf-8').end(pageHtml + fonts);
    else if (!(await files?.serve(request, response, path))) response.writeHead(404).end();
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}/`, close: () => server.close() };
}

export interface OpenPage {
  tab: Page;
  /** Errors that nobody in the page has caught. */
  faults: string[];
  close(): Promise<void>;
}

/** Opens a TypeScript file in a browser of its own, and waits until it has made the global `ready`. */
export async function openPage(
  entry: string,
  ready: string,
  { content, width = 720, height = 1280 }: { content?: string; width?: number; height?: number } = {},
): Promise<OpenPage> {
  const page = await servePage(entry, content);
  const browser = await launchBrowser();
  const tab = await openTab(browser, width, height);
  const faults: string[] = [];
  tab.on('pageerror', (error) => {
    console.error(error);
    faults.push(error.message);
  });
  await tab.goto(page.url);
  await tab.waitForFunction(`globalThis.${ready}`);
  return {
    tab,
    faults,
    async close() {
      await browser.close();
      page.close();
    },
  };
}
