import { EventCenter } from '#cfw/EventCenter';
import { eEventMap } from '#game/definitions/eEventMap';
import { buffetOrderState, farmDefine } from '#game/definitions/farmDefine';
import type { Buffet } from '#game/restaurant/room/Buffet';
import { NetworkMgr } from '#loading/network/NetworkMgr';

let made = 0;

/** A dish for the belt of the buffet, whoever will take it. */
export class BuffetOrder {
  readonly orderName = 'BuffetOrder';
  readonly hid = `buffet_${++made}`;
  menuId = 0;
  cookHearth: number | undefined;
  cookerId: number | undefined;
  /** Its way from the kitchen to the belt; may lie between two seconds. */
  startRunTimer = 0;
  overRunTimer = 0;
  state = buffetOrderState.waitToCook;

  /** `riverIndex`: its place on the belt, from 1. */
  constructor(
    readonly riverIndex: number,
    private readonly belt: Pick<Buffet, 'lastSendTimer' | 'buffetOffset' | 'buffetPlaces'>,
  ) {}

  setMenuId(menuId: number): void {
    this.menuId = menuId;
  }

  startCook(cookId: number, hearth: number): void {
    this.cookerId = cookId;
    this.cookHearth = hearth;
    this.state = buffetOrderState.cooking;
  }

  wait(): void {
    this.state = buffetOrderState.waitToCook;
  }

  /** Sets out for the belt, at some distance from the dish before. */
  cookFinish(): void {
    const { buffetDriftFoodTime, buffetDriftFoodTimeDely } = farmDefine;
    this.state = buffetOrderState.sending;
    const soonest = this.belt.lastSendTimer + buffetDriftFoodTimeDely;
    this.startRunTimer = Math.max(NetworkMgr.gateNet.serverTime, soonest);
    this.belt.lastSendTimer = this.startRunTimer;
    this.overRunTimer = this.startRunTimer + buffetDriftFoodTime;
  }

  /** In each frame. */
  scheduleUpdate(): void {
    if (this.state === buffetOrderState.sending) this.checkSendOver();
  }

  checkSendOver(): void {
    if (NetworkMgr.gateNet.serverTime < this.overRunTimer) return;
    this.state = buffetOrderState.waiting2Eat;
    EventCenter.instance.emit(eEventMap.onBuffetOrderOnCircle, this.hid);
  }

  /** The place to which the belt has carried it. */
  get nowRiverIndex(): number {
    const { buffetOffset, buffetPlaces } = this.belt;
    const place = this.riverIndex + buffetOffset;
    return place > buffetPlaces && buffetPlaces > 0 ? place % buffetPlaces : place;
  }
}
