import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { type Node, type Point, part, type Size } from '#engine';
import { PublicTool } from '../PublicTool';

export interface ImportPointParam {
  /** The entry's middle, from the middle of the screen. */
  pos: Point;
  size: Size;
  callback?: () => void;
}

/** A finger on the entry of a list that somebody was sent to. Any touch takes it away. */
export class UIImportShow extends BaseNode {
  @part() node_btn!: Node;
  @part(PbPublicSpine) guideFinger!: PbPublicSpine;

  private callback: (() => void) | undefined;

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

  setInfo({ pos, size, callback }: ImportPointParam): void {
    this.node_btn.position = pos;
    this.node_btn.size = size;
    this.guideFinger.node.active = true;
    this.callback = callback;
  }

  clickCallBack(): void {
    this.callback?.();
    this.hide();
  }

  override hide(): void {
    super.hide();
    PublicTool.inst.importId = 0;
    this.guideFinger.node.active = false;
  }
}
