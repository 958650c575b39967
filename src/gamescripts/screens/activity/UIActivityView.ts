/*
 * Shows a grid of dishes for the ids it is given, one copied cell per id, and offers a way to the
 * lottery. It lives inside the activity centre's prefab, where `PbZhongQiu` passes the ids to
 * `setInfo`.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { eJumpType } from '#game/definitions/eJumpType';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';

/** Dishes that the television lottery can bring. */
export class UIActivityView extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part() node_item!: Node;

  /**
   * The template is fetched through a function because `node_item` isn't set yet when the field
   * initializers run.
   */
  private readonly items = new Strip(() => this.node_item);

  override setInfo(menuIds: readonly number[]): void {
    this.playShow();
    this.items.fill(menuIds, (cell, id) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab')!.get(Label)!.text = itemName(id);
    });
  }

  /**
   * Closes the centre as well as itself, so neither stays over the place jumped to.
   */
  clickJump(): void {
    this.audioClick();
    NodeMgr.instance.firstMutex.hideActivityCentre();
    Navigation.inst.JumpTo(eJumpType.MapKobuTV);
    this.hide();
  }
}
