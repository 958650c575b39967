/*
 * Types the data that goes with four platform events by merging them into the event map of another
 * module. It holds types only, so nothing here runs.
 */
import type { Define } from '#cfw/Define';
import type { FeeMessage } from './channels/StoreChannel';
import type { AdType } from './PlatformUtil';

/** What the host tells of a running video. */
export interface VideoProgress {
  scene: string;
  ad_click?: boolean;
  ad_start?: boolean;
  ad_complete?: boolean;
}

/** What became of a placement's video. */
interface VideoNews {
  adType: AdType;
  adIndex: number;
  ret: boolean;
  noAdVertiSouce: boolean;
  error: boolean;
}

/**
 * An event typed `undefined` carries no data.
 */
declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [Define.EVENTS.AFRAMEWORK_SDK_SIGNFAILD]: undefined;
    [Define.EVENTS.AFRAMEWORK_FEE_MESSAGE]: FeeMessage;
    [Define.EVENTS.AFRAMEWORK_AD_PROGRESS]: VideoProgress;
    [Define.EVENTS.AFRAMEWORK_ADCHANGE]: VideoNews;
  }
}
