/*
 * Draws the match-3 board and turns touches into swaps. Touches choose a piece and then a
 * neighbour, and `GridCtrl` gets the pair; what comes of it returns as events. The main one is a
 * group of actions: `handleGridAction` has the cells play them together and calls the group's
 * completion when the last is over, by which the model goes on. `gridCellMap` finds the cell of a
 * piece by its id, and `cellCache` keeps vanished cells for new pieces. While `isPlayingAnimation`
 * is set, touches are ignored.
 */
import { BaseNode } from '#cfw/BaseNode';
import { call, Label, type Node, type Point, type Prefab, part, prop, type Touch, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GridCtrl } from '#game/minigames/match3/GridCtrl';
import type { GridData } from '#game/minigames/match3/GridData';
import { GridModel } from '#game/minigames/match3/GridModel';
import { GridUtil } from '#game/minigames/match3/GridUtil';
import {
  type GridActionGroupData,
  GridActionType,
  XXL_EventId,
  type xxl_eft_typeId,
  xxlHighGridsIds,
} from '#game/minigames/match3/OtherGameDefine';
import { playFigure } from '#game/minigames/playFigure';
import { risingPoints } from '#game/minigames/risingPoints';
import { showCount } from '#game/minigames/showCount';
import { GridCell } from './GridCell';
import { praiseWords } from './praise';

/** The board: it shows what the model does, and gives it the player's moves. */
export class XXL_GameTable extends BaseNode {
  @prop cheessPrefab!: Prefab;
  @prop chessBoardBg!: Prefab;
  @part() chessBoardBgParent!: Node;
  /** Lies under the chosen piece. */
  @part() chosenMark!: Node;
  @part() chessBoard!: Node;
  @part() touchRect!: Node;
  @part() eftLayer!: Node;
  @part(Label) lblTime!: Label;
  @part(Label) lblScore!: Label;
  @part() scoreAddNode!: Node;
  @part() showCountNode!: Node;

  override enableSUpdate = true;
  private readonly gridCellMap = new Map<number, GridCell>();
  /**
   * Hidden cells, still children of `chessBoard`, waiting to be used again.
   */
  private cellCache: GridCell[] = [];
  private curChooseGrid: GridData | undefined;
  /** Under the finger since it came down, until it has moved a piece. */
  private touched: GridData | undefined;

  override onEnable(): void {
    super.onEnable();
    this.setupUi();
    this.hear(XXL_EventId.EVENT_HANDLE_ACTION_GROUP_RESULT, (group) => this.handleGridAction(group));
    this.hear(XXL_EventId.PLAY_GRID_EFT, ({ eftetGridIds }) => this.playEft(eftetGridIds));
    this.hear(XXL_EventId.ACTION_GRID_CLEAR_HINT, () => this.stopHint());
    this.hear(XXL_EventId.EVENT_XXL_GRIDS_COUNT_UPDATE, () => this.updateGridCount());
    this.hear(XXL_EventId.EVENT_XXL_LEFT_TIME_UPDATE, () => this.updateShowLeftTime());
    this.hear(XXL_EventId.xxlFreshGame, () => this.clearGameBoard());
    this.hear(XXL_EventId.xxlRestarthGame, () => this.freshGameBoard());
    this.hear(XXL_EventId.xxlPlayEftItem, (kind) => this.playEftItem(kind));
    this.hear(XXL_EventId.xxlScoreUpdate, ({ add }) => this.onGetScore(add));
  }

  override initialize(): void {
    super.initialize();
    const { touchRect } = this;
    touchRect.on('touch-start', (touch) => this.onTouchStart(touch), this);
    touchRect.on('touch-move', (touch) => this.onTouchMove(touch), this);
    touchRect.on('touch-end', (touch) => this.onTouchEnd(touch), this);
  }

  /**
   * The table keeps no time for the hint; it merely asks. A hint that is due arrives as a group
   * with a HINT action.
   */
  override scheduleUpdate(): void {
    GridCtrl.inst.checkHint();
  }

  // The board

  freshGameBoard(): void {
    this.clearGameBoard();
    for (const piece of GridModel.inst.gridDataMap.values()) {
      this.createChess(piece);
      const tile = this.chessBoardBg.create();
      tile.position = GridUtil.getGridPos(piece.bornX, piece.bornY);
      this.chessBoardBgParent.append(tile);
    }
    this.updateGridCount();
    this.updateShowLeftTime();
  }

  /**
   * The cache has to go together with the nodes: its cells are children of `chessBoard` too, and
   * would otherwise be handed out after their removal. The choice and the touch are dropped
   * because they refer to pieces of the old board.
   */
  clearGameBoard(): void {
    this.chessBoard.clearChildren();
    this.chessBoardBgParent.clearChildren();
    this.gridCellMap.clear();
    this.cellCache = [];
    this.setGridSelected(undefined);
    this.touched = undefined;
  }

  private createChess(piece: GridData): void {
    // A cell from the cache was hidden when its piece vanished, hence `active` on the next line.
    const cell = this.cellCache.pop() ?? this.newCell();
    cell.node.active = true;
    cell.chesInit(piece);
    this.gridCellMap.set(piece.id, cell);
  }

  private newCell(): GridCell {
    const node = this.cheessPrefab.create();
    this.chessBoard.append(node);
    return node.get(GridCell)!;
  }

  // The player's moves

  private pieceAt(position: Point): GridData | undefined {
    // The formulas of `GridUtil` count from the board's centre, so the origin of `touchRect` must
    // lie there. Callers must be ready for no piece.
    const point = this.touchRect.toLocal(position);
    return GridModel.inst.getGridByXY(GridUtil.getGridXByPos(point), GridUtil.getGridYByPos(point));
  }

  private get isWaiting(): boolean {
    return gd.xxlData.gameRun && !GridCtrl.inst.isPlayingAnimation;
  }

  /**
   * The first touch chooses. If a neighbour was chosen before, this touch already swaps, without
   * waiting for the finger to lift.
   */
  private onTouchStart({ position }: Touch): void {
    if (!this.isWaiting) return;
    this.touched = this.pieceAt(position);
    if (this.touched) this.onClickChess(this.touched);
  }

  /** Who draws a piece onto its neighbour swaps them. */
  private onTouchMove({ position }: Touch): void {
    if (!this.touched || !this.isWaiting) return;
    const piece = this.pieceAt(position);
    // Small movements within the first piece don't count.
    if (!piece || piece === this.touched) return;
    // One drag makes one move: with `touched` gone, further movement and the lifting of the finger
    // do nothing.
    this.touched = undefined;
    this.onClickChess(piece);
  }

  private onTouchEnd({ position }: Touch): void {
    const { touched } = this;
    this.touched = undefined;
    if (!touched || !this.isWaiting) return;
    const piece = this.pieceAt(position);
    if (piece) this.onClickChess(piece);
  }

  private onClickChess(piece: GridData): void {
    this.gridCellMap.get(piece.id)?.press();
    const chosen = this.curChooseGrid;
    // With nothing chosen this is false, and so it is for the same piece (distance 0) or one
    // further off. In these cases the touched piece becomes the chosen one.
    if (!GridUtil.gridsCanSwith(piece, chosen)) {
      this.setGridSelected(piece);
      return;
    }
    // The mark doesn't follow a piece, so it is taken away before the two change places.
    this.setGridSelected(undefined);
    GridCtrl.inst.startSwitchGrid(piece, chosen!);
  }

  private setGridSelected(piece: GridData | undefined): void {
    this.curChooseGrid = piece;
    this.chosenMark.active = !!piece;
    if (piece) this.chosenMark.position = GridUtil.getGridPos(piece.x, piece.y);
  }

  // What the model does

  private handleGridAction({ actionDatas, actionCompleteCallback }: GridActionGroupData): void {
    // Vanishing cells are held back until the whole group is over. Put into the cache at once, one
    // could be given to a piece born in the same group while it is still fading.
    const gone: GridCell[] = [];
    // One for the group itself, which may have nothing to show.
    let running = 1;
    const ended = (): void => {
      running -= 1;
      if (running > 0) return;
      // Cleared before the completion runs, since that may send the next group, which sets it
      // again.
      GridCtrl.inst.isPlayingAnimation = false;
      for (const cell of gone) cell.node.active = false;
      this.cellCache.push(...gone);
      actionCompleteCallback?.();
    };
    for (const { gridId, actionType } of actionDatas) {
      // A newborn piece has no cell yet, so one is made before the lookup below.
      if (actionType === GridActionType.BORN) this.createChess(GridModel.inst.gridDataMap.get(gridId)!);
      const cell = this.gridCellMap.get(gridId);
      if (!cell) continue;
      if (actionType === GridActionType.DISAPPER_NORMAL) {
        // From here on the id finds no cell, though the cell itself plays on until the group ends.
        this.gridCellMap.delete(gridId);
        gone.push(cell);
      }
      // Counted before the action starts, because a hint or a change of kind calls `ended` at
      // once. For such a group of two, `running` goes 1, 2, 1, 2, 1 and reaches 0 at the call
      // after the loop.
      running += 1;
      GridCtrl.inst.isPlayingAnimation = true;
      cell.playGridAction(actionType, ended);
    }
    // Gives back the group's own count. An empty group goes from 1 to 0 here and completes
    // immediately.
    ended();
  }

  private playEft(pieces: readonly number[]): void {
    for (const id of pieces) {
      // Works while the pieces still have their cells, so the event must come before the group
      // that makes them vanish.
      const cell = this.gridCellMap.get(id);
      if (cell) playFigure(this.eftLayer, 'match_clear', { x: cell.node.x, y: cell.node.y });
    }
  }

  private stopHint(): void {
    for (const cell of this.gridCellMap.values()) cell.stopHint();
  }

  // What is counted

  private onGetScore(points: number): void {
    // The model adds the points before it sends the event, so this total already includes them.
    showCount(this.lblScore, gd.xxlData.score);
    risingPoints(this.scoreAddNode, points);
  }

  private updateGridCount(): void {
    for (const kind of xxlHighGridsIds) {
      // Kind 1005 is shown in `g1005/count`; a counter that isn't there is skipped.
      const count = this.showCountNode.find(`g${kind}/count`)?.get(Label);
      if (count) showCount(count, GridModel.inst.countGridCountById(kind));
    }
    // A new game sets the score to 0 without a score event, so it is shown here as well.
    showCount(this.lblScore, gd.xxlData.score);
  }

  private updateShowLeftTime(): void {
    showCount(this.lblTime, gd.xxlData.showLeftStep());
  }

  private playEftItem(kind: xxl_eft_typeId): void {
    playFigure(this.eftLayer, 'match_praise', { x: 0, y: 60 });
    const words = praiseWords(kind);
    words.y = 60;
    this.eftLayer.append(words);
    // The words grow in, linger and rise from 60 to 120 while fading, 1.5 seconds in all. They are
    // destroyed at the end, or they would pile up unseen in `eftLayer`.
    tween(
      words,
      to(0.25, { scale: 1 }, 'backOut'),
      to(0.9, { scale: 1.06 }),
      to(0.35, { opacity: 0, y: 120 }),
      call(() => words.destroy()),
    );
  }
}
