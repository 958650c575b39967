import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { GridCtrl } from './GridCtrl';
import type { GridData } from './GridData';
import { GridModel } from './GridModel';
import { XXL_EventId, xxlChessConfig, xxlHighGridsIds } from './OtherGameDefine';

/** One game of match-3: its points and the moves left. */
export class LevelModel {
  score = 0;
  leftStep = 0;
  gameRun = false;

  /** The group's first piece tells what it is worth: each group scores once, whatever its size. */
  addScoreByMergeGrids([anchor]: readonly GridData[]): void {
    const { addScore } = xxlChessConfig[anchor!.gridType]!;
    this.score += addScore;
    EventCenter.instance.emit(XXL_EventId.xxlScoreUpdate, { add: addScore, chessId: anchor!.gridType });
  }

  /** A new game on a new board. */
  startLevelData(): void {
    this.score = 0;
    this.leftStep = gd.config.xxlConfig.defaultturn;
    this.gameRun = true;
    GridCtrl.inst.createBoard();
    EventCenter.instance.emit(XXL_EventId.xxlRestarthGame);
  }

  checkGameOver(): boolean {
    return this.leftStep <= 0;
  }

  takeStep(): void {
    this.leftStep -= 1;
  }

  rewardStep(steps: number): void {
    this.leftStep += steps;
  }

  showLeftStep(): number {
    return Math.max(0, this.leftStep);
  }

  /** The board stays, and the service hears what is on it. */
  gameOver(): void {
    const scores = xxlHighGridsIds.map((kind) => GridModel.inst.countGridCountById(kind));
    this.endWith(scores, this.score);
  }

  /** `scores` counts the high pieces by kind. */
  endWith(scores: readonly number[], score: number): void {
    this.gameRun = false;
    this.score = score;
    gd.miniGame.sendGetMatch3Reward(scores, score);
  }
}
