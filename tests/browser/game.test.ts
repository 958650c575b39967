// The built game in a real browser, from the page's first picture to the main scene.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { createServer, type RunningServer } from '#server/createServer';
import { launchBrowser } from '../support/chromium';
import { builtGame } from '../support/content';

const dataFolder = mkdtempSync(join(tmpdir(), 'game-'));
const size = { width: 720, height: 1280 };
let server: RunningServer;
let browser: Browser;
let tab: Page;
const faults: string[] = [];

beforeAll(async () => {
  server = await createServer({ port: 0, dataFolder, pageFolder: await builtGame(), log: () => {} });
  browser = await launchBrowser();
  tab = await browser.newPage({ viewport: size });
  tab.on('pageerror', (error) => faults.push(error.message));
  tab.on('console', (message) => {
    if (message.type() === 'error') faults.push(message.text());
  });
});
afterAll(async () => {
  await browser?.close();
  await server?.close();
  rmSync(dataFolder, { recursive: true });
});

/** Waits for something of the loading screen, whose component is `it`. */
const until = (expression: string) =>
  tab.waitForFunction(`(() => {
    const it = globalThis.persistRoot?.m_loading?.getByName('UILoading');
    return it && (${expression});
  })()`);

/** Kilobytes of script that have come over the wire. */
const scripts = (): Promise<number> =>
  tab.evaluate(`performance.getEntriesByType('resource')
    .filter(({ name }) => name.endsWith('.js'))
    .reduce((sum, { transferSize }) => sum + transferSize, 0) / 1024`);

it('is entered with one tap', async () => {
  await tab.goto(`http://127.0.0.1:${server.port}/`);
  const place = await until('it.nLoginBtns.active && it.nLoginBtns.worldPosition');
  expect(await scripts()).toBeLessThan(350);

  const { x, y } = (await place.jsonValue()) as { x: number; y: number };
  await tab.mouse.click(x, size.height - y, { delay: 40 });
  await until('!it.node.active');
  expect(faults).toEqual([]);
});
