import { builtContent } from '../support/content';
import { openPage } from '../support/page';

/** Script time for a frame of a full restaurant's rush hour, against that of as many bare sprites as it has people. */
export async function run(): Promise<number> {
  const page = await openPage('tests/browser/page/rushHour.ts', 'measure', {
    content: await builtContent('rush-hour'),
  });
  try {
    await page.tab.evaluate('fill()');
    const { restaurant, sprites } = await page.tab.evaluate<{ restaurant: number; sprites: number }>(
      'measure()',
    );
    return restaurant / sprites;
  } finally {
    await page.close();
  }
}
