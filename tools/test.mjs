// npm test: installs what is missing, builds, checks formatting, lint and types, and runs every test.
import { installPackages, run } from './prepare.mjs';

installPackages();
const node = process.execPath;
run(node, ['node_modules/@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', '.']);
run(node, ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.json']);
run(node, ['node_modules/typescript/bin/tsc', '-p', 'tsconfig.browser.json']);
run(node, ['node_modules/vitest/vitest.mjs', 'run', ...process.argv.slice(2)]);
