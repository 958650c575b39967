/*
 * Plays login and connection against fake sockets and a manual clock, with the test itself
 * speaking as the server. The helpers act on the newest line, so a line must be open before they
 * are called. What the screens hear is gathered in `news`, each entry led by the rounded seconds
 * since `start`, so one comparison checks order and timing. `enterGame` goes through both servers
 * and sets both variables anew; tests of a running game begin with it and then break, silence or
 * feed the line.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { frameworkinit } from '#cfw/frameworkinit';
import { LocalMgr } from '#cfw/LocalMgr';
import { Component, clock, engine, ManualClock, Node, useServices } from '#engine';
import { FakeSockets, type Line } from '#engine/headless/fakeSockets';
import { headlessServices } from '#engine/headless/headless';
import { GlobalMgr } from '#globals/GlobalMgr';
import { eEventGameNet, MjInitConfig } from '#globals/MjInitConfig';
import { PlatCore } from '#platform/PlatCore';
import { CMD, messageTypeOf, packFrame, unpackFrame } from '#protocol';
import { NetworkMgr } from './NetworkMgr';
import type { ServerMessage } from './ServerMessage';

const { AFRAMEWORK_TIME_NEXTSCROSS, ENTER_FOREGROUND } = Define.EVENTS;
const toBase64 = (text: string): string => Buffer.from(text).toString('base64');

let sockets: FakeSockets;
/** What the screens hear, and at which second. */
let news: string[];
/**
 * In the clock's milliseconds. `enterGame` moves it, so that later news counts from the entry into
 * the game.
 */
let start: number;
const loginFaild = vi.fn();

const tell = (what: string): void => {
  news.push(`${Math.round((clock.now() - start) / 1000)} ${what}`);
};

const lastLine = (): Line => sockets.lines.at(-1)!;

/** The texts and commands that the game has sent on a line. */
const sentOn = ({ sent }: Line): string[] =>
  sent.map((data) => (typeof data === 'string' ? data : CMD[unpackFrame(data).header.type]!));

/** The game server says something. */
function say(command: CMD, message: object = {}): void {
  // Goes to the listener at once, without a frame in between; a test that needs one must tick
  // itself.
  lastLine().listener.received(packFrame({ type: command }, messageTypeOf(command)!.encode(message)));
}

/** The server takes the newest line, hears the first text and answers it. */
function answer(text: string): void {
  // Held on to, because `lastLine` would give another line as soon as the game opens one.
  const { listener } = lastLine();
  listener.opened();
  engine.tick();
  listener.received(text);
  engine.tick();
}

const open = (): void => lastLine().listener.opened();
const fail = (): void => lastLine().listener.failed();
const close = (): void => lastLine().listener.closed(1006, '');
/**
 * Eleven seconds in quarter-second frames: long enough for the game to give up a server that does
 * not answer a login.
 */
const wait = (): void => engine.run(11, 0.25);
/**
 * The two values come back in the game server's first text, in the other order: 1234 in front, 7
 * behind the `#`.
 */
const givePair = (): void => answer(`200 ${toBase64('7 1234')}`);
const logIn = (): void => NetworkMgr.loginNet.openAddress(GlobalMgr.currLoginLinkUrl);

/** From the login button into the game, which then has no loading screen any more. */
function enterGame(): void {
  logIn();
  givePair();
  answer('200 OK');
  NetworkMgr.loginNet.clearAllTempListeners();
  NetworkMgr.gameNet.clearAllTempListeners();
  // Drops the news of the login itself, so a test's list starts with what happens in the game.
  news.length = 0;
  start = clock.now();
}

beforeEach(() => {
  Env.isDebug = false;
  // Must come before the new spies, or it would take them away again.
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Months count from 0, so this is noon on 31 January, local time. The tests of a new day build
  // on the date.
  clock.use(new ManualClock(new Date(2026, 0, 31, 12).getTime()));
  sockets = new FakeSockets();
  useServices(headlessServices({ sockets }));
  LocalMgr._ins = undefined;
  frameworkinit.isDayByServer = false;
  EventCenter.instance.clearAll();
  // The manager of the last test is ended before it is forgotten; otherwise its connections could
  // still act on the new sockets.
  NetworkMgr._ins?.comdestroy();
  NetworkMgr._ins = undefined;

  Object.assign(GlobalMgr, {
    localVersion: '1.0.0',
    currServerInfo: { server_name: 'dev_test', login_url: 'town', l_port: 1, g_port: 2 },
  });
  PlatCore.instance.setTsbWebPlatform();
  PlatCore.instance.platform.setOpenid('somebody');

  news = [];
  start = clock.now();
  loginFaild.mockClear();
  engine.root.clearChildren();
  const screen = new Node('screen');
  engine.root.append(screen);
  const { loginNet, gameNet } = NetworkMgr;
  loginNet.addLoadingFaildListener(loginFaild);
  gameNet.addLoadingFaildListener(loginFaild);
  const hear = ({ code }: { code: eEventGameNet }): void => tell(eEventGameNet[code]);
  // The enum's reverse lookup turns the code into its name, so the lists read "0 Reconnect" and
  // not a number.
  gameNet.addEvent(MjInitConfig.EventNetId, hear, screen.add(class Screen extends Component {}));
  EventCenter.instance.on('NetLoginSuccess', 'test', () => tell('NetLoginSuccess'));
  EventCenter.instance.on(AFRAMEWORK_TIME_NEXTSCROSS, 'test', () => tell('new day'));
  // The main scene's part.
  EventCenter.instance.on(ENTER_FOREGROUND, 'test', () => gameNet.c_enterForeground(0));
  vi.spyOn(GlobalMgr, 'showGrayToast').mockImplementation(() => tell('toast'));
});

it('logs in with one text, and opens the game with the pair that comes back', () => {
  logIn();
  // A second tap while the first login is under way opens no second line: only one login line and
  // one game line are found below.
  logIn();
  givePair();
  const [login, game] = sockets.lines as [Line, Line];
  expect(sockets.lines.map(({ url }) => url)).toEqual(['ws://town:1/tt', 'ws://town:2/tt']);
  // The game itself closes the login line, with 3001, once it has the pair.
  expect([login.closed, login.sent.length]).toEqual([3001, 1]);
  expect(Buffer.from(String(login.sent[0]), 'base64').toString()).toBe(
    '{"server":"dev_test","ver":"1.0.0","pass":"100","channel":"dev_test","sdk":"test","os":"pc","user":"somebody"}',
  );
  answer('200 OK');
  engine.tick();
  expect(sentOn(game)).toEqual([
    `${toBase64('1234')}@${toBase64('dev_test')}#${toBase64('7')}:1`,
    'C2s_Heartbeat',
  ]);
  expect([NetworkMgr.gateNet.loginSuccnt, news, loginFaild.mock.calls.length]).toEqual([
    1,
    ['0 NetLoginSuccess'],
    0,
  ]);
  // Someone who is already in the game opens nothing with another tap.
  logIn();
  expect(sockets.lines.length).toBe(2);

  // A test page stays with its first account.
  PlatCore.instance.platform.setOpenid('somebody else');
  expect(NetworkMgr.gateNet.testCode).toBe('somebody');
});

// Each row is a script for the server. Its last step is the failure; the steps before it only lead
// there.
it.each([
  ['no login server', [fail]],
  ['a login server that goes without an answer', [open, close]],
  ['a login server that says nothing', [open, wait]],
  ['a login that is turned away', [() => answer('503')]],
  ['a login answer that nobody understands', [() => answer('200 ***')]],
  ['no game server', [givePair, fail]],
  ['a game server that goes without an answer', [givePair, open, close]],
  ['a game server that says nothing', [givePair, open, wait]],
  ['a game server that turns the player away', [givePair, () => answer('401 log in again')]],
])('gives the login button back after %s, and waits for the player', (_, steps) => {
  logIn();
  for (const step of steps) step();
  engine.tick();
  expect(loginFaild).toHaveBeenCalled();
  const { length } = sockets.lines;
  // A whole minute passes without a new line, so nothing is tried again until the player taps.
  engine.run(60, 0.25);
  expect(sockets.lines.length).toBe(length);
  logIn();
  givePair();
  answer('200 OK');
  expect(NetworkMgr.gateNet.loginSuccnt).toBe(1);
});

it('tells a barred player, and then leaves', () => {
  const box = vi.spyOn(GlobalMgr, 'showMsgBox').mockImplementation(() => {});
  const exit = vi.spyOn(CusNative, 'exitApp').mockImplementation(() => {});
  enterGame();
  close();
  // A lost line is opened again after six seconds; with seven the new one is there to be answered.
  engine.run(7, 0.25);
  answer('Fail: barred');
  close();
  engine.run(60, 0.25);
  // Login, game and the one reopened line make three. The answer stops all further attempts, and
  // no `ExitGameNet` is told.
  expect([sockets.lines.length, news]).toEqual([3, ['0 Reconnect']]);
  expect(box).toHaveBeenCalledOnce();
  box.mock.lastCall![0].sureCallback!();
  expect(exit).toHaveBeenCalledOnce();
});

it('opens a lost socket again, twice, and then leaves it to the player', () => {
  enterGame();
  close();
  const attempts: number[] = [];
  const seconds = (): number => (clock.now() - start) / 1000;
  // Each new line is failed as soon as it shows up, and `known` keeps a line from being failed
  // twice. The loop ends at second 60, where the news below goes on.
  for (let known = sockets.lines.length; seconds() < 60; engine.tick(0.25)) {
    if (sockets.lines.length === known) continue;
    known = sockets.lines.length;
    attempts.push(Math.round(seconds()));
    fail();
  }
  expect([attempts, news]).toEqual([
    [6, 12],
    ['0 Reconnect', '18 ExitGameNet'],
  ]);

  // The player's tap on the box, first too early.
  for (const happen of [fail, givePair]) {
    // The first round fails at the login server, which brings `ExitGameNet` and a toast; the
    // second gets its pair and goes on to the game server.
    NetworkMgr.gateNet.loginReconnect();
    expect(lastLine().url).toBe('ws://town:1/tt');
    happen();
  }
  answer('200 OK');
  expect(news.slice(2)).toEqual([
    '60 Reconnect',
    '60 ExitGameNet',
    '60 toast',
    '60 Reconnect',
    '60 NetLoginSuccess',
  ]);
  close();
  engine.run(7, 0.25);
  // One text is enough here: the pair is still good, so the game server is asked directly, without
  // the login server.
  answer('200 OK');
  expect(news.slice(7)).toEqual(['60 Reconnect', '67 NetLoginSuccess']);
});

it('logs in anew when the server no longer knows the pair, or never answers', () => {
  enterGame();
  close();
  engine.run(7, 0.25);
  answer('401 log in again');
  close();
  // Being told 401 sends the game to the login server at once, not after the usual six seconds.
  expect(lastLine().url).toBe('ws://town:1/tt');
  givePair();
  open();
  engine.run(60, 0.25);
  NetworkMgr.gateNet.loginReconnect();
  givePair();
  answer('200 OK');
  // Changes nothing for a player who is in: no further `Reconnect` follows the last success.
  NetworkMgr.gateNet.loginReconnect();
  expect(news).toEqual(['0 Reconnect', '7 Reconnect', '67 Reconnect', '67 NetLoginSuccess']);
});

it('leaves it to the player when the server turns away what it has just let in', () => {
  enterGame();
  close();
  engine.run(7, 0.25);
  // The first 401 leads to a fresh pair and a fifth line. The second 401, right after that login,
  // ends the attempts, and the wait shows that no sixth line follows.
  for (const goOn of [givePair, wait]) {
    answer('401 log in again');
    close();
    goOn();
  }
  expect([sockets.lines.length, news]).toEqual([5, ['0 Reconnect', '7 Reconnect', '7 ExitGameNet']]);
  NetworkMgr.gateNet.loginReconnect();
  givePair();
  answer('200 OK');
  // Seven seconds before the first answer and eleven of waiting make 18.
  expect(news.slice(3)).toEqual(['18 Reconnect', '18 NetLoginSuccess']);
});

it('a login on a dead line gives place to the next one, and ends when the player leaves', () => {
  enterGame();
  fail();
  const { gateNet } = NetworkMgr;
  for (const _tap of [1, 2]) {
    gateNet.loginReconnect();
    open();
  }
  // The first two lines belong to `enterGame`. Of the two taps, the second closes the login line
  // of the first.
  expect(sockets.lines.slice(2).map(({ closed }) => closed)).toEqual([3001, undefined]);
  gateNet.closeNetwork();
  // The pair comes too late: after `closeNetwork` it no longer opens a line to the game server.
  givePair();
  engine.run(60, 0.25);
  expect(sockets.lines.length).toBe(4);
});

it('keeps quiet in the background, and finds the connection on the way back', () => {
  const seeFrame = (): void => {
    frameworkinit.checkForeground();
    engine.tick();
  };
  enterGame();
  engine.events.emit('hide', undefined);
  fail();
  // Time passes without frames here, so the lost line can make no news until the game is shown
  // again.
  clock.advance(60_000);
  expect(news).toEqual([]);
  engine.events.emit('show', undefined);
  seeFrame();
  givePair();
  answer('200 OK');
  expect(news).toEqual(['60 Reconnect', '60 NetLoginSuccess']);

  // A line that still stands is tried at once.
  engine.run(2, 0.25);
  const heartbeats = sentOn(lastLine()).length;
  engine.events.emit('hide', undefined);
  engine.events.emit('show', undefined);
  seeFrame();
  // Exactly one more message: the way back does not wait for the next regular heartbeat.
  expect(sentOn(lastLine()).length).toBe(heartbeats + 1);
});

it('leaves the account to the device that plays with it now', () => {
  enterGame();
  // It comes back from the background, to a line that was closed behind a last word.
  say(CMD.S2c_Server_shutdown);
  close();
  const lines = sockets.lines.length;
  // Coming back after a minute would otherwise open the line again; after the shutdown message it
  // must not.
  NetworkMgr.gameNet.c_enterForeground(60);
  wait();
  expect(sockets.lines.length).toBe(lines);

  // It slept through that word, and hears it when it opens the old line again.
  enterGame();
  close();
  wait();
  // Forgets the `Reconnect` of the lost line, so that only the reaction to 409 is left.
  news = [];
  answer('409 plays elsewhere');
  close();
  wait();
  expect(news.map((line) => line.split(' ')[1])).toEqual(['ExitGameNet']);
});

it('closes a line on which a heartbeat stays without an answer', () => {
  enterGame();
  const line = lastLine();
  const beats = (): number => sentOn(line).filter((name) => name === 'C2s_Heartbeat').length;
  say(CMD.C2s_Rsp_Heartbeat, { time: 1000 });
  engine.run(15, 0.25);
  expect(beats()).toBe(1);
  engine.run(1.25, 0.25);
  // The next heartbeat falls between 15 and 16.25 seconds. The server's time has moved on by
  // itself from 1000 to 1016.
  expect([beats(), NetworkMgr.gateNet.serverTime]).toEqual([2, 1016]);
  // Whoever speaks is alive, except with a time that concerns nobody.
  say(CMD.S2c_Have_new_mail);
  engine.run(16, 0.25);
  expect([beats(), line.closed]).toEqual([3, undefined]);
  say(CMD.S2c_Time_down, { online_time: 60 });
  engine.run(6, 0.25);
  // 16.25 + 16 + 6 = 38.25 seconds, told as 38. `S2c_Time_down` did not count as a sign of life,
  // so the third heartbeat stayed unanswered.
  expect([line.closed, news]).toEqual([3001, ['38 Reconnect']]);
});

it('numbers its commands, and neither sends nor takes what is none', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const taken: string[] = [];
  EventCenter.instance.on('NetDealBufferMessage', 'test', ({ cmd }: ServerMessage) => {
    taken.push(CMD[cmd]!);
  });
  enterGame();
  const { gateNet } = NetworkMgr;
  expect(() => gateNet.sendCmdData(CMD.C2s_Read_mail, { mail_id: 'first' as never })).toThrow(
    'whole number expected',
  );
  gateNet.sendCmdData(CMD.C2s_Active_data as never);
  gateNet.sendCmdData(CMD.C2s_Mails);
  engine.tick();
  engine.tick();
  // The first thing sent is the login text, which is no frame and cannot be unpacked.
  const headers = lastLine()
    .sent.slice(1)
    .map((frame) => unpackFrame(frame as Uint8Array).header);
  // The two commands that were not sent leave a gap: 1 for the heartbeat, then 4.
  expect(headers).toEqual([
    { type: CMD.C2s_Heartbeat, session: 1, req: true },
    { type: CMD.C2s_Mails, session: 4, req: true },
  ]);

  const { listener } = lastLine();
  const mails = packFrame({ type: CMD.C2s_Rsp_Mails }, Uint8Array.of(0x0a, 0x7f));
  for (const frame of [[], [0x7f, 0xff, 1], [0xff, 0xff, 1]]) listener.received(Uint8Array.from(frame));
  listener.received(mails);
  listener.received(packFrame({ type: 999 }, new Uint8Array()));
  expect(taken).toEqual([]);
  // Three broken frames, one unreadable body and one unknown type make five; the sixth complaint
  // comes from the sending above.
  expect(complain).toHaveBeenCalledTimes(6);
  say(CMD.S2c_Time_down, { online_time: 60 });
  say(CMD.S2c_Time_down, { online_time: -1 });
  say(CMD.S2c_Have_new_mail);
  // The negative time is dropped, and the message after it still arrives.
  expect(taken).toEqual(['S2c_Time_down', 'S2c_Have_new_mail']);
});

/**
 * Drives the framework's global update along with the engine, in equal steps. A span between steps
 * is rounded up: 0.3 seconds play two frames.
 */
function playFrames(seconds: number): void {
  for (let left = seconds; left > 0; left -= 0.25) {
    engine.tick(0.25);
    frameworkinit.globalSchduleUpdate(0.25);
  }
}

it("tells of a new day once, by the server's clock", () => {
  enterGame();
  const midnight = new Date(2026, 1, 1).getTime() / 1000;
  say(CMD.C2s_Rsp_Heartbeat, { time: midnight - 5 });
  const { gateNet } = NetworkMgr;
  // The last number is the length of the month: 31 here, 28 once the server is in February.
  expect([gateNet.serverMonth, gateNet.serverDay, gateNet.serverDays]).toEqual([1, 31, 31]);
  playFrames(6);
  // The server's seconds are whole: an answer may bring the evening back.
  say(CMD.C2s_Rsp_Heartbeat, { time: midnight - 1 });
  playFrames(15);
  expect([gateNet.serverMonth, gateNet.serverDay, gateNet.serverDays]).toEqual([2, 1, 28]);
  // The server's clock stands at 14 seconds past midnight, and the news is still held back.
  expect(news).toEqual([]);
  for (let minutes = 0; minutes < 5; minutes++) {
    say(CMD.C2s_Rsp_Heartbeat, { time: midnight + 20 + minutes * 60 });
    playFrames(5);
  }
  // 6 + 15 + 5 = 26. The four later minutes of the same day add nothing.
  expect(news).toEqual(['26 new day']);
  // The device's own midnight is no news.
  clock.advance(12 * 60 * 60 * 1000);
  playFrames(2);
  expect(news.length).toBe(1);
});

it('a day on which summer time ends is an hour longer', () => {
  enterGame();
  const { gameNet } = NetworkMgr;
  const hour = 60 * 60;
  const morning = new Date(2026, 1, 1).getTime() / 1000;
  const midnight = morning + 25 * hour;
  // Whoever hears of a new day asks the server for it.
  const ask = () => gameNet.dayBegan(gameNet.serverTime < midnight ? morning : midnight);
  EventCenter.instance.on(AFRAMEWORK_TIME_NEXTSCROSS, 'window', ask);
  say(CMD.C2s_Rsp_Heartbeat, { time: morning + hour });
  ask();
  const toldAt = (time: number): number => {
    news = [];
    for (let minute = 0; minute < 60; minute += 10) {
      say(CMD.C2s_Rsp_Heartbeat, { time: time + minute });
      playFrames(10);
    }
    return news.length;
  };
  // After 24 hours the game tells of a day too early, and is told that the old one goes on. Half
  // an hour later it keeps quiet, at the true midnight it tells again, and an hour after that
  // there is nothing new.
  expect([-hour, -hour / 2, 0, hour].map((later) => toldAt(midnight + later))).toEqual([1, 0, 1, 0]);
});

it('a day begins at the server’s midnight, wherever the device is', () => {
  enterGame();
  const { gameNet } = NetworkMgr;
  // Seven in the morning on the device is midnight for the server.
  const abroad = new Date(2026, 1, 1, 7).getTime() / 1000;
  say(CMD.C2s_Rsp_Heartbeat, { time: abroad - 5 });
  gameNet.dayBegan(abroad - 24 * 60 * 60);
  playFrames(4);
  // A window whose countdown ends asks at once.
  say(CMD.C2s_Rsp_Heartbeat, { time: abroad });
  gameNet.dayBegan(abroad);
  playFrames(21);
  // 4 + 20 = 24: the news comes some twenty seconds after the server's midnight, though the window
  // has asked before.
  expect(news).toEqual(['24 new day']);
  // Seven and 17 hours make the device's own midnight, which must pass without news.
  say(CMD.C2s_Rsp_Heartbeat, { time: abroad + 17 * 60 * 60 });
  playFrames(21);
  expect(news).toHaveLength(1);
  say(CMD.C2s_Rsp_Heartbeat, { time: abroad + 24 * 60 * 60 });
  playFrames(21);
  expect(news).toHaveLength(2);
});
