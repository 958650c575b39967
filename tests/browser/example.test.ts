// The example window in a real browser, played with a mouse and a keyboard.
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Player, playExample } from '../example/story';
import { launchBrowser } from '../support/chromium';
import { builtContent } from '../support/content';
import { servePage } from '../support/page';

let page: Awaited<ReturnType<typeof servePage>>;
let browser: Browser;
let tab: Page;
const faults: string[] = [];

beforeAll(async () => {
  page = await servePage('tests/browser/page/example.ts', await builtContent('browser'));
  browser = await launchBrowser();
  tab = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  tab.on('pageerror', (error) => faults.push(error.message));
  await tab.goto(page.url);
  await tab.waitForFunction('globalThis.look');
});
afterAll(async () => {
  await browser?.close();
  page?.close();
});

const pass = (seconds: number): Promise<void> => tab.evaluate(`pass(${seconds})`);

it('can be played', async () => {
  const aFewFrames = () => pass(0.1);
  const player: Player = {
    look: () => tab.evaluate('look()'),
    wait: pass,
    tap: async ([x, y]) => {
      await tab.mouse.click(x, 1280 - y, { delay: 40 });
      await aFewFrames();
    },
    drag: async ([x, y], [toX, toY]) => {
      await tab.mouse.move(x, 1280 - y);
      await tab.mouse.down();
      await tab.mouse.move(toX, 1280 - toY, { steps: 12 });
      await tab.mouse.up();
      await aFewFrames();
    },
    write: async (text) => {
      await tab.keyboard.type(text);
      await aFewFrames();
    },
  };
  await playExample(player);
  expect(faults).toEqual([]);
}, 60_000);

it('shows its texts again after the graphics card was lost', async () => {
  const title = () => tab.screenshot({ clip: { x: 230, y: 70, width: 260, height: 70 } });
  const before = await title();
  await tab.evaluate('loseContext()');
  await pass(0.2);
  expect((await title()).equals(before)).toBe(true);
});
