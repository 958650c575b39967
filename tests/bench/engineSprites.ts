import { launchBrowser } from '../support/chromium';
import { servePage } from '../support/page';

/** 2,000 moving sprites: the engine's script time per frame against the bare renderer's. */
export async function run(): Promise<number> {
  const page = await servePage('tests/browser/page/sprites.ts');
  const browser = await launchBrowser();
  try {
    const tab = await browser.newPage({ viewport: { width: 1500, height: 1300 } });
    tab.on('pageerror', (error) => console.error(error));
    await tab.goto(page.url);
    await tab.waitForFunction(() => 'measure' in globalThis);
    return await tab.evaluate(() => (globalThis as unknown as { measure(): Promise<number> }).measure());
  } finally {
    await browser.close();
    page.close();
  }
}
