import { FrameBase } from '#game/data/FrameBase';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';

/** What the server announces. */
export class RaceLampMgr extends FrameBase {
  override cnetDealBufferMessage({ cmd }: ServerMessage): void {
    if (cmd === CMD.S2c_Server_shutdown) NodeMgr.instance.alertRelogin();
  }
}
