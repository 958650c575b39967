/** `status` of tasks, achievements and chests. */
export enum taskStatus {
  open = 1,
  claimable = 2,
  claimed = 3,
}

const places = [taskStatus.claimable, taskStatus.open, taskStatus.claimed];

/** What can be claimed comes first, and what was claimed last. */
export const byStatus = <T extends { status: number }>(entries: readonly T[]): T[] =>
  entries.toSorted((a, b) => places.indexOf(a.status) - places.indexOf(b.status));
