import type { BaseNode } from '#cfw/BaseNode';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';

/** Seconds after which a player is led back to a step that nobody shows him. */
const calm = 2;

/** Leads a player back to the tutorial who has lost it, but not while he looks at something else. */
export class WayBack {
  /** The step that he has been at since the wait began. */
  private step: number | undefined;

  constructor(
    /** As long as it is there, the player is looked after. */
    private readonly view: BaseNode,
    private readonly leadBack: () => void,
  ) {}

  /** There is news of the tutorial. Each touch of the map brings some: only another step begins the wait anew. */
  wait(): void {
    const { curGuideStep } = gd.guide;
    if (curGuideStep === this.step) return;
    this.step = curGuideStep;
    this.view.cancel(this.check);
    this.view.after(calm, this.check);
  }

  private readonly check = (): void => {
    this.step = undefined;
    if (NodeMgr.instance.firstMutex.curPanel) this.wait();
    else this.leadBack();
  };
}
