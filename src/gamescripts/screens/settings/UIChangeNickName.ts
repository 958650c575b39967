/*
 * Takes a typed name, refuses an empty one with a toast, and otherwise passes it to the player's
 * model and closes.
 */
import { Functions } from '#cfw/Functions';
import { EditBox, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Lets the player write another name. */
export class UIChangeNickName extends BaseTipNode {
  @part(EditBox) editbox!: EditBox;

  override playShow(): void {
    super.playShow();
    this.editbox.text = '';
  }

  onClickChangeName(): void {
    this.audioClick();
    const name = this.editbox.text.trim();
    // Tested after the trim, so spaces alone count as no name; the panel then stays open for
    // another try.
    if (Functions.isNull(name)) {
      PublicTool.showGameToast('changename_003');
      return;
    }
    gd.player.look.actChangeNickName(name);
    this.hide();
  }
}
