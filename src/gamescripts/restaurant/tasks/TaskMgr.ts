import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type Task_Info } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eEventMap } from '../../definitions/eEventMap';

/** The main tasks, which follow each other. */
export class TaskMgr extends FrameBase {
  mainGroupId = 0;
  /** None before the server has said. */
  mainTaskId: number | undefined;
  readonly taskMap = new Map<number, Task_Info>();

  getTaskInfo(): void {
    this.network.sendCmdData(CMD.C2s_Task_Get_Info);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Task_Get_Info) {
      this.receiveTasks(data.mainTaskGroupId, data.task_infos);
      gd.addStep();
    } else if (cmd === CMD.S2c_Task_Update) this.receiveTasks(data.mainTaskGroupId, data.task_infos);
  }

  private receiveTasks(group: number, records: readonly Task_Info[]): void {
    this.mainGroupId = group;
    this.mainTaskId = Object.values(gd.config.task).find((task) => task.group === group)?.id;
    for (const record of records) this.taskMap.set(record.taskId, record);
    gd.guide.taskGotoTaskId = this.mainTaskId;
    this.emitCenterEvent(eEventMap.onMainTaskReset);
    tellScreens(eEventMapBag.FreshTargetBtnState);
  }

  /** Whether the task's reward was taken. */
  checkTaskRecved(id: number): boolean {
    const task = gd.config.task[id];
    return !!task && task.group < this.mainGroupId;
  }

  /** Whether the task is done; without a task there is nothing to do. */
  checkTaskCompelte(id = this.mainTaskId): boolean {
    if (!this.mainTaskId || !id || this.checkTaskRecved(id)) return true;
    const main = this.taskMap.get(this.mainTaskId);
    return gd.config.task[id]?.group === this.mainGroupId && !!main && main.num >= main.targetCount;
  }

  /** The server counts these itself. */
  addTaskPro(_targetType: number, _parameter?: number, _amount?: number): void {}

  /** Reports what only the game sees. */
  addTaskPro2Serv(targetType: number, value = 1): void {
    this.network.sendCmdData(CMD.C2s_Task_submit, { targetType, value });
  }
}
