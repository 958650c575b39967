import { BaseComponent } from '#cfw/BaseComponent';
import type { Node, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { mapModelType } from '#game/definitions/farmDefine';
import { mapNodePool } from '#game/maps/mapNodePool';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import type { MapHooks } from './MapHooks';

/** One kind of things on a map. It sits on the node of the map's layer, beside the others, and hears for itself. */
export abstract class LayerPart extends BaseComponent {
  hooks!: MapHooks;

  protected get mapType(): mapModelType {
    return this.hooks.mapType;
  }

  /** What flies and flashes over everything else. */
  protected get sky(): Node {
    return this.node.parent!.child('sky')!;
  }

  /** What lies flat, below everybody. */
  protected get ground(): Node {
    return this.node.parent!.child('ground')!;
  }

  /** The map's facilities. */
  protected get caves(): RoomCave[] {
    return gd.room.tableCave.facilityMap.filter(({ mapType }) => mapType === this.mapType);
  }

  /** A thing from its pool, or a new one, on the map. */
  protected take(key: string, prefab: Prefab, place = this.node): Node {
    const node = mapNodePool.inst.getNodeByKey(key, prefab);
    node.active = true;
    place.append(node);
    return node;
  }
}
