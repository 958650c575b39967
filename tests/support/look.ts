// node tools/run.mjs tests/support/look.ts gameres/bag prefabs/UIBag bag.png [height] [code] [language]
// Draws a prefab of the game into a picture. The code may fill it first: "it.lab_title.text = 'Bag'".
import { builtContent } from './content';
import { openPage } from './page';

const [bundle, path, file, height = '1280', code = '', language = 'zh'] = process.argv.slice(2);
if (!bundle || !path || !file) throw new Error('Which bundle, which prefab, and into which file?');

const content = await builtContent('look');
const page = await openPage('tests/browser/page/look.ts', 'show', { content, height: Number(height) });
const { tab } = page;
try {
  tab.on('console', (message) => {
    const isOfUse =
      ['error', 'warning'].includes(message.type()) && !message.text().startsWith('Failed to load');
    if (isOfUse) console.error(message.text());
  });
  await tab.evaluate(
    `show(${JSON.stringify([bundle, path, language]).slice(1, -1)}).then((it) => { ${code} })`,
  );
  // Pictures are on their way, and windows pop in.
  await tab.waitForTimeout(800);
  await tab.screenshot({ path: file });
} finally {
  await page.close();
}
