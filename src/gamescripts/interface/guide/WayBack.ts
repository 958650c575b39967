import type { BaseNode } from '#cfw/BaseNode';
import { NodeMgr } from '#game/interface/NodeMgr';

/** Seconds without news of the tutorial after which a player is led back to it. */
const calm = 2;

/** Leads a player back to the tutorial who has lost it, but not while he looks at something else. */
export class WayBack {
  constructor(
    /** As long as it is there, the player is looked after. */
    private readonly view: BaseNode,
    private readonly leadBack: () => void,
  ) {}

  /** There is news of the tutorial. */
  wait(): void {
    this.view.cancel(this.check);
    this.view.after(calm, this.check);
  }

  private readonly check = (): void => {
    if (NodeMgr.instance.firstMutex.curPanel) this.wait();
    else this.leadBack();
  };
}
