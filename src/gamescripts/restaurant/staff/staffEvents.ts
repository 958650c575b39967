import type { Goods } from '#protocol';
import type { eEventMap } from '../../definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** The member's id. */
    [eEventMap.staffExpUpdate]: number;
    [eEventMap.staffServFresh]: { tid: number };
    /** The kind of the role that has come. */
    [eEventMap.npcInRoom]: number;
    [eEventMap.TraderUIBottomUpdate]: undefined;
    /** The trader's hid. */
    [eEventMap.traderStateUpdate]: string;
    [eEventMap.traderDelete]: string;
    /** The offer's id. */
    [eEventMap.traderGoodsItemUpdate]: number;
    [eEventMap.onGetReward]: { goods: Goods | null | undefined };
  }
}
