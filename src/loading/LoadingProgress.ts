import { clamp, random } from '#engine';

/** What the loading screen is busy with. */
export enum LoadingStatus {
  CheckVersion = 0,
  HotUpdate = 1,
  ApkUpdate = 2,
  LoadBundles = 3,
  LoadConfigs = 4,
  Login = 5,
}

const captions = {
  [LoadingStatus.CheckVersion]: 'loading_002',
  [LoadingStatus.HotUpdate]: 'loading_003',
  [LoadingStatus.ApkUpdate]: 'loading_003',
  [LoadingStatus.LoadBundles]: 'loading_004',
  [LoadingStatus.LoadConfigs]: 'loading_005',
  [LoadingStatus.Login]: 'loading_006',
};

/** Frames in a second, by which the steps are meant: a device that draws fewer makes larger ones. */
const usualFrames = 60;
/** The bar grows by this much in a frame while the work goes on; once it is done, by up to one of the others. */
const smallestStep = 0.001;
export const checkStep = 0.1;
export const loadStep = 0.03;
/** As far as the bar gets before the work is done. */
export const almost = 0.999;

/** How far the current work has come. The bar creeps by itself, and never back. */
export class LoadingProgress {
  status = LoadingStatus.CheckVersion;
  /** Key of the status line. */
  des = '';
  curValue = 0;
  targetValue = 1;
  add = smallestStep;
  /** The bar is full, or rests. */
  complete = false;

  /** Begins with another kind of work. */
  enter(status: LoadingStatus): void {
    this.status = status;
    this.des = captions[status];
    if (status === LoadingStatus.Login) return;
    this.curValue = 0;
    this.targetValue = almost;
    this.add = smallestStep;
    this.complete = false;
  }

  setPerValue(value = 0): void {
    this.curValue = clamp(value, this.curValue, this.targetValue);
  }

  addPerValue(step = 0): void {
    this.setPerValue(this.curValue + step);
  }

  /** The work is done: the bar runs to its end with steps of up to this size. */
  finish(step: number): void {
    this.add = step;
    this.targetValue = 1;
  }

  /** The bar is full and nothing follows from that. */
  rest(): void {
    this.curValue = 1;
    this.complete = true;
  }

  /** One frame. True when the bar has just reached its end. */
  step(seconds: number): boolean {
    if (this.complete) return false;
    this.addPerValue(random.between(smallestStep, this.add) * Math.max(1, seconds * usualFrames));
    this.complete = this.curValue === 1;
    return this.complete;
  }
}
