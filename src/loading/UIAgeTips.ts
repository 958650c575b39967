/*
 * Opens a gate box and asks GlobalMgr for its text at each opening; the label is filled when the
 * callback delivers it.
 */
import { Label, part } from '#engine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { GateBox } from '#globals/popups/GateBox';

/** For whom the game is made. */
export class UIAgeTips extends GateBox {
  @part(Label) txttips!: Label;

  override playShow(): void {
    super.playShow();
    GlobalMgr.loadAgeTips((text) => {
      this.txttips.text = text;
    });
  }

  onClickClose(): void {
    GameAudioMgr.playClick();
    this.hide();
  }
}
