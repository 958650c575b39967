/*
 * Checks what the start of the game makes of server answers: which gates the version record opens,
 * which server becomes current, how an account is registered and when the server list is due
 * again. A fake HTTP service hands out `answer` and notes each request, so no network is needed.
 * The statics of GlobalMgr outlive a test: the server test expects no current server at first, so
 * it has to run before the registration test, which sets one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { CusNative } from '#cfw/CusNative';
import { Env } from '#cfw/Env';
import { LocalMgr } from '#cfw/LocalMgr';
import { clock, type HttpRequest, ManualClock, useServices } from '#engine';
import { HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { MemoryStorage } from '#engine/services/memory';
import { LoadingVersionCtr } from '#loading/LoadingVersionCtr';
import type { UILoading } from '#loading/UILoading';
import { ChannelSetInfo } from './ChannelSetInfo';
import { GlobalMgr } from './GlobalMgr';
import type { SystemSwitches, VersionRecord } from './records';
import { UserAgreeInfo } from './UserAgreeInfo';
import { UserServerCtr } from './UserServerCtr';

const storage = new MemoryStorage();
/** What a server answers, and the requests that it got. */
let answer: unknown;
let requests: HttpRequest[];

const inBase64 = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString('base64');

beforeEach(() => {
  Env.isDebug = false;
  storage.entries.clear();
  requests = [];
  const http = {
    send(request: HttpRequest, done: (answer: { status: number; text: string }) => void) {
      requests.push(request);
      // The answer arrives before send returns, so a test can check the outcome on its next line.
      // A POST is answered in Base64, as the registration expects, anything else in plain JSON.
      done({ status: 200, text: request.method === 'POST' ? inBase64(answer) : JSON.stringify(answer) });
      return () => {};
    },
    download: () => () => {},
  };
  useServices(headlessServices({ http, storage, device: new HeadlessDevice('Android', true) }));
  LocalMgr._ins = undefined;
  CusNative._platname = 'tarko';
  vi.spyOn(CusNative, 'channel').mockReturnValue('TarKo');
  vi.spyOn(CusNative, 'sdkName').mockReturnValue('tarko');
});

// Without switches for the platform both checks are skipped, while an empty object skips neither;
// a hot update always needs its switch.
it.each<[SystemSwitches | undefined, expected: { status: number; agree: boolean; hotUpdate: boolean }]>([
  [undefined, { status: 1, agree: true, hotUpdate: false }],
  [{}, { status: 0, agree: false, hotUpdate: false }],
  [
    { jumpAgree: true, openHotUpdate: true },
    { status: 0, agree: true, hotUpdate: true },
  ],
  [
    { jumpRealAuth: true, jumpAgree: true },
    { status: 1, agree: true, hotUpdate: false },
  ],
])('the switches %j open the gates of the build', (androidInfo, { status, agree, hotUpdate }) => {
  // The rows share this one object, so what an earlier row opened is closed again.
  Object.assign(GlobalMgr.userAgreeInfo._info, { status: 0, agree: false });
  const record: VersionRecord = { androidInfo };
  GlobalMgr.setVersionInfo(record);
  expect(GlobalMgr.userAgreeInfo._info).toMatchObject({ status, agree });
  expect(GlobalMgr.isOpenHotUpdate()).toBe(hotUpdate);
  // A second object knows only what was stored. The jumpAgree switch saves the record at once;
  // with {} nothing is saved and the default false remains.
  const kept = new UserAgreeInfo();
  kept.initLoad();
  expect(kept.isAgree()).toBe(agree);
});

it('keeps the server that was chosen, and brings up to date what is known of it', () => {
  const versions = new LoadingVersionCtr({} as UILoading);
  const limits = { min_client_ver: '1.0.9', max_client_ver: '1.2.0' };
  versions.setServerList([{ server_name: 'VelMo' }]);
  expect([GlobalMgr.currServerName, versions.isNeedRequest()]).toEqual(['', true]);
  versions.setServerList([{ server_name: 'VelMo' }, { server_name: 'TarKo', status: 'off', ...limits }]);
  expect([GlobalMgr.currServerName, GlobalMgr.isServerOn()]).toEqual(['TarKo', false]);
  // TarKo comes back alone and without limits, yet two servers and the earlier limits have to
  // remain.
  versions.setServerList([{ server_name: 'TarKo', status: 'on' }]);
  versions.setServerList(undefined);
  expect([GlobalMgr.serverList.length, GlobalMgr.isServerOn()]).toEqual([2, true]);
  const isAllowed = (version: string): boolean => versions.versionSectionCheck(version);
  // Both limits are themselves allowed, and the parts compare as numbers: as text, 1.0.10 would
  // sort before 1.0.9 and be refused.
  expect(['1.0.8', '1.0.9', '1.0.10', '1.2.0', '1.2.1'].map(isAllowed)).toEqual([
    false,
    true,
    true,
    true,
    false,
  ]);
});

it('registers an account once, and moves to the server that it belongs to', () => {
  const platform = {
    openid: 'guest',
    serverPlatfromStr: () => 'Android',
    setOpenid: vi.fn(),
    track: { customTrackEvent: vi.fn() },
  };
  globalThis.w_cpt = { PlatCore: { instance: { platform } } } as never;
  GlobalMgr.serverList = [{ server_name: 'TarKo', server_id: 6 }, { server_name: 'VelMo' }];
  GlobalMgr.setCurrServerInfo('TarKo');
  answer = { result: 1, servername: 'VelMo', openid: 'known' };
  const centre = new UserServerCtr();
  centre.registUserComplete = vi.fn();
  centre.registUser();
  // The first answer has already set isRegisterUser, so this call sends nothing and still reports
  // success: one request, two reports.
  centre.registUser();
  expect(requests).toHaveLength(1);
  const { cmd, args } = JSON.parse(Buffer.from(requests[0]!.body!, 'base64').toString());
  expect([cmd, args]).toMatchObject(['regist_user', { openid: 'guest', servername: 'TarKo', serverid: 6 }]);
  expect(centre.registUserComplete).toHaveBeenCalledTimes(2);
  expect([GlobalMgr.currServerName, platform.setOpenid.mock.calls]).toEqual(['VelMo', [['known']]]);
  GlobalMgr.setCurrServerInfo('nowhere');
  expect(GlobalMgr.currServerName).toBe('VelMo');
});

it('takes what the channel settings say, and keeps the usual values for the rest', () => {
  const settings = new ChannelSetInfo();
  globalThis.w_cpt = undefined;
  answer = {};
  settings.request();
  expect([settings.syncBeginTime, settings.syncEndTime]).toEqual([300, 600]);
  answer = { channel_tarko: { syncBeginTime: 60 } };
  settings.request();
  expect([settings.syncBeginTime, settings.syncEndTime]).toEqual([60, 600]);
  // The channel is looked up on reading: without another request, velmo finds no settings of its
  // own and gets 300.
  CusNative._platname = 'velmo';
  expect(settings.syncBeginTime).toBe(300);
});

it('looks at the servers again after a while, though the player has set the clock back', async () => {
  const time = new ManualClock();
  clock.use(time);
  answer = { server_list: [{ server_name: 'TarKo' }] };
  const versions = new LoadingVersionCtr({} as UILoading);
  await versions.requestServerFileVer();
  time.set(0);
  time.advance(29_000);
  expect(versions.isNeedRequest()).toBe(false);
  // 29 + 1 seconds reach the 30 of http_server_file_ver_request_distime, although the time was set
  // to 0 in between.
  time.advance(1000);
  expect(versions.isNeedRequest()).toBe(true);
  clock.use();
});
