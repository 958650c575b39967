/*
 * Opens the page with built content, lets it fill the restaurant, and then compares its script
 * time with that of bare sprites.
 */
import { builtContent } from '#tests/support/content';
import { openPage } from '#tests/support/page';
import type { Finding } from './finding';

export async function run(): Promise<Finding> {
  const page = await openPage('tests/browser/page/rushHour.ts', 'measure', {
    content: await builtContent('rush-hour'),
  });
  try {
    // Has to be finished first, since the measuring is meant for a full restaurant.
    await page.tab.evaluate('fill()');
    const { restaurant, sprites } = await page.tab.evaluate<{ restaurant: number; sprites: number }>(
      'measure()',
    );
    const tells = 'times the script of as many bare sprites as a full restaurant has people; low is good';
    return { value: restaurant / sprites, tells };
  } finally {
    await page.close();
  }
}
