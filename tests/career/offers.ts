/*
 * Gathers from four tables what the player could buy now, and gives it one shape: an id, a price
 * and the call that buys it. The list is built from the state of gd at each call, so it has to be
 * asked for again after a purchase. Career.buy looks in it for the id that the board wants, else
 * takes the first, and compares the price with the gold itself.
 */
import { decorationGot } from '#content/tables/places/decorations';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { decorateItemState, menuGetType, menuState } from '#game/definitions/farmDefine';

export interface Offer {
  id: number;
  price: number;
  buy(): void;
}

function facilities(): Offer[] {
  const { config, player, room } = gd;
  const { tableCave } = room;
  return tableCave.facilityMap.flatMap(({ pid, level }) => {
    // What is offered is the next level: for a desk at level 2 the row of level 3. Without such a
    // row, or without a price in it, there is no offer.
    const next = config.facility_desk[tableCave.desks.deskIdOf(pid, level + 1)];
    if (!next?.buyMoney || next.unlocktStar > player.stars) return [];
    return { id: next.id, price: next.buyMoney, buy: () => tableCave.unlockFacilityById(next.id) };
  });
}

function menus(): Offer[] {
  const { config, room } = gd;
  // Stars aren't compared here: the state noBuy decides.
  return Object.values(config.menu_1)
    .filter(
      ({ id, getType }) =>
        getType === menuGetType.normal && room.menus.getMenuStateById(id) === menuState.noBuy,
    )
    .map(({ id, expend }) => ({ id, price: expend, buy: () => room.menus.buyMenu(id) }));
}

function members(): Offer[] {
  const { config, player, room } = gd;
  return Object.values(config.staff)
    .filter(({ getType, unlockStar }) => getType === menuGetType.normal && unlockStar <= player.stars)
    .filter(({ id }) => !room.staffs.getRoleById(id))
    .map(({ id, hire }) => ({ id, price: hire, buy: () => room.staffs.hireStaff(id) }));
}

function decorations(): Offer[] {
  const { config, room } = gd;
  const { decorations } = room.tableCave;
  return Object.values(config.decorateItems)
    .filter(({ cType, getType }) => Number(cType) === eCurrencyId.Gold && getType === decorationGot.inShop)
    .filter(({ id }) => decorations.decorateItemMap.get(id) === decorateItemState.noBuy)
    .map(({ id, price }) => ({ id, price, buy: () => decorations.buyDecorateItem(id) }));
}

/** What the player's stars open and gold buys, the cheapest first. */
export const offers = (): Offer[] =>
  [...facilities(), ...menus(), ...members(), ...decorations()].sort((a, b) => a.price - b.price);
