import { productItems } from '../farm/products';
import { seedItems } from '../farm/seeds';
import { guestItems } from '../guests/guests';
import { menuItems } from '../kitchen/menus';
import { researchItems } from '../kitchen/research';
import { decorationItems } from '../places/decorations';
import { facilityItems } from '../places/facilities';
import { itemColumns } from '../rows';
import { staffItems } from '../staff/staff';
import { table } from '../table';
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
