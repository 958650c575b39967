/*
 * Runs `CusNative` on a headless device, with a mocked host that records its calls. One system is
 * the web, where the fixed answers must come without a word to the host; the other is Android,
 * where the questions must reach it with the right class, method and signature. The last test goes
 * the other way, from the host through `callGame` to the event centre.
 */
import { expect, it, vi } from 'vitest';
import { clock, ManualClock, useServices } from '#engine';
import { HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { callGame } from './bridge/callbacks';
import { type HostValue, useHost } from './bridge/HostBridge';
import { CusNative } from './CusNative';
import { Define } from './Define';
import { EventCenter } from './EventCenter';

const answers: Record<string, HostValue> = {
  platname: 'qemb',
  channel: 'QembPrime',
  isDebug: 1,
  envValue: 1,
};

function startOn(system: 'Android' | 'web') {
  const device = new HeadlessDevice(system, system === 'Android');
  const callStatic = vi.fn((_class: string, method: string) => answers[method]);
  useServices(headlessServices({ device }));
  useHost({ callStatic });
  // `platname` keeps its answer in this static field, so without clearing it a test would see the
  // channel of the one before.
  CusNative._platname = undefined;
  return { device, callStatic };
}

it('answers as the test channel where there is no phone', () => {
  const { callStatic } = startOn('web');
  expect([CusNative.platname(), CusNative.channel(), CusNative.sdkName()]).toEqual([
    'dev_test',
    'dev_test',
    'test',
  ]);
  // 3 is `EnvType.Pro`, the fallback when no host gives a number.
  expect([CusNative.isDebug(), CusNative.envValue(), CusNative.getIMEI()]).toEqual([false, 3, '']);
  expect([CusNative.isMainland(), CusNative.isTestweb()]).toEqual([true, true]);
  CusNative.exitApp();
  expect(callStatic).not.toHaveBeenCalled();
});

it('asks the phone, and for the build channel only once', () => {
  const { callStatic } = startOn('Android');
  // All three need `platname`, yet it appears once among the calls below, since the last two use
  // the kept answer.
  expect([CusNative.platname(), CusNative.isQemb(), CusNative.isMainland()]).toEqual(['qemb', true, true]);
  expect([CusNative.channel(), CusNative.isDebug(), CusNative.envValue()]).toEqual(['QembPrime', true, 1]);
  // Reaches the host only on the channels that `isQemb` or `isTaptapQemb` accepts; here `qemb`
  // lets it through.
  CusNative.startApp();
  CusNative.intallApk('a.apk');
  expect(callStatic.mock.calls).toEqual([
    ['CusNative', 'platname', '()Ljava/lang/String;'],
    ['CusNative', 'channel', '()Ljava/lang/String;'],
    ['CusNative', 'isDebug', '()I'],
    ['CusNative', 'envValue', '()I'],
    ['GDTActionManager', 'startApp', '()V'],
    ['CusNative', 'installApk', '(Ljava/lang/String;)V', 'a.apk'],
  ]);
});

it('opens web pages only', () => {
  const { device } = startOn('web');
  for (const address of ['javascript:alert(1)', 'file:///etc', '', 'https://a.b/c']) {
    CusNative.openWebUrl(address);
  }
  expect(device.asked).toEqual(['open https://a.b/c']);
});

it('hears the phone on a later turn', () => {
  // With a clock moved by hand, the news can't arrive before `advance`, so the check in between is
  // certain to run first.
  clock.use(new ManualClock());
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const heard = vi.fn();
  EventCenter.instance.on(Define.EVENTS.AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT, 'test', heard);
  callGame('native_checkAndRequestPermission');
  // A name without a handler must not throw or disturb the call before it.
  callGame('sdk_nobodyDefinedThis', 1);
  expect(heard).not.toHaveBeenCalled();
  clock.advance(1);
  expect(heard).toHaveBeenCalledTimes(1);
});
