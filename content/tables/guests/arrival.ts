/*
 * Turns eight star levels into rows that set how soon the next guest comes. The weights of a row
 * add up to 10000, so the average wait falls from 10.8 seconds at 0 stars to about 6.1 at 20000.
 */
import { guestAppearColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/** Stars, then five weights with the seconds until the next guest. */
const list: [star: number, string, string, string, string, string][] = [
  [0, '1000,5', '2000,8', '2000,10', '4000,13', '1000,15'],
  [500, '1000,5', '2000,7', '2000,9', '4000,12', '1000,14'],
  [1500, '1200,4', '2000,7', '2000,9', '3800,12', '1000,13'],
  [4500, '1400,4', '2000,6', '2000,9', '3600,11', '1000,13'],
  [8000, '1400,4', '2000,6', '2000,8', '3600,11', '1000,12'],
  [12000, '1500,4', '2100,5', '2100,8', '3300,10', '1000,11'],
  [15000, '1500,3', '2100,5', '2100,7', '3300,9', '1000,10'],
  [20000, '1600,3', '2100,4', '2100,6', '3200,8', '1000,10'],
];

/**
 * Each pair stays one "weight,seconds" string, and the id is the position counted from 1, so the
 * row for 1500 stars has id 3.
 */
export const arrival = table(
  'guest_appear',
  'id',
  guestAppearColumns,
  list.map(([star, timeInt_1, timeInt_2, timeInt_3, timeInt_4, timeInt_5], index) => ({
    id: index + 1,
    star,
    timeInt_1,
    timeInt_2,
    timeInt_3,
    timeInt_4,
    timeInt_5,
  })),
);
