/*
 * Draws an achievement's row from its config entry. Claiming only opens the reward popup, which
 * sends the claim itself.
 */
import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { Achievement_Data } from '#protocol';
import { TaskRow } from './TaskRow';
import { rewardKind } from './UITaskReward';

/** The step that a chain of achievements has reached. */
export class PbAchieveItem extends TaskRow<Achievement_Data> {
  override reload(): void {
    const { ENdes, value } = gd.config.achieve[this.curData!.id]!;
    this.draw(ENdes, value);
  }

  protected override claim(): void {
    const { id } = this.curData!;
    // A reward that yields no goods becomes an empty list, so the popup still opens and can claim.
    const goods = MapTool.strToGoods(gd.config.achieve[id]!.reward) ?? [];
    NodeMgr.instance.secondMutex.showTaskReward({ id, type: rewardKind.achievement, goods });
  }
}
