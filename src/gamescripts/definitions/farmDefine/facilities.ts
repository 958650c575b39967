import { Place } from '#content/tables/places/ids';

/** Position ids of the cleaning areas, in the order in which a cleaner looks at them. */
export const cleanAreaPos = {
  area1: [
    20001, 20002, 20003, 20004, 20005, 20006, 20007, 20008, 20009, 20010, 20011, 20012, 40001, 40002, 50001,
    50002, 220001, 260001, 260002, 260003, 260004, 260005, 260006,
  ],
  area2: [90001, 90002, 90003, 90004],
  area3: [90005, 90006],
  area4: [Place.buffet],
} as const;

export enum tableSeizeType {
  one = 1,
  four = 2,
  eight = 3,
}
