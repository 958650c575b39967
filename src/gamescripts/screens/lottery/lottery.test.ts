/*
 * Plays both lotteries against the model game and watches which prizes reach the player. The prize
 * popup is replaced by the spy `shown`, so a call to it stands for the moment the gifts are seen.
 * The wheel is tested for impatient taps, early closing and log-out; the money popup for claims
 * that are dropped, doubled or cut off by a broken line. The last test follows the timing of the
 * television's lights.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { NodeMgr } from '#game/interface/NodeMgr';
import { turnLuckyWheel } from '#game/interface/navigation/luckyWheel';
import { askForRecords } from '#game/restaurant/requests';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UIDraw } from './UIDraw';
import { UIDrawSure } from './UIDrawSure';
import { UIKobuTV } from './UIKobuTV';

const wheelBundle = 'gameres/draw';
const televisionBundle = 'gameres/kobuTV';
let game: ModelGame;
let shown: ReturnType<typeof vi.spyOn>;

beforeAll(() => useScreens('lottery', 'gameres/ui_public', wheelBundle, televisionBundle));
beforeEach(() => {
  // Spies of the test before must go first, since `showPrizes` is replaced anew right after.
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  shown = vi.spyOn(NodeMgr.instance.secondMutex, 'showPrizes').mockReturnValue();
});

function openWheel(): UIDrawSure {
  const wheel = openScreen(wheelBundle, UIDrawSure);
  wheel.setInfo(turnLuckyWheel);
  game.run(0.5);
  return wheel;
}

it('an impatient finger pays for one turn, and can’t close the wheel before its prize', () => {
  const wheel = openWheel();
  const { diamond } = gd.player;
  for (let taps = 0; taps < 3; taps++) wheel.clickSure();
  // A full turn takes at least a second, so after half of one the wheel is still busy and must
  // ignore the tap beside it.
  game.run(0.5);
  wheel.clickBlank();
  expect([wheel.node.active, shown.mock.calls.length]).toEqual([true, 0]);
  game.run(5);
  expect(shown).toHaveBeenCalledOnce();
  expect(game.heard.filter((name) => name === 'C2s_Lottery_Start')).toHaveLength(1);
  const { secondMutex } = NodeMgr.instance;
  // Any valid panel here makes the window count as covered. The wheel itself serves, as the real
  // popup is mocked and never takes this place.
  secondMutex.curPanel = wheel;
  wheel.clickSure();
  game.run();
  // Three quick taps and one behind the prize, yet the price of 200 has been paid once.
  expect(gd.player.diamond, 'a finger lifted behind the prize').toBe(diamond - 200);
  secondMutex.curPanel = null;
  wheel.clickBlank();
  expect(wheel.node.active).toBe(false);
});

// In the first case nothing has been won yet when the window closes, so the prize can't come from
// its `onDisable`. In the second the result is there, and closing stops the wheel and shows it at
// once.
it.each([
  ['before the answer', 0],
  ['while it turns', 0.3],
])('a wheel that is closed %s shows its prize all the same', (_when, seconds) => {
  const wheel = openWheel();
  wheel.clickSure();
  game.run(seconds);
  wheel.hide();
  game.run(1);
  expect(shown).toHaveBeenCalledOnce();
});

it('shows nothing after a log-out', () => {
  const wheel = openWheel();
  wheel.clickSure();
  game.run(0.3);
  // The log-out clears `won`, so the `showWon` that follows from hiding finds nothing to show.
  wheel.emitCenterEvent(eEventMap.onGameEnd);
  wheel.hide();
  expect(shown).not.toHaveBeenCalled();
});

/** Turns the wheel until it gives money, and shows that. */
function openMoney(): UIDraw {
  const wheel = openWheel();
  // Each round feeds the server another draw, 0/60, 1/60 and so on, and so sweeps the range from 0
  // to 1 until a prize waits for a claim. The diamonds are topped up by the price of one turn each
  // time.
  for (let turns = 0; turns < 60 && !gd.player.lotteries.isPrizeWaiting; turns++) {
    gd.bag.test_addItem(100010002, 200);
    game.run(0.2);
    game.server.draws.push(turns / 60);
    wheel.clickSure();
    // Long enough for the farthest sector: one turn of 1 second, 1.5 × 337.5 / 360 or about 1.4
    // for the last, and the pause of 0.6 make about 3.
    game.run(4);
  }
  expect(gd.player.lotteries.isPrizeWaiting).toBe(true);
  const [prizes] = shown.mock.calls.at(-1)! as [Parameters<UIDraw['setInfo']>[0]];
  const popup = openScreen(wheelBundle, UIDraw);
  popup.setInfo(prizes);
  return popup;
}

/**
 * The client's view and the server's, side by side, since a broken line can make them differ.
 */
const waiting = () => [gd.player.lotteries.isPrizeWaiting, game.account.lottery.waiting];

it('money that nobody claims is taken as it is', () => {
  openMoney().hide();
  game.run();
  expect(waiting()).toEqual([false, null]);
  expect(game.heard.filter((name) => name === 'C2s_Lottery_Confirm')).toHaveLength(1);
});

it('nor is it taken as it is by a tap that comes before the video pays', () => {
  // The video succeeds as soon as it is asked for and brings a proof issued for this account,
  // which the server needs to count it.
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, _scene, done) =>
    done(RewardVideoPlayResult.Success, { transId: issueProof(game.account, game.server.env) }),
  );
  const popup = openMoney();
  game.run();
  popup.clickDouble();
  popup.clickBlank();
  game.run();
  expect([popup.node.active, ...waiting(), game.account.videos.weekCount]).toEqual([false, false, null, 1]);
});

// The first case breaks the line before the popup closes, so the claim is made while offline; `??`
// goes on to `hide` because `breakLine` returns nothing.
it.each([
  ['before it is claimed', (popup: UIDraw) => game.breakLine() ?? popup.hide()],
  [
    'before the answer',
    (popup: UIDraw) => {
      // Here the claim goes out first, and the line breaks before its answer is back.
      popup.hide();
      game.breakLine();
    },
  ],
])('nor does it wait for ever when the line breaks %s', (_when, act) => {
  act(openMoney());
  game.run(20);
  expect(waiting()).toEqual([false, null]);
  const { gold, diamond, brush } = game.account.player;
  // After the line has recovered, the client must hold the same money as the server, neither
  // missing the prize nor counting it twice.
  expect([gd.player.gold, gd.player.diamond, gd.player.brush]).toEqual([gold, diamond, brush]);
});

it('a claim whose answer was lost closes the popup at the next tap', () => {
  const popup = openMoney();
  popup.clickNormal();
  game.breakLine();
  game.run(20);
  // The server has already settled the claim, but the client doesn't know: the popup is still open
  // and its prize still waiting. The next tap must resolve that.
  expect([popup.node.active, ...waiting()]).toEqual([true, true, null]);
  popup.clickNormal();
  game.run();
  expect([popup.node.active, ...waiting()]).toEqual([false, false, null]);
});

it('the television’s lights stop on the gifts after three seconds', () => {
  // Without the daily records no draw would be left, and `clickOnce` would return before asking
  // for a video.
  askForRecords();
  game.run();
  const television = openScreen(televisionBundle, UIKobuTV);
  television.setInfo();
  game.run();
  // The mocked video never pays, so no draw is requested; the result is sent by hand below.
  const play = vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockReturnValue();
  television.clickOnce();
  expect(play).toHaveBeenCalledOnce();
  const gold = { gid: 100010001, count: 5 };
  // The type has to be that of the television, or the window ignores the result.
  television.emitCenterEvent(eEventMap.LotteryOverResult, { type: 2, msg: 0, reward: [gold] });
  const lit = () => television.bg2.flatMap(({ active }, index) => (active ? [index + 1] : []));
  // The run lasts 2.95 seconds, so the light is still jumping here, one cell for one prize and
  // without a sparkle.
  game.run(2.5);
  expect(lit()).toHaveLength(1);
  expect(television.bg3.some(({ active }) => active)).toBe(false);
  game.run(1);
  // Gold is shown in cells 2 and 5, and either may be picked.
  expect([2, 5]).toContain(lit()[0]);
  expect(television.bg3[lit()[0]! - 1]!.active).toBe(true);
  // By now the second for which the winning cell shines is over, and the prizes have been handed
  // on.
  game.run(1);
  expect(shown).toHaveBeenCalledWith([gold]);
});
