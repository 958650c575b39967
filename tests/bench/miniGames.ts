import { builtContent } from '../support/content';
import { openPage } from '../support/page';

/** Script time for a frame of the heavier mini-game, merging fruit in a full box or cascades, against 100 bare sprites. */
export async function run(): Promise<number> {
  const page = await openPage('tests/browser/page/miniGames.ts', 'measure', {
    content: await builtContent('mini-games'),
  });
  try {
    const { fruit, board, sprites } =
      await page.tab.evaluate<Record<'fruit' | 'board' | 'sprites', { typical: number }>>('measure()');
    return Math.max(fruit.typical, board.typical) / sprites.typical;
  } finally {
    await page.close();
  }
}
