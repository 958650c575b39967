import { FacilityLayer } from './FacilityLayer';

/** Everything on one of the two maps, as the models have it. */
export abstract class mapBaseLayerMgr extends FacilityLayer {
  /** Builds or refreshes the whole map, piece by piece. */
  protected *mapItems(): Generator<void> {
    yield* this.freshMapItems();
    yield* this.freshDecorateItems();
    this.freshDefaultRoles();
    this.freshAllZindex();
  }
}
