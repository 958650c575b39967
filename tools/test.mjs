// npm test: installs what is missing, checks formatting, lint and types, builds the game, and runs every test.
import { importTypeScript, installPackages, run } from './prepare.mjs';

installPackages();
const node = process.execPath;
run(node, ['node_modules/@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', '.']);
run(node, ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.json']);
run(node, ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.browser.json']);
// The tests then find the pictures and sounds in the build's cache.
const { build } = await importTypeScript('tools/build.ts');
await build();
run(node, ['node_modules/vitest/vitest.mjs', 'run', ...process.argv.slice(2)]);
