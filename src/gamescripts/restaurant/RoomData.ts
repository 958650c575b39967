import { gd } from '#game/data/DataDrive';
import { RecordsBase } from '#game/data/RecordsBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type DailyTimes, type GameMessages, type Ledger } from '#protocol';
import { eEventMap } from '../definitions/eEventMap';
import { funcKeyEnum, type shakeEventType } from '../definitions/farmDefine';
import { PositionMgr } from './facilities/PositionMgr';
import { BuffetMenuMgr } from './menus/BuffetMenuMgr';
import { MenuMgr } from './menus/MenuMgr';
import { RaceLampMgr } from './notices/RaceLampMgr';
import { PopularityMgr } from './popularity/PopularityMgr';
import { StaffMgr } from './staff/StaffMgr';

/** The restaurant. */
export class RoomData extends RecordsBase {
  readonly tableCave = new PositionMgr();
  readonly staffs = new StaffMgr();
  readonly menus = new MenuMgr();
  readonly buffetMenus = new BuffetMenuMgr();
  readonly popular = new PopularityMgr();
  readonly raceLamp = new RaceLampMgr();

  /** What the player may still do today and this week. */
  dailyData: DailyTimes[] = [];
  weeklyData: DailyTimes[] = [];
  todayAccountData: Ledger | null = null;
  /** Functions by their keys: the stars that open them, and whether they are open. */
  funcSet: Record<string, number> = {};
  readonly funcState = new Map<string, boolean>();
  /** The connection was lost: the next answers refresh what is there already. */
  reConnectRoomState = false;

  constructor() {
    super();
    this.enableSUpdate = true;
    this.bindDefaultEvents();
  }

  reLogin(): void {}

  /** The restaurant opens. */
  roomInit(): void {
    this.askFor(CMD.C2s_Get_Ledger);
    this.popular.popuInit();
    gd.activity.kobuMoneyInit();
    this.askFor(CMD.C2s_Get_daily_times);
  }

  override scheduleUpdate(): void {
    this.popular.scheduleUpdate();
    gd.activity.checkKobuMoneyTime();
  }

  // Guests and kitchen

  rushGetNewGuests(): void {}
  resetAllRolesSpeed(): void {}
  resetAllRolesEat(): void {}

  openDoor = false;
  freshLineCountNum(): void {}
  getGuestLine(_line: number): undefined {}
  getCleanWaiterTable(): null {
    return null;
  }
  addSahkeEvent(_kind: shakeEventType): void {}
  cookLeaveSubOrder(_dish: object): void {}
  waiterLeaveOrder(_order: object): void {}

  checkOrderMenProduct(_menuId: number): { full: boolean } {
    return { full: true };
  }

  syncRoomData(): void {
    this.network.sendCmdData(CMD.C2s_Get_Staff_Info);
  }

  /** The connection is back. */
  onReconnect(): void {
    this.reConnectRoomState = true;
    this.syncRoomData();
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    if (cmd === CMD.C2s_Rsp_Get_Staff_Info) this.receiveRoom(data);
    else if (cmd === CMD.C2s_Rsp_Get_Ledger) this.todayAccountData = data.ledger_today;
    else if (cmd === CMD.C2s_Rsp_Get_daily_times) {
      this.dailyData = data.daily_times;
      this.weeklyData = data.weekly_times;
    }
  }

  private receiveRoom(answer: GameMessages['C2s_Rsp_Get_Staff_Info']): void {
    const { tableCave, staffs, menus } = this;
    gd.player.updateStars(answer.stars);
    if (!this.reConnectRoomState) {
      tableCave.initDeskCfgMap();
      tableCave.initRoomFacilityCave();
      tableCave.initDecorate();
    }
    tableCave.resetCavesDataFromServ(answer.roomData);
    tableCave.resetDecorateItemsData(answer.decorates);
    tableCave.resetDecorateCaveDataFromServ(answer.decorateData);
    if (this.reConnectRoomState) staffs.resetStaffsByServ(answer.staffs);
    else staffs.initByServer(answer.staffs);
    menus.initByServer(answer.menus);
    menus.resetRecommendMenus(answer.recommen_menus);
    this.buffetMenus.initMenusByServer(answer.buffet_menu);
    if (this.reConnectRoomState) {
      this.emitCenterEvent(eEventMap.OnGameReConnectSucc);
      return;
    }
    staffs.initNoWorkStaffs();
    staffs.checkAllIdleStaff();
    gd.map.outDoor.workshop.sendGetFactory();
    gd.addStep();
  }

  updateDailyInfo(counter: DailyTimes): void {
    this.dailyData = replaced(this.dailyData, counter);
  }

  updateweeklyInfo(counter: DailyTimes): void {
    this.weeklyData = replaced(this.weeklyData, counter);
  }

  // Functions that open with the player's stars, and stay open

  /** Takes the server's list, a JSON text; an empty one keeps the last. */
  dealFunc(text: string): void {
    const { match3GameLimit, merge2GameLimit } = gd.config.gameConfig;
    this.funcSet = {
      ...(text ? JSON.parse(text) : this.funcSet),
      [funcKeyEnum.match3]: match3GameLimit,
      [funcKeyEnum.merge2]: merge2GameLimit,
    };
    for (const [key, stars] of Object.entries(this.funcSet))
      this.funcState.set(key, gd.player.stars >= stars);
    gd.activity.kobuMoneyInit();
  }

  checkFuncDynamicOpen(): void {
    for (const [key, isOpen] of this.funcState) {
      if (isOpen || gd.player.stars < this.funcSet[key]!) continue;
      this.funcState.set(key, true);
      if (key === funcKeyEnum.kobuMoney) gd.activity.kobuMoneyInit();
    }
  }

  checkFuncOpenByKey(key: string): boolean {
    return this.funcState.get(key) ?? false;
  }
}

const replaced = (counters: DailyTimes[], counter: DailyTimes): DailyTimes[] =>
  counters.map((old) => (old.id === counter.id ? counter : old));
