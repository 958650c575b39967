// node tools/run.mjs tests/career/main.ts [short|videos|evening] [stars] [seed]
// Plays the game by a habit of real life up to so many stars. Tells on the way when the player has reached how many, and
// at the end how long nothing could be bought and what each source brought.
import { income } from '#content/tables/balance';
import type { Gain } from './Career';
import { habits } from './habits';
import { Regular } from './Regular';

const [habit = 'short', stars = '1000', seed = '1'] = process.argv.slice(2);
if (!habits[habit]) throw new Error(`Nobody plays like "${habit}". There are: ${Object.keys(habits)}`);
const last = Number(stars);
const thousandth = Array.from({ length: last / 1000 }, (_, i) => (i + 1) * 1000);
const marks = [300, ...thousandth].filter((mark) => mark < last).concat(last);

const tell = console.log;
console.log = () => {};

const thousands = (gold: number): string => `${Math.round(gold / 1000).toLocaleString('en')}K gold`;

/** What a source brought, and its biggest payment in minutes of what the restaurant earns. */
function sumUp(source: string, all: readonly Gain[]): string {
  const gains = all.filter((gain) => gain.source === source);
  const gold = gains.reduce((sum, gain) => sum + gain.gold, 0);
  const diamonds = gains.reduce((sum, gain) => sum + gain.diamonds, 0);
  const most = Math.max(...gains.map((gain) => gain.gold / income(gain.stars)));
  return `${source}: ${gains.length} times, ${thousands(gold)}, ${diamonds} diamonds, at most ${most.toFixed(1)} minutes`;
}

const player = new Regular(...habits[habit], Number(seed));
for (const mark of marks) {
  player.playTo(mark);
  const { minute, earned } = player.log.at(-1)!;
  tell(
    `${mark} stars on day ${player.day}, after ${minute.toFixed(0)} minutes; guests paid ${thousands(earned)}`,
  );
}

const longest = player.log.reduce((most, moment) => (moment.waited > most.waited ? moment : most));
tell(`longest time without a purchase: ${longest.waited.toFixed(0)} minutes, at ${longest.stars} stars`);
for (const source of new Set(player.gains.map((gain) => gain.source))) tell(sumUp(source, player.gains));
if (player.server.problems.length > 0) tell('problems:', player.server.problems);
process.exit();
