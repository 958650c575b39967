/*
 * Draws one good of the warehouse from its id and number; name and picture are looked up by the
 * id.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';

/** A good of the harvest. */
export class PbWareHouseItem extends CTableViewCell<Good> {
  @part(Label) lab_num!: Label;
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  /** The workshop makes something of it. */
  @part() node_next!: Node;

  override reload(_index: number, { id, num }: Good): void {
    this.lab_num.text = String(num);
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    // Set on each reload, both ways, because a cell can be given another good. An id without a
    // getProduct2 entry hides the tag.
    this.node_next.active = !!gd.config.getProduct2(id);
  }
}
