import { Button, clock, engine, services } from '#engine';
import { DateFunc } from './DateFunc';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { FrRenderMgr } from './FrameByRender';
import { GameFrameLock } from './GameFrameLock';
import { LocalMgr } from './LocalMgr';
import { Logger } from './Logger';

const { EVENTS, LOCALKEYS } = Define;

const fullFrame = 60;
const lowestFrame = 30;
/** Frames by which the target goes down, and up again at the next start. */
const frameStep = 10;

/** The game is in the background. */
let hidden = false;
/** It is, or it has come back and nobody has been told yet. */
let away = false;
let returned = false;
/** When the last frame in the foreground ran; unset before the first. */
let lastSeen: number | undefined;

let dayCheckTime = 0;
let dayCheckFrom: number | undefined;

/** The frame rate, and what the main scene does for everybody in each frame. */
export class frameworkinit {
  static __framecnt = 0;
  static __framedt = 0;
  /** Frames in the last full second. */
  static originFrame = fullFrame;
  /** Frames that the engine is to reach in a second. */
  static presetFrame = fullFrame;
  /** The game server's clock tells of new days, and the device's no more. */
  static isDayByServer = false;

  /** On a device, script errors that nobody caught are logged and kept. */
  static errorHandle(): void {
    if (!services.device.isNative) return;
    services.device.onError((file, line, error) => {
      Logger.all('Native error: ', file, line, error);
      Logger.pushError(file, line, error);
    });
  }

  /** Phones with a 16:9 screen are old ones: they begin with less. A wide screen also shows the game in that shape. */
  static _getInitPresetFrame(): number {
    const { width, height } = services.device.screen;
    return Math.abs(height / width - 16 / 9) <= 0.003 ? lowestFrame : fullFrame;
  }

  /** At each start the device gets the chance to do better than at its last one. */
  static initGameFrame(): void {
    const known = Number(LocalMgr.instance.getLocalData(LOCALKEYS.GAMEFARME));
    setPresetFrame(Math.min(fullFrame, (known || frameworkinit._getInitPresetFrame()) + frameStep));
  }

  /** Lowers the target of a device that stayed far below it. */
  static changeCheckFrame(measured: number): void {
    const { presetFrame } = frameworkinit;
    if (presetFrame <= lowestFrame || Math.abs(measured - presetFrame) <= frameStep) return;
    setPresetFrame(Math.max(lowestFrame, presetFrame - frameStep));
    Logger.d('frameworkinit 变更预设帧率...', frameworkinit.presetFrame);
    LocalMgr.instance.setLocalData(LOCALKEYS.GAMEFARME, frameworkinit.presetFrame);
  }

  /** The main scene's, in every frame. */
  static globalSchduleUpdate(dt = 0.01): void {
    dayCheckFrom ??= clock.now();
    countFrame(dt);
    FrRenderMgr.render();
    const measured = GameFrameLock.c_update(dt, frameworkinit.originFrame);
    if (measured !== undefined) frameworkinit.changeCheckFrame(measured);
    frameworkinit.checkForeground();
    if (!hidden && !frameworkinit.isDayByServer) checkDay(dt);
  }

  /** Tells of a return from the background. The loading screen runs it in every frame, as long as no scene does. */
  static checkForeground(): void {
    if (hidden) return;
    const now = clock.now();
    if (returned) {
      returned = false;
      const distime = Math.floor((now - (lastSeen ?? now)) / 1000);
      try {
        EventCenter.instance.emit(EVENTS.ENTER_FOREGROUND, { distime });
      } finally {
        away = false;
      }
    }
    lastSeen = now;
  }

  static isBackGround(): boolean {
    return hidden;
  }

  /** True until everybody knows of the return. A connection that was lost meanwhile is no news. */
  static isBackgroundO(): boolean {
    return away;
  }
}

function setPresetFrame(frames: number): void {
  frameworkinit.presetFrame = frames;
  engine.frames.target = frames;
}

function countFrame(dt: number): void {
  frameworkinit.__framedt += dt;
  frameworkinit.__framecnt += 1;
  if (frameworkinit.__framedt < 1) return;
  frameworkinit.__framedt -= 1;
  frameworkinit.originFrame = frameworkinit.__framecnt;
  frameworkinit.__framecnt = 0;
  if (Math.abs(frameworkinit.originFrame - frameworkinit.presetFrame) >= frameStep) GameFrameLock.openCheck();
}

function checkDay(dt: number): void {
  dayCheckTime += dt;
  if (dayCheckTime < 1) return;
  dayCheckTime -= 1;
  const now = clock.now();
  if (!DateFunc.isAcrossDay(dayCheckFrom, now)) return;
  dayCheckFrom = now;
  EventCenter.instance.emit(EVENTS.AFRAMEWORK_TIME_NEXTSCROSS);
}

engine.events.on('hide', () => {
  console.log('后台切换: 退出');
  if (hidden) return;
  hidden = true;
  away = true;
  returned = false;
  EventCenter.instance.emit(EVENTS.ENTER_BACKGROUND);
});

engine.events.on('show', () => {
  console.log('后台切换: 返回');
  if (!hidden) return;
  hidden = false;
  returned = true;
});

/** The frame in which a button was last pressed: input comes once a frame, and only one press of it counts. */
let pressFrame: number | undefined;

Button.gate = {
  allows() {
    if (pressFrame === engine.frame) return false;
    pressFrame = engine.frame;
    return true;
  },
  pressed: () => EventCenter.instance.emit(EVENTS.BUTTON_CLICK),
};
