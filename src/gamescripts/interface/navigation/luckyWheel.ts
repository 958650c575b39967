import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import { NodeMgr } from '../NodeMgr';
import { PublicTool } from '../PublicTool';

/** What a turn of the lucky wheel costs. */
const price = 200;

/** Turns it once, if the player can pay: gives whether it turns. */
export function turnLuckyWheel(): boolean {
  if (gd.player.diamond < price) {
    NodeMgr.instance.secondMutex.showNeedRes(eCurrencyId.Diamond);
    PublicTool.showGameToast('toast_game_0010', false, true);
    return false;
  }
  gd.player.sendLotteryStart();
  gd.updata.clearTransId();
  return true;
}
