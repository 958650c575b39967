/** Everything with a name stands in the item table. Its two texts have keys made of its id. */
import { text } from '../../texts/text';
import type { ItemRow } from '../rows';

/** Kinds of items. */
export const itemKind = {
  currency: 1,
  seed: 2,
  ingredient: 3,
  staff: 4,
  guest: 5,
  facility: 6,
  menu: 7,
  land: 8,
  popularity: 9,
  staffExperience: 10,
  seedTime: 11,
  menuExperience: 12,
  pack: 13,
  drumstick: 14,
  decoration: 16,
  seedYield: 17,
  hammer: 18,
  adTicket: 19,
  lantern: 21,
  menuFragment: 22,
  research: 23,
} as const;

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
