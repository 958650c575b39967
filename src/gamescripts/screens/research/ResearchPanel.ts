import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** A window within the laboratory. */
export class ResearchPanel extends BaseTipNode {
  clickClose(): void {
    this.audioClick();
    this.playHide();
  }
}
