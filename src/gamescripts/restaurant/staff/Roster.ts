import { type RoleType, staffWorkState } from '#game/definitions/farmDefine';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { StaffOf } from './makeStaff';

/** A state of a kind of role, or -1 for any. */
export const anyState = -1;

/** Everybody whom the player has hired, by ascending id. */
export class Roster extends Map<number, StaffRole> {
  hire(id: number, role: StaffRole): void {
    const all = [...this.set(id, role)].sort(([a], [b]) => a - b);
    this.clear();
    for (const [memberId, member] of all) this.set(memberId, member);
  }

  get members(): StaffRole[] {
    return [...this.values()];
  }

  /** Those at work, or all with `onlyWorking` off. */
  ofType<Type extends RoleType>(
    type: Type,
    states: readonly number[] = [anyState],
    onlyWorking = true,
  ): StaffOf<Type>[] {
    return this.members.filter(
      (role) =>
        role.type === type &&
        (!onlyWorking || role.workState === staffWorkState.working) &&
        (states.includes(anyState) || states.includes(role.state)),
    ) as StaffOf<Type>[];
  }

  ofWorkState(workState: staffWorkState): StaffRole[] {
    return this.members.filter((role) => role.workState === workState);
  }
}
