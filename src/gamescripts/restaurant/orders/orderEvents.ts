import type { eEventMap } from '#game/definitions/eEventMap';
import type { Verdict } from '#game/restaurant/room/Door';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** A host has decided on a guest. */
    [eEventMap.doorWaiterDealOrderResult]: { res: Verdict; guest: string; hid: string };
    [eEventMap.OrderStateUpdate2UI]: undefined;
    /** The order's hid. */
    [eEventMap.playerCancelOrder]: string;
    /** Somebody sat down, or an order is gone. */
    [eEventMap.freshFoodTableBtnState]: undefined;
    [eEventMap.reconnectUpdateFoodTable]: undefined;

    // Dishes are done: their hids
    [eEventMap.onSubOrderDone]: string;
    [eEventMap.onBuffetOrderDone]: string;
    /** Without one a guest has drunk up. */
    [eEventMap.onTeaOrderDone]: string | undefined;
    /** It has reached the belt. */
    [eEventMap.onBuffetOrderOnCircle]: string;

    /** The dishes of this order leave the pass. */
    [eEventMap.takeOrderAway]: string;
    /** `table`: the position. */
    [eEventMap.foodOnTable]: { order: string; table: number | undefined };
    [eEventMap.hideOnTable]: { order: string; table: number | undefined };
    [eEventMap.onBuffetStartEat]: { buffet: string; order: string; seatIndex: number };
    /** A guest has eaten up, or its order is settled. */
    [eEventMap.onBuffetFinishEat]: { buffet?: string; order?: string; seatIndex: number };
    [eEventMap.drinkOnTable]: { table: number };
    [eEventMap.drinkHideTable]: { table: number | undefined };
  }
}
