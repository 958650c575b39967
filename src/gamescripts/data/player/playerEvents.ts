import type { eEventMap } from '#game/definitions/eEventMap';
import type { EventPlayerDataId, eEventPlayerData } from '#game/definitions/eventIds';
import type { Prize } from './Lotteries';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.UIfreshVipTime]: undefined;
    /** Which lottery it was, and the server's result. */
    [eEventMap.LotteryOverResult]: { type: number; msg: number; reward: Prize[] };
  }
  interface ModelEvents {
    /** Of the stars: how many there were, and how many have come. */
    [EventPlayerDataId]: { code: eEventPlayerData; oriValue?: number; upValue?: number };
  }
}
