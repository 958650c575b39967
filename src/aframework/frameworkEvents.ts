import type { EVENTS } from './Define/events';
import type { HotUpdateCheck, HotUpdateProgress } from './HotUpdateMgr';

/** A window's bundle on its way. */
export interface BundleLoad {
  bundleName: string;
  /** From 0 to 1. */
  percent: number;
  /** Stays false when it fails. */
  complete: boolean;
}

export type BundleLoadEvent =
  EVENTS.BUNDLE_LOAD_START | EVENTS.BUNDLE_LOAD_PERCENT | EVENTS.BUNDLE_LOAD_COMPLETE;

declare module './CenterEvents' {
  interface CenterEvents {
    [EVENTS.ENTER_BACKGROUND]: undefined;
    /** Whole seconds spent away. */
    [EVENTS.ENTER_FOREGROUND]: { distime: number };
    [EVENTS.BUTTON_CLICK]: undefined;
    [EVENTS.BUNDLE_LOAD_START]: BundleLoad;
    [EVENTS.BUNDLE_LOAD_PERCENT]: BundleLoad;
    [EVENTS.BUNDLE_LOAD_COMPLETE]: BundleLoad;
    /** The share that has been downloaded; -1 when it could not be had. */
    [EVENTS.APKUPDATE_UPDATE]: number;
    [EVENTS.LANGUAGE_TARNS]: undefined;
    /** What was written in the line. */
    [EVENTS.LOGGER_FRESH]: unknown[];
    [EVENTS.AFRAMEWORK_TIME_NEXTSCROSS]: undefined;
    [EVENTS.AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT]: undefined;
  }
  interface ModelEvents {
    [EVENTS.HOTUPDATE_CHECK]: HotUpdateCheck;
    [EVENTS.HOTUPDATE_UPDATE]: HotUpdateProgress;
  }
}
