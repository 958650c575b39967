/*
 * Writes the `facility_buff` table from a compact list: for each kind its two texts, followed by
 * the values of its grades. Each value becomes a row, and the rows of a kind share one
 * description. Whether a value is a share such as 0.05 or a plain count such as 200000 depends on
 * the kind.
 */
import { facilityBuffColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import type { facilityBuffType } from './facilityKinds';

/** Kinds of effects; a row's id is its kind times 100 and a grade. */
const kinds: Partial<Record<facilityBuffType, [zh: string, en: string, ...grades: number[]]>> = {
  1: ['增加%d个位置', '%d more place', 1],
  2: ['客人饭后多付%d的小费', 'Guests tip %d more', 0.02, 0.03, 0.05],
  4: ['客人用餐快%d', 'Guests eat %d faster', 0.02, 0.03, 0.05],
  5: ['客人排队更有耐心，增加%d', 'Guests wait %d longer in the line', 0.03, 0.05, 0.08],
  6: ['客人等菜更有耐心，增加%d', 'Guests wait %d longer for their food', 0.03, 0.05, 0.08],
  7: ['做菜快%d', 'Dishes cook %d faster', 0.02, 0.03, 0.05],
  9: ['加工产量增加%d', 'The mill yields %d more', 0.02, 0.03, 0.05],
  14: ['员工走路快%d', 'Staff walk %d faster', 0.03, 0.05, 0.08],
  15: ['每条生产线多放%d份原料', "Each of the mill's lines takes %d more", 10, 20, 30],
  16: ['加工快%d', 'The mill works %d faster', 0.03, 0.05, 0.08],
  17: ['每天多领%d根鼓棒', '%d more free drumsticks a day', 10],
  18: ['招财猫最多存%d金币', 'The lucky cat holds up to %d gold', 200000, 2000000],
  19: ['招财猫攒钱快%d', 'The lucky cat saves %d faster', 0.03, 0.05],
  20: ['背包每种食材多放%d份', 'Room for %d more of every ingredient', 100, 200, 400],
  21: ['惊喜的客人增加%d，他们会付双倍', '%d more guests are delighted and pay double', 0.01],
  22: ['套餐和火锅售价增加%d', 'Set meals and hot pots earn %d more', 0.01],
  23: ['客人留下小礼物的机会增加%d', 'Guests leave presents %d more often', 0.03],
  26: ['观赏点收入增加%d', 'This spot earns %d more', 0.05, 0.1, 0.15],
  28: ['茶饮售价增加%d', 'Drinks sell for %d more', 0.03, 0.05, 0.08],
  29: ['歌手的打赏增加%d', 'Gifts for the singer grow by %d', 0.05, 0.1],
  31: ['茶铺多存%d杯茶', 'Keeps %d more drinks ready', 5, 10, 15, 20, 25],
  32: ['研究花费减少%d', 'Research costs %d less', 0.01, 0.02, 0.05, 0.1, 0.15],
};

/**
 * `Object.entries` gives the kinds as strings, smallest number first, hence `Number(kind)`. Grades
 * count from 1: the fifth grade of kind 31 is row 3105 with the value 25. A kind can have at most
 * 99 grades before its ids reach the next kind's.
 */
export const effects = table(
  'facility_buff',
  'id',
  facilityBuffColumns,
  Object.entries(kinds).flatMap(([kind, [zh, en, ...grades]]) => {
    // Made once for each kind, outside the loop over grades; `%d` stays in the text, and the
    // number is in the row's `value`.
    const desc = text(`effect_${kind}`, zh, en);
    // Add a new grade at the end, as one in between would give the later ids other values.
    return grades.map((value, index) => ({
      id: Number(kind) * 100 + index + 1,
      buffType: Number(kind),
      descSe: zh,
      value,
      desc,
    }));
  }),
);
