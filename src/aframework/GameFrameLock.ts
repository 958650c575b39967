import { Logger } from './Logger';

/** Seconds that a check lasts, with one sample a second. */
const checkTime = 20;
/** Of the lowest and of the highest samples, so many don't count. */
const outliers = 4;

/** Watches the frame rate for a while, to tell a device that can't keep up from one that stumbled. */
export class GameFrameLock {
  static _framedt = 0;
  static _totalFramedt = 0;
  static _testFrames: number[] = [];
  static _openCheck = false;

  static openCheck(): void {
    if (GameFrameLock._openCheck) {
      Logger.d('GameFrameLock 正在进行帧菜样...');
      return;
    }
    GameFrameLock._openCheck = true;
    GameFrameLock._framedt = 0;
    GameFrameLock._totalFramedt = 0;
    GameFrameLock._testFrames = [];
  }

  /** Goes on with a running check; `frames` is the rate of the last second. The result comes when the check ends. */
  static c_update(dt: number, frames: number): number | undefined {
    if (!GameFrameLock._openCheck) return undefined;
    GameFrameLock._totalFramedt += dt;
    GameFrameLock._framedt += dt;
    if (GameFrameLock._framedt >= 1) {
      GameFrameLock._framedt = 0;
      GameFrameLock._testFrames.push(frames);
    }
    if (GameFrameLock._totalFramedt < checkTime) return undefined;
    GameFrameLock._openCheck = false;
    const counted = GameFrameLock._testFrames.sort((a, b) => a - b).slice(outliers, -outliers);
    GameFrameLock._testFrames = [];
    if (counted.length === 0) return undefined;
    return Math.floor(counted.reduce((sum, sample) => sum + sample, 0) / counted.length);
  }
}
