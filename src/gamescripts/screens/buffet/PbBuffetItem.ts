/*
 * Draws one place of the buffet and opens its view on a tap. `reload` reduces the data to three
 * cases, locked, open without a dish, and open with one, and sets the nodes for each. The red mark
 * is kept apart in `refrashRed`, so that an event about missing ingredients can renew it without a
 * full reload.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { type buffetItem, eBuffetItemState } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** A place of the buffet: locked, empty, or with a dish. */
export class PbBuffetItem extends CTableViewCell<buffetItem> {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_icon!: Node;
  @part(Sprite) img_coinicon!: Sprite;
  /** Of a dish's price, and of the stars that open a place. */
  @prop coinIcons: Picture[] = [];
  @part(Label) lab_value!: Label;
  @part() node_lock!: Node;
  @part() node_add!: Node;
  @part() node_help!: Node;
  @part() node_change!: Node;
  @part(Label) lab_name!: Label;
  @part() node_red!: Node;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.menuLackMetariRedPoint, () => this.refrashRed());
  }

  override reload(_index: number, { indeth, state, menuId }: buffetItem): void {
    const isOpen = state === eBuffetItemState.unlock;
    // Stays undefined for a locked place even if it has a dish id, so `menu` alone tells the third
    // case from the other two.
    const menu = isOpen && menuId ? gd.config.menu_1[menuId] : undefined;
    this.node_lock.active = !isOpen;
    this.node_add.active = isOpen && !menu;
    this.node_change.active = !!menu;
    // Marks a dish that isn't among the player's own buffet menus.
    this.node_help.active = !!menu && !gd.room.buffetMenus.mineMenuMap.has(menu.id);
    this.img_icon.node.active = !!menu;
    // Hidden only for an open place without a dish.
    this.node_icon.active = !isOpen || !!menu;
    // Picture 0 goes with a dish's price, picture 1 with the stars that open a place.
    this.img_coinicon.picture = this.coinIcons[menu ? 0 : 1]!;
    // An open, empty place takes the fallback too, so its `indeth` also needs an entry in
    // `unlockBuffet`.
    this.lab_value.text = String(menu?.price ?? gd.config.unlockBuffet[indeth!]!.unlockStar);
    this.lab_name.text = menu ? itemName(menu.id) : '';
    if (menu) this.img_icon.freshRes(itemPicture(menu.id));
    this.refrashRed();
  }

  private refrashRed(): void {
    // The event can reach a cell that has no data yet, hence the fallback to 0.
    this.node_red.active = gd.room.shortages.menuLackHintMap.has(this.curData?.menuId ?? 0);
  }

  onClick(): void {
    // A tap on a locked place does nothing, not even a sound.
    if (this.curData!.state !== eBuffetItemState.unlock) return;
    GameAudioMgr.playClick();
    const { firstMutex, secondMutex } = NodeMgr.instance;
    secondMutex.showBuffetView(this.curData!);
    firstMutex.hideBuffet();
  }
}
