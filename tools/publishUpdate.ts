// node tools/run.mjs tools/publishUpdate.ts 1.0.1: offers the built game as that version to games on a device.
import { publishUpdate } from './updates';

const version = process.argv[2] ?? '';
if (!/^\d+\.\d+\.\d+$/.test(version)) throw new Error('Which version? It has three numbers, as in 1.0.1');
publishUpdate('dist', process.env.UPDATE_FOLDER || 'data/updates', version);
