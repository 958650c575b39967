import { money, researchOf, shared } from '#content/tables/events/lotteries';
import { seeds } from '#content/tables/farm/seeds';
import { ItemTypeId, menuGetType } from '#content/tables/goods/kinds';
import { menus } from '#content/tables/kitchen/menus';

const { seed, menu, staffRole, menuResearch } = ItemTypeId;

/** Waiters: every restaurant has work for one more. */
const waiters = [400020002, 400020003, 400020004];

/** What a video before the television can win: one row is drawn by weight, in the manner of luckyGift. */
export const televisionPrizes = [
  ...money,
  ...shared(
    menu,
    menus.rows
      .filter(({ getType }) => getType === menuGetType.kobuTv || getType === menuGetType.lottery)
      .map(({ id }) => id),
    350,
  ),
  ...shared(menuResearch, ['S', 'A', 'B'].flatMap(researchOf), 400),
  ...shared(
    seed,
    seeds.rows.filter(({ getType }) => getType === menuGetType.kobuTv).map(({ seedId }) => seedId),
    150,
  ),
  ...shared(staffRole, waiters, 90),
];
