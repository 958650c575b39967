import { EventOtherDataId, eEvnetOtherData } from '#game/definitions/eventIds';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import { FrameBase } from './FrameBase';

const { MutualRewardTip, MutualRewardRecv, EnterRequestComplete } = eEvnetOtherData;

/** What the first popups of a login wait for, and the gold that other players' help has brought. */
export class OtherData extends FrameBase {
  /** Pieces of work that the popups still wait for. */
  __reqcount = 0;

  enterRequestAdd(): void {
    this.__reqcount += 1;
  }

  enterRequestSub(): void {
    this.__reqcount -= 1;
    if (this.__reqcount === 0) this.emit(EventOtherDataId, EnterRequestComplete);
  }

  /** Takes the help's gold. */
  sendGetMutual(): void {
    this.network.sendCmdData(CMD.C2s_Get_mutual_aid);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.S2c_Show_mutualaid) this.emit(EventOtherDataId, MutualRewardTip, { ...data });
    else if (cmd === CMD.C2s_Rsp_Get_mutual_aid) this.emit(EventOtherDataId, MutualRewardRecv, { ...data });
  }
}
