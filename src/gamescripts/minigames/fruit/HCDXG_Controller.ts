import { random } from '#engine';
import { gd } from '#game/data/DataDrive';

/** Kinds of pieces go from 1 to 11; this one isn't a piece yet. */
export const noFruit = 0;
export const FruitMaxType = 11;
/** What waits to be dropped is of one of the smaller kinds. */
const largestDealt = 5;

export enum GameStatus {
  Wait = 0,
  Playing = 1,
  /** The box is being cleared, or the result is seen. */
  WaiOver = 2,
}

const lands = 4;

/** One game of merging fruit, without its box: points, what may come next, and the state. */
export const HCDXG_Controller = {
  /** Whose fruit are merged: 1 the vegetable field, 2 the orchard, 3 the pond, 4 the pasture. */
  landId: 1,
  gameStatus: GameStatus.Wait,
  currScore: 0,
  /** The gift box asks the service for news from this score on. */
  reqRewardScore: 0,
  /** The largest kind that was made in this game. */
  currMaxFruitType: 1,

  isGamePlaying(): boolean {
    return this.gameStatus === GameStatus.Playing;
  },

  reset(): void {
    this.currMaxFruitType = 1;
    this.currScore = 0;
    this.reqRewardScore = 0;
    this.gameStatus = GameStatus.Wait;
  },

  restart(): void {
    this.reset();
    this.landId = random.whole(1, lands + 1);
    this.gameStatus = GameStatus.Playing;
  },

  setMaxFruitType(kind: number): void {
    this.currMaxFruitType = Math.max(this.currMaxFruitType, kind);
  },

  fRandInitFruitType(): number {
    return random.whole(1, Math.min(this.currMaxFruitType, largestDealt) + 1);
  },

  /** Whether there may be new gifts. */
  isReqRewardNeed(): boolean {
    return this.currScore > 0 && this.currScore >= this.reqRewardScore;
  },

  /** They were asked for: the next ones come with the next full step. */
  setReqRewardScore(): void {
    const { score_step } = gd.config.merge2Info;
    this.reqRewardScore = score_step * (1 + Math.floor(this.currScore / score_step));
  },
};
