/*
 * Adds two events that carry no data to the typed CenterEvents.
 */
import type { eEventMap } from '#game/definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.closeShakeView]: undefined;
    [eEventMap.traderViewClose]: undefined;
  }
}
