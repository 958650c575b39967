/*
 * Opens the alert window in a model game and checks its rows, the way from a row to its cause, and
 * the bars of the accounts. Alerts are put straight into gd.room.alerts before the window opens,
 * and the rows are then read back as ShakeEventItemUI cells. The bars are checked through barOf
 * alone, without a window.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { shakeEventType } from '#game/definitions/farmDefine';
import { Navigation } from '#game/interface/navigation/Navigation';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { barOf } from './AccountItemUI';
import { ShakeEventItemUI } from './ShakeEventItemUI';
import { ShakeEventViewUI } from './ShakeEventViewUI';

const bundle = 'gameres/shake_event';
let game: ModelGame;

beforeAll(() => useScreens('records', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  // The tests count alerts, so each has to start from an empty list.
  gd.room.alerts.clearShakeEvent();
});

const open = (): ShakeEventViewUI => {
  const view = openScreen(bundle, ShakeEventViewUI);
  view.setInfo();
  return view;
};
const cellsOf = (view: ShakeEventViewUI) => view.node.getAll(ShakeEventItemUI);

it('draws every kind of alert, also about things that no longer exist', () => {
  // A numeric enum also lists its names among its values; the filter leaves the numbers.
  const kinds = Object.values(shakeEventType).filter((kind) => typeof kind === 'number');
  for (const kind of kinds) {
    gd.room.alerts.clearShakeEvent();
    gd.room.alerts.addSahkeEvent(kind, 10001);
    // The same kind once without details and once with ids for every detail, so both the fallbacks
    // and the lookups are drawn. Both alerts must stay as rows of their own.
    gd.room.alerts.addSahkeEvent(kind, 10001, {
      menu: 1,
      bigMenu: 1,
      lack: 1,
      guest: 1,
      tableType: 99,
      fac: 99,
    });
    expect(cellsOf(open()), shakeEventType[kind]).toHaveLength(2);
  }
});

it('shows the newest first, closes, forgets the one that is seen to, and leads to its cause', () => {
  const lead = vi.spyOn(Navigation.prototype, 'jumpShakeEvent').mockReturnValue();
  const { room } = gd;
  room.alerts.addSahkeEvent(shakeEventType.fac_noSet, 110001);
  // Carries the first alert past the 15 seconds in which it is fresh, so its bg1 is off below
  // while the two later ones keep theirs.
  game.run(16);
  room.alerts.addSahkeEvent(shakeEventType.cookDoneShakeEvent);
  room.alerts.addSahkeEvent(shakeEventType.traderCome);
  const view = open();
  expect(room.alerts.shakeEventRedPoint).toBe(false);
  const cells = cellsOf(view);
  const { cookDoneShakeEvent, traderCome, fac_noSet } = shakeEventType;
  // The two later alerts share one time and keep the order in which they were added. traderCome
  // has no action in alertLooks, hence the false in the middle of the next check.
  expect(cells.map(({ curData }) => curData!.type)).toEqual([cookDoneShakeEvent, traderCome, fac_noSet]);
  expect(cells.map(({ actionBtn }) => actionBtn.active)).toEqual([true, false, true]);
  expect(cells.map(({ timeNode }) => timeNode.child('bg1')!.active)).toEqual([true, true, false]);
  // Fetched before the tap, which takes this alert off the list.
  const [served] = room.alerts.shakeEvent.filter(({ type }) => type === cookDoneShakeEvent);
  cells[0]!.onClickJumpAction();
  expect([view.node.active, room.alerts.shakeEvent.length]).toEqual([false, 2]);
  expect(lead).toHaveBeenCalledExactlyOnceWith(served);
});

it('compares two days', () => {
  const bars = (today: number, yesterday: number) => [barOf(today, yesterday), barOf(yesterday, today)];
  // For 50 against 100 the bars are 50 / 100 = 0.5 and 100 / 100 = 1. A day of 0 gets the stub of
  // 0.1 whatever the other day brought, and equal days are both full.
  expect([bars(0, 0), bars(50, 100), bars(0, 5), bars(7, 7)]).toEqual([
    [0.1, 0.1],
    [0.5, 1],
    [0.1, 1],
    [1, 1],
  ]);
  const view = open();
  // Tabs hand their key over as a string, and "1" is the page of the accounts.
  view.choseClick(null, '1');
  game.run();
  const { stars_num } = gd.room.records.todayAccountData!;
  // Row 3 is the one for stars_num, whose figure is told as a plain number without a unit.
  expect(view.accountItemList[3]!.lblData1.text).toBe(String(stars_num));
});
