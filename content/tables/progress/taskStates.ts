/** `status` of every task, main ones and those of the day, and of achievements and chests. */
export enum mainTaskItemState {
  TASK_STATUS_LOCK = 0,
  TASK_STATUS_UNLOCK = 1,
  /** It is done, and the reward waits. */
  TASK_STATUS_COMPLETE = 2,
  /** The reward was taken. */
  TASK_STATUS_REWARD = 3,
}
