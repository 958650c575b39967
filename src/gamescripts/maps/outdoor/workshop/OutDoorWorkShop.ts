/*
 * Passes the workshop's requests to the server and takes its answers into `factory1`, which holds
 * the lines and the worker. Answers that bring factory data end in `_setFactoryInfo`, which
 * updates the building, tells the listeners and raises alerts for missing material. Answers that
 * also bring stores write these into the lands first. Events about facilities and staff come in
 * from outside and count only for the workshop's place.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { isAccepted } from '#game/data/isAccepted';
import {
  EventMapOutDoorId,
  EventWorkShopId,
  eEventMapOutDoor,
  eEventWorkShop,
} from '#game/definitions/eventIds';
import { Place, shakeEventType, taskTargetType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { PublicTool } from '#game/interface/PublicTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type Factory, type Farm_Store, type GameMessages } from '#protocol';
import { WorkShopFactory } from './WorkShopFactory';
import type { PickUp } from './WorkShopNpcRole';

/** So long nobody is told again that the same good is missing (seconds). */
const alertPause = 30;

/** The farm's workshop, which turns what the lands give into ingredients. Its messages come from the farm. */
export class OutDoorWorkShop extends FrameBase {
  readonly factory1 = new WorkShopFactory();

  /** Whether it makes something already. */
  isGuideLine(): boolean {
    return this.factory1.isHasWorkLine;
  }

  c_scheduleFrame(dt: number): void {
    this.factory1.npc.c_scheduleFrame(dt);
  }

  gotoPickUp(): void {
    this.factory1.npc.gotoPickUp();
  }

  // What happens to the building

  /** The restaurant is known. */
  initBindFactory(): void {
    // A locked workshop asks for nothing; the request follows once the facility is built.
    if (this.factory1.isUnLock) this.sendGetFactory();
  }

  /** A facility was built or raised. */
  eventTableCaveFresh(pid: number): void {
    if (pid !== Place.workshop) return;
    this.sendGetFactory();
    // The redraw is put off with a delay of 0, so it does not run within this call.
    this.after(0, () => gd.map.outDoor.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.FreshOutDoor }));
  }

  /** A facility looks different. */
  eventTableCaveShow(pid: number): void {
    this.eventTableCaveFresh(pid);
  }

  /** A facility has somebody else to work there. */
  eventStaffServFresh(pid: number): void {
    if (pid === Place.workshop) this.factory1.starffPos();
  }

  // Requests

  sendGetFactory(): void {
    this.network.sendCmdData(CMD.C2s_Get_factory);
  }

  /** Sets what goes under the millstone. */
  sendSetFactory(setting: number[]): void {
    const before = this.factory1.setting;
    // The order does not count: with [3, 5] set, [5, 3] is no change and is not sent, while [3] or
    // [3, 7] is.
    if (setting.length !== before.length || setting.some((id) => !before.includes(id))) {
      gd.guide.purchases.ask(CMD.C2s_Set_factory);
      this.network.sendCmdData(CMD.C2s_Set_factory, { setting });
      return;
    }
    Logger.i('工坊选择没有变化', setting);
    // Only an empty choice that was empty before gets the hint; clearing a filled one is a change
    // and is sent.
    if (setting.length === 0) PublicTool.showGameToast('message_0012');
  }

  /** Speeds up a line, counted from 1; `type`: 1 with hammers, 2 for a video that was watched. */
  sendUseFacHammer(index: number, type = 1): void {
    // The number of the video reward goes along with both types.
    const { rewardVideoTransId: trans_id } = gd.updata;
    this.network.sendCmdData(CMD.C2s_Use_fac_hammer, { index, type, trans_id });
  }

  sendNpcFactory(store: PickUp[]): void {
    // An empty pick-up causes no request.
    if (store.length > 0) this.network.sendCmdData(CMD.C2s_Npc_factory, { store });
  }

  // The server's answers

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      // This answer and the sync below carry no check of a result; the others take effect only if
      // the server agreed.
      case CMD.C2s_Rsp_Get_factory:
        this._setFactoryInfo(data.factory);
        break;
      case CMD.C2s_Rsp_Set_factory:
        if (data.result === 0) this.recvSetFactory(data);
        break;
      case CMD.C2s_Rsp_Npc_factory:
        if (data.result === 0) this.recvNpcFactory(data);
        break;
      case CMD.S2c_Sync_factory:
        this.recvSyncFactory(data);
        break;
      case CMD.C2s_Rsp_Use_fac_hammer:
        if (isAccepted(data.result)) this.recvUseFacHammer(data);
    }
  }

  private recvSetFactory({ factory, store }: GameMessages['C2s_Rsp_Set_factory']): void {
    // The stores come first, so that whatever `_setFactoryInfo` sets off already finds the new
    // stock.
    this.updateStores(store);
    this._setFactoryInfo(factory);
    // Follows the `FreshInfo` event, which has gone out from within `_setFactoryInfo`.
    this.emitEvent(EventWorkShopId, { code: eEventWorkShop.SetFactory });
  }

  private recvNpcFactory({ factory, store }: GameMessages['C2s_Rsp_Npc_factory']): void {
    this.updateStores(store);
    this._setFactoryInfo(factory);
  }

  private recvSyncFactory({ factory, change_goods }: GameMessages['S2c_Sync_factory']): void {
    this._setFactoryInfo(factory);
    // What the sync reports as changed counts towards the tasks, by good and number.
    for (const { id, num } of change_goods) gd.task.addTaskPro(taskTargetType.prograssById, id, num);
  }

  private recvUseFacHammer({ factory }: GameMessages['C2s_Rsp_Use_fac_hammer']): void {
    // Remembered on the device only after a speed-up was accepted.
    this.cmtLocalMgr.setLocalData(GameMacro.LOCALKEYS.WorkShopAddSpeedQuery, true);
    this._setFactoryInfo(factory);
  }

  private updateStores(stores: readonly Farm_Store[]): void {
    // Stores of a land that is not known here are passed over.
    for (const { landId, update_store } of stores) gd.map.outDoor.getLandArea(landId)?.setStore(update_store);
  }

  private _setFactoryInfo(factory: Factory | null): void {
    // An answer without a factory leaves all as it is and tells nobody.
    if (!factory) return;
    // A locked workshop does not take the data, but the event below goes out all the same.
    if (this.factory1.isUnLock) {
      this.factory1.setFactory(factory);
      // Comes after the new data, so the worker is placed by the present state.
      this.factory1.starffPos();
    }
    this.emitEvent(EventWorkShopId, { code: eEventWorkShop.FreshInfo });
    for (const line of this.factory1.lines) {
      if (!line.isStoreLackMater) continue;
      const { recipeLandId: landId, recipe_id } = line;
      // The pause runs for each recipe: if recipe 7 was just reported, it is silent for 30
      // seconds, even for a second line that uses it, while recipe 8 can be reported at once.
      const details = { landId, lack: recipe_id, timeLimitKey: recipe_id, timeLimit: alertPause };
      gd.room.alerts.addSahkeEvent(shakeEventType.fac_noMetar, Place.workshop, details);
    }
  }
}
