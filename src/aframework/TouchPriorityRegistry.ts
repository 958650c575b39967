import type { Touch } from '#engine';

/** Objects of one kind that may lie over each other. */
interface TouchPriorityGroup {
  /** What only this touch has: the point at which it began. */
  touch?: object;
  /** The priority of the object that the touch has clicked. */
  tiggerPriority: number;
}

/** Of several objects that end one touch, a click of one with a higher priority shuts out those with a lower one. */
export class TouchPriorityRegistry {
  static _cusTouch = new Map<string, TouchPriorityGroup>();

  static getTouch(groupName = 'default'): TouchPriorityGroup {
    let group = TouchPriorityRegistry._cusTouch.get(groupName);
    if (!group) {
      group = { tiggerPriority: 0 };
      TouchPriorityRegistry._cusTouch.set(groupName, group);
    }
    return group;
  }

  static isTiggerPriority(groupName: string, priority: number, touch: Touch): boolean {
    const group = TouchPriorityRegistry.getTouch(groupName);
    return group.touch !== touch.start || priority >= group.tiggerPriority;
  }

  static setTiggerPriorty(groupName: string, priority: number, touch: Touch): void {
    Object.assign(TouchPriorityRegistry.getTouch(groupName), {
      touch: touch.start,
      tiggerPriority: priority,
    });
  }
}
