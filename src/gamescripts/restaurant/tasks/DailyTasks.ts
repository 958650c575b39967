/*
 * Holds the day's tasks, activity points and chest states as the server last sent them, and claims
 * their rewards. A full answer replaces all three at once, while a later update only swaps single
 * tasks. The result of a claim is compared with the points held so far, so it has to be evaluated
 * before the new day is stored. What was claimed is remembered until the answer, for tracking
 * alone.
 */
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { CMD, type DailyTask, type DailyTaskItem, type GameMessages } from '#protocol';

const { TASK_STATUS_COMPLETE } = mainTaskItemState;

/** The tasks of the day, whose activity points open three chests. */
export class DailyTasks extends ModelPart {
  m_taskList: DailyTaskItem[] = [];
  m_taskPregress = 0;
  /** By chest. */
  m_progressStatus: number[] = [];
  /** What was claimed last: a task, or a chest from 1. */
  private m_tempTaskId: number | null = null;
  private m_tempProgressId: number | null = null;

  sendGetDailytask(): void {
    this.network.sendCmdData(CMD.C2s_Dailytask);
  }

  receiveDaily(day: DailyTask | null): void {
    this.setDay(day);
    tellScreens(eEventMapBag.FreshDailyTask);
  }

  private setDay(day: DailyTask | null): void {
    // Without a day everything falls back to empty lists and 0 points, so readers need no null
    // check.
    this.m_taskList = day?.daily_task_items ?? [];
    this.m_taskPregress = day?.progress_value ?? 0;
    this.m_progressStatus = day?.progress_status ?? [];
  }

  /** Those that the player sees. */
  getTaskList(): DailyTaskItem[] {
    // A task is shown if it has a configuration row, its version setting allows it and the player
    // has at least the stars it asks for.
    return this.m_taskList.filter(({ id }) => {
      const row = gd.config.dailyTask[id];
      return !!row && GameMacro.isShowDailyTask(row.versionControl) && row.starUnclock <= gd.player.stars;
    });
  }

  /** Claims a task, or a chest from 1; `withVideo`: a rewarded video adds to it. */
  sendDailyTaskReward(task_id: number | null, progress_index: number | null, withVideo: boolean): void {
    this.m_tempTaskId = task_id;
    this.m_tempProgressId = progress_index;
    // Whichever of the two isn't claimed goes out as 0, which is why chests are numbered from 1.
    this.network.sendCmdData(CMD.C2s_Receive_dailytask_reward, {
      task_id: task_id ?? 0,
      progress_index: progress_index ?? 0,
      ad_plus: withVideo,
      trans_id: gd.updata.rewardVideoTransId,
    });
  }

  receiveDailyReward(answer: GameMessages['C2s_Rsp_Receive_dailytask_reward']): void {
    const { result, daily_task, rewards } = answer;
    if (!isAccepted(result)) return;
    // The gain has to be worked out before receiveDaily overwrites the old points: with 25 held
    // and 30 in the answer it is 5.
    const points = (daily_task?.progress_value ?? 0) - this.m_taskPregress;
    tellScreens(eEventMapBag.FreshDailyTaskReward, { info: points });
    this.receiveDaily(daily_task);
    // An answer that lists rewards is tracked as a chest, and the return keeps it from being
    // tracked as a task as well.
    if (rewards.length > 0) {
      tellScreens(eEventMapBag.GetDailyTaskReward, { rewards });
      gd.trackEvent.repetitionwork(1, this.m_tempProgressId, this.m_tempProgressId, rewards, points);
      return;
    }
    // A task's reward is read from the configuration, since the answer lists none in this case.
    const row = gd.config.dailyTask[this.m_tempTaskId ?? 0];
    gd.trackEvent.repetitionwork(0, row?.CNdes, this.m_tempTaskId, row?.reward, points);
  }

  updateDaily(records: readonly DailyTaskItem[]): void {
    // Order and length of the list stay the same: a task without a new record keeps its old one,
    // and records with unknown ids are dropped.
    this.m_taskList = this.m_taskList.map((old) => records.find(({ id }) => id === old.id) ?? old);
    tellScreens(eEventMapBag.StCFreshDailyTask);
  }

  /** Whether a reward waits. */
  canGetTask(): boolean {
    return (
      this.m_progressStatus.includes(TASK_STATUS_COMPLETE) ||
      this.m_taskList.some(({ status }) => status === TASK_STATUS_COMPLETE)
    );
  }
}
