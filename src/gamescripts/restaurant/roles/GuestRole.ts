/*
 * Moves a guest through its stay as a state machine with two drivers. The go methods set a state
 * and start a walk; when the walk ends, guestBehv picks the next step by that state. While the
 * guest waits, eats, drinks or visits, scheduleUpdate counts seconds towards the end of the
 * current timer and then hands over to leaving, visits, buffet or the order. These timers share
 * curTimePro, so one runs at a time and starting another replaces it. Most methods need
 * eatingOrder to be set, since patience and meal times come from the group's kind.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  dealOrderResultType,
  facilityBuffType,
  facilityCaveType,
  type guestAfterAction,
  guestAfterActions,
  guestRoleState,
  mapModelType,
  orderResultState,
  orderStateType,
  Place,
  RoleType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { Order } from '#game/restaurant/orders/Order';
import { Role } from './Role';

const state = guestRoleState;

/** In a hurry while the tutorial fills the lines. */
const tutorialSpeed = 3000;
/** Nobody is more patient, in seconds. */
const mostPatience = 200;

/** Standing in the line or moving up: guests whose order can be taken. */
export const inLine: readonly guestRoleState[] = [state.lineWait, state.freshLine];

/** Where a guest may come in. */
const entering: readonly guestRoleState[] = [
  state.lineWait,
  state.freshLine,
  state.goLine,
  state.goBuffetArrive,
  state.goSeat,
];

/** One guest of a group, from the street to the line, the table, what follows the meal, and home. */
export class GuestRole extends Role {
  /**
   * Not among the entering states, so defaultBorn does nothing until another state has been set.
   */
  override state = state.outDoorWait;
  override type = RoleType.guest;
  seatHid: string | undefined;
  /** The whole group's. */
  eatingOrder: Order | undefined;
  /** Server's time of the meal's or the tea's beginning and end. */
  startEatTimer: number | undefined;
  /**
   * Compared with curTimePro, which is counted up second by second, and not with the server's time
   * directly.
   */
  eatOverTime: number | undefined;
  /**
   * Actions already taken since the last meal; getNextMove leaves them out.
   */
  afterDoneActions: guestAfterAction[] = [];
  /** Beginning and end of the patience in the line or at the table, or of the visit. */
  startWaitTimer: number | undefined;
  patientTimer: number | undefined;
  /** Its patience in the line runs. */
  onWaitting = false;
  /** Its place in the line changed on the way there. */
  resetLineIndex = false;
  visitSeatHid: string | undefined;

  constructor() {
    super();
    // Holds until resetSpeed is next called, which goes by the singer alone.
    if (gd.room.lines.guideState) this.moveSpeed = tutorialSpeed;
    else this.resetSpeed();
  }

  /**
   * Clearing startWaitTimer matters most: checkLineWait starts no patience while it is set.
   */
  guestBornInit(): void {
    this.patientTimer = undefined;
    this.curTimePro = undefined;
    this.startWaitTimer = undefined;
    this.onWaitting = false;
    this.resetLineIndex = false;
  }

  /** Comes in, and walks to the line or to the buffet. */
  defaultBorn(): void {
    if (!entering.includes(this.state)) return;
    const { points } = gd.mapmgr!;
    // A guest that already has a cell walks on from there instead of jumping to the entrance.
    if (!this.nowGrid && points.bornPoint) this.resetPos(points.bornPoint);
    if (this.state === state.goBuffetArrive) {
      const arrival = points.getBuffetArrivePoint();
      if (arrival) this.goPoint(arrival);
    } else if (this.state !== state.goSeat) this.goLineIndex(this.line, this.place);
  }

  private get line(): number {
    return gd.room.lines.getLineByRoleId(this.hid);
  }
  private get place(): number {
    return gd.room.lines.getLineIndexByRoleId(this.hid);
  }

  /**
   * The state changes before the event, so that listeners who look at the guest find the new one.
   */
  private become(next: guestRoleState): void {
    this.state = next;
    this.emit(eEventMap.roleStateFresh, this.hid);
  }

  resetSpeed(): void {
    const { guestMoveBaseSpeed, actor_guestMoveUp } = gd.config.gameConfig;
    const isFast = gd.room.song.isSpeedUp;
    // Rounded down to a whole speed: a base of 23 with a factor of 2 gives 46.
    this.moveSpeed = isFast ? Math.floor(actor_guestMoveUp * guestMoveBaseSpeed) : guestMoveBaseSpeed;
  }

  // Going somewhere

  takeSeat(seatHid: string): void {
    this.seatHid = seatHid;
  }

  realseSeat(): void {
    this.seatHid = undefined;
  }

  /**
   * The table's pid is taken from the seat's hid, and it decides the map to walk on. Without such
   * a facility or point no walk begins, and the state set by the caller stays.
   */
  private goSeat(seatHid: string): void {
    this.goPointAt(MapTool.getTablePidByHid(seatHid), gd.mapmgr!.points.getSeatPosByHid(seatHid));
  }

  private goFacility(pid: number): void {
    this.goPointAt(pid, gd.mapmgr!.points.getPotGetPoint(pid));
  }

  goEat(seatHid: string): void {
    this.become(state.goSeat);
    this.goSeat(seatHid);
  }

  goBuffetSeat(seatHid: string): void {
    this.state = state.goBuffetSeat;
    this.goSeat(seatHid);
  }

  goHome(ways: readonly string[] = []): void {
    // Set before the walk, here as in the other go methods: a guest that already stands at its
    // target arrives within goPoint, and guestBehv then goes by this state.
    this.state = state.leave;
    const { outPoint, outPoint_farm } = gd.mapmgr!.points;
    // The exit of the map it is on, so that leaving needs no change of map.
    const exit = this.inMapType === mapModelType.room ? outPoint : outPoint_farm;
    if (exit) this.goPoint(exit, this.inMapType, ways);
    this.emit(eEventMap.roleStateFresh, this.hid);
  }

  goRewardActor(): void {
    this.state = state.goRewardActor;
    this.goFacility(Place.stage);
  }

  goDrinkTea(): void {
    this.state = state.goDrinkTea;
    // The first tea counter found; if there is none, no walk begins.
    const [counter] = gd.room.tableCave.getDataByType([facilityCaveType.hearth_teaSell]);
    if (counter) this.goFacility(counter.pid);
  }

  goDrinkTable(seatHid: string): void {
    this.state = state.goDrinkTable;
    this.goSeat(seatHid);
  }

  /**
   * A visit has two walks: this one to the facility, whose end calls guestVisitFacility, and then
   * visitFacility's to a seat, where the stay begins.
   */
  goVisit(pid: number): void {
    this.state = state.goVisit;
    this.goFacility(pid);
  }

  visitFacility(seatHid: string): void {
    this.state = state.gotoVisitSeat;
    this.visitSeatHid = seatHid;
    this.goSeat(seatHid);
  }

  // Waiting, eating, drinking, visiting

  /** Waits at the table as patiently as the group's kind does. */
  waitEat(guestKind: number): void {
    // No event here, because tableWaitTime sends one once the timers are set.
    this.state = state.waitEat;
    this.tableWaitTime(guestKind);
  }

  /** The food is cooked. */
  stopWait(): void {
    // Ends the patience by leaving waitEat; the timers keep their values, but scheduleUpdate
    // doesn't look at them in this state.
    this.become(state.waitSendFood);
  }

  eatFood(): void {
    this.state = state.eating;
    this.eatTime(this.groupKind.time_3);
  }

  eatBuffet(): void {
    this.state = state.eatingBuffet;
    this.eatingOrder!.state = orderStateType.eatingBuffet;
    this.eatTime(this.groupKind.time_3);
  }

  startDrink(): void {
    this.become(state.drinking);
    this.eatTime(this.groupKind.time_4);
  }

  /** The row of the group's kind: its members are equally patient. */
  private get groupKind() {
    // Looked up by the order's id and not the guest's own, which serves for its hobby instead.
    return gd.config.guest[this.eatingOrder!.id]!;
  }

  /**
   * An unknown or undefined pid gives 0, so the callers' formulas fall back to the usual time.
   */
  private effectOf(pid: number | undefined, buff: facilityBuffType): number {
    const cave = gd.room.tableCave.findCaveByPid(pid ?? 0);
    return cave ? gd.room.tableCave.desks.getCaveAskillNum(cave.pid, cave.level, buff) : 0;
  }

  /**
   * Starting at 1000 for 40 seconds, curTimePro counts from 1000 to 1040 in 40 updates, and the
   * 41st finds it due.
   */
  private waitFor(seconds: number): void {
    this.startWaitTimer = this.sTime;
    this.patientTimer = this.startWaitTimer + seconds;
    this.curTimePro = this.startWaitTimer;
  }

  private lineWait(): void {
    const [counter] = gd.room.tableCave.getDataByType([facilityCaveType.barTable]);
    const more = counter ? this.effectOf(counter.pid, facilityBuffType.guestLineWaitMorePaint) : 0;
    // 150 seconds with an effect of 0.5 would be 225, so 200 is used; with 0.2 it is 180.
    this.waitFor(Math.min(mostPatience, this.groupKind.time_1 * (1 + more)));
    this.onWaitting = true;
  }

  /**
   * Sends the event last, when state and timers are both set.
   */
  private tableWaitTime(guestKind: number): void {
    const more = this.effectOf(this.eatingOrder!.tablePid, facilityBuffType.guestFoodWaitMorePaint);
    this.waitFor(Math.min(mostPatience, gd.config.guest[guestKind]!.time_2 * (1 + more)));
    this.emit(eEventMap.roleStateFresh, this.hid);
  }

  private eatTime(usual: number): void {
    const { func_open_actor_eatTime, actor_eatTime } = gd.config.gameConfig;
    const faster = this.effectOf(this.eatingOrder!.tablePid, facilityBuffType.eatSpeedUpForTable);
    // 12 seconds with an effect of 0.25 become 9. An effect of 1 or more would leave nothing or
    // less, so a meal lasts at least a second.
    let time = gd.guide.isGuideState() ? 1 : Math.max(1, usual * (1 - faster));
    // Comes last so that it replaces the result for the table and for the tutorial too.
    if (gd.room.song.isSpeedUp && func_open_actor_eatTime) time = actor_eatTime;
    this.startEatTimer = this.sTime;
    this.eatOverTime = this.startEatTimer + time;
    this.curTimePro = this.startEatTimer;
    this.emit(eEventMap.roleStateFresh, this.hid);
  }

  /** The singer has begun: the meal ends sooner. */
  resetEatTime(): void {
    // Counted from the beginning of the meal, not from now: with 8 seconds allowed and 10 eaten,
    // the meal ends at the next update.
    if (this.startEatTimer) this.eatOverTime = this.startEatTimer + gd.config.gameConfig.actor_eatTime;
  }

  /** Only who stands at the head of the line loses patience, and only once. */
  private checkLineWait(): void {
    // Without this, moving up from place 1 to 0 would give the guest its full patience again.
    if (this.startWaitTimer !== undefined) return;
    const { place } = this;
    // With a length of 2, places 0 and 1 qualify; a negative place doesn't.
    if (place >= 0 && place < gd.room.lines.getDoorDealGuestLength(this.line)) this.lineWait();
  }

  /** Who waits to be seated or fed has all the time in the world while the player learns how it is done. */
  private get isOutOfPatience(): boolean {
    // The order of the two matters: isDue also counts the second, so skipping it during the
    // tutorial makes the timer stand still, and patience later goes on from there.
    return !gd.guide.isGuideState() && this.isDue(this.patientTimer);
  }

  /**
   * Must run once a second, since each call of isDue moves the timer on by one.
   */
  override scheduleUpdate(): void {
    switch (this.state) {
      case state.eating:
      case state.drinking:
      case state.eatingBuffet:
        if (this.isDue(this.eatOverTime)) this.finishMeal();
        break;
      case state.lineWait:
      case state.freshLine:
        // Guests further back have no patience running yet.
        if (!this.onWaitting || !this.isOutOfPatience) break;
        gd.room.leaving.leaveOnWait(this.eatingOrder!.hid, orderResultState.lineTimeOut);
        break;
      case state.waitEat:
      case state.onBuffetWait:
        if (!this.isOutOfPatience) break;
        gd.room.leaving.leaveOnWait(this.eatingOrder!.hid, orderResultState.eatTimeOut);
        break;
      case state.visiting:
        // Asks isDue directly, so a visit also ends during the tutorial.
        if (this.isDue(this.patientTimer)) gd.room.visits.guestLeaveFacility(this, this.getVisitFacilityId());
    }
  }

  private finishMeal(): void {
    const order = this.eatingOrder!;
    this.onWaitting = false;
    // Tea returns before dealAfterActions, so what the guest has done since its meal stays noted
    // and isn't drawn again.
    if (this.state === state.drinking) {
      gd.room.visits.drinkOver(this);
      this.emit(eEventMap.onTeaOrderDone);
      this.emit(eEventMap.roleStateFresh, this.hid);
      return;
    }
    this.dealAfterActions();
    if (this.state === state.eating) {
      order.eatOver();
      this.become(state.eatOver);
      return;
    }
    // The buffet needs both hids, the guest's and that of its dish; order and guest then both
    // change to buffetOver.
    gd.room.buffet.eatingOverBuffet(this.hid, order.buffetOrderHid!);
    order.state = orderStateType.buffetOver;
    this.become(state.buffetOver);
  }

  // After the meal

  /** Something that it hasn't thought of since the meal. */
  getNextMove(): guestAfterAction | undefined {
    const left = guestAfterActions.filter((action) => !this.afterDoneActions.includes(action));
    // Undefined once everything has been done, which tells the caller that no move is left.
    return left.length > 0 ? random.pick(left) : undefined;
  }

  addAfterAction(action: guestAfterAction): void {
    this.afterDoneActions.push(action);
  }

  /**
   * Empties the list, so that after a meal each action is open again.
   */
  dealAfterActions(): void {
    this.afterDoneActions = [];
  }

  /** The scenery that it likes; 0: none. */
  getVisitFacilityId(): number {
    return this.hobby?.playId ?? 0;
  }

  getVisitFaciliTime(): number {
    return this.hobby?.time_1 ?? 0;
  }

  /**
   * Goes from the guest's own id to its row, and from guest_inf_2 to the hobby. A missing row or
   * entry leads to key 0; where no hobby is found, the callers return 0.
   */
  private get hobby() {
    return gd.config.guestInfo_2[gd.config.guest[this.id]?.guest_inf_2 ?? 0];
  }

  override cleanData(): void {
    this.visitSeatHid = undefined;
    super.cleanData();
    // Comes after the base class has cleared cell and walk, so cleanGuest receives a guest that
    // stands nowhere.
    gd.room.guests.cleanGuest(this);
  }

  // Where a walk ends

  override guestBehv(): void {
    // Called by Role when a whole walk is over, not after single steps or at a change of map.
    // States not listed here do nothing on arrival.
    const { lines, visits } = gd.room;
    switch (this.state) {
      case state.goLine:
        if (this.resetLineIndex) {
          // Cleared before the new place is asked for, so that the next arrival stands in line
          // instead of asking again.
          this.resetLineIndex = false;
          lines.roleResetLineIndex(this);
        } else this.standInLine();
        break;
      case state.freshLine:
        this.standInLine();
        break;
      case state.lineWait:
        this.emit(eEventMap.roleStateFresh, this.hid);
        break;
      case state.goSeat:
        this.sitDown();
        break;
      case state.leave:
      case state.patienOut:
        // Set before the data is cleared and the event sent; views then hear of a guest that is
        // already gone from the map.
        this.state = state.disappear;
        this.cleanData();
        this.emit(eEventMap.roleStateFresh, this.hid);
        break;
      case state.goVisit:
        visits.guestVisitFacility(this, this.getVisitFacilityId());
        break;
      case state.gotoVisitSeat:
        this.become(state.visiting);
        // The stay starts on reaching the seat, so the walk there doesn't count.
        this.waitFor(this.getVisitFaciliTime());
        break;
      case state.goBuffetArrive:
        this.askForBuffetSeat();
        break;
      case state.goBuffetSeat:
        this.buffetWait();
        break;
      case state.goRewardActor:
        visits.rewardActor(this);
        visits.checkGuestNextMove(this);
        break;
      case state.goDrinkTea:
        visits.checkGoDrinkTable(this);
        break;
      case state.goDrinkTable:
        visits.drinkTea(this);
    }
  }

  /**
   * Serves the first arrival and each move up, so a guest that joined further back gets its
   * patience when it reaches the head.
   */
  private standInLine(): void {
    this.checkLineWait();
    this.become(state.lineWait);
  }

  private sitDown(): void {
    const order = this.eatingOrder!;
    // Set before the group is checked, so the last to sit down is already waiting when startEat is
    // called. The event at the end reports whatever state that left.
    this.state = state.waitOthers;
    this.emit(eEventMap.freshFoodTableBtnState);
    const { guests } = gd.room;
    if (guests.checkGroupOnPos(order)) guests.startEat(order);
    this.emit(eEventMap.roleStateFresh, this.hid);
  }

  private askForBuffetSeat(): void {
    const { door, seating, leaving } = gd.room;
    // resPara is read as a list of seats only on success; with other results it may be a number.
    const { type, resPara } = door.checkBuffetOrder(this.hid);
    if (type === dealOrderResultType.succ) seating.goBuffet(this.eatingOrder!, resPara as string[]);
    else leaving.leaveOnWait(this.eatingOrder!.hid);
  }

  private buffetWait(): void {
    const order = this.eatingOrder!;
    gd.room.seating.dealBuffetWaitOrder(order);
    this.state = state.onBuffetWait;
    order.state = orderStateType.onBuffetWait;
    // Last, so that its event finds guest and order both in onBuffetWait.
    this.tableWaitTime(order.id);
  }
}
