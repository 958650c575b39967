import { number, word } from '#content/tables/cells';
import { table } from '#content/tables/table';

/** What lies about on a table that needs cleaning. */
export const litter = table(
  'garbage',
  'id',
  { id: number('编号'), path: word('动画'), weight: number('权重') },
  [
    { id: 1, path: 'spines/other/garbage/bth_yilaguan', weight: 1 },
    { id: 2, path: 'spines/other/garbage/btn_chouqi1', weight: 1 },
  ],
);
