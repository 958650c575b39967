import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';

/** The mini-games. */
export class MiniGameMgr extends FrameBase {
  /** Asks what the player's stars open. */
  sendGetServerConf(): void {
    this.network.sendCmdData(CMD.C2s_Get_Server_Conf);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Get_Server_Conf) gd.room.dealFunc(data.stars_available);
  }
}
