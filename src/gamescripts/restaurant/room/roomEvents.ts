/*
 * Merges the room's events into the CenterEvents interface, so that the compiler knows the payload
 * of each; `undefined` marks an event that carries nothing.
 */
import type { eEventMap } from '#game/definitions/eEventMap';
import type { Guest_Collection } from '#protocol';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.saveMoneyUIFresh]: undefined;
    [eEventMap.accountListServFresh]: undefined;
    /** Somebody is here for the first time. */
    [eEventMap.newGuestCome]: Guest_Collection;
    [eEventMap.drumPoluUpdate]: undefined;
    [eEventMap.freshShakeHint]: undefined;
    [eEventMap.shakeRedPointUpdate]: undefined;
    [eEventMap.OnGameReConnectSucc]: undefined;
  }
}
