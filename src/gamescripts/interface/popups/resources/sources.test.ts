import { expect, it } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { ModelGame } from '#tests/support/modelGame';
import { _eItemAdsicon, sourcesOf } from './sources';

const { buy_currery, restaurant, xxl, link, store } = _eItemAdsicon;
const placesFor = (itemId: number): number[] => sourcesOf(itemId).map(({ id }) => id);

it('names the places that are open to the player', () => {
  new ModelGame('mid');
  expect(placesFor(eCurrencyId.Gold)).toEqual(expect.arrayContaining([restaurant, xxl, store]));
  expect(placesFor(eCurrencyId.Gold)).not.toContain(buy_currery);
  gd.player.db_info.stars = gd.guide.targets.unlockLINKStar - 1;
  expect(placesFor(eCurrencyId.Diamond)).not.toContain(link);
  gd.player.db_info.stars = gd.guide.targets.unlockLINKStar;
  expect(placesFor(eCurrencyId.Diamond)).toContain(link);
});
