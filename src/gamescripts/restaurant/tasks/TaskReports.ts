import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { CMD } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';

/** Seconds of quiet after which what was collected is reported. */
const quietTime = 4;

/** What the player does out of the server's sight is reported to it, if some task counts it. */
export abstract class TaskReports extends FrameBase {
  mainGroupId = 0;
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
      Object.values(task).some(({ target, group }) => target === targetType && group >= this.mainGroupId) ||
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

  clearTempDataMap(): void {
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
