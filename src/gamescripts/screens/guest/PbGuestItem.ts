/*
 * Draws one guest in the table of guests and opens that guest's view on a click. reload fills the
 * whole cell, while news about guests redraws only the reward mark, for the id that the cell holds
 * at that time.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { EGuestState } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointAtTarget } from '#game/screens/shared/taskPointer';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** A guest whom the restaurant knows. */
export class PbGuestItem extends CTableViewCell<number> {
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  /** The reward waits. */
  @part() node_tips!: Node;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // A cell that holds no id yet has nothing to redraw.
      if (news.code === eEventMapBag.FreshGuestData && this.curData) this.drawReward(this.curData);
    });
  }

  override reload(_index: number, id: number): void {
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    this.drawReward(id);
  }

  private drawReward(id: number): void {
    // A guest missing from the map gives undefined, which hides the mark just as a reward already
    // taken does.
    this.node_tips.active = gd.room.records.unlockGuests.get(id) === EGuestState.unlock;
  }

  onClick(): void {
    GameAudioMgr.playClick();
    if (this.curData) NodeMgr.instance.secondMutex.showGuestView(this.curData);
  }

  override scrollEnd(): void {
    // The pointer gets the same action as a finger, so following it opens the guest's view too.
    if (this.curData) pointAtTarget(this, this.curData, () => this.onClick());
  }
}
