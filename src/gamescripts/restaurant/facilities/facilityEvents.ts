import type { Point } from '#engine';
import type { eEventMap } from '#game/definitions/eEventMap';
import type { guestThrowMoneyType, mapEffectType, mapModelType } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';

/** Something lies at a facility now. `hid`: the order that left it, or with `guest` the guest. */
export interface NewPack {
  hid: string;
  pid: number;
  seatIndex: number | null;
  guest?: true;
}

/** Packs were picked up. */
interface PickedPacks {
  hids: string[];
  wpos: Point | undefined;
  maptype: mapModelType;
}

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.onMapEffectPlay]: { eType: mapEffectType; id: number; mapType: mapModelType };
    [eEventMap.tableShowFresh]: { pid: number };
    [eEventMap.newTableUnlock]: undefined;
    /** A position's id. */
    [eEventMap.staffDynamicUpdate]: number;
    [eEventMap.tableCleanFresh]: number;
    [eEventMap.buildDynamicUpdate]: number;
    /** The cleaner, and the tip. */
    [eEventMap.cleanGetMoneyHint]: { id: number; gold: number };
    [eEventMap.replaceFacilityDecorateItemSuc]: { pid: number };
    [eEventMap.replaceDecorateItemSuc]: { pid: number };
    /** The decoration's id. */
    [eEventMap.buyDecorateItemSuc]: number;
    [eEventMap.onEditDecorateModelChange]: undefined;
    /** The decoration shop gives way to the map. */
    [eEventMap.CloseDecorateView]: undefined;
    [eEventMap.newPickMoneyPack]: NewPack & { type?: guestThrowMoneyType };
    [eEventMap.newPickPropPack]: NewPack;
    [eEventMap.pickMoneyEvent]: PickedPacks & { num: number };
    /** The goods by their ids. */
    [eEventMap.pickPropEvent]: PickedPacks & { goods: Record<number, Good> };
  }
}
