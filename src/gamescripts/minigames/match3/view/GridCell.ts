/*
 * Shows one piece of the board and plays what happens to it. `chesInit` ties the cell to a piece,
 * and `playGridAction` then picks the animation and calls `done` when the board may go on. Two
 * nodes share the work: the cell's own node carries place and vanishing, the picture inside it
 * carries bounce, pop, press and hint, so the two kinds can be stopped apart. Cells are used again
 * for other pieces, so what an animation leaves behind must be reset.
 */
import { BaseComponent } from '#cfw/BaseComponent';
import { PbResSprite } from '#cfw/PbResSprite';
import { call, part, stopTweens, to, tween } from '#engine';
import type { GridData } from '#game/minigames/match3/GridData';
import { GridUtil } from '#game/minigames/match3/GridUtil';
import { GridActionType, xxl_config, xxlChessConfig } from '#game/minigames/match3/OtherGameDefine';

/** No fall takes longer than one of so many cells. */
const longestFall = 5;

const { swithTime, disapperTime, fallTime, hintActionTime } = xxl_config;

/** One piece as it is seen. */
export class GridCell extends BaseComponent {
  @part(PbResSprite) chessImg!: PbResSprite;

  gridData!: GridData;
  /** Where it was shown last. */
  private column = 0;
  private row = 0;
  private isHinted = false;

  /**
   * Starts at the place of birth, not at `x` and `y`: a new piece falls from here to its cell, and
   * the fall is measured from `column` and `row`.
   */
  chesInit(piece: GridData): void {
    this.gridData = piece;
    this.column = piece.bornX;
    this.row = piece.bornY;
    this.node.position = GridUtil.getGridPos(piece.bornX, piece.bornY);
    this.resetPicture();
    this.setShow();
  }

  /**
   * Tweens are stopped before the values are set, or they would overwrite them. A cell that has
   * vanished comes back with opacity 0 and scale 0.4, which is undone here.
   */
  private resetPicture(): void {
    const { node } = this.chessImg;
    stopTweens(this.node);
    stopTweens(node);
    this.node.opacity = 255;
    this.node.scale = 1;
    node.scale = 1;
    node.y = 0;
  }

  setShow(): void {
    this.chessImg.freshRes(`restaurant/xxl/${xxlChessConfig[this.gridData.gridType]!.k_icon}`);
  }

  /** Shows what has happened to the piece, and tells when that is over. */
  playGridAction(action: GridActionType, done: () => void): void {
    // Leaves before `resetPicture` and reports the end at once: a hint holds nothing up.
    if (action === GridActionType.HINT) {
      this.playHint();
      done();
      return;
    }
    this.resetPicture();
    // The pop takes 0.2 seconds, but the board doesn't wait for it.
    if (action === GridActionType.TYPE_CHANGE) {
      this.setShow();
      this.pop();
      done();
    } else if (action === GridActionType.DISAPPER_NORMAL) {
      tween(this.node, to(disapperTime, { opacity: 0, scale: 0.4 }, 'quartIn'), call(done));
    } else if (action === GridActionType.SWTITCH_TO_TARGET) this.moveHome(swithTime, done);
    else this.fall(done);
  }

  private moveHome(seconds: number, done: () => void): void {
    const { x, y } = this.gridData;
    // Noted before the tween has ended, so the next fall counts from this target.
    this.column = x;
    this.row = y;
    tween(this.node, to(seconds, GridUtil.getGridPos(x, y)), call(done));
  }

  /** Lands with a bounce that nobody waits for. */
  private fall(done: () => void): void {
    const { x, y } = this.gridData;
    // Must come before `moveHome`, which overwrites `column` and `row`. Three cells take 0.225
    // seconds; eight are cut to five and take 0.375.
    const cells = Math.min(longestFall, Math.abs(this.column - x) + Math.abs(this.row - y));
    this.moveHome(fallTime * cells, () => {
      tween(
        this.chessImg.node,
        to(0.06, { scaleY: 0.86, scaleX: 1.08, y: -5 }),
        to(0.08, { scaleY: 1.04, scaleX: 0.98, y: 2 }),
        to(0.06, { scaleY: 1, scaleX: 1, y: 0 }),
      );
      done();
    });
  }

  press(): void {
    const { node } = this.chessImg;
    stopTweens(node);
    node.y = 0;
    node.scale = 0.88;
    tween(node, to(0.2, { scale: 1 }, 'backOut'));
  }

  private pop(): void {
    tween(this.chessImg.node, to(0.08, { scale: 1.25 }), to(0.12, { scale: 1 }, 'backOut'));
  }

  private playHint(): void {
    const { node } = this.chessImg;
    this.isHinted = true;
    stopTweens(node);
    const half = hintActionTime / 2;
    const beat = [to(half, { scale: 1.14, y: 5 }, 'sineOut'), to(half, { scale: 1, y: 0 }, 'sineOut')];
    // The beat of half a second is played twice, so a hint lasts one second.
    tween(node, ...beat, ...beat);
  }

  /** What has just landed goes on bouncing. */
  stopHint(): void {
    if (!this.isHinted) return;
    this.isHinted = false;
    const { node } = this.chessImg;
    stopTweens(node);
    node.scale = 1;
    node.y = 0;
  }
}
