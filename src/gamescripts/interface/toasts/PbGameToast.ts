import { BaseNode } from '#cfw/BaseNode';
import { Label, type Picture, part, prop, Sprite, view } from '#engine';
import { pass, textPassage } from './passing';

/** Room beside the text, and the width that a short one gets. */
const margin = 110;
const leastWidth = 420;

/** A line above the middle of the screen. */
export class PbGameToast extends BaseNode {
  @part(Sprite) bg!: Sprite;
  @part(Label) txt!: Label;
  /** Behind news, and behind what can't be done. */
  @prop bgs: Picture[] = [];

  showToast(text: string, isRefusal = false): void {
    this.txt.text = text;
    this.bg.picture = this.bgs[isRefusal ? 1 : 0]!;
    this.bg.node.width = Math.max(leastWidth, this.txt.layout.width + margin * 2);
    this.node.place(0, view.height / 4);
    pass(this.node, textPassage);
  }
}
