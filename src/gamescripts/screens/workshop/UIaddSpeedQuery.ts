/*
 * Keeps the caller's action until the player confirms, then runs it and closes; cancelling closes
 * without running it.
 */
import { BaseNode } from '#cfw/BaseNode';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Asks before the first hammers are spent on a line. */
export class UIaddSpeedQuery extends BaseNode {
  sureListener: (() => void) | undefined;

  override initialize(): void {
    super.initialize();
    this.addBlockInputEvents();
  }

  /**
   * Replaces the action of the last question, so it has to be set before the panel shows.
   */
  ask(sureListener: () => void): void {
    this.sureListener = sureListener;
    this.playShow();
  }

  override playShow(): void {
    super.playShow();
    this._tipNodeScaleToMax();
  }

  onClickSure(): void {
    GameAudioMgr.playClick();
    this.sureListener?.();
    this.hide();
  }

  onClickCancel(): void {
    GameAudioMgr.playClick();
    this.hide();
  }
}
