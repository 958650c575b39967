import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapModelType, RoleType, shakeEventType, traderState } from '#game/definitions/farmDefine';
import { Role } from '#game/restaurant/roles/Role';
import type { GameMessages, TraderChangeItem } from '#protocol';

const { out_idle, walk2Point, selling, go_out, out_serv, wait_serv } = traderState;

/** Seconds before its leaving for which coming is still worth the while. */
const leastVisit = 20;
/** With less time than this to trade, it doesn't walk in first. */
const shortVisit = 90;
/** Seconds after the beginning of the next visit until the server is asked for it. */
const askDelay = 2;

/** The travelling trader. The server says when it comes and what it offers. */
export class Trader extends Role {
  override state = wait_serv;
  /** The visit, and the beginning of the next one: the server's time. */
  servStartTimer: number | undefined;
  servEndTimer: number | undefined;
  servNextTimer: number | undefined;
  goods: TraderChangeItem[] | undefined;
  nextEnterTimer: number | undefined;
  /** The end of the visit, while it is here. */
  leaveTimer: number | undefined;
  /** Where it stays, of so many places, and until when. */
  nowStayPos: number | undefined;
  maxStayPos: number | undefined;
  nextGoTimer: number | undefined;
  readonly stayOnePosTime = 20;
  /** It leaves so many seconds before the visit's end, and says so a little earlier. */
  readonly leaveIntTime = 90;
  readonly leaveHintTime = 5;

  /** `askForVisit`: it is time to ask the server for the next one. */
  constructor(private readonly askForVisit: () => void) {
    super();
  }

  init(): void {
    this.type = RoleType.trader;
    this.id = this.type;
    this.hid = `${this.id}_1`;
    this.moveSpeed = 15.5;
  }

  initByServer(answer: GameMessages['C2s_Rsp_Get_Trader_Info']): void {
    // Whoever is still here has nothing to do with another visit, and asks for it after this one.
    if (this.isIn && answer.startTimer !== this.servStartTimer) return;
    this.servStartTimer = answer.startTimer;
    this.servEndTimer = answer.endTimer;
    this.servNextTimer = answer.nextTimer;
    this.goods = answer.change_items;
    // Whoever is here already leaves by the door.
    if (this.isIn) return;
    this.state = this.isTooLate ? out_serv : out_idle;
    this.nextEnterTimer = answer.startTimer;
    this.checkEnter();
  }

  private get isTooLate(): boolean {
    return this.sTime >= this.servEndTimer! - this.leaveIntTime - leastVisit;
  }

  /** In each second: asks for the next visit. */
  checkEnterTimer(): void {
    if (this.state !== out_serv || (this.servNextTimer && this.sTime <= this.servNextTimer + askDelay))
      return;
    this.state = wait_serv;
    this.askForVisit();
  }

  /** In each second: comes when it is time. */
  checkEnter(): void {
    const { bornPoint, traderStayPoint } = gd.mapmgr!.points;
    if (!bornPoint || this.state !== out_idle || this.sTime < this.nextEnterTimer!) return;
    if (this.isTooLate) {
      // The game slept through the visit.
      this.state = out_serv;
      this.nextEnterTimer = undefined;
      return;
    }
    this.maxStayPos = traderStayPoint.length;
    this.leaveTimer = this.servEndTimer!;
    this.inMapType = mapModelType.room;
    const comesLate = this.sTime >= this.leaveTimer - this.leaveIntTime - shortVisit;
    if (comesLate) {
      this.state = selling;
      this.defaultBorn(true);
      this.nowStayPos = 0;
      this.nextGoTimer = this.sTime + this.stayOnePosTime;
    } else {
      this.defaultBorn();
      this.walkOn();
    }
    this.emit(eEventMap.npcInRoom, this.id);
    gd.room.alerts.addSahkeEvent(shakeEventType.traderCome);
    this.emit(eEventMap.TraderUIBottomUpdate);
  }

  defaultBorn(atStayPoint = false): void {
    const { bornPoint, traderStayPoint } = gd.mapmgr!.points;
    const point = atStayPoint ? traderStayPoint[0] : bornPoint;
    if (point) this.resetPos(point);
  }

  private walkOn(): void {
    this.state = walk2Point;
    this.nowStayPos = this.getRanNextPos();
    const point = gd.mapmgr!.points.traderStayPoint[this.nowStayPos];
    if (point) this.goPoint(point);
  }

  /** Another place than this one, if there is any. */
  getRanNextPos(): number {
    const places = Array.from({ length: this.maxStayPos ?? 0 }, (_, index) => index);
    const others = places.filter((index) => index !== this.nowStayPos);
    return others.length > 0 ? random.pick(others) : (this.nowStayPos ?? 0);
  }

  /** In each second: goes on to another place, or away. */
  checkSellOver(): void {
    if ((this.state !== selling && this.state !== walk2Point) || !this.leaveTimer) return;
    const leaves = this.leaveTimer - this.leaveIntTime;
    if (this.sTime >= leaves) {
      this.leave();
      return;
    }
    if (this.state === selling && this.sTime >= this.nextGoTimer!) {
      this.walkOn();
      this.emit(eEventMap.traderStateUpdate, this.hid);
    }
    if (this.sTime === leaves - this.leaveHintTime) this.emit(eEventMap.traderStateUpdate, this.hid);
  }

  private leave(): void {
    const { outPoint } = gd.mapmgr!.points;
    this.leaveTimer = undefined;
    this.nowStayPos = undefined;
    this.state = go_out;
    if (outPoint) this.goPoint(outPoint);
    this.emit(eEventMap.traderStateUpdate, this.hid);
    this.emit(eEventMap.TraderUIBottomUpdate);
  }

  override traderBehv(): void {
    if (this.state === walk2Point) {
      this.state = selling;
      this.nextGoTimer = this.sTime + this.stayOnePosTime;
      this.leaveTimer = this.servEndTimer;
      this.emit(eEventMap.traderStateUpdate, this.hid);
    } else if (this.state === go_out) {
      this.state = out_serv;
      this.nextEnterTimer = undefined;
      this.cleanData();
      this.emit(eEventMap.traderDelete, this.hid);
    } else return;
    this.emit(eEventMap.TraderUIBottomUpdate);
  }

  // Trades

  /** Whether it is to be seen. */
  get isIn(): boolean {
    return this.state === selling || this.state === walk2Point || this.state === go_out;
  }

  checkCanBuyTime(): boolean {
    const { servStartTimer = 0, servEndTimer = 0, sTime } = this;
    return this.isIn && sTime >= servStartTimer && sTime < servEndTimer - this.leaveIntTime;
  }

  getItemInfoById(offerId: number): TraderChangeItem | null {
    return this.goods?.find(({ id }) => id === offerId) ?? null;
  }

  updateGoodByServData(offer: TraderChangeItem): void {
    this.goods = this.goods?.map((old) => (old.id === offer.id ? offer : old));
  }
}
