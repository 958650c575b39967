/** Everything with a name stands in the item table. Its two texts have keys made of its id. */

import type { ItemRow } from '#content/tables/rows';
import { text } from '#content/texts/text';

/** In simplified Chinese and English; a third text where the derived traditional one reads wrongly. */
export type Words = readonly [zh: string, en: string, tw?: string];

export function item(
  id: number,
  type: number,
  name: Words,
  desc: Words,
  icon: string,
  get: number | string = '',
): ItemRow {
  return {
    id,
    type,
    nameSe: name[0],
    descSe: desc[0],
    icon_0: icon,
    name: text(`itemA${id}`, ...name),
    desc: text(`itemB${id}`, ...desc),
    get: String(get),
  };
}
