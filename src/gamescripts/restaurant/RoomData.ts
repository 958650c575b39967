import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { RecordsBase } from '#game/data/RecordsBase';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  facilityCaveType,
  farmDefine,
  funcKeyEnum,
  guestRoleState,
  orderResultState,
  orderStateType,
  Place,
  shakeEventType,
} from '#game/definitions/farmDefine';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type orderInfo } from '#protocol';
import { PositionMgr } from './facilities/PositionMgr';
import { BuffetMenuMgr } from './menus/BuffetMenuMgr';
import { MenuMgr } from './menus/MenuMgr';
import { Shortages } from './menus/Shortages';
import { RaceLampMgr } from './notices/RaceLampMgr';
import type { Order } from './orders/Order';
import { PopularityMgr } from './popularity/PopularityMgr';
import { Song } from './popularity/Song';
import { Alerts } from './room/Alerts';
import { Arrivals } from './room/Arrivals';
import { Bills } from './room/Bills';
import { Buffet } from './room/Buffet';
import { Door } from './room/Door';
import { Guests } from './room/Guests';
import { Ingredients } from './room/Ingredients';
import { Kitchen } from './room/Kitchen';
import { Leaving } from './room/Leaving';
import { Lines } from './room/Lines';
import { Orders } from './room/Orders';
import { Records } from './room/Records';
import { Seating } from './room/Seating';
import { Service } from './room/Service';
import { Tea } from './room/Tea';
import { Visits } from './room/Visits';
import { StaffMgr } from './staff/StaffMgr';
import { Trade } from './trade/Trade';

/**
 * The restaurant, which runs by itself: guests come in, queue, are brought to a table, cooked for and served, eat, pay
 * and go. Each of its parts does one piece of that, and is given the few others that it needs: only such as stand above
 * it here. What concerns them all is settled here: the order of a second, the server's answers, and a connection that
 * was lost and comes back.
 */
export class RoomData extends RecordsBase {
  // What there is

  /** Facilities and decorations, each at its position. */
  readonly tableCave = new PositionMgr((cave) => this.staffs.workPlaces.checkStaffGoCave(cave));
  /** Everybody whom the player has hired. */
  readonly staffs = new StaffMgr(this.tableCave, () => this.lines.freshLineCountNum());
  /** What dishes are made of. */
  readonly ingredients = new Ingredients();
  /** What the kitchen can make, what of that is for the buffet, and what it can't make just now. */
  readonly menus = new MenuMgr(this.ingredients, () => this.buffetMenus.initMineMenus());
  readonly buffetMenus = new BuffetMenuMgr(this.menus);
  readonly shortages = new Shortages(this.ingredients, this.buffetMenus);
  /** How many guests the restaurant draws. */
  readonly popular = new PopularityMgr(() => this.arrivals.rushGetNewGuests());
  /** News that run across the screen. */
  readonly raceLamp = new RaceLampMgr();
  /** The trader who comes by. */
  readonly trade = new Trade();
  /** Counters, open functions, guests met, the books and the piggy bank. */
  readonly records = new Records(this.trade);
  /** What the player should look after. */
  readonly alerts = new Alerts();

  // Who is here, and for what

  /** Guests, in their groups and on their seats. */
  readonly guests = new Guests(this.tableCave);
  /** While the singer sings, everybody hurries. */
  readonly song = new Song(this.staffs, this.records, this.guests);
  /** The belt, and those who eat there. */
  readonly buffet = new Buffet(this.tableCave, this.buffetMenus, this.ingredients, this.guests);
  /** Cups that wait for guests after their meal. */
  readonly tea = new Tea(this.tableCave, this.menus);
  /** What the groups want. */
  readonly orders = new Orders(this.buffet);

  // Who does what

  /** Waiters serve what is cooked. */
  readonly service = new Service(this.staffs, this.tableCave, this.alerts, this.guests, this.orders);
  /** Cooks make the dishes. */
  readonly kitchen = new Kitchen(
    this.staffs,
    this.alerts,
    this.ingredients,
    this.buffet,
    this.tea,
    this.orders,
    this.service,
  );
  /** Guests pay for what they ate. */
  readonly bills = new Bills(
    this.staffs,
    this.tableCave,
    this.popular,
    this.records,
    this.ingredients,
    this.guests,
    this.orders,
  );
  /** Then they thank the singer, drink tea or look at the scenery. */
  readonly visits = new Visits(
    this.staffs,
    this.tableCave,
    this.song,
    this.ingredients,
    this.guests,
    this.tea,
  );

  // From the street to the table

  /** Guests queue at the counter. */
  readonly lines = new Lines(this.staffs, this.tableCave);
  /** They go if it takes too long, or if they are sent away. */
  readonly leaving = new Leaving(this.staffs, this.alerts, this.guests, this.orders, this.bills, this.lines);
  /** They get a table, and order there. */
  readonly seating = new Seating(
    this.tableCave,
    this.guests,
    this.orders,
    this.kitchen,
    this.lines,
    (order) => this.noteSeated(order),
  );
  /** Hosts decide who can be served. */
  readonly door = new Door(
    this.staffs,
    this.tableCave,
    this.menus,
    this.shortages,
    this.alerts,
    this.ingredients,
    this.guests,
    this.leaving,
    this.seating,
  );
  /** New guests come in. */
  readonly arrivals = new Arrivals(
    this.popular,
    this.records,
    this.guests,
    this.orders,
    this.bills,
    this.lines,
    this.seating,
  );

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
    this.lines.freshLineCountNum();
    this.askFor(CMD.C2s_guest_collection);
    this.askFor(CMD.C2s_Get_Ledger);
    gd.activity.kobuMoney.kobuMoneyInit();
    this.askFor(CMD.C2s_Get_daily_times);
    this.popular.popuInit();
  }

  /** Some seconds after the restaurant's map has come: the mill stands still. */
  loginOnceLogic(): void {
    const [mill] = this.tableCave.getDataByType([facilityCaveType.hearth_mian], true);
    if (mill && !gd.map.outDoor.workshop.factory1.isHasWorkLine) {
      this.alerts.addSahkeEvent(shakeEventType.fac_noSet, Place.workshop);
    }
  }

  // Steps

  /** The order counts: what one step leaves the next takes up in the same second. */
  override scheduleUpdate(): void {
    // On a slow line the models are there before their tables.
    if (!gd.config.gameConfig) return;
    this.popular.scheduleUpdate();
    for (const guest of this.guests.allRoles.values()) guest.scheduleUpdate();
    // New dishes before the cooks look for work.
    this.buffet.checkBuffetOrderMake();
    this.tea.checkTeaOrderMake();
    this.tea.checkTeaOrderOnTable();
    this.buffet.checkBuffetEat();
    this.kitchen.checkCookTask();
    this.kitchen.checkPauseCookOrders();
    // A waiter who is back is free for the orders that are left.
    this.service.checkWaitSendOrder();
    this.service.checkWaiterGiveDoneFood();
    // Tables are free before the next group comes in.
    this.bills.checkOrderOver();
    this.service.checkWaiterTask();
    this.arrivals.onCheckGuest();
    this.visits.checkOverGuest();
    if (this.arrivals.openDoor) this.staffs.workPlaces.checkRestZoom();
    this.shortages.checkNoMetariMap();
    this.service.checkCookDoneHint();
    if (GlobalMgr.isOnLoad) gd.activity.kobuMoney.checkKobuMoneyTime();
    // Whoever has just been given work begins with it in this second.
    this.staffs.scheduleUpdate();
    if (this.records.checkFuncOpenByKey(funcKeyEnum.trader)) this.trade.checkTrader();
  }

  override scheduleFrame(dt: number): void {
    this.staffs.scheduleFrame(dt);
    this.trade.moveTrader(dt);
    for (const guest of this.guests.allRoles.values()) guest.scheduleFrame(dt);
    this.guests.letFollowersIn(dt);
    this.buffet.buffetScheduleUpdate();
  }

  // The server's answers

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.C2s_Rsp_Get_Staff_Info:
        this.dealRoomData(data);
        break;
      case CMD.C2s_Rsp_Get_Order_Line:
        if (this.reConnectGetOrderLine) this.onGetOrderLineOnReconnect(data.orders);
        else this.arrivals.onGetOrderLine(data.orders);
        break;
      case CMD.C2s_Rsp_Guest_Take_Order:
        Logger.d('下单反馈', data);
        break;
      case CMD.C2s_Rsp_Guest_Order_Over:
        this.bills.dealOrderOver(data);
        break;
      case CMD.C2s_Rsp_Guest_play:
        this.visits.dealGuestVisitPlayRsp(data);
        break;
      case CMD.C2s_Rsp_Guest_Watch:
        this.visits.dealRewardActor(data);
        break;
      case CMD.C2s_Rsp_Guest_Drink:
        this.visits.dealDrinkTea(data);
        break;
      case CMD.C2s_Rsp_Get_daily_times:
        this.records.receiveCounters(data);
        break;
      case CMD.C2s_Rsp_guest_collection:
        this.records.receiveGuests(data);
        break;
      case CMD.C2s_Rsp_guest_collection_update:
        this.records.updataGuestUnlock(data);
        break;
      case CMD.C2s_Rsp_Get_Ledger:
        this.records.receiveBooks(data);
        break;
      case CMD.C2s_Rsp_Get_Piggy_reward:
        this.records.receivePiggyBank(data);
        break;
      case CMD.C2s_Rsp_Get_drumstick_day:
        this.records.receiveDrumsticks(data);
        break;
      case CMD.C2s_Rsp_Guest_speed:
        this.song.receiveSpeedUp(data);
        break;
      case CMD.C2s_Rsp_Get_Trader_Info:
        this.trade.dealGetTraderInfo(data);
        break;
      case CMD.C2s_Rsp_Buy_Trader_Id:
        this.trade.dealBuyTradeItem(data);
    }
  }

  syncRoomData(): void {
    this.network.sendCmdData(CMD.C2s_Get_Staff_Info);
  }

  private dealRoomData(answer: GameMessages['C2s_Rsp_Get_Staff_Info']): void {
    const { tableCave, staffs, menus, buffetMenus, reConnectRoomState: isKnown } = this;
    gd.player.updateStars(answer.stars);
    this.records.checkFuncDynamicOpen();
    if (!isKnown) {
      tableCave.desks.initDeskCfgMap();
      tableCave.initRoomFacilityCave();
      tableCave.decorations.initDecorate();
    }
    const newLevels = isKnown ? tableCave.findNewLevels(answer.roomData) : [];
    tableCave.resetCavesDataFromServ(answer.roomData);
    tableCave.decorations.resetDecorateItemsData(answer.decorates);
    tableCave.decorations.resetDecorateCaveDataFromServ(answer.decorateData);
    if (isKnown) staffs.resetStaffsByServ(answer.staffs);
    else staffs.initByServer(answer.staffs);
    // A menu may have been bought as the connection broke.
    menus.initByServer(answer.menus);
    menus.resetRecommendMenus(answer.recommen_menus);
    buffetMenus.initMenusByServer(answer.buffet_menu);
    this.records.updateOffLineReward(answer.piggy_bank);
    for (const cave of newLevels) tableCave.openLevel(cave);
    if (isKnown) this.emitCenterEvent(eEventMap.OnGameReConnectSucc);
    else this.moveIn(answer);
  }

  /** The first answer of a login is stored: everybody takes their places. */
  private moveIn({ mutualai }: GameMessages['C2s_Rsp_Get_Staff_Info']): void {
    this.staffs.rolesReset();
    this.staffs.workPlaces.initNoWorkStaffs();
    this.lines.freshLineCountNum();
    this.buffet.startBelt();
    this.records.buffetHelpAward = mutualai;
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
    this.bills.repeatReports();
    this.visits.repeatReports();
    this.seating.repeatOrders();
    this.syncRoomData();
    if (this.arrivals.openDoor && this.lines.counter?.checkCanUse()) this.arrivals.askForGuests();
  }

  private noteSeated(order: Order): void {
    if (this.reConnectGetOrderLine) this.seatedMeanwhile.add(order.hid);
  }

  /** The server lists everything that it takes for open. Guests outside who aren't among it went elsewhere long ago. */
  private onGetOrderLineOnReconnect(records: readonly orderInfo[]): void {
    this.reConnectGetOrderLine = false;
    const { arrivals, orders, bills } = this;
    const listed = new Set(records.map(({ hid }) => hid));
    const outside = orders.getOrderByStats([orderStateType.outDoorWait]);
    for (const order of outside) if (!listed.has(order.hid)) this.forgetOldOrder(order);
    arrivals.getNewFromServ = 0;
    arrivals.outDoorOrders = [];
    for (const record of records) {
      const known = orders.getOrderByHid(record.hid);
      if (known && bills.hasEnded(known)) continue;
      const sits = record.orderTime > 0 || this.seatedMeanwhile.has(record.hid);
      if (known && known.isComing !== sits) {
        if (known.state === orderStateType.outDoorWait) arrivals.outDoorOrders.push(known.hid);
        continue;
      }
      // The server has the group at a table, but it never sat down.
      const isLost = known && record.orderTime > 0;
      if (isLost) bills.guestOverOrder(known.hid, orderResultState.eatTimeOut);
      if (known) this.forgetOldOrder(known);
      if (!isLost) arrivals.createOrder(record);
    }
    this.emitCenterEvent(eEventMap.reconnectUpdateFoodTable);
  }

  /** The order begins anew, or never was: whatever it holds is free again. */
  private forgetOldOrder(order: Order): void {
    Logger.d('删除订单', order.hid);
    this.staffs.jobs.clearStaffJobByOrder(order.hid);
    this.guests.realseSeat(order);
    this.ingredients.unLockOrderProduct(order);
    for (const guest of this.guests.guestsOf(order)) {
      this.visits.leaveVisitSeat(guest);
      guest.state = guestRoleState.disappear;
      this.guests.tellOfGuest(guest);
      this.lines.leaveLine(guest);
      guest.cleanData();
    }
    this.guests.dropUnseen(order);
    this.orders.forget(order);
    this.emitCenterEvent(eEventMap.hideOnTable, { table: order.tablePid, order: order.hid });
    this.emitCenterEvent(eEventMap.freshFoodTableBtnState);
  }
}
