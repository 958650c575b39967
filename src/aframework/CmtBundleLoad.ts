import type { Bundle } from '#engine';
import { CmtBundleBase } from './CmtBundleBase';
import { Define } from './Define';
import { Logger } from './Logger';

const { BundleLoadState, BundleLoadType } = Define;

/** Whoever waits for a load. */
interface Waiter {
  fresh?: (fraction: number) => void;
  complete?: () => void;
  failed?: () => void;
}

/** One load of the bundle, for all who ask for it while it runs. */
interface Run {
  fraction: number;
  waiters: Waiter[];
}

/** Brings a bundle in, in three ways: itself alone, or with the assets of all its folders ahead or for good. */
export class CmtBundleLoad extends CmtBundleBase {
  /** Who is to hear of the next start. */
  private next: Waiter = {};
  private runs = new Map<Define.BundleLoadType, Run>();

  /** Hears the share of the next load that is done, from 0 to 1. */
  setFreshListener(listener: (fraction: number) => void): void {
    this.next.fresh = listener;
  }

  setCompleteListener(listener: () => void): void {
    this.next.complete = listener;
  }

  /** Hears that the bundle couldn't be fetched. A single asset that is missing is no failure. */
  setFailListener(listener: () => void): void {
    this.next.failed = listener;
  }

  clearListeners(): void {
    this.next = {};
  }

  /** Everything in the bundle's folders. */
  startAllLoad(): void {
    Logger.d('==开始加载bundle=====', this.bundleName);
    this.startRun(BundleLoadType.AllLoad, BundleLoadState.AllLoaded);
  }

  /** The same ahead of time. The bundle doesn't count as loaded for use. */
  startPreload(): void {
    this.startRun(BundleLoadType.Preload, BundleLoadState.Preloaded);
  }

  /** The bundle alone; its assets come when they are asked for. */
  startCommonLoad(): void {
    this.startRun(BundleLoadType.Load, BundleLoadState.Loaded);
  }

  private startRun(type: Define.BundleLoadType, state: Define.BundleLoadState): void {
    const waiter = this.next;
    this.next = {};
    if (this.bundle && this.m_loadState >= state) {
      waiter.complete?.();
      return;
    }
    const running = this.runs.get(type);
    if (running) {
      running.waiters.push(waiter);
      return;
    }
    const run: Run = { fraction: 0, waiters: [waiter] };
    this.runs.set(type, run);
    const end = (tell: (waiter: Waiter) => void): void => {
      this.runs.delete(type);
      run.waiters.forEach(tell);
    };
    const complete = (): void => {
      this.__changeLoadState(state);
      end((waiter) => waiter.complete?.());
    };
    this.__loadBundle(
      (bundle) => this.loadFolders(bundle, type === BundleLoadType.Load ? [] : this.allDirs, run, complete),
      () => end((waiter) => waiter.failed?.()),
    );
  }

  private loadFolders(
    bundle: Bundle,
    folders: readonly string[],
    run: Run,
    done: () => void,
    index = 0,
  ): void {
    const folder = folders[index];
    if (folder === undefined) {
      done();
      return;
    }
    bundle.loadFolder(
      folder,
      (finished, total) => {
        run.fraction = Math.max(run.fraction, (index + finished / total) / folders.length);
        for (const waiter of run.waiters) waiter.fresh?.(run.fraction);
      },
      () => this.loadFolders(bundle, folders, run, done, index + 1),
    );
  }
}
