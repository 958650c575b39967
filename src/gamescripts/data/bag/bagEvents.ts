/*
 * Types one event of CenterEvents that is sent without data.
 */
import type { eEventMap } from '#game/definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.useGoodsFreshUI]: undefined;
  }
}
