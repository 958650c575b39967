/*
 * Keeps the last factory state the server sent and combines it with the mill's cave to say what
 * the map shows of the mill. A change of the mill's cave leads to a request, and the answer
 * arrives in cnetDealBufferMessage, which replaces the state as a whole. Until the first answer
 * the state is null, and readers take that as no lines and no orders.
 */
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type Factory } from '#protocol';
import { facilityCaveType } from '../../definitions/farmDefine';
import { OutDoorNpc } from './OutDoorNpc';

const millPlace = 110001;

/** The farm's workshop. Its messages come from the farm. */
export class OutDoorWorkShop extends FrameBase {
  factory: Factory | null = null;

  /**
   * Built anew at each read, with a new OutDoorNpc in it, so nothing written to the result lasts.
   * A line with complete 2 of order_num 5 counts as an open order, one with 5 of 5 doesn't.
   */
  get factory1() {
    const cave = gd.room.tableCave.findCaveByPid(millPlace);
    return {
      isUnLock: !!cave?.checkCanUse(),
      cfgFacilityDesk: cave && gd.config.facility_desk[cave.showId],
      isHasOrder: !!this.factory?.lines.some(({ complete, order_num }) => complete < order_num),
      isAddState: false,
      isStoreLackMater: false,
      npc: new OutDoorNpc(cave?.workNpcs[0] ?? 0),
    };
  }

  sendGetFactory(): void {
    this.network.sendCmdData(CMD.C2s_Get_factory);
  }

  /** The mill was raised, or looks different. */
  eventTableCaveFresh(pid: number): void {
    if (gd.config.cave[pid]?.type === facilityCaveType.hearth_mian) this.sendGetFactory();
  }

  eventTableCaveShow(pid: number): void {
    this.eventTableCaveFresh(pid);
  }

  /** The mill has somebody else to work there. */
  eventStaffServFresh(_pid: number): void {}

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Get_factory || cmd === CMD.S2c_Sync_factory) this.factory = data.factory;
  }

  /** Whether it makes something already. */
  isGuideLine(): boolean {
    return !!this.factory?.lines.length;
  }
}
