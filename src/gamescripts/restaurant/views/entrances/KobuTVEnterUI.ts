import { NodeMgr } from '#game/interface/NodeMgr';
import { MapEntranceUI } from './MapEntranceUI';

/** The television, which has a lottery. */
export class KobuTVEnterUI extends MapEntranceUI {
  protected readonly figure = 'television';

  protected openWindow(): void {
    NodeMgr.instance.firstMutex.showKobuTV();
  }
}
