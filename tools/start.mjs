// npm start: installs what is missing, builds the game, and opens the game server.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { importTypeScript, installPackages, root, run } from './prepare.mjs';

const [major] = process.versions.node.split('.');
if (Number(major) < 20) {
  console.error(`Spruce Kitchen needs Node.js 20 or newer; this is ${process.version}.`);
  process.exit(1);
}

installPackages();
process.chdir(root);
// What can't work is told before the build, not after it.
const { checkSettings } = await importTypeScript('server/checkSettings.ts');
const problem = await checkSettings(process.env);
if (problem) {
  console.error(problem);
  process.exit(1);
}

const isFirst = !existsSync(join(root, 'dist', 'index.html'));
console.log(
  isFirst ? 'Building the game. The first time this takes about a minute …' : 'Building the game …',
);
// In a process of its own: painting takes memory that the server doesn't need.
run(process.execPath, ['tools/buildGame.mjs']);
await importTypeScript('server/main.ts');
