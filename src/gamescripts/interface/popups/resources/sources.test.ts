/*
 * Checks which places `sourcesOf` names for an item in a model game, by changing the state that
 * the rules read and asking again.
 */
import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { PlatCore } from '#platform/PlatCore';
import { ModelGame } from '#tests/support/modelGame';
import { _eItemAdsicon, sourcesOf } from './sources';

const { buy_currery, restaurant, xxl, link, store, draw, kobuTV } = _eItemAdsicon;
const placesFor = (itemId: number): number[] => sourcesOf(itemId).map(({ id }) => id);

it('names the places that are open to the player', () => {
  new ModelGame('mid');
  expect(placesFor(eCurrencyId.Gold)).toEqual(expect.arrayContaining([restaurant, xxl, store]));
  expect(placesFor(eCurrencyId.Gold)).not.toContain(buy_currery);
  // One star below the threshold keeps the place closed and the exact number opens it, because the
  // rule compares with `>=`.
  gd.player.db_info.stars = gd.guide.targets.unlockLINKStar - 1;
  expect(placesFor(eCurrencyId.Diamond)).not.toContain(link);
  gd.player.db_info.stars = gd.guide.targets.unlockLINKStar;
  expect(placesFor(eCurrencyId.Diamond)).toContain(link);
});

it('names the television only where there is a video for it', () => {
  new ModelGame('mid');
  expect(placesFor(ePropId.menuSp)).toEqual([draw, kobuTV]);
  // Nothing but the platform's answer changes between the two calls, so the missing `kobuTV` must
  // come from it.
  vi.spyOn(PlatCore.instance.platform, 'isWechat').mockReturnValue(true);
  expect(placesFor(ePropId.menuSp)).toEqual([draw]);
});
