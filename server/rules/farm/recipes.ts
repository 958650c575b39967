import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import type { Account } from '#server/rules/account';
import type { Content } from '#server/rules/environment';
import { effectAt } from '#server/rules/facilities';
import { skillOf } from '#server/rules/staff';

/** What fits onto a line while nobody minds the mill. */
const usualLoad = 50;

export const canBeMilled = ({ tables }: Content, product: number): boolean =>
  tables.product_2.get(product) !== undefined;

/** The land in whose warehouse a product lies. */
export const landOf = ({ tables }: Content, product: number): number => tables.package.get(product)!.farmType;

/** The most material of one kind that is brought at once: as much as the miller can carry, and more with each level. */
export function loadOf(account: Account, content: Content): number {
  const [miller = 0] = account.facilities[Place.workshop]?.staff ?? [];
  const carried = miller ? skillOf(content, miller, account.staff[miller]!.skillLevel)?.value_3 : undefined;
  return (
    (carried ?? usualLoad) +
    effectAt(account, content, Place.workshop, facilityBuffType.prograssSingleProduct)
  );
}
