import type { RankedGame } from '#server/rules/ranks';
import { gameId } from './game';

// What a game can bring in so many seconds, by its own rules. The server sees no moves: whoever reports more has not
// played.

/** A fruit every second at most; fully merged, none brings in more than six points. */
const pointsPerFruit = 6;

const fruitLimit = (seconds: number): number => pointsPerFruit * (seconds + 2);

/** What a high piece has scored on its way up: its own points, and those of the three that it was made of. */
const climbs = [32, 160, 608, 2080];
const cells = 63;
const step = 4;
/** Twice what quick hands with a lucky board reach. */
const boardPointsPerSecond = 100;
const firstCascades = 500;

/** The high pieces of match-3, which must have been made with the points that are reported. */
export function isBoardReachable(pieces: readonly number[], score: number, seconds: number): boolean {
  if (pieces.length !== climbs.length || !pieces.every(isCount)) return false;
  // The highest vanish in lines, and are counted all the same.
  const onBoard = pieces.slice(0, -1).reduce((sum, count) => sum + count, 0);
  const least = pieces.reduce((sum, count, kind) => sum + count * climbs[kind]!, 0);
  const most = firstCascades + boardPointsPerSecond * seconds;
  const isWhole = isCount(score) && score % step === 0;
  const isInTime = Math.max(least, countedScore('match3', score)) <= most;
  return onBoard <= cells && isWhole && score >= least && isInTime;
}

/** The clock of the tiles begins at 200 seconds, and some tiles add to it. */
const longestTileGame = 600;
const longestCombo = 49;
const triplesPerSecond = 1.5;
/** Before the clock has moved. */
const firstTriples = 5;
/** Stars count three times; so much more than plain tiles do they bring in altogether. */
const starsShare = 1.5;

/** Tiles, when each triple continues the combo. */
function tileLimit(seconds: number): number {
  const triples = firstTriples + Math.ceil(triplesPerSecond * Math.min(seconds, longestTileGame));
  let points = 0;
  for (let triple = 0; triple < triples; triple += 1) {
    const combo = Math.min(triple, longestCombo);
    points += 3 * (1 + combo + Math.round(combo / 3));
  }
  return Math.floor(starsShare * points);
}

export function isScoreReachable(kind: number, score: number, seconds: number): boolean {
  if (!isCount(score)) return false;
  return kind === gameId.fruit
    ? countedScore('merge2', score) <= fruitLimit(seconds)
    : score % 3 === 0 && countedScore('link4', score) <= tileLimit(seconds);
}

/** More than anybody reaches. What is reported beyond it doesn't count. */
const mostPoints: Record<RankedGame, number> = {
  merge2: 20_000,
  match3: 200_000,
  link4: tileLimit(longestTileGame),
};

export const countedScore = (game: RankedGame, score: number): number => Math.min(score, mostPoints[game]);

const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && (value as number) >= 0;
