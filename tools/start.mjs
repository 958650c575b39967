// npm start: installs what is missing, builds the game, and opens the game server.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { importTypeScript, installPackages, root } from './prepare.mjs';

installPackages();
process.chdir(root);
if (existsSync(join(root, 'tools/build.ts'))) {
  const { build } = await importTypeScript('tools/build.ts');
  await build();
}
await importTypeScript('server/main.ts');
