import type { eEventMap } from '#game/definitions/eEventMap';
import type { EventDebugInfoId, EventOtherDataId, eEvnetOtherData } from '#game/definitions/eventIds';
import type { GameMessages } from '#protocol';

/** Something that was paid with money has come. */
export interface PaidGoods {
  good: GameMessages['S2c_Sync_store_back']['good'];
  mail_id: number;
  /** Set by a window that shows it in its own way; else it is shown like any reward. */
  isShown: boolean;
}

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** All records that the game begins with are there. */
    LoginEnter: undefined;
    [eEventMap.StorePayFresh]: PaidGoods;
  }
  interface ModelEvents {
    [EventOtherDataId]:
      | { code: eEvnetOtherData.EnterRequestComplete }
      | ({ code: eEvnetOtherData.MutualRewardTip } & GameMessages['S2c_Show_mutualaid'])
      | ({ code: eEvnetOtherData.MutualRewardRecv } & GameMessages['C2s_Rsp_Get_mutual_aid']);
    [EventDebugInfoId]: undefined;
  }
}
