import { gd } from '#game/data/DataDrive';
import { PlatCore } from '#platform/PlatCore';

/** What a row of the store costs in the money of the player's country, as far as the phone's store tells it. */
export function moneyPrice(storeRow: number, sign = '$'): string {
  const { storeID, price } = gd.config.store[storeRow]!;
  return PlatCore.instance.platform.getGoogleShopStore(storeID)?.price || `${sign} ${price}`;
}
