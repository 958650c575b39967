// node tools/run.mjs protocol/generate.ts: brings the generated files up to date with game.proto.
import { readFileSync, writeFileSync } from 'node:fs';
import { generatedFiles } from './generatedFiles';

const files = generatedFiles(readFileSync('protocol/game.proto', 'utf8'));
for (const [name, text] of Object.entries(files)) writeFileSync(`protocol/${name}`, text);
