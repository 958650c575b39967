import { gd } from '#game/data/DataDrive';
import { RecordsBase } from '#game/data/RecordsBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';

/** The mini-games. */
export class MiniGameMgr extends RecordsBase {
  /** Asks what the player's stars open. */
  sendGetServerConf(): void {
    this.askFor(CMD.C2s_Get_Server_Conf);
  }

  /** A game of match-3 is over: the high pieces made, and the points. */
  sendGetMatch3Reward(_scores: readonly number[], _score: number): void {}

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Get_Server_Conf) gd.room.dealFunc(data.stars_available);
  }
}
