/*
 * Gives the laboratory's inner windows a shared close button, which clicks and then hides the
 * window through `playHide`.
 */
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** A window within the laboratory. */
export class ResearchPanel extends BaseTipNode {
  protected override readonly closesOutside = false;

  clickClose(): void {
    this.audioClick();
    this.playHide();
  }
}
