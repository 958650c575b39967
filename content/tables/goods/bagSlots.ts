import { land } from '#content/tables/farm/plots';
import { productItems } from '#content/tables/farm/products';
import { seedKind, seedSources } from '#content/tables/farm/seeds';
import { workshopRecipes } from '#content/tables/farm/workshop';
import { gives } from '#content/tables/farm/yields';
import { researchItems } from '#content/tables/kitchen/research';
import type { ItemRow, PackageRow } from '#content/tables/rows';
import { packageColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { vipItemId } from './ids';
import { packs, props } from './props';
import { good } from './reward';

/** Kinds of things in the bag, one tab each. */
const slotKind = { seed: 1, product: 2, prop: 3, lantern: 4, research: 5 } as const;
/** The tabs of props, lanterns and incomplete recipes have areas of their own beside the four lands. */
const area = { props: 5, lanterns: 6, research: 7 } as const;
const unlimited = -1;

const landOfSeed = (kind: number) => {
  if (kind === seedKind.pond) return land.pond;
  if (kind === seedKind.pasture) return land.pasture;
  return kind === seedKind.field || kind === seedKind.vine ? land.field : land.orchard;
};

/** A product belongs to the land that it grows on; what the workshop makes, to the land of its raw material. */
function landOfProduct(id: number): number {
  const seed = seedSources.find(({ yields }) => yields.some(([product]) => product === id));
  if (seed) return landOfSeed(seed.kind);
  const raw = workshopRecipes.rows.find((row) => gives(row, id));
  return raw ? landOfProduct(raw.productId) : land.field;
}

const slot = (
  { id, name, icon_0 }: ItemRow | { id: number; name: string; icon_0: string },
  rest: Pick<PackageRow, 'farmType' | 'itemType'> & Partial<PackageRow>,
): PackageRow => ({ id, name, mType: 1, sType: 0, mostValue: 999, image_1: icon_0, show: 1, ...rest });

const workable = new Set(workshopRecipes.rows.map(({ productId }) => productId));
/** 2 for what the workshop can process, and for the seeds of that. */
const workOf = (...products: number[]): number => (products.some((id) => workable.has(id)) ? 2 : 1);
const vipCards = new Set<number>([vipItemId.vip1, vipItemId.vip2, vipItemId.vip3, vipItemId.vip4]);

export const bagSlots = table('package', 'id', packageColumns, [
  ...seedSources.map(({ id, kind, crop, yields }) =>
    slot(
      { id, name: `itemA${id}`, icon_0: `seed_${crop}` },
      {
        farmType: landOfSeed(kind),
        itemType: slotKind.seed,
        mType: workOf(...yields.map(([product]) => product)),
        mostValue: unlimited,
      },
    ),
  ),
  ...productItems.map((item) =>
    slot(item, {
      farmType: landOfProduct(item.id),
      itemType: slotKind.product,
      mType: workOf(item.id),
    }),
  ),
  ...props.map((item) =>
    item.id === good.lanterns
      ? slot(item, { farmType: area.lanterns, itemType: slotKind.lantern, mostValue: unlimited })
      : slot(item, { farmType: area.props, itemType: slotKind.prop, mostValue: unlimited }),
  ),
  // Held, but never listed: the best one shows on the video buttons.
  ...packs
    .filter(({ id }) => vipCards.has(id))
    .map((item) =>
      slot(item, { farmType: area.props, itemType: slotKind.prop, mostValue: unlimited, show: 0 }),
    ),
  ...researchItems.map((item) =>
    slot(item, { farmType: area.research, itemType: slotKind.research, mostValue: unlimited }),
  ),
]);
