// The framework's services in a real browser against the real server; what they keep outlives the page.
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { RunningServer } from '#server/createServer';
import { serveUpdate, writeFile } from '#tests/support/builds';
import { launchBrowser, openTab } from '#tests/support/chromium';
import { bundleForPage, pageHtml } from '#tests/support/page';

let server: RunningServer;
let browser: Browser;
let tab: Page;

beforeAll(async () => {
  server = await serveUpdate();
  const { pageFolder } = server.options;
  writeFile(pageFolder, 'index.html', pageHtml);
  writeFile(pageFolder, 'page.js', await bundleForPage('tests/browser/page/frameworkServices.ts'));
  browser = await launchBrowser();
  tab = await openTab(browser);
  tab.on('pageerror', (error) => console.error(error));
});
afterAll(async () => {
  // When beforeAll stops halfway, one of these may be undefined; what was started is still closed.
  await browser?.close();
  await server?.close();
});

/** Runs an expression in the page, once the game is there. */
async function play(expression: string): Promise<any> {
  // A restart loads the page anew and takes game away with it, so each call waits until it is
  // there again.
  await tab.waitForFunction('globalThis.game');
  return tab.evaluate(expression);
}

it('works as in Node.js', async () => {
  await tab.goto(`http://127.0.0.1:${server.port}/`);
  expect(await play('game.get("server_list.json")')).toMatchObject([true, { server_list: {} }, 'own']);
  expect(await play('game.get("nothing.json")')).toEqual([false, -1, 'own']);
  expect(await play('game.logIn()')).toEqual(['200 ', 'closed 3001']);
});

// Goes on in the page that the test before has opened, so it can't run alone.
it('keeps settings, and the files of an update', async () => {
  expect(await play('game.starts')).toBe(1);
  expect(await play('game.loadJson("shop", "menu")')).toEqual({ menu: 'tea' });
  // Listens before the update begins; afterwards the page might already have loaded again, and the
  // event would be missed.
  const restarted = tab.waitForEvent('load');
  const { news } = await play('game.hotUpdate()');
  expect(news.at(-1)).toMatchObject({ finished: true });
  await restarted;
  // The count went from 1 to 2 across the reload, so it is kept somewhere that outlives the page's
  // scripts.
  expect(await play('game.starts')).toBe(2);
  expect(await play('game.loadJson("shop", "menu")')).toEqual({ menu: 'tea and cake' });
  // A blob address stands for bytes that the page itself holds, not for a file in the server's
  // page folder.
  expect(await play('game.loadPicture("sign/spriteFrame")')).toMatch(/^blob:/);
});
