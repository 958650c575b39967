/*
 * Opens the page with the mini-games' built content and has it measure two games and a number of
 * bare sprites.
 */
import { builtContent } from '#tests/support/content';
import { openPage } from '#tests/support/page';
import type { Finding } from './finding';

export async function run(): Promise<Finding> {
  const page = await openPage('tests/browser/page/miniGames.ts', 'measure', {
    content: await builtContent('mini-games'),
  });
  try {
    const { fruit, board, sprites } =
      await page.tab.evaluate<Record<'fruit' | 'board' | 'sprites', { typical: number }>>('measure()');
    // Dividing by the sprites, timed in the same page, takes out much of the computer's own speed.
    const value = Math.max(fruit.typical, board.typical) / sprites.typical;
    const tells =
      'times the script of 100 bare sprites for merging fruit or cascades, whichever is heavier; low is good';
    return { value, tells };
  } finally {
    await page.close();
  }
}
