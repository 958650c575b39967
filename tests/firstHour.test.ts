// The first hour of a new player, who does what the tutorial and the board say.
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { builtContent } from './support/content';
import { Newcomer } from './support/newcomer';
import { enterMainScene, loadGame } from './support/newGame';
import type { Mishap, RulesGame } from './support/rulesGame';

beforeAll(async () => loadGame(await builtContent('firstHour')));
beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});

/**
 * The part of the main task id above 1010000: 1010036 becomes 36, the millstone. With no main task
 * it is far below zero, which playThrough counts as not done yet.
 */
const taskNumber = (): number => (gd.task.main.mainTaskId ?? 0) - 1010000;
const millstone = 36;

const purchases = [
  'C2s_unlock_facility',
  'C2s_Hire_Staff',
  'C2s_unlock_menu',
  'C2s_Map_Unlock_Block',
  'C2s_Plant_seed',
  'C2s_Staff_Level_Up',
  'C2s_Set_factory',
];

interface Road {
  /** Minutes of the game for the whole way, and for one task. */
  minutes: number;
  longest: number;
}

/** Plays until a main task is done. Says where it got stuck if that takes too long. */
async function playThrough(player: Newcomer, game: RulesGame, last: number): Promise<Road> {
  const minutes = (): number => game.server.env.now() / 60_000;
  const began = minutes();
  let longest = 0;
  // The outer loop goes from task to task, the inner one acts until the number changes, so a wait
  // belongs to one task alone. If the task is already past, nothing is played and both figures are
  // 0.
  while (taskNumber() <= last) {
    const [task, since] = [taskNumber(), minutes()];
    while (taskNumber() === task) {
      await player.act();
      const wait = minutes() - since;
      // Time is the server's, so a player who goes round in circles fails here with the last
      // twelve deeds, instead of running into the timeout of the test.
      if (wait > 8) throw new Error(`stuck at task ${task}:\n${player.deeds.slice(-12).join('\n')}`);
      longest = Math.max(longest, wait);
    }
  }
  return { minutes: minutes() - began, longest };
}

it('a new player is led from the story to the first wheat under the millstone, and never waits long', async () => {
  const game = enterMainScene('new');
  const player = new Newcomer(game);
  const { minutes, longest } = await playThrough(player, game, millstone);
  expect(player.deeds[0]).toMatch(/story$/);
  expect(minutes).toBeLessThan(30);
  expect(longest).toBeLessThan(5);
  expect(game.server.problems).toEqual([]);
}, 240_000);

/** Lessons that have to begin again at their purchase: the tables, and the mill. */
const again = [
  [0, 104],
  [1, 204],
  [14, 1601],
];

it.each<[Mishap, number[][]]>([
  ['lost', again],
  ['refused', again],
  ['unanswered', []],
])('gets on as well when the first purchase of each task is %s', async (mishap, repeated) => {
  const game = enterMainScene('new');
  const met = new Set<number>();
  game.mishap = (request) => {
    // Each task number is struck once, at its first purchase; undefined lets a request through, so
    // the second attempt succeeds.
    if (!purchases.includes(request) || met.has(taskNumber())) return undefined;
    met.add(taskNumber());
    return mishap;
  };
  // The spy only records: goTo still does its work, and its arguments are compared with the
  // expected pairs.
  const back = vi.spyOn(gd.guide, 'goTo');
  const { minutes, longest } = await playThrough(new Newcomer(game), game, millstone);
  expect(back.mock.calls).toEqual(repeated);
  // Without this the test would also pass if hardly any purchase had met a mishap.
  expect(met.size).toBeGreaterThan(20);
  expect(minutes).toBeLessThan(30);
  expect(longest).toBeLessThan(5);
});

it('finds the next step again after every reload, without the connection, on a slow phone, and with impatient fingers', async () => {
  let game = enterMainScene('new');
  for (let task = 1; task <= millstone; task++) {
    game.rate = task % 2 ? 5 : 15;
    const player = new Newcomer(game, true);
    // Five acts bring the player into the middle of the task before the line breaks. If they
    // already finish it, playThrough returns at once.
    for (let looks = 0; looks < 5; looks++) await player.act();
    game.breakLine();
    await playThrough(player, game, task);
    game.logOut();
    game = enterMainScene('new', game.account, task);
  }
  // Read after the last reload, so it is the progress that came back with the account.
  expect(taskNumber()).toBeGreaterThan(millstone);
}, 240_000);
