import type { eEventMap } from '#game/definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** The member's id. */
    [eEventMap.staffExpUpdate]: number;
    [eEventMap.staffServFresh]: { tid: number };
    /** The kind of the role that has come. */
    [eEventMap.npcInRoom]: number;
  }
}
