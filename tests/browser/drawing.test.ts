// What the engine draws, looked at in a real browser.
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type OpenPage, openPage } from '#tests/support/page';
import { drawings } from './page/drawings';

let page: OpenPage;

beforeAll(async () => {
  page = await openPage('tests/browser/page/drawing.ts', 'check');
});
// The page is undefined if it failed to open.
afterAll(() => page?.close());

/**
 * The name is written as a JSON string so that quotes in it can't break the script. An empty list
 * means that nothing was found wrong.
 */
const check = (name: string): Promise<string[]> => page.tab.evaluate(`check(${JSON.stringify(name)})`);

it.each(Object.keys(drawings))('shows %s', async (name) => {
  expect(await check(name)).toEqual([]);
});

// Uses a page of its own and closes it even when a drawing fails.
it('shows everything with WebGL 1, and where pages can’t read what they have drawn', async () => {
  const { tab, close } = await openPage('tests/browser/page/poorDrawing.ts', 'check');
  try {
    for (const name of Object.keys(drawings)) {
      expect(await tab.evaluate(`check(${JSON.stringify(name)})`), name).toEqual([]);
    }
  } finally {
    await close();
  }
});

it('shows everything again after the graphics card was lost', async () => {
  await page.tab.evaluate('loseContext()');
  for (const name of Object.keys(drawings)) expect(await check(name)).toEqual([]);
});

it('shows a picture whose file did not come at first', async () => {
  // Has to be the name of a drawing that the page knows.
  const name = 'pictures that come from a file finer than the screen';
  const [without, late] = await page.tab.evaluate<string[][]>(`checkLate(${JSON.stringify(name)})`);
  // Without its file the picture must look wrong, or the second result would prove nothing.
  expect(without).not.toEqual([]);
  expect(late).toEqual([]);
});

it('leaves room on the line for what is to be seen', async () => {
  // Of six files, the last three are asked for, newest first, and then the window; a, b and c
  // don't come before it.
  const asked = await page.tab.evaluate<string[]>(`askedFor(['a', 'b', 'c', 'd', 'e', 'f'], 'window')`);
  expect(asked).toEqual(['f', 'e', 'd', 'window']);
});
