/*
 * Checks the settings store and the timed records beneath it on a hand-driven clock and a headless
 * storage. A new `LocalMgr` stands for another start of the game: its constructor reads both
 * documents and counts the start. The tests therefore build several over one storage, and look at
 * the stored text where its form matters.
 */
import { beforeEach, expect, it } from 'vitest';
import { clock, ManualClock, type Storage, services, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { CryptoUtils } from './CryptoUtils';
import { Env } from './Env';
import { LocalData } from './LocalData';
import { LocalMgr } from './LocalMgr';

const day = 24 * 60 * 60 * 1000;
/**
 * 5 January, as months count from 0. Noon leaves room for waits of some seconds within the same
 * day.
 */
const noon = new Date(2025, 0, 5, 12).getTime();

let storage: Storage;

const wait = (milliseconds: number): void => clock.advance(milliseconds);

beforeEach(() => {
  Env.isDebug = false;
  clock.use(new ManualClock(noon));
  useServices(headlessServices());
  storage = services.storage;
});

it('counts starts in total and by day', () => {
  const first = new LocalMgr();
  expect([first.isFirstStartUp(), first.isDailyFirstStartUp()]).toEqual([true, true]);
  const again = new LocalMgr();
  expect([again.isFirstStartUp(), again.isDailyFirstStartUp()]).toEqual([false, false]);
  // The daily document is now of an earlier day and is dropped, so its count begins at 1 again,
  // while the total goes on to 3.
  wait(day);
  const nextDay = new LocalMgr();
  expect([nextDay.isFirstStartUp(), nextDay.isDailyFirstStartUp()]).toEqual([false, true]);
});

it('keeps settings across starts, in the documented form', () => {
  const settings = new LocalMgr();
  // The quotes need escaping in JSON, and `$&` would change if the text were ever used as a
  // replacement in `String.replace`.
  settings.setLocalData('name', '云杉 "$&"');
  settings.setDailyData('videos', 3);
  settings.setDayOnceData('seen', true);
  const document = JSON.parse(CryptoUtils.decryptBase64(storage.get('storage_file')!));
  expect(document).toEqual({ local_startup_total_times: 1, name: '云杉 "$&"', '2025_0_5seen': true });
  // Only the value is Base64 here; the time stays readable around it, so the day can be checked
  // before decoding.
  const { time, value } = JSON.parse(storage.get('storage_daily_file')!);
  expect(time).toBe(noon);
  expect(JSON.parse(CryptoUtils.decryptBase64(value)).videos).toBe(3);

  const later = new LocalMgr();
  expect([later.getLocalData('name'), later.getDailyData('videos')]).toEqual(['云杉 "$&"', 3]);
  expect(later.getDayOnceData('seen')).toBe(true);
  wait(day);
  expect(new LocalMgr().getDailyData('videos')).toBeUndefined();
});

// No Base64, Base64 of something that isn't JSON, and Base64 of JSON without an object. As the
// daily document none of them is a JSON record, so it is removed before any decoding.
it.each(['no base64!', btoa('no json'), btoa('null')])('starts empty from the broken document %j', (text) => {
  storage.set('storage_file', text);
  storage.set('storage_daily_file', text);
  const settings = new LocalMgr();
  expect([settings.isFirstStartUp(), settings.isDailyFirstStartUp()]).toEqual([true, true]);
});

it('reads unset sound settings as on, and a volume of 0 as the default', () => {
  const settings = new LocalMgr();
  expect([settings.isAudioMusic(), settings.isAudioEffect()]).toEqual([true, true]);
  expect([settings.audioMusicVolume(), settings.audioEffectVolume()]).toEqual([0.2, 1]);
  settings.setAudioMusic(false);
  // 0 is falsy, so reading falls through to 0.2, whereas 0.5 below is kept.
  settings.setAudioMusicVolume(0);
  settings.setAudioEffectVolume(0.5);
  expect(settings.isAudioMusic()).toBe(false);
  expect([settings.audioMusicVolume(), settings.audioEffectVolume()]).toEqual([0.2, 0.5]);
});

it('writes everything back after the document was deleted', () => {
  const settings = new LocalMgr();
  settings.setLocalData('a', 1);
  settings.clearGlobal();
  expect(storage.get('storage_file')).toBeNull();
  // The 1 is still in memory, so this counts to 2 and stores the whole document again.
  settings.setAddLocalData('a');
  expect(new LocalMgr().getLocalData('a')).toBe(2);
});

it('drops records of their own when their time is over or nobody can read them', () => {
  const local = new LocalData();
  local.setItemOverDue('code', 7, 10);
  // Exactly 10 seconds is still in time: the record ends only when more than its due time has
  // passed.
  wait(10_000);
  expect(local.getItemOverDue('code')).toEqual({ value: 7 });
  wait(1000);
  expect(local.getItemOverDue('code')).toEqual({ error: '数据已过期' });
  expect(storage.get('code')).toBeNull();

  local.saveNextDayDue({ now: 'today', last: '' }, 'tea', noon);
  expect(local.getItemNextDayDue('today')).toEqual({ value: 'tea', errCode: 0 });
  wait(day);
  expect(local.getItemNextDayDue('today').errCode).toBe(2);

  local.setItem('today', 'garbled');
  expect(local.getItemNextDayDue('today').errCode).toBe(-1);
  expect(storage.get('today')).toBeNull();

  local.setItem('old', 'x');
  local.save({ now: 'new', last: '' }, { a: 1 });
  // Reading deletes the key in `last` before it looks at `now`.
  expect(local.read({ now: 'new', last: 'old' })).toEqual({ a: 1 });
  expect(storage.get('old')).toBeNull();
});
