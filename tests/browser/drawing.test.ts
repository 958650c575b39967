// What the engine draws, looked at in a real browser.
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { launchBrowser } from '../support/chromium';
import { servePage } from '../support/page';
import { drawings } from './page/drawings';

let page: Awaited<ReturnType<typeof servePage>>;
let browser: Browser;
let tab: Page;

beforeAll(async () => {
  page = await servePage('tests/browser/page/drawing.ts');
  browser = await launchBrowser();
  tab = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(page.url);
  await tab.waitForFunction('globalThis.check');
});
afterAll(async () => {
  await browser?.close();
  page?.close();
});

const check = (name: string): Promise<string[]> => tab.evaluate(`check(${JSON.stringify(name)})`);

it.each(Object.keys(drawings))('shows %s', async (name) => {
  expect(await check(name)).toEqual([]);
});

it('shows everything again after the graphics card was lost', async () => {
  await tab.evaluate('loseContext()');
  for (const name of Object.keys(drawings)) expect(await check(name)).toEqual([]);
});
