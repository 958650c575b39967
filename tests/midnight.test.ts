// Midnight comes while a window is open.
import { setTimeout } from 'node:timers/promises';
import { beforeAll, expect, it, vi } from 'vitest';
import type { WindowRecord } from '#cfw/windowRecord';
import { clock, ManualClock } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { windows } from '#game/interface/windows';
import { GlobalMgr } from '#globals/GlobalMgr';
import { builtContent } from './support/content';
import { enterMainScene, loadGame } from './support/newGame';
import type { RulesGame } from './support/rulesGame';

/**
 * Set by lateInTheEvening(), which each test calls first; run() drives this game and fails before
 * that.
 */
let game: RulesGame;

beforeAll(async () => loadGame(await builtContent('midnight')));

/**
 * One turn is a fifth of a second, so run(4) makes 20 turns and run(0.2) a single one. Waiting for
 * settled() before each turn lets asynchronous work go on between the steps.
 */
async function run(seconds: number): Promise<void> {
  for (let tenths = seconds * 5; tenths > 0; tenths--) {
    await settled();
    game.run(0.2);
  }
}

/** A quarter of a minute before midnight, on the player's fifth day of business. */
async function lateInTheEvening(): Promise<void> {
  vi.spyOn(console, 'log').mockReturnValue();
  GlobalMgr.localVersion = '1.0.0';
  game = enterMainScene('mid');
  await run(4);
  gd.room.records.todayAccountData!.days = 5;
  // 23:59:25 on the fourth of March (months count from 0), and the 20 seconds below leave 15 until
  // midnight.
  clock.use(new ManualClock(new Date(2026, 2, 4, 23, 59, 25).getTime()));
  await run(20);
}

/** Files take their time, and midnight mustn't come meanwhile. */
async function opened(window: WindowRecord): Promise<void> {
  while (!NodeMgr.instance.firstMutex.isShowing(window)) {
    // Each turn costs 20 ms of real time but only 0.2 s of the game's, so the 15 seconds left
    // allow about 75 turns for loading.
    await setTimeout(20);
    await run(0.2);
  }
}

it('the sign-in shows the new day, and doesn’t come back once it is closed', async () => {
  await lateInTheEvening();
  const { firstMutex } = NodeMgr.instance;
  firstMutex.showSevenSign();
  await opened(windows.UISevenSign);
  await run(50);
  expect(gd.activity.sevenSign.sevensignData!.day).toBe(2);
  expect(firstMutex.isShowing(windows.UISevenSign)).toBe(true);
  firstMutex.getUI(windows.UISevenSign)!.clickBlank();
  await run(1);
  expect(firstMutex.isShowing(windows.UISevenSign)).toBe(false);
});

it('the television has its draws again', async () => {
  await lateInTheEvening();
  // Written straight into the account, past the models, which is why the new day is asked for
  // next. Ten used draws out of ten give “(0/10)”.
  game.account.counters[2] = 10;
  gd.room.records.askForNewDay();
  await run(1);
  const { firstMutex } = NodeMgr.instance;
  firstMutex.showKobuTV();
  await opened(windows.UIKobuTV);
  const television = firstMutex.getUI(windows.UIKobuTV)!;
  expect([television.lab_time.text, television.btn_getad.grey]).toEqual(['(0/10)', true]);
  // Crosses midnight with the window open: the same television object has to renew its label and
  // button, as nobody opens it again.
  await run(50);
  expect([television.lab_time.text, television.btn_getad.grey]).toEqual(['(10/10)', false]);
});
