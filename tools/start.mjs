// npm start: installs what is missing, builds the game, and opens the game server.
import { importTypeScript, installPackages, root } from './prepare.mjs';

installPackages();
process.chdir(root);
const { build } = await importTypeScript('tools/build.ts');
await build();
await importTypeScript('server/main.ts');
