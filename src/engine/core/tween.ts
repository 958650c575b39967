import { forAll } from './forAll';
import { birthFrame, stage } from './stage';

export type Ease = (progress: number) => number;

const backOvershoot = 1.70158;

export const easings = {
  linear: (t: number) => t,
  quadInOut: (t: number) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t)),
  quartIn: (t: number) => t ** 4,
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  backOut: (t: number) => 1 + (backOvershoot + 1) * (t - 1) ** 3 + backOvershoot * (t - 1) ** 2,
} satisfies Record<string, Ease>;

export type EaseName = keyof typeof easings;

/** The numbers of a target that a tween can move: of a node its x, y, worldX, scale, opacity, width and so on. */
export type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/** One step in time. `advance` gives back the seconds that it didn't need, or undefined while it goes on. */
interface Run {
  advance(seconds: number, tween: Tween): number | undefined;
}

/** A step's description; each start makes a new run of it, so a description can be kept and used again. */
export type Step<T = any> = (target: T) => Run;

function change<T extends object>(
  seconds: number,
  values: Numbers<T>,
  ease: EaseName,
  relative: boolean,
): Step<T> {
  return (target) => {
    const numbers = target as Record<string, number>;
    let moves: { key: string; from: number; distance: number }[] | undefined;
    let time = 0;
    return {
      advance(step) {
        moves ??= Object.entries(values as Record<string, number>).map(([key, value]) => {
          const from = numbers[key]!;
          return { key, from, distance: relative ? value : value - from };
        });
        time += step;
        const over = time - seconds;
        const done = over > -1e-9;
        const progress = done ? 1 : easings[ease](time / seconds);
        for (const { key, from, distance } of moves) numbers[key] = from + distance * progress;
        return done ? Math.max(0, over) : undefined;
      },
    };
  };
}

/** Moves the named numbers to these values. */
export const to = <T extends object>(
  seconds: number,
  values: Numbers<T>,
  ease: EaseName = 'linear',
): Step<T> => change(seconds, values, ease, false);

/** Moves the named numbers by these amounts. */
export const by = <T extends object>(
  seconds: number,
  values: Numbers<T>,
  ease: EaseName = 'linear',
): Step<T> => change(seconds, values, ease, true);

export const wait =
  (seconds: number): Step =>
  () => {
    let left = seconds;
    return {
      advance(step) {
        left -= step;
        return left < 1e-9 ? Math.max(0, -left) : undefined;
      },
    };
  };

/** Calls back in every frame for so many seconds. */
export const during =
  (seconds: number, callback: () => void): Step =>
  () => {
    let left = seconds;
    return {
      advance(step) {
        left -= step;
        callback();
        return left < 1e-9 ? Math.max(0, -left) : undefined;
      },
    };
  };

export const call =
  (callback: () => void): Step =>
  () => {
    let called = false;
    return {
      advance(step) {
        // One that failed isn't called again: the tween goes on after it.
        if (!called) {
          called = true;
          callback();
        }
        return step;
      },
    };
  };

export const sequence =
  <T>(...steps: Step<T>[]): Step<T> =>
  (target) => {
    let index = 0;
    let current: Run | undefined;
    return {
      advance(seconds, tween) {
        let left = seconds;
        while (index < steps.length && tween.isRunning) {
          current ??= steps[index]!(target);
          const over = current.advance(left, tween);
          if (over === undefined) return undefined;
          left = over;
          index += 1;
          current = undefined;
        }
        return left;
      },
    };
  };

/** Runs steps side by side; ends with the longest. */
export const together =
  <T>(...steps: Step<T>[]): Step<T> =>
  (target) => {
    const runs = steps.map((step) => ({ run: step(target), over: undefined as number | undefined }));
    return {
      advance(seconds, tween) {
        for (const entry of runs) {
          if (!tween.isRunning) return undefined;
          entry.over = entry.over === undefined ? entry.run.advance(seconds, tween) : entry.over + seconds;
        }
        return runs.every((entry) => entry.over !== undefined)
          ? Math.min(seconds, ...runs.map((entry) => entry.over!))
          : undefined;
      },
    };
  };

/** Repeats a step for ever. */
export const repeat =
  <T>(step: Step<T>): Step<T> =>
  (target) => {
    let current = step(target);
    return {
      advance(seconds, tween) {
        let left = seconds;
        while (tween.isRunning) {
          const over = current.advance(left, tween);
          if (over === undefined) return undefined;
          current = step(target);
          // A pass that takes no time waits for the next frame instead of turning for ever in this one.
          if (over >= left) return undefined;
          left = over;
        }
        return undefined;
      },
    };
  };

/** A running tween. Once it is stopped, or its target destroyed, it changes nothing more and calls nobody. */
export class Tween {
  private _run: Run;
  private born = birthFrame();
  private running = true;

  constructor(
    readonly target: object,
    step: Step,
  ) {
    this._run = step(target);
  }

  get isRunning(): boolean {
    return this.running && (this.target as { isValid?: boolean }).isValid !== false;
  }

  stop(): void {
    this.running = false;
  }

  advance(seconds: number): void {
    if (!this.isRunning || this.born === stage.frame) return;
    if (this._run.advance(seconds, this) !== undefined) this.running = false;
  }
}

class Tweens {
  private running: Tween[] = [];

  start(tween: Tween): Tween {
    this.running.push(tween);
    return tween;
  }

  stopAll(target: object): void {
    for (const tween of this.running) if (tween.target === target) tween.stop();
  }

  run(seconds: number): void {
    this.running = this.running.filter((tween) => tween.isRunning);
    forAll([...this.running], (tween) => tween.advance(seconds));
  }
}

export const tweens = new Tweens();

/** Runs the steps on the target, one after another: `tween(node, to(0.2, { y: 40 }, 'cubicOut'), call(done))`. */
export const tween = <T extends object>(target: T, ...steps: Step<T>[]): Tween =>
  tweens.start(new Tween(target, sequence(...steps)));

export const stopTweens = (target: object): void => tweens.stopAll(target);
