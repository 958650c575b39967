/*
 * Shows the rewards held in gd.miniGame at once when opened, and asks the service for newer ones
 * if the score has reached the next step.
 */
import { BaseNode } from '#cfw/BaseNode';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { RewardRows } from '#game/minigames/result/RewardRows';
import { HCDXG_Controller } from './HCDXG_Controller';

/** What the game has won so far. */
export class HCDXG_Gift extends BaseNode {
  @part(RewardRows) rewardRows!: RewardRows;

  override show(): void {
    super.show();
    const { landId, currScore } = HCDXG_Controller;
    if (HCDXG_Controller.isReqRewardNeed()) {
      // With a score_step of 100 and a score of 250, the next request waits for 300, so reopening
      // before that sends nothing.
      HCDXG_Controller.setReqRewardScore();
      gd.miniGame.sendGetMerge2Reward(landId, currScore, false);
    }
    this.freshRewards();
  }

  freshRewards(): void {
    this.rewardRows.freshRewards(gd.miniGame.merge2Rewards);
  }
}
