import type { DataOf, EventName, Told } from '#cfw/CenterEvents';
import { EventCenter } from '#cfw/EventCenter';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { GridData } from './GridData';
import { GridModel } from './GridModel';
import {
  type GridActionEventData,
  type GridActionResult,
  GridActionType,
  XXL_EventId,
  xxl_eft_typeId,
} from './OtherGameDefine';

/** Milliseconds without a move until the player is shown one. */
const hintWait = 3000;

const loudestMerge = 5;

const actionsOf = (pieces: readonly GridData[] = [], actionType: GridActionType): GridActionEventData[] =>
  pieces.map(({ id }) => ({ gridId: id, actionType }));

/**
 * Plays a move, pass by pass: swap, merge, refill, and again until nothing lies in line. Each step begins when the view
 * has shown the one before.
 */
export class GridCtrl {
  static readonly inst = new GridCtrl();

  /** The view shows something; the player has to wait. */
  isPlayingAnimation = false;
  /** The two pieces that the player has swapped. */
  private swapped: [GridData, GridData] | undefined;
  /** Whether the pass is the player's own, and not one that followed from it. */
  private isOwnPass = false;
  /** Sizes of the groups of the move in play. */
  private merged: number[] = [];
  private hintSince: number | undefined;
  /** Counts the games: what the view still ends of an earlier one is of no interest. */
  private game = 0;

  private get board(): GridModel {
    return GridModel.inst;
  }

  createBoard(): void {
    this.game += 1;
    this.isPlayingAnimation = false;
    this.merged = [];
    this.board.initGrids();
    this.startHint();
  }

  reCreateBoard(): void {
    this.board.reGenerateChess();
    this.startHint();
  }

  /** The game is left: nothing that still runs goes on. */
  leave(): void {
    this.game += 1;
    this.isPlayingAnimation = false;
    gd.xxlData.gameRun = false;
  }

  /** The player moves a piece to the place of its neighbour. */
  startSwitchGrid(a: GridData, b: GridData): void {
    const { gridDataMap } = this.board;
    if (!gridDataMap.has(a.id) || !gridDataMap.has(b.id)) return;
    this.swapped = [a, b];
    this.isOwnPass = true;
    this.merged = [];
    this.swap(() => this.startMergeGrids());
  }

  private swap(done?: () => void): void {
    this.clearHint();
    this.board.switchOpGrids(...this.swapped!);
    this.show(actionsOf(this.swapped, GridActionType.SWTITCH_TO_TARGET), done);
  }

  private startMergeGrids(): void {
    this.clearHint();
    const candidates = this.isOwnPass ? this.swapped! : this.board.gridDataMap.values();
    const groups = this.board.getCanMergeGrids(candidates);
    if (groups.length > 0) {
      const results = groups.map((group) => this.merge(group));
      this.handleActionResult(results, () => this.refill());
    } else if (this.isOwnPass) {
      GameAudioMgr.playMatchRewoke(0);
      this.swap();
    } else this.handleOver();
  }

  private merge(group: readonly GridData[]): GridActionResult {
    this.merged.push(group.length);
    const result = this.board.mergeGrids(group);
    if (result.updateGrids) GameAudioMgr.playMatchRewoke(Math.min(group.length, loudestMerge));
    gd.xxlData.addScoreByMergeGrids(group);
    return result;
  }

  private refill(): void {
    this.handleActionResult([this.board.fallDownAndCreateNew()], () => {
      this.isOwnPass = false;
      this.startMergeGrids();
    });
  }

  /** The move is over: its largest group says what it costs and how it is praised. */
  private handleOver(): void {
    const { xxlData } = gd;
    const largest = Math.max(...this.merged);
    if (largest === 3) xxlData.takeStep();
    else if (largest > 4) xxlData.rewardStep(1);
    if (largest > 3) {
      this.tell(XXL_EventId.xxlPlayEftItem, largest === 4 ? xxl_eft_typeId.good : xxl_eft_typeId.extra);
    }
    GameAudioMgr.stopEffectLine();
    this.merged = [];
    this.startHint();
    this.tell(XXL_EventId.EVENT_XXL_GRIDS_COUNT_UPDATE);
    this.tell(XXL_EventId.EVENT_XXL_LEFT_TIME_UPDATE);
    if (!xxlData.checkGameOver() && !this.board.getMergeHintGrids()) this.reshuffle();
    if (xxlData.checkGameOver() || !this.board.getMergeHintGrids()) xxlData.gameOver();
  }

  private reshuffle(): void {
    this.tell(XXL_EventId.xxlFreshGame);
    this.reCreateBoard();
    this.tell(XXL_EventId.xxlRestarthGame);
  }

  /** Puts what the board did into what the view shows; the bursts come first. */
  private handleActionResult(results: readonly GridActionResult[], done: () => void): void {
    const actions: GridActionEventData[] = [];
    for (const { delGrids, fallGrids, newGrids, updateGrids } of results) {
      for (const burst of [delGrids, updateGrids]) {
        if (burst?.length) this.tell(XXL_EventId.PLAY_GRID_EFT, { eftetGridIds: burst.map(({ id }) => id) });
      }
      actions.push(
        ...actionsOf(delGrids, GridActionType.DISAPPER_NORMAL),
        ...actionsOf(fallGrids, GridActionType.FALL_TO_TARGET),
        ...actionsOf(newGrids, GridActionType.BORN),
        ...actionsOf(updateGrids, GridActionType.TYPE_CHANGE),
      );
    }
    this.show(actions, done);
  }

  private show(actionDatas: GridActionEventData[], done?: () => void): void {
    const { game } = this;
    const actionCompleteCallback = done && (() => this.game === game && done());
    this.tell(XXL_EventId.EVENT_HANDLE_ACTION_GROUP_RESULT, { actionDatas, actionCompleteCallback });
  }

  private tell<Name extends EventName>(event: Name, ...data: Told<DataOf<Name>>): void {
    EventCenter.instance.emit(event, ...data);
  }

  // A hint for who doesn't find a move

  /** Once a second: shows a move to who hasn't made one for a while. */
  checkHint(): void {
    this.hintSince ??= clock.steady();
    if (clock.steady() - this.hintSince >= hintWait) this.startHint();
  }

  private startHint(): void {
    this.clearHint();
    const hint = this.board.getMaxHintGrids();
    if (hint) this.show(actionsOf(hint, GridActionType.HINT));
  }

  private clearHint(): void {
    this.hintSince = undefined;
    this.tell(XXL_EventId.ACTION_GRID_CLEAR_HINT);
  }
}
