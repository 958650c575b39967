/*
 * Builds the `sendIcon` rows from a list of senders. `id` and `type` come from the position, not
 * from the key: the entry with key 8001 gets type 7. Inserting or moving a sender therefore
 * renumbers those after it, while the text keys stay.
 */
import { sendIconColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Who writes to the player. The last sender's text stands under 8001. */
const senders: [key: string, icon: string, zh: string, en: string][] = [
  ['1001', 'sender_post', '云杉镇邮局', 'Spruce Town Post'],
  ['2001', 'sender_news', '灶坊小报', 'Kitchen Gazette'],
  ['3001', 'sender_grandpa', '爷爷', 'Grandpa'],
  ['4001', 'sender_crew', '店里的伙伴', 'Your crew'],
  ['5001', 'sender_merge', '秋千果园', 'The Swing Orchard'],
  ['6001', 'sender_match', '动物棋社', 'The Critter Club'],
  ['8001', 'sender_tiles', '叠叠牌桌', 'The Tile Table'],
];

export const mailSenders = table(
  'sendIcon',
  'type',
  sendIconColumns,
  senders.map(([key, icon, zh, en], i) => ({
    id: i + 1,
    type: i + 1,
    CNtitle: zh,
    icon,
    ENtitle: text(`sendIcon_${key}`, zh, en),
  })),
);
