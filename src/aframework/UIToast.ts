import { call, Label, part, Sprite, to, tween, wait } from '#engine';
import { BaseNode } from './BaseNode';
import { PoolMgr } from './PoolMgr';

/** Where a toast rests, above the middle of its parent, and how far below it begins. */
const restingHeight = 260;
const rise = 30;

/** A line that slides in, stays for a moment and goes back to its pool. */
export class UIToast extends BaseNode {
  @part(Sprite) bg!: Sprite;
  @part(Label) txt!: Label;

  showYellowTip(text: string): void {
    this.bg.picture = this.getSpriteFrame('di_guanggao_');
    this.freshTip(text);
  }

  showGrayTip(text: string): void {
    this.bg.picture = this.getSpriteFrame('di_guanggao_1');
    this.freshTip(text);
  }

  freshTip(text = ''): void {
    const { node } = this;
    this.txt.text = text;
    node.active = true;
    node.place(0, restingHeight - rise);
    node.opacity = 0;
    tween(
      node,
      to(0.2, { y: restingHeight, opacity: 255 }),
      wait(0.8),
      call(() => PoolMgr.instance.putNode(node)),
    );
  }
}
