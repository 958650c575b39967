/*
 * Gives the four menu events their payload types; only `menuStateFresh` carries a value, the
 * others none.
 */
import type { eEventMap } from '#game/definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** The menu's id. */
    [eEventMap.menuStateFresh]: number;
    [eEventMap.recommendMenuUpdate]: undefined;
    [eEventMap.menuLackMetariRedPoint]: undefined;
    [eEventMap.BuffetMenuLackMetar]: undefined;
  }
}
