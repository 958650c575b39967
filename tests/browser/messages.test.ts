// The message box, toasts and sounds in a real browser.
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { patience } from '#tests/support/chromium';
import { builtContent } from '#tests/support/content';
import { type OpenPage, openPage } from '#tests/support/page';

let page: OpenPage;
let tab: Page;

beforeAll(async () => {
  page = await openPage('tests/browser/page/messages.ts', 'ask', { content: await builtContent('browser') });
  tab = page.tab;
});
afterAll(() => page?.close());

/**
 * Cuts out the strip in which box and toast appear. Equal bytes mean that nothing at all is left
 * of them.
 */
const strip = () => tab.screenshot({ clip: { x: 60, y: 340, width: 600, height: 80 } });

it('asks the player, and keeps the answer', async () => {
  // The reference for both comparisons below, so it has to be taken before anything is shown.
  const empty = await strip();
  // Gives the middle of the buttons at once and not the answer, which the page adds to its list
  // later. The second spot is the cancel button.
  const spots = await tab.evaluate<[number, number][]>('ask({ content: "再试一次？", bShowCancel: true })');
  expect((await strip()).equals(empty)).toBe(false);
  await tab.mouse.click(...spots[1]!, { delay: 40 });
  await tab.waitForFunction('answers.length > 0');
  expect(await tab.evaluate('answers')).toEqual(['cancel']);
  // The box needs a moment to go, so the strip is compared again and again until it is empty.
  await vi.waitFor(async () => expect((await strip()).equals(empty)).toBe(true), patience);
});

it('shows a toast for a moment', async () => {
  const empty = await strip();
  await tab.evaluate('toast("茶好了")');
  expect((await strip()).equals(empty)).toBe(false);
  await vi.waitFor(async () => expect((await strip()).equals(empty)).toBe(true), patience);
});

it('is heard while music plays, and silent afterwards', async () => {
  // Silence at first, so that the sound measured below can only come from the music.
  expect(await tab.evaluate('loudness()')).toBe(0);
  await tab.evaluate('audio.playMusic("bgm/bgm_yard")');
  await tab.waitForFunction('loudness() > 0.01');
  await tab.evaluate('audio.pauseMusic()');
  // Waits for exact silence, so that the next sound heard is the effect and no rest of the music.
  await tab.waitForFunction('loudness() === 0');
  await tab.evaluate('audio.playEffect({ path: "room/bell" })');
  await tab.waitForFunction('loudness() > 0.01');
});
