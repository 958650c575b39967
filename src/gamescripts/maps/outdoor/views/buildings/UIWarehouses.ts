/*
 * Goes through all stores of the layout on each refresh, giving back the figures of those out of
 * sight and getting one for the others.
 */
import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';

/** Places the stores of the lands. */
export class UIWarehouses extends UIOutdoorBase {
  override freshActive(): void {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    for (const store of Object.values(gd.config.outdoorMapData.warehouse)) {
      if (!MapActiveCtr.isSeen(store)) {
        MapActiveCtr.recoveryWarehouse(store.landid);
        continue;
      }
      const layer = outdoor!.getChildLayer(eOutDoorNewLayer.WareHouse);
      const { create, obj } = MapActiveCtr.getCreateWarehouse(store.landid, layer);
      // A figure that is already there keeps its data; only a new one is filled from the layout.
      if (create) obj.setData(store);
    }
  }
}
