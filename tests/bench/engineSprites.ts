import { openPage } from '../support/page';

/** 2,000 moving sprites: the engine's script time per frame against the bare renderer's. */
export async function run(): Promise<number> {
  const page = await openPage('tests/browser/page/sprites.ts', 'measure', { width: 1500, height: 1300 });
  try {
    return await page.tab.evaluate('measure()');
  } finally {
    await page.close();
  }
}
