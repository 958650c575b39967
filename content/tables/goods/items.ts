import { productItems } from '#content/tables/farm/products';
import { seedItems } from '#content/tables/farm/seeds';
import { guestItems } from '#content/tables/guests/guests';
import { menuItems } from '#content/tables/kitchen/menus';
import { researchItems } from '#content/tables/kitchen/research';
import { decorationItems } from '#content/tables/places/decorations';
import { facilityItems } from '#content/tables/places/facilities';
import { itemColumns } from '#content/tables/rows';
import { staffItems } from '#content/tables/staff/staff';
import { table } from '#content/tables/table';
import { currencies, packs, props } from './props';

/** Every named thing of the game; most come from the tables that they belong to. */
export const items = table('item', 'id', itemColumns, [
  ...currencies,
  ...props,
  ...packs,
  ...seedItems,
  ...productItems,
  ...staffItems,
  ...guestItems,
  ...facilityItems,
  ...menuItems,
  ...decorationItems,
  ...researchItems,
]);
