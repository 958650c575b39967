/*
 * Makes the looks from `spots` into items and rows of the `decoration` table. Both are built from
 * the flat list `all`, so they cover the same looks under the same ids, with the same picture and
 * way of getting them.
 */
import { decorationStars } from '#content/tables/balance';
import { channel } from '#content/tables/channels';
import { item } from '#content/tables/goods/item';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { good } from '#content/tables/goods/reward';
import { decorationColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { type Look, type Spot, spots } from './decorationList';

/** How a decoration is got. */
export const decorationGot = { inShop: 1, atHoliday: 21 } as const;

/**
 * Look 1601001002 has the picture `decor_1001002`.
 */
const pictureOf = (look: Look) => `decor_${look.id - 1600000000}`;

/**
 * Keeps the spot beside its look, because the row needs the spot's id and shop page.
 */
const all: { spot: Spot; look: Look }[] = spots.flatMap((spot) => spot.looks.map((look) => ({ spot, look })));

export const decorationItems = all.map(({ look }) =>
  item(
    look.id,
    ItemTypeId.decoration,
    look.name,
    look.desc,
    pictureOf(look),
    look.holiday ? decorationGot.atHoliday : decorationGot.inShop,
  ),
);

export const decorations = table(
  'decoration',
  'id',
  decorationColumns,
  all.map(({ spot, look }, index) => {
    // Currency 0 alone is not enough: holiday looks have it as well, but cost lanterns. Free looks
    // add no stars and get `channel.nowhere`.
    const free = !look.holiday && look.currency === 0;
    return {
      id: look.id,
      showList: String(spot.id),
      nameSe: look.name[0],
      getType: look.holiday ? decorationGot.atHoliday : decorationGot.inShop,
      price: look.price,
      cType: look.holiday ? good.lanterns : look.currency,
      unlockStar: look.stars,
      addStar: free ? 0 : decorationStars(look.stars),
      image: pictureOf(look),
      showOrder: index + 1,
      type: spot.page,
      versionControl: free ? channel.nowhere : channel.everywhere,
    };
  }),
);
