// node tools/buildGame.mjs [folder]: builds all that the server hands to players.
import { importTypeScript, installPackages, root } from './prepare.mjs';

installPackages();
process.chdir(root);
const { build } = await importTypeScript('tools/build.ts');
await build(process.argv[2]);
