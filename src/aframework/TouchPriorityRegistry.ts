import type { Point, Touch } from '#engine';

/** An area that a touch may be meant for. */
interface Claim {
  area: object;
  priority: number;
  /** From the area's middle to the finger. */
  distance: number;
}

/** Who is meant by each touch, by the point at which it began: every touch has one of its own. */
type TouchPriorityGroup = WeakMap<Point, Claim>;

/**
 * Of all areas of a group that lie under a finger, one is meant: that of the highest priority, and of several such the
 * nearest. This is settled while the finger comes down, before any of them does something about it.
 */
export class TouchPriorityRegistry {
  private static readonly _cusTouch = new Map<string, TouchPriorityGroup>();

  private static getTouch(groupName: string): TouchPriorityGroup {
    const group = TouchPriorityRegistry._cusTouch.get(groupName) ?? new WeakMap();
    TouchPriorityRegistry._cusTouch.set(groupName, group);
    return group;
  }

  static setTiggerPriorty(groupName: string, { start }: Touch, claim: Claim): void {
    const group = TouchPriorityRegistry.getTouch(groupName);
    const other = group.get(start);
    const isBetter =
      !other ||
      claim.priority > other.priority ||
      (claim.priority === other.priority && claim.distance < other.distance);
    if (isBetter) group.set(start, claim);
  }

  static isTiggerPriority(groupName: string, { start }: Touch, area: object): boolean {
    return TouchPriorityRegistry.getTouch(groupName).get(start)?.area === area;
  }
}
