// node tools/run.mjs path/to/tool.ts [arguments]: runs a TypeScript tool of this project.
import { importTypeScript, installPackages } from './prepare.mjs';

installPackages();
const [entry, ...rest] = process.argv.slice(2);
process.argv = [process.argv[0], entry, ...rest];
await importTypeScript(entry);
