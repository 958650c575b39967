/*
 * Runs the benchmarks one after another and prints a line for each, with its name, its value to
 * two decimals and what the value tells.
 */
import { crowds } from './crowd/crowds';
import { run as waiting } from './crowd/waiting';
import { run as engineSprites } from './engineSprites';
import type { Finding } from './finding';
import { run as firstVisit } from './firstVisit';
import { run as longList } from './longList';
import { run as memory } from './memory';
import { run as miniGames } from './miniGames';
import { run as routes } from './routes';
import { run as rushHour } from './rushHour';
import { run as simulationSpeed } from './simulationSpeed';

/**
 * Each crowd gets a benchmark of its own, such as waiting-guessers.
 */
const benchmarks: Record<string, () => Promise<Finding>> = {
  'engine-sprites': engineSprites,
  'first-visit': firstVisit,
  'long-list': longList,
  memory,
  'mini-games': miniGames,
  routes,
  'rush-hour': rushHour,
  'simulation-speed': simulationSpeed,
  ...Object.fromEntries(Object.keys(crowds).map((kind) => [`waiting-${kind}`, () => waiting(kind)])),
};

// Each is awaited before the next begins, so they don't slow each other down.
for (const [name, run] of Object.entries(benchmarks)) {
  const { value, tells } = await run();
  console.log(`${name} ${value.toFixed(2)} ${tells}`);
}
