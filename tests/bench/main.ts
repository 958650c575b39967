import { run as engineSprites } from './engineSprites';
import { run as longList } from './longList';

/** Every benchmark gives a ratio against something known: its name, a blank, the ratio. */
const benchmarks: Record<string, () => Promise<number>> = {
  'engine-sprites': engineSprites,
  'long-list': longList,
};

for (const [name, run] of Object.entries(benchmarks)) console.log(`${name} ${(await run()).toFixed(2)}`);
