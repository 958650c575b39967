export enum eBuffetItemState {
  lock = 0,
  /** The next one to unlock. */
  nextlock = 1,
  unlock = 2,
}

/** One place for a dish on the conveyor. */
export class buffetItem {
  /** Its index. */
  indeth: number | null = null;
  state = eBuffetItemState.lock;
  menuId: number | null = null;
}

/** The conveyor position in front of each buffet seat (1 to 12); a seat that isn't listed counts as position 1. */
export const buffetTableFoodDistanceMap: Readonly<Record<number, number>> = {
  1: 5,
  2: 7,
  3: 7,
  4: 8,
  5: 9,
  6: 10,
  7: 11,
  8: 5,
  9: 7,
  10: 8,
  11: 1,
  12: 12,
};
