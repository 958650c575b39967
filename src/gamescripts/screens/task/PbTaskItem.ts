/*
 * Draws the row of a daily task: the progress through TaskRow, then its points and its reward. On
 * StCFreshDailyTask the row fetches its own entry again and redraws itself, without the table
 * being filled anew. A tap leads to the place of the task or sends the claim directly, with no
 * reward popup between.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { MapTool } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import type { DailyTaskItem } from '#protocol';
import { TaskRow } from './TaskRow';

/** A task of the day. */
export class PbTaskItem extends TaskRow<DailyTaskItem> {
  @part(Label) lab_num!: Label;
  @part(PbResSprite) img_reward_icon!: PbResSprite;
  @part(Label) lab_reward_num!: Label;

  private get row() {
    return gd.config.dailyTask[this.curData!.id]!;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.StCFreshDailyTask && this.renew());
  }

  private renew(): void {
    // A cell that has no data yet matches nothing and stays as it is.
    const entry = gd.task.daily.m_taskList.find(({ id }) => id === this.curData?.id);
    if (!entry) return;
    this.curData = entry;
    this.reload();
  }

  override reload(): void {
    const { ENdes, value, point, reward } = this.row;
    this.draw(ENdes, value);
    this.lab_num.text = String(point);
    // Only the first of the goods has room in the row.
    const good = MapTool.strToGoods(reward)?.[0];
    // Set both ways, since an earlier draw may have hidden the icon.
    this.img_reward_icon.node.active = good !== undefined;
    this.lab_reward_num.node.active = good !== undefined;
    if (!good) return;
    this.img_reward_icon.freshRes(itemPicture(good.id));
    this.lab_reward_num.text = String(good.num);
  }

  protected override go(): void {
    // Read before the window closes, so that the jump doesn't depend on the row afterwards.
    const { go } = this.row;
    NodeMgr.instance.firstMutex.hideDailyTask();
    Navigation.inst.JumpTo(go);
  }

  protected override claim(): void {
    // A task puts its id in the first place and leaves the second null; a chest does the reverse.
    gd.task.daily.sendDailyTaskReward(this.curData!.id, null, false);
  }

  clickShowItem(): void {
    const { node } = this.img_reward_icon;
    const good = MapTool.strToGoods(this.row.reward)?.[0];
    if (good) NodeMgr.instance.secondMutex.showItemView(good.id, this.toCenterVec(node));
  }
}
