// The phone's panels in a real browser, around a game that only asks for them, with the real server behind.
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { RunningServer } from '#server/createServer';
import { writeFile } from '#tests/support/builds';
import { launchBrowser, openTab } from '#tests/support/chromium';
import { Client } from '#tests/support/client';
import { builtContent } from '#tests/support/content';
import { bundleForPage, pageHtml } from '#tests/support/page';
import { startServer } from '#tests/support/server';

let server: RunningServer;
let browser: Browser;
let tab: Page;
let player: Client;

beforeAll(async () => {
  // The folder gets its page before the server starts to hand it out.
  const pageFolder = await builtContent('host');
  writeFile(pageFolder, 'index.html', pageHtml);
  writeFile(pageFolder, 'page.js', await bundleForPage('tests/browser/page/host.ts'));
  server = await startServer({ pageFolder });
  // Needs the running server, and has to come before goto, because the page's address carries the
  // client's pair. Page and client thus appear with the same pair, and the client can report what
  // the page did.
  player = await Client.play(server.port, 'viewer');
  browser = await launchBrowser();
  tab = await openTab(browser);
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(`http://127.0.0.1:${server.port}/?tester&${new URLSearchParams({ ...player.pair })}`);
  // On a busy machine a click would miss what still moves in.
  await tab.addStyleTag({ content: '.phone * { animation: none !important; }' });
});
afterAll(async () => {
  await browser?.close();
  // Leaves while the server still runs.
  await player?.leave();
  await server?.close();
});

/** Runs an expression in the page, once the game is there. */
async function play(expression: string): Promise<any> {
  await tab.waitForFunction('globalThis.game');
  return tab.evaluate(expression);
}

/**
 * Gives back the promise of the result, which settles only when the panel is done with.
 */
const watch = () => play('game.watch("Polular_Max_Ad")');

it('a video pays when it is watched to its end', async () => {
  // Not awaited yet: the result comes after the click below, and waiting for it here would never
  // end.
  const early = watch();
  // At once: the button goes when the video is over, and a busy machine needs long to draw it.
  await tab.locator('.video .close').dispatchEvent('click');
  expect(await early).toMatchObject([4, {}]);

  const watched = watch();
  // Playwright's click waits until the button is there and can be pressed, so no pause is needed.
  await tab.click('.video .go');
  const [result, { transId }] = await watched;
  expect(result).toBe(3);
  // The page made this id, and the client hands it to the server. A result of 0 therefore joins
  // both halves: the panel's video is one that the server accepts.
  const report = { scene_name: 'Polular_Max_Ad', trans_id: transId };
  expect((await player.ask('C2s_Video_ad_report', report)).result).toBe(0);
  // count looks once and does not wait, so the panel must already be gone when the result is
  // given.
  expect(await tab.locator('.video').count()).toBe(0);
});

it('the store takes the player’s cards, and no empty ones', async () => {
  // One order serves both attempts: the declined card must leave it open, so that the second card
  // can still pay for it.
  const { out_trade_no } = await player.ask('C2s_purchase_order', { mall_id: 3002 });
  const buy = () => play(`game.buy("store_3002", "${out_trade_no}")`);
  const declined = buy();
  // Picks the second card. The later selector means a button that follows a mark among the same
  // parent's children, which closes the refusal.
  await tab.click('.choice:nth-child(2)');
  await tab.click('.shop .go');
  await tab.click('.mark ~ .go');
  expect(await declined).toMatchObject({ extendCode: 3 });

  const paid = buy();
  // The price is read while the purchase is still open, since the panel goes away with the
  // payment.
  expect(await tab.locator('.shop .price').textContent()).toBe('$1.99');
  await tab.click('.shop .go');
  // The token only exists once the panel has taken the card; the server then has to accept it
  // together with the order's number.
  const { purchaseToken } = (await paid).data;
  const report = { mall_id: 3002, out_trade_no, purchaseToken };
  expect((await player.ask('C2s_google_pay_back', report)).result).toBe(0);
  expect(await tab.locator('.shop').count()).toBe(0);
});

it('testers take away videos, read what is reported, and choose another channel', async () => {
  // Kept for the last line, where another way of signing in has to lead to the same id.
  const googleId = (await play('game.signIn(4)')).openid;
  await play('game.platform.track.customTrackEvent({ eventName: "log_in" })');
  await tab.click('.tab button');
  await tab.locator('.tools input').first().uncheck();
  expect(await tab.locator('.log p').first().textContent()).toContain('log_in');
  await tab.click('.tools .close');
  // No click follows, unlike in the first test: with the box unticked, the answer 1 has to come
  // without any panel.
  expect(await watch()).toMatchObject([1, {}]);

  await tab.click('.tab button');
  await tab.selectOption('.tools select', 'taptap_zorp');
  // Also content when the address has already changed, so unlike a wait for an event it may start
  // after the choice. The play below then waits for the new page's game.
  await tab.waitForURL(/channel=taptap_zorp/);
  expect(await play('game.platform.isHaveLoginType()')).toBe(false);
  expect(await play('game.signIn(3)')).toMatchObject({ openid: googleId, taptap_id: googleId });
});
