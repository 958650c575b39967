/*
 * Shows a question and passes the player's choice to one of two callbacks. `setInfo` keeps the
 * dialog and fills the texts; both buttons then end in `answer`.
 */
import { Label, part } from '#engine';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** A question with two answers, in the player's language. */
export interface DialogParam {
  title: string;
  desc: string;
  leftBtnStr: string;
  rightBtnStr: string;
  /**
   * An answer without a callback only closes the window.
   */
  leftBtnFunc?: () => void;
  rightBtnFunc?: () => void;
}

/** Asks the player something. Either answer closes it. */
export class DialogUI extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) title!: Label;
  @part(Label) desc!: Label;
  @part(Label) leftBtnLbl!: Label;
  @part(Label) rightBtnLbl!: Label;

  private dialog: DialogParam | undefined;

  override setInfo(dialog: DialogParam): void {
    this.dialog = dialog;
    this.title.text = dialog.title;
    this.desc.text = dialog.desc;
    this.leftBtnLbl.text = dialog.leftBtnStr;
    this.rightBtnLbl.text = dialog.rightBtnStr;
  }

  onClickLeftBtn(): void {
    this.answer(this.dialog?.leftBtnFunc);
  }

  onClickRightBtn(): void {
    this.answer(this.dialog?.rightBtnFunc);
  }

  private answer(then: (() => void) | undefined): void {
    // A tap that comes too soon after opening neither closes the window nor counts as an answer.
    if (!this.isListening) return;
    this.audioClick();
    // Hiding comes before the callback, so a dialog that the callback opens isn't hidden by this
    // call.
    this.hide();
    then?.();
  }
}
