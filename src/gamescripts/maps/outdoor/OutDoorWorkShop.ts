import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type Factory } from '#protocol';

/** The farm's workshop. Its messages come from the farm. */
export class OutDoorWorkShop extends FrameBase {
  factory: Factory | null = null;

  sendGetFactory(): void {
    this.network.sendCmdData(CMD.C2s_Get_factory);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Get_factory || cmd === CMD.S2c_Sync_factory) this.factory = data.factory;
  }

  /** Whether it makes something already. */
  isGuideLine(): boolean {
    return !!this.factory?.lines.length;
  }
}
