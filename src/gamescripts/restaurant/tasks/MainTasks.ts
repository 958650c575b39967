/*
 * Follows the chain of main tasks: which group is current, which task belongs to it and how far
 * each task has come. The server's answers set the group and overwrite the progress table, then
 * the centre event and the screens are told. A claim goes out only for a finished task, and its
 * answer moves the group on and asks for the progress anew. Because groups ascend, a task of a
 * smaller group than the current one counts as rewarded.
 */
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { CMD, type GameMessages, type Task_Info } from '#protocol';

interface TaskProgress {
  pro: number;
  max: number;
  state: mainTaskItemState;
}

/** The main tasks, which follow each other in groups. */
export class MainTasks extends ModelPart {
  /** That of the current task. */
  mainGroupId = 0;
  /** None before the server has said. */
  mainTaskId: number | undefined;
  /** Empty before the server has said. */
  readonly taskMap = new Map<number, TaskProgress>();
  /** The one whose reward was asked for last. */
  _tempTaskId: number | undefined;

  getTaskInfo(): void {
    this.network.sendCmdData(CMD.C2s_Task_Get_Info);
  }

  receiveTasks(group: number, records: readonly Task_Info[]): void {
    // Filled once, with every configured task at 0 of its configured goal. Later answers only
    // overwrite entries, so a task that the server leaves out keeps what it had.
    if (this.taskMap.size === 0) {
      for (const { id, value: max } of Object.values(gd.config.task)) {
        this.taskMap.set(id, { pro: 0, max, state: mainTaskItemState.TASK_STATUS_UNLOCK });
      }
    }
    this.setGroup(group);
    for (const { taskId, num, targetCount, status } of records) {
      // Ids that the configuration doesn't know are ignored, which keeps the table to configured
      // tasks.
      if (this.taskMap.has(taskId)) this.taskMap.set(taskId, { pro: num, max: targetCount, state: status });
    }
    this.tellTasks();
  }

  private setGroup(group: number): void {
    this.mainGroupId = group;
    // The first row of the group is its task. After the last group none is found, the id becomes
    // undefined and checkTaskCompelte returns true.
    this.mainTaskId = Object.values(gd.config.task).find((task) => task.group === group)?.id;
    gd.guide.targets.taskGotoTaskId = this.mainTaskId;
  }

  private tellTasks(): void {
    this.emitCenterEvent(eEventMap.onMainTaskReset);
    tellScreens(eEventMapBag.FreshTargetBtnState);
  }

  get currentTaskPro(): number {
    return this.taskMap.get(this.mainTaskId ?? 0)?.pro ?? 0;
  }

  get mainMaxTaskPro(): number {
    return this.taskMap.get(this.mainTaskId ?? 0)?.max ?? 0;
  }

  /** Items and counts. */
  getMainTaskReward(): number[][] | null {
    return this.rewardOf(this.mainTaskId);
  }

  private rewardOf(id = 0): number[][] | null {
    return MapTool.getMatrixArr(gd.config.task[id]?.reward);
  }

  /** Whether the task's reward was taken. */
  checkTaskRecved(id: number): boolean {
    const task = gd.config.task[id];
    return !!task && task.group < this.mainGroupId;
  }

  /** Whether the task is done; without a task there is nothing to do. */
  checkTaskCompelte(id = this.mainTaskId): boolean {
    // With no current task, or one already rewarded, the answer is true before any progress is
    // looked at.
    if (!this.mainTaskId || !id || this.checkTaskRecved(id)) return true;
    // Progress is read for the current task, so a task of a later group is never done yet. At 3 of
    // 5 the result is false, at 5 of 5 true.
    return gd.config.task[id]?.group === this.mainGroupId && this.currentTaskPro >= this.mainMaxTaskPro;
  }

  /** `withVideo`: a rewarded video adds to it. */
  sendGetReward(withVideo = false): void {
    if (!this.checkTaskCompelte()) return;
    // Kept because the answer moves mainTaskId on, and the reward to show is that of the task just
    // claimed.
    this._tempTaskId = this.mainTaskId;
    this.network.sendCmdData(CMD.C2s_Task_reward, {
      taskId: this.mainTaskId,
      ad_plus: withVideo,
      trans_id: gd.updata.rewardVideoTransId,
    });
  }

  receiveReward({ result, mainTaskGroupId }: GameMessages['C2s_Rsp_Task_reward']): void {
    if (isAccepted(result)) {
      tellScreens(eEventMapBag.GetMainTargetAward, { rewards: this.rewardOf(this._tempTaskId) });
    }
    // Done for a refused claim too, so the group follows the server in either case.
    this.setGroup(mainTaskGroupId);
    this.tellTasks();
    // Only the group is taken from this answer, so the counts of the task that is now current have
    // to be asked for.
    this.getTaskInfo();
  }

  /** For testers. */
  sendJumpTask(task_group: number): void {
    this.network.sendCmdData(CMD.C2s_Jump_task, { task_group });
  }
}
