/*
 * Shows a single reward with a title, a text, a picture and a count, all filled by one call of
 * `setInfo`.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part, RichText } from '#engine';
import { itemPicture } from '#game/interface/itemLook';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

export interface RewardTipParam {
  title: string;
  desc: string;
  item: number;
  count: number;
}

/** One thing that the player has got. */
export class NormalGetRewardUI extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lblTitle!: Label;
  @part(RichText) lblDesc!: RichText;
  @part(Label) lblCount!: Label;

  override setInfo({ title, desc, item, count }: RewardTipParam): void {
    this.lblTitle.text = title;
    this.lblDesc.text = desc;
    // The count is written in full, so 1500 reads "+1500", whereas `RewardItemUI` passes its
    // number through `changeNumberToKMB`.
    this.lblCount.text = `+${count}`;
    this.img_icon.freshRes(itemPicture(item));
  }
}
