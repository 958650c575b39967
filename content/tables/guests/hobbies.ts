/*
 * Numbers the hobbies by their place in the list and ties each to a scenic spot, with 0 for none.
 * Townsfolk refer to that number.
 */
import { hobbyColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Where guests like to spend a moment after the meal: the scenic spots. */
const list: [zh: string, en: string, spot: number][] = [
  ['吃完就走', 'Eats and runs', 0],
  ['看锦鲤发呆', 'Watching the koi', 90002],
  ['花架下拍照', 'Pictures under the flowers', 90003],
  ['逗逗猫', 'Befriending the cat', 90004],
  ['田边吹风', 'A breeze by the fields', 90005],
  ['树下荡秋千', 'The swing under the tree', 90006],
];

/**
 * Moving a row changes its id and text key together: `guests.ts` counts on hobby 1 being the one
 * without a spot.
 */
export const hobbies = table(
  'guest_inf_2',
  'id',
  hobbyColumns,
  list.map(([zh, en, playId], index) => ({
    id: index + 1,
    playType: index + 1,
    descSe: zh,
    time_1: 3,
    moneyBuff: 0.2,
    playId,
    image_1: '',
    desc: text(`guestHobby_${index + 1}`, zh, en),
  })),
);
