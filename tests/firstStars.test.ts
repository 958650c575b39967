import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { EGuestState, menuGetType, menuState } from '#game/definitions/farmDefine';
import { RestaurantDay } from './support/restaurantDay';

interface Offer {
  price: number;
  buy(): void;
}

/** What the tutorial teaches to buy, as far as the player's stars and gold reach. */
function offers(): Offer[] {
  const { config, room, player } = gd;
  const { tableCave, menus, staffs } = room;
  const desks = Object.values(config.facility_desk)
    .filter(({ id, buyMoney }) => buyMoney > 0 && tableCave.checkUnlockFacilityById(id).err === 0)
    .filter(({ position, deskLevel }) => deskLevel === (tableCave.findCaveByPid(position)?.level ?? 0) + 1)
    .map(({ id, buyMoney }) => ({ price: buyMoney, buy: () => tableCave.unlockFacilityById(id) }));
  const dishes = Object.values(config.menu_1)
    .filter(
      ({ id, getType }) => getType === menuGetType.normal && menus.getMenuStateById(id) === menuState.noBuy,
    )
    .map(({ id, expend }) => ({ price: expend, buy: () => menus.buyMenu(id) }));
  const members = Object.values(config.staff)
    .filter(
      ({ id, getType, unlockStar }) => getType === 1 && unlockStar <= player.stars && !staffs.getRoleById(id),
    )
    .map(({ id, hire }) => ({ price: hire, buy: () => staffs.hireStaff(id) }));
  return [...desks, ...dishes, ...members].filter(({ price }) => price <= player.gold);
}

/** Every new guest brings some stars along. */
function welcomeGuests(): void {
  for (const [id, state] of gd.room.records.unlockGuests) {
    if (state === EGuestState.unlock) gd.room.records.sendUpdataGuest(id, EGuestState.rewardOver);
  }
}

it('a new player comes from the first guest to fifty stars within minutes, and never waits long', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const day = new RestaurantDay('new');
  let seconds = 0;
  let sincePurchase = 0;
  let longestPause = 0;
  while (gd.player.stars < 50 && seconds < 900) {
    day.play(10);
    seconds += 10;
    sincePurchase += 10;
    welcomeGuests();
    const [cheapest] = offers().sort((a, b) => a.price - b.price);
    if (!cheapest) continue;
    cheapest.buy();
    longestPause = Math.max(longestPause, sincePurchase);
    sincePurchase = 0;
  }
  expect(gd.player.stars).toBeGreaterThanOrEqual(50);
  expect(seconds).toBeLessThan(600);
  expect(longestPause).toBeLessThan(180);
  expect(day.server.problems).toEqual([]);
});
