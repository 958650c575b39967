import { mainTaskItemState } from '#game/definitions/farmDefine';

const { TASK_STATUS_UNLOCK, TASK_STATUS_COMPLETE, TASK_STATUS_REWARD } = mainTaskItemState;

const places = [TASK_STATUS_COMPLETE, TASK_STATUS_UNLOCK, TASK_STATUS_REWARD];

/** What can be claimed comes first, and what was claimed last. */
export const byStatus = <T extends { status: number }>(entries: readonly T[]): T[] =>
  entries.toSorted((a, b) => places.indexOf(a.status) - places.indexOf(b.status));
