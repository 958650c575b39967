import { Functions } from '#cfw/Functions';
import { NodeFunc } from '#cfw/NodeFunc';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';
import { itemName } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { RewardItemUI } from '#game/interface/popups/rewards/RewardItemUI';

/** Something that the trader gives, or wants for it. A tap explains it. */
export class ChangeItemUI extends RewardItemUI {
  @part(Label) lblName!: Label;
  /** What the player has of a price, and what is wanted: shown while that isn't enough. */
  @part(Label) leftNum!: Label;
  @part(Label) rightNum!: Label;

  private itemId = 0;

  override setItem(good: Good, isPrice = false): void {
    super.setItem(good);
    const { id, num } = good;
    this.itemId = id;
    const stock = gd.bag.getItemNum(id);
    const isShort = isPrice && stock < num;
    this.lblName.text = isPrice ? itemName(id) : '';
    this.lblNum.node.active = !isShort;
    this.leftNum.node.active = isShort;
    this.rightNum.node.active = isShort;
    this.leftNum.text = Functions.changeNumberToKMB(stock);
    this.rightNum.text = `/${Functions.changeNumberToKMB(num)}`;
  }

  onClick(): void {
    if (!this.itemId) return;
    const place = NodeFunc.convertToCenter(NodeFunc.openPosition(this.node));
    NodeMgr.instance.secondMutex.showItemView(this.itemId, place);
  }
}
