import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { lack } from '#game/screens/shared/lack';

/** What a turn of the lucky wheel costs. */
const price = 200;

/** Turns it once, if the player can pay: gives whether it turns. */
export function turnLuckyWheel(): boolean {
  if (gd.player.diamond < price) {
    lack('toast_game_0010', eCurrencyId.Diamond);
    return false;
  }
  gd.player.lotteries.sendLotteryStart();
  gd.updata.clearTransId();
  return true;
}
