/*
 * Turns a compact list of talents into table rows, and registers a description for each id as the
 * module loads. Kind and level are not written down separately but calculated from the id, so the
 * two cannot disagree with it.
 */
import { talentColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Talents are always on. An id is the kind and two digits for the level; a value below 1 is shown as a percentage. */
const list: [id: number, value: number, zh: string, en: string][] = [
  [101, 5, '每送%d单，客人多付一份小费', 'An extra tip every %d orders'],
  [102, 4, '每送%d单，客人多付一份小费', 'An extra tip every %d orders'],
  [103, 3, '每送%d单，客人多付一份小费', 'An extra tip every %d orders'],
  [201, 1, '一次接待%d组客人', 'Looks after %d party at a time'],
  [202, 2, '一次接待%d组客人', 'Looks after %d parties at a time'],
  [301, 0.05, '打扫时多捡到%d的金币', 'Finds %d more gold while cleaning'],
  [302, 0.1, '打扫时多捡到%d的金币', 'Finds %d more gold while cleaning'],
  [303, 0.15, '打扫时多捡到%d的金币', 'Finds %d more gold while cleaning'],
  [401, 0.1, '收获时有%d的机会多得一份', 'A %d chance of an extra share at harvest'],
  [402, 0.2, '收获时有%d的机会多得一份', 'A %d chance of an extra share at harvest'],
  [501, 0.3, '唱歌时，%d的客人会上前打赏', '%d of the guests come forward with a gift during a song'],
  [601, 0.1, '茶客多付%d', 'Tea guests pay %d more'],
  [701, 0.05, '研究失败时退回%d的食材', 'Saves %d of the ingredients when an attempt fails'],
];

/**
 * Id 303 gives type 3, skillLevel 3 and the text key talent_303. Levels must stay below 100, or
 * they run into the next kind. The "%d" stays in the stored text, beside the value that belongs
 * there. Rows are found by the number 303, not by the string "303".
 */
export const talents = table(
  'aSkill',
  'id',
  talentColumns,
  list.map(([id, value, zh, en]) => ({
    id,
    type: Math.floor(id / 100),
    skillLevel: id % 100,
    descSe: zh,
    value,
    desc: text(`talent_${id}`, zh, en),
  })),
);
