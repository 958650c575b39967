import type { DataOf, EventName, Told } from '#cfw/CenterEvents';
import { EventCenter } from '#cfw/EventCenter';
import { NetworkMgr } from '#loading/network/NetworkMgr';

/**
 * The base of the parts that a model is made of. A part asks the server and tells the event centre, but has no listeners
 * of its own: who listens to a model (`hearModel`) listens to the whole, so the model itself tells them.
 */
export abstract class ModelPart {
  protected get network(): NetworkMgr {
    return NetworkMgr.gateNet;
  }

  protected emitCenterEvent<Name extends EventName>(name: Name, ...data: Told<DataOf<Name>>): void {
    EventCenter.instance.emit(name, ...data);
  }
}
