import { run as engineSprites } from './engineSprites';
import { run as longList } from './longList';
import { run as miniGames } from './miniGames';
import { run as routes } from './routes';
import { run as rushHour } from './rushHour';
import { run as simulationSpeed } from './simulationSpeed';

/** Every benchmark gives a ratio against something known: its name, a blank, the ratio. */
const benchmarks: Record<string, () => Promise<number>> = {
  'engine-sprites': engineSprites,
  'long-list': longList,
  'mini-games': miniGames,
  routes,
  'rush-hour': rushHour,
  'simulation-speed': simulationSpeed,
};

for (const [name, run] of Object.entries(benchmarks)) console.log(`${name} ${(await run()).toFixed(2)}`);
