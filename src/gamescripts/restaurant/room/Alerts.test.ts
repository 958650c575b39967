/*
 * Drives Alerts with a hand-moved clock to show when a repeat is dropped, when it replaces its
 * predecessor, and how the list is capped.
 */
import { expect, it } from 'vitest';
import { clock, ManualClock } from '#engine';
import { shakeEventType } from '#game/definitions/farmDefine';
import { Alerts } from './Alerts';

it('keeps thirty, and tells the same thing only as often as it may, whatever the device’s time', () => {
  const device = new ManualClock();
  clock.use(device);
  const alerts = new Alerts();
  const { traderCome, fac_noMetar } = shakeEventType;
  const lack = { timeLimitKey: 1, timeLimit: 30 };
  alerts.addSahkeEvent(traderCome, undefined, undefined, 'once');
  alerts.clearShakeEvent();
  // Clearing forgot the key as well, so this one counts as the first again and only the next is
  // dropped.
  alerts.addSahkeEvent(traderCome, undefined, undefined, 'once');
  alerts.addSahkeEvent(traderCome, undefined, undefined, 'once');
  alerts.addSahkeEvent(fac_noMetar, 110001, lack);
  device.set(0);
  clock.advance(30_000);
  // Exactly 30,000 ms is still too soon, as the limit itself is included; at 30,001 the new alert
  // replaces the old.
  alerts.addSahkeEvent(fac_noMetar, 110001, lack);
  expect(alerts.shakeEvent.map(({ timer }) => timer)).toEqual([0, 0]);
  clock.advance(1);
  alerts.addSahkeEvent(fac_noMetar, 110001, lack);
  expect(alerts.shakeEvent.map(({ timer }) => timer)).toEqual([0, 30_001]);
  alerts.addSahkeEvent(fac_noMetar, 110001, { ...lack, timeLimitKey: 2 });
  expect(alerts.shakeEvent).toHaveLength(3);
  // Without a key or limit nothing is held back, so these push out the three before them.
  for (let count = 0; count < 30; count++) alerts.addSahkeEvent(traderCome);
  expect(alerts.shakeEvent.map(({ type }) => type)).toEqual(Array(30).fill(traderCome));
});
