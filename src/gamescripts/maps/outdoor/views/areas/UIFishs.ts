/*
 * Fetches the pond's view when its place comes into sight and hands it back when it goes out of
 * it.
 */
import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';

/** Brings the pond on and off the screen. */
export class UIFishs extends UIOutdoorBase {
  override freshActive(): void {
    const { fish_pond } = gd.config.outdoorMapData;
    if (gd.debug.closeFishPond || !gd.map.outDoor.isInit || !fish_pond) return;
    if (!MapActiveCtr.isSeen(fish_pond)) {
      MapActiveCtr.recoveryFishPond();
      return;
    }
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const { create, obj } = MapActiveCtr.getCreateFishPond(outdoor!.getChildLayer(eOutDoorNewLayer.FishPond));
    // A view that was there before keeps its slots and animals; its own scheduled update looks
    // after the capacity.
    if (!create) return;
    obj.setData(fish_pond);
    obj.freshActive();
  }
}
