import type { eEventMap } from '#game/definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** The player can see the restaurant for the first time. */
    [eEventMap.roomMapFirstLoadDone]: undefined;
    /** The hid of the role whose figure goes. */
    [eEventMap.deleteMapRole]: string | undefined;
    /** The order's hid. */
    [eEventMap.closeBuffetDetail]: string;
    /** Packs were picked up there by hand: a position's id. */
    [eEventMap.pickMoneyResetEvent]: number;
    [eEventMap.pickPropResetEvent]: number;
  }
}
