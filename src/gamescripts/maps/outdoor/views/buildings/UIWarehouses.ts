import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '../MapActiveCtr';
import { UIOutdoorBase } from '../UIOutdoorBase';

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
      if (create) obj.setData(store);
    }
  }
}
