import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { tellScreens } from '#game/data/tellScreens';
import { PublicTool } from '#game/interface/PublicTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type StaffInfo } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eEventMap } from '../../definitions/eEventMap';
import {
  cookRoleState,
  doorWaiterRoleState,
  drumPlayerState,
  funcKeyEnum,
  isRoomNpc,
  mapModelType,
  RoleType,
  staffRestState,
  staffWorkState,
  taskTargetType,
  traderErrorState,
  traderState,
  waiterRoleState,
} from '../../definitions/farmDefine';
import type { Role } from '../roles/Role';
import type { StaffRole } from '../roles/StaffRole';
import { StaffSkills } from './StaffSkills';
import { Trader } from './Trader';

const { working, coming, noWork } = staffWorkState;

/** Without work one walks only to a rest, and back. */
const walksWithoutWork: readonly (staffRestState | undefined)[] = [
  staffRestState.goOutPoint,
  staffRestState.backHome,
  staffRestState.onHireGoHome,
];

/** Everybody whom the player has hired, and the trader who comes by. */
export class StaffMgr extends StaffSkills {
  /** None before the server has told of a visit. */
  trader: Trader | null = null;
  /** Of the restaurant's first answer. Nobody reads it. */
  unlockStaffs: readonly number[] = [];

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.S2c_Sync_hire_staff:
        if (data.staff) this.receiveHired(data.staff);
        break;
      case CMD.C2s_Rsp_Staff_Level_Up:
        this.receiveLevel(data);
        break;
      case CMD.C2s_Rsp_Use_exp_card:
        this.receiveCard(data);
        break;
      case CMD.C2s_Rsp_Staff_To_Work:
        this.receiveWork(data);
        break;
      case CMD.C2s_Rsp_Staff_Skill_ProUp:
        this.updateStaffsByServ(data.staff, false);
        break;
      case CMD.C2s_Rsp_Get_Trader_Info:
        this.dealGetTraderInfo(data);
        break;
      case CMD.C2s_Rsp_Buy_Trader_Id:
        this.dealBuyTradeItem(data);
    }
  }

  // The login

  initByServer(records: readonly StaffInfo[]): void {
    for (const record of records) this.createStaffByServer(record);
    tellScreens(eEventMapBag.FreshStaffBtnState);
  }

  /**
   * After a lost connection. Everybody goes on, but for those of whom an answer may have been lost: whoever was hired,
   * was given a post or lost it as the connection broke, or still waits for a first post.
   */
  resetStaffsByServ(records: readonly StaffInfo[]): void {
    for (const record of records) {
      const role = this.getRoleById(record.tid);
      // The record knows the cards that have arrived.
      role?.clearLocalExp();
      const goesOn = role?.workState === record.state && role.resetState !== staffRestState.onHireGoHome;
      if (goesOn) role.resetByServ(record);
      else this.updateStaffsByServ([record]);
    }
    gd.room.freshLineCountNum();
  }

  rolesReset(): void {}

  // Hiring

  hireStaff(staffId: number): void {
    this.network.sendCmdData(CMD.C2s_Hire_Staff, { staffId });
  }

  private receiveHired(record: StaffInfo): void {
    const { tid } = record;
    this.updateStaffsByServ([record], false);
    const role = this.getRoleById(tid);
    if (!role) return;
    if (role.workState === coming && role.comeTime <= 0) role.workState = noWork;
    if (role.workState === noWork) role.onHireRest();
    else this.emitCenterEvent(eEventMap.staffServFresh, { tid });
    gd.task.addTaskPro(taskTargetType.hireStaffByType, role.type);
    gd.trackEvent.staffUnlock(tid);
  }

  // Each second and each frame, as the restaurant calls it

  override scheduleUpdate(interval = 1): void {
    for (const role of this.members) {
      if (role.workState === working) role.scheduleUpdate(interval);
      role.checkRestState();
    }
    this.checkTrader();
  }

  override scheduleFrame(dt: number): void {
    for (const role of this.members) {
      const { workState, resetState } = role;
      if (workState === coming) role.comingDownTime(dt);
      else if (workState === working || (workState === noWork && walksWithoutWork.includes(resetState))) {
        role.scheduleFrame(dt);
      }
    }
    const state = this.trader?.state;
    if (state === traderState.walk2Point || state === traderState.go_out) this.trader!.scheduleFrame(dt);
  }

  // Orders and songs

  /** The order is gone: nobody cooks or carries for it any more. */
  clearStaffJobByOrder(orderHid: string): void {
    const { cook: cooking, cookingStop } = cookRoleState;
    for (const cook of this.getRolesByTypeAndStates(RoleType.cook, [cooking, cookingStop])) {
      const dish = cook.cookingOrder;
      if (dish?.orderName === 'SubOrder' && dish.rootOrder === orderHid) cook.leaveWork();
    }
    const { goGetFood, goGiveFood } = waiterRoleState;
    for (const waiter of this.getRolesByTypeAndStates(RoleType.waiter, [goGetFood, goGiveFood])) {
      if (waiter.sendingOrder?.hid !== orderHid) continue;
      waiter.leaveWork();
      waiter.goMyPoint();
      this.emitCenterEvent(eEventMap.waiterStateFresh, waiter.hid);
    }
  }

  resetWaiterSpeed(): void {
    for (const waiter of this.getRolesByTypeAndState(RoleType.waiter)) waiter.resetSpeed();
  }

  resetCookTime(): void {
    for (const cook of this.getRolesByTypeAndState(RoleType.cook, cookRoleState.cook)) cook.resetCookTime();
  }

  resetOrderTime(): void {
    const busy = this.getRolesByTypeAndState(RoleType.doorWaiter, doorWaiterRoleState.working);
    for (const doorWaiter of busy) doorWaiter.resetWorkTime();
  }

  checkPlayDrum(): boolean {
    return this.getStaffNumByTypeAndState(RoleType.drumPlayer, drumPlayerState.play) > 0;
  }

  // What the views ask

  getRoomNpcsByMapType(mapType: mapModelType): StaffRole[] {
    return this.getRolesByWorkState(working).filter(
      ({ inMapType, type }) => inMapType === mapType && isRoomNpc(type),
    );
  }

  filterRolesWithRoleType<Member extends Role>(roles: readonly Member[], mapType: mapModelType): Member[] {
    return roles.filter(({ type }) => isRoomNpc(type) === (mapType === mapModelType.room));
  }

  /** The ids on a page of the roster's screen. */
  getRoleByType(showType: number): number[] {
    return Object.values(gd.config.staff)
      .filter((row) => row.showType === showType)
      .map(({ id }) => id);
  }

  getFirstStaffIdByRoleType(type: RoleType): number | null {
    return Object.values(gd.config.staff).find(({ staffType }) => staffType === type)?.id ?? null;
  }

  // The trader

  sendGetTraderInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Trader_Info);
  }

  dealGetTraderInfo(answer: GameMessages['C2s_Rsp_Get_Trader_Info']): void {
    if (!this.trader) {
      this.trader = new Trader();
      this.trader.init();
    }
    this.trader.initByServer(answer);
  }

  checkTrader(): void {
    if (!this.trader || !gd.room.checkFuncOpenByKey(funcKeyEnum.trader)) return;
    this.trader.checkEnterTimer();
    this.trader.checkEnter();
    this.trader.checkSellOver();
  }

  get isTraderIn(): boolean {
    return this.trader?.isIn ?? false;
  }

  getNeedRenderTrader(): Trader | null {
    return this.isTraderIn ? this.trader : null;
  }

  /** `byAd`: for a rewarded video, not for goods. */
  checkBuyTradeItem(offerId: number, byAd: boolean): { res: true } | { res: false; err: traderErrorState } {
    const offer = this.trader?.getItemInfoById(offerId);
    if (!offer || !this.trader!.checkCanBuyTime()) return { res: false, err: traderErrorState.timeOut };
    if (!(byAd ? offer.ad : offer.exchange)) return { res: false, err: traderErrorState.noActive };
    const lacks = !byAd && offer.items_pay.some(({ id, num }) => gd.bag.getItemNum(id) < num);
    return lacks ? { res: false, err: traderErrorState.noMatari } : { res: true };
  }

  sendBuyTradeItem(id: number, ad = false): void {
    this.network.sendCmdData(CMD.C2s_Buy_Trader_Id, { id, ad, trans_id: gd.updata.rewardVideoTransId });
  }

  dealBuyTradeItem({ result, change_item }: GameMessages['C2s_Rsp_Buy_Trader_Id']): void {
    if (!isAccepted(result) || !this.trader || !change_item) return;
    this.trader.updateGoodByServData(change_item);
    this.emitCenterEvent(eEventMap.traderGoodsItemUpdate, change_item.id);
    this.emitCenterEvent(eEventMap.onGetReward, { goods: change_item.items_get[0] });
    PublicTool.showRewardsTips(change_item.items_get);
  }
}
