/** The framework's events on the event centre. */
export enum EVENTS {
  ENTER_BACKGROUND = 'global_event_enter_background',
  /** Back again: `distime` is the whole seconds spent away. */
  ENTER_FOREGROUND = 'global_event_enter_foreground',
  FRAMEWORK_FINISH = 'global_event_framework_finish',
  SCHEDULE_UPDATE_NATIVE = 'global_event_schedule_update_native',
  /** A button was pressed; its click follows. */
  BUTTON_CLICK = 'global_event_button_click',
  /** A rewarded video's news: `adType`, `adIndex`, `ret`, `noAdVertiSouce`, `error`. */
  AFRAMEWORK_ADCHANGE = 'AFRAMEWORK_ADCHANGE',
  AFRAMEWORK_SMALL_ONSHOW_FRESH = 'AFRAMEWORK_SMALL_ONSHOW_FRESH',
  NET_STATE_CHANGE = 'global_net_state_change',
  /** A window's bundle is loading: `bundleName`, `percent` from 0 to 1, `complete`. */
  BUNDLE_LOAD_START = 'global_bundle_load_start',
  BUNDLE_LOAD_PERCENT = 'global_bundle_load_percent',
  BUNDLE_LOAD_COMPLETE = 'global_bundle_load_complete',
  HOTUPDATE_CHECK = 'global_hotupdate_check',
  HOTUPDATE_UPDATE = 'globl_hotupdate_update',
  /** The share of the application package that has been downloaded; -1 when it could not be had. */
  APKUPDATE_UPDATE = 'glboal_apkupdate_update',
  /** The texts of another language are in. */
  LANGUAGE_TARNS = 'global_language_trans',
  /** The logger kept another line. */
  LOGGER_FRESH = 'global_logger_fresh',
  /** News of a payment: `feeType`, `extendCode` and more. */
  AFRAMEWORK_FEE_MESSAGE = 'AFRAMEWORK_FEE_MESSAGE',
  AFRAMEWORK_SDK_SIGNFAILD = 'AFRAMEWORK_SDK_SIGNFAILD',
  /** A new day began. */
  AFRAMEWORK_TIME_NEXTSCROSS = 'AFRAMEWORK_TIME_NEXTSCROSS',
  /** The host answered the request for permissions. */
  AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT = 'AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT',
  AFRAMEWORK_AD_PROGRESS = 'AFRAMEWORK_AD_PROGRESS',
  AFRAMEWORK_TOUCHS = 'AFRAMEWORK_TOUCHS',
}
