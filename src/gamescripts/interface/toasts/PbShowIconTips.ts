import { BaseNode } from '#cfw/BaseNode';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Point, part } from '#engine';
import { itemPicture } from '#game/interface/itemLook';
import { pass } from './passing';

/** An item and a word that come up beside what was tapped, and are gone before they have quite faded. */
export class PbShowIconTips extends BaseNode {
  @part(PbResSprite) icon!: PbResSprite;
  @part(Label) lab!: Label;

  showToast(itemId: number, text: string, position: Point): void {
    this.icon.freshRes(itemPicture(itemId));
    this.lab.text = text;
    this.node.position = position;
    pass(this.node, { rise: 20, fade: 0.3, stay: 0.6, life: 1 });
  }
}
