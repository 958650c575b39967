/*
 * Opens a page in the browser, lets its own measure function do the timing there, and passes the
 * number on as the finding.
 */
import { openPage } from '#tests/support/page';
import type { Finding } from './finding';

export async function run(): Promise<Finding> {
  const page = await openPage('tests/browser/page/sprites.ts', 'measure', { width: 1500, height: 1300 });
  try {
    const value = await page.tab.evaluate<number>('measure()');
    return { value, tells: "times the bare renderer's script for 2,000 moving sprites; low is good" };
  } finally {
    await page.close();
  }
}
