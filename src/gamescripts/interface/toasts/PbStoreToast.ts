import { BaseNode } from '#cfw/BaseNode';
import { Label, part } from '#engine';
import { pass, textPassage } from './passing';

/** What the store says, in the middle of the screen. */
export class PbStoreToast extends BaseNode {
  @part(Label) txt!: Label;

  showToast(text: string): void {
    this.txt.text = text;
    this.node.place(0, 0);
    pass(this.node, textPassage);
  }
}
