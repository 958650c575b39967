// The example window in a real browser, played with a mouse and a keyboard.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { type Player, playExample } from '#tests/example/story';
import { patience } from '#tests/support/chromium';
import { builtContent } from '#tests/support/content';
import { type OpenPage, openPage } from '#tests/support/page';

let page: OpenPage;
let tab: Page;

beforeAll(async () => {
  page = await openPage('tests/browser/page/example.ts', 'look', { content: await builtContent('browser') });
  tab = page.tab;
});
// When openPage fails, page is still undefined; the question mark keeps a second error from
// covering the first.
afterAll(() => page?.close());

/**
 * The number is written into an expression that runs in the page, where pass is a global function.
 */
const pass = (seconds: number): Promise<void> => tab.evaluate(`pass(${seconds})`);

it('can be played', async () => {
  const aFewFrames = () => pass(0.1);
  const player: Player = {
    look: () => tab.evaluate('look()'),
    wait: pass,
    tap: async ([x, y]) => {
      // The story counts y from the bottom and the mouse from the top, so a tap at y 200 is a
      // click at 1080.
      await tab.mouse.click(x, 1280 - y, { delay: 40 });
      await aFewFrames();
    },
    drag: async ([x, y], [toX, toY]) => {
      await tab.mouse.move(x, 1280 - y);
      await tab.mouse.down();
      // Twelve moves on the way, so that the page sees a drag and not one jump.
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
  expect(page.faults).toEqual([]);
}, 60_000);

it('shows the same again after the graphics card was lost', async () => {
  const title = () => tab.screenshot({ clip: { x: 230, y: 70, width: 260, height: 70 } });
  const before = await title();
  await tab.evaluate('loseContext()');
  // Its pictures have to be fetched again.
  await vi.waitFor(
    async () => {
      // Each try lets the page run for 0.2 seconds first. A picture that differs makes expect
      // throw, and waitFor tries again until the bytes are equal.
      await pass(0.2);
      expect((await title()).equals(before)).toBe(true);
    },
    { timeout: patience / 4 },
  );
});
