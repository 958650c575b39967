/** Things worth knowing, in the order in which they matter. */

import { number, rowOf, textKey } from '#content/tables/cells';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** The steps on the first two pages of the game's own guide. */
export const guidePages = table(
  'manual',
  'id',
  { id: number('编号'), page: number('页'), text: textKey('文本') },
  Array.from({ length: 8 }, (_, i) => ({
    id: i + 1,
    page: i < 4 ? 1 : 2,
    text: `gameguide_${String(i + 4).padStart(3, '0')}`,
  })),
);

/**
 * A hint's place in this list becomes its id and part of its text key, so a line put in between
 * renumbers the ones after it. The star counts rise from 0 to 500 and may repeat, as the two hints
 * at 0 do.
 */
const list: [star: number, zh: string, en: string][] = [
  [0, '客人头上的红条，是他的耐心快用完了。', 'A red bar over a guest means that patience is running out.'],
  [0, '头一回来的客人，会在图鉴里留下见面礼。', 'Every new face leaves a gift in the guest book.'],
  [40, '地不会自己开，先去菜地转转。', 'Plots open themselves for nobody. Take a walk to the field.'],
  [50, '鼓敲得越久，客人来得越多。', 'The longer you drum, the more will come.'],
  [60, '菜做好了没人端？再请一位服务员。', 'Dishes pile up on the pass? Hire another waiter.'],
  [100, '石磨能把收成变成面粉、豆腐和茶。', 'The mill turns the harvest into flour, tofu and tea.'],
  [
    150,
    '露珠让种子结得更多，阳光让它长得更快。',
    'Dew makes seeds yield more, sunshine makes them grow faster.',
  ],
  [200, '冷藏柜升一级，每样食材都能多存一些。', 'A better cold store keeps more of everything.'],
  [300, '记得每天来签到，第七天最大方。', 'Sign in every day. The seventh is the generous one.'],
  [500, '行商不等人，看见他来了就去瞧瞧。', "The trader won't wait. When he comes by, go and look."],
];

/**
 * `i` starts at 0 and ids at 1: the third hint, for 40 stars, gets id 3 and the key
 * `showTips_003`, the tenth gets `showTips_010`. The padding keeps the keys three digits long up
 * to 999. Both languages go to `text` under that key, and the column takes what it returns.
 */
export const tips = table(
  'showTips',
  'id',
  { id: number('编号'), star: number('星级'), text: textKey('文本') },
  list.map(([star, zh, en], i) => ({
    id: i + 1,
    star,
    text: text(`showTips_${String(i + 1).padStart(3, '0')}`, zh, en),
  })),
);

/** Achievements that only make sense once the player has begun with them. */
export const lateAchievements = table('hideAch', 'id', { id: rowOf('Achievements', '成就') }, [
  { id: 10001 },
  { id: 13001 },
]);
