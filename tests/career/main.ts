// node tools/run.mjs tests/career/main.ts [stars]
// Plays the game from the first guest on, once for each kind of player, and tells after how many minutes each has so
// many stars, what the guests of the first one pay in a minute by then, and how long nothing could be bought.
import { Career, type Habits, type Moment } from './Career';

const players: [name: string, Habits][] = [
  ['main tasks', {}],
  ['claims all', { claims: true }],
  ['and exchanges', { claims: true, exchanges: true }],
];
const last = Number(process.argv[2] ?? 10_000);
const marks = [500, 1000, 2000, 2400, 3000, 4000, 5000, 6000, 7000, 8000, 9000, 10_000].filter(
  (stars) => stars <= last,
);

/** Gold in a minute, over the last half hour. */
function incomeAt(log: readonly Moment[], { minute, earned }: Moment): number {
  const before = log[Math.max(0, minute - 31)]!;
  return Math.round((earned - before.earned) / (minute - before.minute));
}

const { log } = console;
console.log = () => {};
const careers = players.map(([name, habits]) => {
  const career = new Career(habits);
  career.playTo(last);
  return { name, moments: career.log };
});
console.log = log;

const line = (...cells: (string | number)[]) => log(cells.map((cell) => String(cell).padStart(14)).join(''));
line('stars', ...careers.map(({ name }) => name), 'gold a minute');
for (const stars of marks) {
  const reached = careers.map(
    ({ moments }) => moments.find((moment) => moment.stars >= stars) ?? moments.at(-1)!,
  );
  line(stars, ...reached.map(({ minute }) => minute), incomeAt(careers[0]!.moments, reached[0]!));
}
line(
  'longest wait',
  ...careers.map(({ moments }) => Math.max(...moments.map(({ waited }) => waited)).toFixed(0)),
);
process.exit();
