import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Component, Label, part } from '#engine';
import type { Good } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';

/** One thing of a pack, with how much there is of it. */
export class RewardItemUI extends Component {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lblNum!: Label;

  setItem({ id, num }: Good): void {
    this.img_icon.freshRes(itemPicture(id));
    this.lblNum.text = Functions.changeNumberToKMB(num);
  }
}
