import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import { Achievements } from './Achievements';
import { DailyTasks } from './DailyTasks';
import { MainTasks } from './MainTasks';

/** Seconds of quiet after which what was collected is reported. */
const quietTime = 4;

/** All tasks. What the player does out of the server's sight is reported to it, if some task counts it. */
export class TaskMgr extends FrameBase {
  readonly main = new MainTasks();
  readonly daily = new DailyTasks();
  readonly achievements = new Achievements();

  /** Amounts by target that wait for a quiet moment, and the server's time of the last one. */
  readonly localTempDataMap = new Map<number, number>();
  localTimer: number | null = null;
  /** What counts only once, as target and key. */
  readonly tempTaskMap = new Map<string, number>();

  constructor() {
    super();
    this.enableSUpdate = true;
    this.bindDefaultEvents();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.C2s_Rsp_Task_Get_Info:
        this.main.receiveTasks(data.mainTaskGroupId, data.task_infos);
        gd.addStep();
        break;
      case CMD.S2c_Task_Update:
      case CMD.C2s_Rsp_Jump_task:
        this.main.receiveTasks(data.mainTaskGroupId, data.task_infos);
        break;
      case CMD.C2s_Rsp_Task_reward:
        this.main.receiveReward(data);
        break;
      case CMD.C2s_Rsp_Dailytask:
        this.daily.receiveDaily(data.daily_task);
        break;
      case CMD.C2s_Rsp_Receive_dailytask_reward:
        this.daily.receiveDailyReward(data);
        break;
      case CMD.S2c_Dailytask_update:
        this.daily.updateDaily(data.task_infos);
        break;
      case CMD.C2s_Rsp_Get_achievement:
        this.achievements.receiveAchievements(data.datas);
        break;
      case CMD.C2s_Rsp_Achievement_reward:
        this.achievements.receiveAchievementReward(data);
        break;
      case CMD.S2c_Sync_achievement:
        this.achievements.updateAchievements(data.update_datas);
    }
  }

  /** With a key the same thing counts only once. */
  addTaskPro2Serv(targetType: number, value = 1, onceKey?: string): void {
    if (this.isWanted(targetType)) {
      if (onceKey !== undefined) {
        const key = `${targetType}_${onceKey}`;
        if (this.tempTaskMap.has(key)) return;
        this.tempTaskMap.set(key, 1);
      }
      this.network.sendCmdData(CMD.C2s_Task_submit, { targetType, value });
    }
    tellScreens(eEventMapBag.FreshTargetBtnState);
  }

  private isWanted(targetType: number): boolean {
    const { task, dailyTask } = gd.config;
    return (
      Object.values(task).some(
        ({ target, group }) => target === targetType && group >= this.main.mainGroupId,
      ) ||
      gd.achive.needUpload(targetType) ||
      Object.values(dailyTask).some(({ target }) => target === targetType)
    );
  }

  /** The server counts these itself. */
  addTaskPro(_targetType: number, _parameter?: number, _amount?: number): void {}

  /** For what comes in bursts: one report follows when it is over. */
  tempAddTskPro(targetType: number, amount = 1): void {
    this.localTempDataMap.set(targetType, amount + (this.localTempDataMap.get(targetType) ?? 0));
    this.localTimer = this.network.serverTime;
  }

  /** Without a connection nobody would hear of it: it waits. */
  clearTempDataMap(): void {
    if (!NetworkMgr.gameNet.isPlaying()) return;
    const collected = [...this.localTempDataMap];
    this.localTempDataMap.clear();
    this.localTimer = null;
    for (const [targetType, amount] of collected) this.addTaskPro2Serv(targetType, amount);
  }

  override scheduleUpdate(_interval: number): void {
    const { localTimer } = this;
    if (localTimer !== null && this.network.serverTime - localTimer >= quietTime) this.clearTempDataMap();
  }
}
