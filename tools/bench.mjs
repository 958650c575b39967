// npm run bench: runs the benchmarks, one line each.
import { importTypeScript, installPackages } from './prepare.mjs';

installPackages();
await importTypeScript('tests/bench/main.ts');
