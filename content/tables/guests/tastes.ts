/*
 * Spreads the compact list of likings into table rows, numbered by position from 1. Townsfolk
 * store that number as their taste, so a new liking belongs at the end of the list.
 */
import { tasteColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Sour, sweet and spicy run from 0 to 3; a guest who gets the liked taste pays a little more. */
const list: [zh: string, en: string, sour: number, sweet: number, spicy: number][] = [
  ['什么都爱吃', 'Likes everything', 1, 1, 1],
  ['嗜甜如命', 'Has a sweet tooth', 0, 3, 0],
  ['无辣不欢', 'The hotter, the better', 0, 0, 3],
  ['爱喝酸的', 'Loves it sour', 3, 0, 0],
  ['口味清淡', 'Prefers it mild', 0, 1, 0],
  ['酸甜口', 'Sweet and sour, please', 2, 2, 0],
  ['酸辣口', 'Hot and sour, please', 2, 0, 2],
  ['又甜又辣', 'Sweet first, fire later', 0, 2, 2],
];

/**
 * The order of the three flavours carries over to `taste_1`, `taste_2` and `taste_3`: "Hot and
 * sour" is row 7 with 2, 0, 2 and the text key `guestTaste_7`. The two money bonuses are the same
 * in all rows.
 */
export const tastes = table(
  'guest_inf_1',
  'id',
  tasteColumns,
  list.map(([zh, en, taste_1, taste_2, taste_3], index) => ({
    id: index + 1,
    tasteType: index + 1,
    descSe: zh,
    taste_1,
    taste_2,
    taste_3,
    moneyBuff: 0.1,
    moneyBuff2: 0.2,
    image_1: '',
    desc: text(`guestTaste_${index + 1}`, zh, en),
  })),
);
