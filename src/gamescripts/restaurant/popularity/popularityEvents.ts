/*
 * Adds the payloads of the gauge's, the sunflowers' and the song's events to the shared
 * CenterEvents interface, so that the compiler can check what is sent with each.
 */
import type { eEventMap } from '#game/definitions/eEventMap';
import type { mapModelType, popuGrowType } from '#game/definitions/farmDefine';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.growSunFlower]: { mapModel: mapModelType; pos: number };
    /** Popularity flies to the gauge: from a guest, or from a sunflower's spot. */
    [eEventMap.guestPopularGrow]:
      | { type: popuGrowType.sunFlower; map: mapModelType; pos: number }
      | { type: popuGrowType.singleGuest | popuGrowType.groupGuest; hid: string };
    /**
     * Undefined marks events without data: listeners read the state from the models.
     */
    [eEventMap.freshPopBtnState]: undefined;
    [eEventMap.drmpPlayerStateFresh]: undefined;
    [eEventMap.drumpProUpdate]: undefined;
    [eEventMap.switchGuestMusicIcon]: undefined;
  }
}
