import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type orderInfo } from '#protocol';
import { eEventMap } from '../definitions/eEventMap';
import {
  facilityCaveType,
  farmDefine,
  guestRoleState,
  orderResultState,
  orderStateType,
  Place,
  shakeEventType,
} from '../definitions/farmDefine';
import { PositionMgr } from './facilities/PositionMgr';
import { BuffetMenuMgr } from './menus/BuffetMenuMgr';
import { MenuMgr } from './menus/MenuMgr';
import { RaceLampMgr } from './notices/RaceLampMgr';
import type { Order } from './orders/Order';
import { PopularityMgr } from './popularity/PopularityMgr';
import { RoomArrivals } from './room/RoomArrivals';
import { StaffMgr } from './staff/StaffMgr';

/** Groups who sit at their tables, as the server knows them. */
const seated: readonly orderStateType[] = [
  orderStateType.wait,
  orderStateType.cooking,
  orderStateType.cookingStop,
  orderStateType.cookDone,
  orderStateType.waitSend,
  orderStateType.send,
  orderStateType.waitOnTable,
  orderStateType.eating,
  orderStateType.eatingOver,
  orderStateType.onBuffetWait,
  orderStateType.eatingBuffet,
  orderStateType.buffetOver,
];
/** Those who are on their way to one. */
const coming: readonly orderStateType[] = [
  orderStateType.outDoorWait,
  orderStateType.lineWait,
  orderStateType.goBuffetWait,
  orderStateType.goBuffetSeat,
];

/**
 * The restaurant, which runs by itself: guests come in, queue, are brought to a table, cooked for and served, eat, pay
 * and go. Each floor of its classes adds one part of that.
 */
export class RoomData extends RoomArrivals {
  readonly tableCave = new PositionMgr();
  readonly staffs = new StaffMgr();
  readonly menus = new MenuMgr();
  readonly buffetMenus = new BuffetMenuMgr();
  readonly popular = new PopularityMgr();
  readonly raceLamp = new RaceLampMgr();

  /** The connection was lost: the next answers refresh what is there already. */
  reConnectRoomState = false;
  private reConnectGetOrderLine = false;
  /** Groups that sat down before the server's list of orders came: it doesn't know yet. */
  private readonly seatedMeanwhile = new Set<string>();

  constructor() {
    super();
    this.enableSUpdate = true;
    this.enableSFrame = true;
    this.bindDefaultEvents();
  }

  reLogin(): void {}

  /** The restaurant opens. */
  roomInit(): void {
    const { gameConfig } = gd.config;
    farmDefine.farmMoveFactor = gameConfig.cameraMoveTime || farmDefine.farmMoveFactor;
    farmDefine.guestComeInter = this.popular.getNextGuestInTime();
    farmDefine.buffetMoveTime = gameConfig.buffetMoveTime || farmDefine.buffetMoveTime;
    farmDefine.cleanWaitWorkTableTime = gameConfig.waiterCleanTableTime || farmDefine.cleanWaitWorkTableTime;
    farmDefine.rushTimeGuestMaxCount = gameConfig.rushTimeGuestMaxCount || farmDefine.rushTimeGuestMaxCount;
    farmDefine.rushTimeGuestInterTime =
      gameConfig.rushTimeGuestInterTime || farmDefine.rushTimeGuestInterTime;
    this.freshLineCountNum();
    this.askForAll();
    this.popular.popuInit();
  }

  /** Some seconds after the restaurant's map has come: the mill stands still. */
  loginOnceLogic(): void {
    const [mill] = this.tableCave.getDataByType([facilityCaveType.hearth_mian], true);
    if (mill && !gd.map.outDoor.workshop.factory1.isHasWorkLine) {
      this.addSahkeEvent(shakeEventType.fac_noSet, Place.workshop);
    }
  }

  // Steps

  /** The order counts: what one step leaves the next takes up in the same second. */
  override scheduleUpdate(): void {
    // On a slow line the models are there before their tables.
    if (!gd.config.gameConfig) return;
    this.popular.scheduleUpdate();
    for (const guest of this.allRoles.values()) guest.scheduleUpdate();
    // New dishes before the cooks look for work.
    this.checkBuffetOrderMake();
    this.checkTeaOrderMake();
    this.checkTeaOrderOnTable();
    this.checkBuffetEat();
    this.checkCookTask();
    this.checkPauseCookOrders();
    // A waiter who is back is free for the orders that are left.
    this.checkWaitSendOrder();
    this.checkWaiterGiveDoneFood();
    // Tables are free before the next group comes in.
    this.checkOrderOver();
    this.checkWaiterTask();
    this.onCheckGuest();
    this.checkOverGuest();
    this.staffs.workPlaces.checkRestZoom();
    this.menus.checkNoMetariMap();
    this.checkCookDoneHint();
    if (GlobalMgr.isOnLoad) gd.activity.kobuMoney.checkKobuMoneyTime();
    // Whoever has just been given work begins with it in this second.
    this.staffs.scheduleUpdate();
  }

  override scheduleFrame(dt: number): void {
    this.staffs.scheduleFrame(dt);
    for (const guest of this.allRoles.values()) guest.scheduleFrame(dt);
    this.letFollowersIn(dt);
    this.buffetScheduleUpdate();
  }

  // The server's answers

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    switch (cmd) {
      case CMD.C2s_Rsp_Get_Staff_Info:
        this.dealRoomData(data);
        break;
      case CMD.C2s_Rsp_Get_Order_Line:
        if (this.reConnectGetOrderLine) this.onGetOrderLineOnReconnect(data.orders);
        else this.onGetOrderLine(data.orders);
        break;
      case CMD.C2s_Rsp_Guest_Take_Order:
        Logger.d('下单反馈', data);
        break;
      case CMD.C2s_Rsp_Guest_Order_Over:
        this.dealOrderOver(data);
        break;
      case CMD.C2s_Rsp_Guest_play:
        this.dealGuestVisitPlayRsp(data);
        break;
      case CMD.C2s_Rsp_Guest_Watch:
        this.dealRewardActor(data);
        break;
      case CMD.C2s_Rsp_Guest_Drink:
        this.dealDrinkTea(data);
    }
  }

  syncRoomData(): void {
    this.network.sendCmdData(CMD.C2s_Get_Staff_Info);
  }

  private dealRoomData(answer: GameMessages['C2s_Rsp_Get_Staff_Info']): void {
    const { tableCave, staffs, menus, buffetMenus, reConnectRoomState: isKnown } = this;
    gd.player.updateStars(answer.stars);
    if (!isKnown) {
      tableCave.desks.initDeskCfgMap();
      tableCave.initRoomFacilityCave();
      tableCave.decorations.initDecorate();
    }
    tableCave.resetCavesDataFromServ(answer.roomData);
    tableCave.decorations.resetDecorateItemsData(answer.decorates);
    tableCave.decorations.resetDecorateCaveDataFromServ(answer.decorateData);
    if (isKnown) staffs.resetStaffsByServ(answer.staffs);
    else staffs.initByServer(answer.staffs);
    // A menu may have been bought as the connection broke.
    menus.initByServer(answer.menus);
    menus.resetRecommendMenus(answer.recommen_menus);
    buffetMenus.initMenusByServer(answer.buffet_menu);
    this.updateOffLineReward(answer.piggy_bank);
    if (isKnown) this.emitCenterEvent(eEventMap.OnGameReConnectSucc);
    else this.moveIn(answer);
  }

  /** The first answer of a login is stored: everybody takes their places. */
  private moveIn({ mutualai }: GameMessages['C2s_Rsp_Get_Staff_Info']): void {
    this.staffs.rolesReset();
    this.staffs.workPlaces.initNoWorkStaffs();
    this.freshLineCountNum();
    this.startBelt();
    this.buffetHelpAward = mutualai;
    this.staffs.workPlaces.checkAllIdleStaff();
    gd.map.outDoor.workshop.initBindFactory();
    gd.addStep();
  }

  // A connection that was lost

  /** It is back: the server hears what it has missed, and tells what it knows. */
  onReconnect(): void {
    Logger.d('重连成功');
    this.reConnectRoomState = true;
    this.reConnectGetOrderLine = true;
    this.seatedMeanwhile.clear();
    this.repeatReports();
    this.syncRoomData();
    if (this.openDoor && this.counter?.checkCanUse()) this.askForGuests();
  }

  protected override sendTakeOrder(order: Order): void {
    if (this.reConnectGetOrderLine) this.seatedMeanwhile.add(order.hid);
    super.sendTakeOrder(order);
  }

  /** The server lists everything that it takes for open. */
  private onGetOrderLineOnReconnect(records: readonly orderInfo[]): void {
    this.reConnectGetOrderLine = false;
    this.getNewFromServ = 0;
    this.outDoorOrders = [];
    for (const record of records) {
      const known = this.getOrderByHid(record.hid);
      if (known && this.hasEnded(known)) continue;
      const fitting = record.orderTime || this.seatedMeanwhile.has(record.hid) ? seated : coming;
      if (known && fitting.includes(known.state)) {
        if (known.state === orderStateType.outDoorWait) this.outDoorOrders.push(known.hid);
        continue;
      }
      // The server has the group at a table, but it never sat down.
      const isLost = known && record.orderTime > 0;
      if (isLost) this.guestOverOrder(known.hid, orderResultState.eatTimeOut);
      if (known) this.forgetOldOrder(known);
      if (!isLost) this.createOrder(record);
    }
    this.emitCenterEvent(eEventMap.reconnectUpdateFoodTable);
  }

  /** The order begins anew, or never was: whatever it holds is free again. */
  private forgetOldOrder(order: Order): void {
    Logger.d('删除订单', order.hid);
    this.staffs.jobs.clearStaffJobByOrder(order.hid);
    this.realseSeat(order);
    this.unLockOrderProduct(order);
    for (const guest of this.guestsOf(order)) {
      this.leaveVisitSeat(guest);
      guest.state = guestRoleState.disappear;
      this.tellOfGuest(guest);
      this.leaveLine(guest);
      guest.cleanData();
    }
    this.dropUnseen(order);
    this.forget(order);
    this.emitCenterEvent(eEventMap.freshFoodTableBtnState);
  }
}
