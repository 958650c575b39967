import { number } from '#content/tables/cells';
import { table } from '#content/tables/table';

/** What a cook's feeling for a taste adds to the price when the guest shares it. */
export const cookTastes = table(
  'chefTaste',
  'level',
  { level: number('口味等级'), bonus: number('收入加成') },
  [
    { level: 1, bonus: 0.05 },
    { level: 2, bonus: 0.1 },
    { level: 3, bonus: 0.15 },
  ],
);
