import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { type Node, type Point, part, type Size } from '#engine';
import { pointer } from '#game/interface/navigation/pointer';
import { spotOf } from './spot';

export interface ImportPointParam {
  /** The entry; the finger follows it while its window pops in. */
  over?: Node;
  /** Its middle, from the middle of the screen, and its size, where it isn't a node. */
  pos?: Point;
  size?: Size;
  callback?: () => void;
}

/** A finger on the entry of a list that somebody was sent to. Any touch takes it away. */
export class UIImportShow extends BaseNode {
  @part() node_btn!: Node;
  @part(PbPublicSpine) guideFinger!: PbPublicSpine;

  private target: ImportPointParam = {};

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.guideFinger.setSkeleton('spines/ui/finger', 'dianji_1');
    this.node.on('touch-start', (touch) => {
      // Beside the entry, the touch is for what lies below.
      touch.passesOn = true;
      this.hide();
    });
  }

  setInfo(target: ImportPointParam): void {
    this.target = target;
    this.guideFinger.node.active = true;
    this.follow();
  }

  private follow(): void {
    const { over, pos, size } = this.target;
    const spot = over && spotOf(over);
    this.node_btn.position = spot?.place ?? pos ?? this.node_btn.position;
    this.node_btn.size = spot?.size ?? size ?? this.node_btn.size;
  }

  override update(dt: number): void {
    super.update(dt);
    // The window has been closed before the finger came.
    if (this.target.over?.isRunning === false) this.hide();
    else this.follow();
  }

  clickCallBack(): void {
    this.hide();
    this.target.callback?.();
  }

  override hide(): void {
    super.hide();
    pointer.importId = 0;
    this.guideFinger.node.active = false;
  }
}
