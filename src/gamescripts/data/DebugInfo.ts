/*
 * Keeps the testers' switches as fields and turns their wishes for goods into one add-goods
 * command for the game server. The currency helpers all go through test_addItem, and the answer
 * comes back later in cnetDealBufferMessage, which shows it as a toast. Setting tstGridId also
 * emits an event; the other switches change silently, so code that uses them has to read them
 * itself.
 */
import { Logger } from '#cfw/Logger';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { EventDebugInfoId } from '#game/definitions/eventIds';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import { FrameBase } from './FrameBase';

/** What testers switch off on the farm's map, and the goods that they give themselves. It outlives a log-out. */
export class DebugInfo extends FrameBase {
  closeDecorator = false;
  closeBlocks = false;
  closeShouhuoSpine = false;
  closeFishPond = false;
  closeFarm = false;
  openBackgroundRender = false;
  private _tstGridId = false;

  /** Whether the farm's blocks show their ids. */
  get tstGridId(): boolean {
    return this._tstGridId;
  }

  set tstGridId(shown: boolean) {
    this._tstGridId = shown;
    this.emitEvent(EventDebugInfoId);
  }

  sendAddGold(count: number): void {
    this.test_addItem(eCurrencyId.Gold, count);
  }

  sendAddDiamond(count: number): void {
    this.test_addItem(eCurrencyId.Diamond, count);
  }

  sendTestAddStar(count: number): void {
    this.test_addItem(eCurrencyId.Stars, count);
  }

  test_addItem(id: number, count?: number): void {
    // A count of 0 or none sends nothing, while a negative one passes this check.
    if (count) this.network.sendCmdData(CMD.C2s_Add_goods, { goods: [{ id, num: count }] });
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd !== CMD.C2s_Rsp_Add_goods) return;
    const answer = JSON.stringify(data);
    // Only 0 means success; with any other result the whole answer goes into the toast.
    if (data.result !== 0) {
      GlobalMgr.showGrayToast(`DebugInfo: 添加失败err = ${answer}`);
      return;
    }
    Logger.i('DebugInfo _recvDistributeRewards 添加物品成功, ', data);
    GlobalMgr.showGrayToast(`DebugInfo: 添加物品成功=${answer}`);
  }
}
