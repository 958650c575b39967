import { ActorTable } from './ActorTable';

/** The counter where guests fetch tea. */
export class TeaSellTable extends ActorTable {
  checkCanGo(): boolean {
    return this.checkCanUse();
  }
}
