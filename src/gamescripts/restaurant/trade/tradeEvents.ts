/*
 * Adds the trader's and the reward's events to the shared CenterEvents interface, so the compiler
 * knows each one's payload; nothing here runs.
 */
import type { eEventMap } from '#game/definitions/eEventMap';
import type { Goods } from '#protocol';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.TraderUIBottomUpdate]: undefined;
    /** The trader's hid. */
    [eEventMap.traderStateUpdate]: string;
    [eEventMap.traderDelete]: string;
    /** The offer's id. */
    [eEventMap.traderGoodsItemUpdate]: number;
    [eEventMap.onGetReward]: { goods: Goods | null | undefined };
  }
}
