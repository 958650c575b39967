// node tools/run.mjs tests/support/look.ts gameres/bag prefabs/UIBag bag.png
//   [--player new|mid|full] [--language zh|zh_tw|en] [--height 1600] [--code "it.setInfo(gd.bag)"] [--wait 800] [--names]
// Opens a window of the game for a player against the server's rules, and takes a picture. The code may fill it first:
// `it` is the window, `gd` the data hub, `engine` the engine. With --names, labels without a text show their names.
import { parseArgs } from 'node:util';
import { builtContent } from './content';
import { openPage } from './page';

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    player: { type: 'string', default: 'mid' },
    language: { type: 'string', default: 'zh' },
    height: { type: 'string', default: '1280' },
    code: { type: 'string', default: '' },
    wait: { type: 'string', default: '800' },
    names: { type: 'boolean', default: false },
  },
});
const [bundle, path, file] = positionals;
if (!bundle || !path || !file) throw new Error('Which bundle, which prefab, and into which file?');

const content = await builtContent('look');
const page = await openPage('tests/browser/page/look.ts', 'show', { content, height: Number(values.height) });
const { tab, faults } = page;
try {
  tab.on('console', (message) => {
    const isOfUse = !message.text().startsWith('Failed to load resource');
    if (['error', 'warning'].includes(message.type()) && isOfUse) console.error(message.text());
  });
  // A bundle that consists of code alone has no list.
  tab.on('response', (response) => {
    if (!response.ok() && !response.url().endsWith('/manifest.json'))
      console.error('missing', response.url());
  });
  const wanted = JSON.stringify([bundle, path, values.language, values.player]).slice(1, -1);
  await tab.evaluate(`show(${wanted}).then(async (it) => { ${values.code} })`);
  if (values.names) await tab.evaluate('nameLabels()');
  // Windows pop in, lists are filled, and more pictures may be needed.
  await tab.waitForTimeout(Number(values.wait));
  await tab.evaluate('complete()');
  await tab.screenshot({ path: file });
  if (faults.length > 0) process.exitCode = 1;
} finally {
  await page.close();
}
