import type { CDPSession, Page } from 'playwright-core';
import { launchBrowser, openTab } from '#tests/support/chromium';
import { builtGame } from '#tests/support/content';
import { enterGame, tapNode } from '#tests/support/finger';
import { bundleForPage } from '#tests/support/page';
import { startServer } from '#tests/support/server';
import type { Finding } from './finding';

/** Milliseconds without a touch before it is counted. */
const quiet = 10_000;

/** Megabytes on the graphics card and in the page: textures, pixels, sounds and script. */
async function count(tab: Page, devtools: CDPSession): Promise<number> {
  await tab.waitForTimeout(quiet);
  await devtools.send('HeapProfiler.collectGarbage');
  // Chromium tells more than its protocol's description.
  const script = (await devtools.send('Runtime.getHeapUsage')) as unknown as Record<string, number>;
  const { usedSize = 0, embedderHeapUsedSize = 0, backingStorageSize = 0 } = script;
  const shown = await tab.evaluate<number>('bytesOnCard() + bytesOfSounds()');
  return (shown + usedSize + embedderHeapUsedSize + backingStorageSize) / 1e6;
}

/** A player who has everything, on a canvas 720 pixels wide. */
export async function run(): Promise<Finding> {
  const server = await startServer({ pageFolder: await builtGame(), profile: 'full' });
  const browser = await launchBrowser();
  try {
    const tab = await openTab(browser);
    await tab.addInitScript(await bundleForPage('tests/browser/page/countMemory.ts'));
    const devtools = await tab.context().newCDPSession(tab);
    await tab.goto(`http://127.0.0.1:${server.port}/`);
    await enterGame(tab);
    const restaurant = await count(tab, devtools);
    await tapNode(tab, 'btn_QuickMove');
    await tapNode(tab, 'place0');
    const farm = await count(tab, devtools);
    const tells = `megabytes on the graphics card and in the page on the farm, ${restaurant.toFixed(2)} in the restaurant; low is good`;
    return { value: farm, tells };
  } finally {
    await browser.close();
    await server.close();
  }
}
