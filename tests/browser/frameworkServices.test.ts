// The framework's services in a real browser against the real server; what they keep outlives the page.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { createServer, type RunningServer } from '#server/createServer';
import { publishUpdate } from '../../tools/updates';
import { buildGame, writeFile } from '../support/builds';
import { launchBrowser } from '../support/chromium';
import { bundleForPage, pageHtml } from '../support/page';

const folder = mkdtempSync(join(tmpdir(), 'services-'));
let server: RunningServer;
let browser: Browser;
let tab: Page;

beforeAll(async () => {
  const page = join(folder, 'dist');
  const updates = join(folder, 'updates');
  buildGame(page, '1.0.1', 'tea and cake');
  publishUpdate(page, updates, '1.0.1');
  buildGame(page, '1.0.0', 'tea');
  writeFile(page, 'index.html', pageHtml);
  writeFile(page, 'page.js', await bundleForPage('tests/browser/page/frameworkServices.ts'));
  const dataFolder = join(folder, 'data');
  server = await createServer({
    port: 0,
    dataFolder,
    pageFolder: page,
    updateFolder: updates,
    log: () => {},
  });
  browser = await launchBrowser();
  tab = await browser.newPage();
  tab.on('pageerror', (error) => console.error(error));
});
afterAll(async () => {
  await browser?.close();
  await server?.close();
  rmSync(folder, { recursive: true });
});

/** Runs an expression in the page, once the game is there. */
async function play(expression: string): Promise<any> {
  await tab.waitForFunction('globalThis.game');
  return tab.evaluate(expression);
}

it('works as in Node.js', async () => {
  await tab.goto(`http://127.0.0.1:${server.port}/`);
  expect(await play('game.get("server_list.json")')).toMatchObject([true, { server_list: {} }, 'own']);
  expect(await play('game.get("nothing.json")')).toEqual([false, -1, 'own']);
  expect(await play('game.logIn()')).toEqual(['200 ', 'closed 3001']);
});

it('keeps settings, and the files of an update', async () => {
  expect(await play('game.starts')).toBe(1);
  expect(await play('game.loadJson("shop", "menu")')).toEqual({ menu: 'tea' });
  const restarted = tab.waitForEvent('load');
  const { news } = await play('game.hotUpdate()');
  expect(news.at(-1)).toMatchObject({ finished: true });
  await restarted;
  expect(await play('game.starts')).toBe(2);
  expect(await play('game.loadJson("shop", "menu")')).toEqual({ menu: 'tea and cake' });
  expect(await play('game.loadPicture("sign/spriteFrame")')).toMatch(/^blob:/);
});
