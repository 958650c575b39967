// Writing on a phone, whose keyboard puts words together before it gives them, and opens only during a touch.
import type { CDPSession, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { ExampleState } from '#tests/example/state';
import { builtContent } from '#tests/support/content';
import { type OpenPage, openPage } from '#tests/support/page';

let page: OpenPage;
let tab: Page;
let phone: CDPSession;

beforeAll(async () => {
  page = await openPage('tests/browser/page/example.ts', 'look', { content: await builtContent('browser') });
  tab = page.tab;
  // Composing and raw touches are sent over the browser's debugging protocol, as Playwright's
  // keyboard gives only finished text.
  phone = await tab.context().newCDPSession(tab);
  await phone.send('Emulation.setTouchEmulationEnabled', { enabled: true });
});
afterAll(() => page?.close());

const look = (): Promise<ExampleState> => tab.evaluate('look()');
const pass = (seconds: number): Promise<void> => tab.evaluate(`pass(${seconds})`);

async function touch(spot: 'letterTab' | 'editBox' | 'send'): Promise<void> {
  // Asks for the spot anew each time, since the window may have moved or changed. Its y counts
  // from the bottom, the touch from the top.
  const [x, y] = (await look()).spots[spot];
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y: 1280 - y }] });
  // The list names the fingers still on the glass, so it is empty when the only one is lifted.
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await pass(0.1);
}

/** The word that the keyboard puts together. */
async function compose(text: string): Promise<void> {
  // Puts the cursor behind the last letter and leaves the word unfinished: nothing here ever
  // commits it.
  await phone.send('Input.imeSetComposition', {
    text,
    selectionStart: text.length,
    selectionEnd: text.length,
  });
  await pass(0.1);
}

const written = (): Promise<string> => tab.evaluate(`document.querySelector('input').value`);

it('the keyboard opens during the touch, and what is written counts before it is complete', async () => {
  // Notes who has the focus at the very moment the finger is lifted. Looking only after the touch
  // would not tell whether the focus came in time.
  await tab.evaluate(`addEventListener('pointerup', () => {
    globalThis.focused = document.activeElement.tagName;
  })`);
  await touch('letterTab');
  // BODY means that no field has the focus, so the first touch must not open the keyboard.
  expect(await tab.evaluate('focused')).toBe('BODY');
  await touch('editBox');
  expect(await tab.evaluate('[focused, document.activeElement.tagName]')).toEqual(['INPUT', 'INPUT']);

  // Eleven characters are composed. The field keeps all of them, while the letter shows only the
  // first eight.
  await compose('云杉镇的老朋友们都来了');
  expect([(await look()).letter, await written()]).toEqual([
    expect.stringContaining('>云杉镇的老朋友们<'),
    '云杉镇的老朋友们都来了',
  ]);
  await touch('send');
  expect(await look()).toMatchObject({ page: 0, letter: expect.stringContaining('>云杉镇的老朋友们<') });
  expect(await tab.evaluate('document.activeElement.tagName')).toBe('BODY');
  await touch('letterTab');
  await touch('editBox');
  // The field starts again from the letter's eight characters, not from the eleven that were typed
  // before.
  expect(await written()).toBe('云杉镇的老朋友们');
  expect(page.faults).toEqual([]);
});
