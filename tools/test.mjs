// npm test: installs what is missing, builds, checks formatting, lint and types, and runs every test.
import { importTypeScript, installPackages, root, run } from './prepare.mjs';

installPackages();
process.chdir(root);
const node = process.execPath;
run(node, ['node_modules/@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', '.']);
for (const part of ['tsconfig.json', 'tsconfig.browser.json', 'tests/browser/page']) {
  run(node, ['node_modules/typescript/bin/tsc', '-p', part]);
}
// Painting all pictures takes a while: once it is done, every test finds them in the build's cache.
run(node, ['tools/buildGame.mjs', '.cache/tests/game']);
// One installation of the browser, before the tests ask for it side by side.
const { findChromium } = await importTypeScript('tests/support/chromium.ts');
findChromium();
run(node, ['node_modules/vitest/vitest.mjs', 'run', ...process.argv.slice(2)]);
