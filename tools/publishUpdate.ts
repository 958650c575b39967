// node tools/run.mjs tools/publishUpdate.ts 1.0.1: offers the built game as that version to games on a device.
import { readFileSync } from 'node:fs';
import { Functions } from '#cfw/Functions';
import { newestUpdate } from '#server/shell/updates';
import { publishUpdate } from './updates';

const version = process.argv[2] ?? '';
// A missing argument has become an empty text, which fails here as well.
if (!/^\d+\.\d+\.\d+$/.test(version)) throw new Error('Which version? It has three numbers, as in 1.0.1');
const updates = process.env.UPDATE_FOLDER || 'data/updates';
const built: string = JSON.parse(readFileSync('package.json', 'utf8')).version;
// The new version has to be above both the built one and the newest published one. With nothing
// published yet, the built version stands in for the second.
for (const known of [built, newestUpdate(updates) ?? built]) {
  // An equal version is refused too: only a result above 0 passes.
  if (Functions.compareVersion(version, known) > 0) continue;
  throw new Error(`There is a version ${known} already: players are offered higher ones only`);
}
publishUpdate('dist', updates, version);
console.log(`Players are offered version ${version} from their next start on.`);
console.log('They keep its files until a build with a higher version in package.json.');
