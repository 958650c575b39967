import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Button, clock, engine, ManualClock, Node, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';
import { frameworkinit } from './frameworkinit';
import { LocalMgr } from './LocalMgr';

const { BUTTON_CLICK, ENTER_BACKGROUND, ENTER_FOREGROUND, AFRAMEWORK_TIME_NEXTSCROSS } = Define.EVENTS;

const heard = vi.fn();

/** Runs the main scene's ticks at so many frames a second. */
const play = (seconds: number, frames: number): void => {
  for (let i = 0; i < Math.round(seconds * frames); i++) {
    clock.advance(1000 / frames);
    // A hair more than the frame, so that whole seconds are reached in time.
    frameworkinit.globalSchduleUpdate(1.000001 / frames);
  }
};

beforeAll(() => {
  Env.isDebug = false;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  for (const name of [
    BUTTON_CLICK,
    ENTER_BACKGROUND,
    ENTER_FOREGROUND,
    AFRAMEWORK_TIME_NEXTSCROSS,
  ] as const) {
    EventCenter.instance.on(name, 'test', (data) => heard(name, data));
  }
});

beforeEach(() => {
  clock.use(new ManualClock(new Date(2025, 0, 5, 12).getTime()));
  useServices(headlessServices());
  LocalMgr._ins = undefined;
  heard.mockClear();
});

it.each([
  [1280, undefined, 40],
  [1560, undefined, 60],
  [1280, 30, 40],
  [1280, 50, 60],
  [1280, 60, 60],
])('starts a screen %i high with the stored rate %s at %i frames', (height, stored, target) => {
  engine.resize(height);
  if (stored) LocalMgr.instance.setLocalData(Define.LOCALKEYS.GAMEFARME, stored);
  frameworkinit.initGameFrame();
  expect(engine.frames.target).toBe(target);
});

it('lowers the target of a device that stays behind, and stops there', () => {
  engine.resize(1560);
  frameworkinit.initGameFrame();
  play(10, 45);
  expect(engine.frames.target).toBe(60);
  play(15, 45);
  expect(engine.frames.target).toBe(50);
  play(60, 45);
  expect(engine.frames.target).toBe(50);
  expect(LocalMgr.instance.getLocalData(Define.LOCALKEYS.GAMEFARME)).toBe(50);
  play(100, 20);
  expect(engine.frames.target).toBe(30);
});

it('tells how long the game was away, when the next frame runs', () => {
  play(1, 60);
  engine.events.emit('hide', undefined);
  engine.events.emit('hide', undefined);
  expect(heard.mock.calls).toEqual([[ENTER_BACKGROUND, undefined]]);
  clock.advance(125_520);
  engine.events.emit('show', undefined);
  expect([frameworkinit.isBackGround(), frameworkinit.isBackgroundO()]).toEqual([false, true]);
  frameworkinit.checkForeground();
  frameworkinit.checkForeground();
  expect(heard.mock.calls.slice(1)).toEqual([[ENTER_FOREGROUND, { distime: 125 }]]);
  expect(frameworkinit.isBackgroundO()).toBe(false);
});

it('tells of a new day once', () => {
  play(1, 60);
  heard.mockClear();
  clock.advance(11 * 60 * 60 * 1000);
  play(2, 60);
  expect(heard).not.toHaveBeenCalled();
  clock.advance(60 * 60 * 1000);
  play(3, 60);
  expect(heard.mock.calls).toEqual([[AFRAMEWORK_TIME_NEXTSCROSS, undefined]]);
  frameworkinit.isDayByServer = true;
  clock.advance(24 * 60 * 60 * 1000);
  play(3, 60);
  expect(heard).toHaveBeenCalledTimes(1);
});

it('lets one button press begin in a frame', () => {
  const [first, other] = [100, 300].map((x) => {
    const node = new Node('button', 100, 100);
    node.position = { x, y: 100 };
    engine.root.append(node);
    return node.add(Button);
  });
  const press = (): void => {
    engine.touches.press(1, 100, 100);
    engine.touches.press(2, 300, 100);
  };
  engine.tick();
  press();
  expect([first!.isPressed, other!.isPressed]).toEqual([true, false]);
  expect(heard.mock.calls).toEqual([[BUTTON_CLICK, undefined]]);

  engine.tick();
  engine.touches.cancel(1);
  first!.interactable = false;
  press();
  // A button that is switched off uses up the press too.
  expect([first!.isPressed, other!.isPressed]).toEqual([false, false]);
  expect(heard).toHaveBeenCalledTimes(1);
});
