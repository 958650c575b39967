import type { Point } from '#engine';
import { PotTable } from './PotTable';

/** The stage. What guests give the singer are goods: cleaners who look for takings find those. */
export class ActorTable extends PotTable {
  override checkMoneyPack(): boolean {
    return this.checkPropPack();
  }

  override getDropMoneyPoint(): Point | undefined {
    return this.dropPropPos[0];
  }
}
