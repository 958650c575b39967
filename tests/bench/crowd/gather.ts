// node tools/run.mjs tests/bench/crowd/gather.ts kind port: says when a crowd is complete, and keeps it there.
import { crowds } from './crowds';

const [kind, port] = process.argv.slice(2);
await crowds[kind!]!.gather(Number(port));
console.log('complete');
