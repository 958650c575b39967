// node tools/run.mjs content/fonts/writeMeasures.ts: writes the letters' widths for the engine after a change of the font.
import { writeFileSync } from 'node:fs';
import { measureFont } from '#content/build/fonts';

writeFileSync('src/engine/text/metrics.gen.json', `${JSON.stringify(measureFont(), null, 1)}\n`);
