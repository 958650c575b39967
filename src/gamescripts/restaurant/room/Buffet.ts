import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  buffetOrderState,
  buffetTableFoodDistanceMap,
  facilityCaveType,
  farmDefine,
  guestRoleState,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { BuffetMenuMgr } from '#game/restaurant/menus/BuffetMenuMgr';
import { BuffetOrder } from '#game/restaurant/orders/BuffetOrder';
import type { CookRole } from '#game/restaurant/roles/CookRole';
import type { Guests } from './Guests';
import type { Ingredients } from './Ingredients';

const { waitToCook, cooking, sending, waiting2Eat, eating, eatFinish } = buffetOrderState;
/** A dish in these keeps its place on the belt. */
const inPlay: readonly buffetOrderState[] = [waitToCook, cooking, sending, waiting2Eat];

/** Keeps the belt of the buffet full, moves it on, and lets the guests who sit there take a dish. */
export class Buffet extends ModelPart {
  /** Its dishes by their hids, in the order in which they were wanted. */
  private readonly dishes = new Map<string, BuffetOrder>();
  /** The server's time at which the belt began its present step, and at which it takes the next. */
  buffetOffsetStartTimer: number | undefined;
  buffetOffsetOverTimer: number | undefined;
  /** Steps taken, up to its places. */
  buffetOffset = 0;
  /** When the last dish left the kitchen. */
  lastSendTimer = 0;

  constructor(
    private readonly tableCave: PositionMgr,
    private readonly menus: BuffetMenuMgr,
    private readonly ingredients: Ingredients,
    private readonly guests: Guests,
  ) {
    super();
  }

  getBuffetOrderByHid(hid: string): BuffetOrder | undefined {
    return this.dishes.get(hid);
  }
  getBuffetOrderByStateAndPosId(state: buffetOrderState, place: number): BuffetOrder | undefined {
    return [...this.dishes.values()].find((dish) => dish.state === state && dish.riverIndex === place);
  }
  /** By their places on the belt. */
  getAllBuffetOrderByOrder(): BuffetOrder[] {
    return [...this.dishes.values()].sort((a, b) => a.riverIndex - b.riverIndex);
  }

  // The belt

  private get buffetTable() {
    return this.tableCave.getDataByType([facilityCaveType.buffet])[0];
  }

  /** Places on the belt: as many as there are seats. */
  get buffetPlaces(): number {
    return this.buffetTable?.maxSeat ?? 0;
  }

  startBelt(): void {
    this.buffetOffsetStartTimer = this.network.serverTime;
    this.buffetOffsetOverTimer = this.buffetOffsetStartTimer + farmDefine.buffetMoveTime;
  }

  /** In each frame. */
  buffetScheduleUpdate(): void {
    if (!this.buffetTable) return;
    for (const dish of this.dishes.values()) dish.scheduleUpdate();
    const { buffetOffsetOverTimer: end } = this;
    if (end === undefined || this.network.serverTime < end) return;
    this.startBelt();
    this.buffetOffset = (this.buffetOffset + 1) % this.buffetPlaces;
  }

  // Its dishes

  /** Every empty place wants a new dish. */
  checkBuffetOrderMake(): void {
    const taken = [...this.dishes.values()].filter(({ state }) => inPlay.includes(state));
    if (taken.length >= this.buffetPlaces) return;
    const places = new Set(taken.map(({ riverIndex }) => riverIndex));
    for (let place = 1; place <= this.buffetPlaces; place++) {
      if (places.has(place)) continue;
      const dish = new BuffetOrder(place, this);
      this.dishes.set(dish.hid, dish);
    }
  }

  /** A dish that waits for a cook. */
  get wanted(): BuffetOrder | undefined {
    return [...this.dishes.values()].find(({ state }) => state === waitToCook);
  }

  /** What the cook can make next for the belt; each cook goes round the list. */
  getCookCanBuffetOrder(cook: CookRole): number | undefined {
    if (!this.wanted) return undefined;
    const menus = this.menus.getBuffetCookList();
    if (cook.buffetMenuIndex >= menus.length) cook.buffetMenuIndex = 0;
    const round = [...menus.slice(cook.buffetMenuIndex), ...menus.slice(0, cook.buffetMenuIndex)];
    return round.find(
      (id) => gd.config.menu_1[id]?.cooking === cook.hearthKind && this.ingredients.checkMenuProduct(id).full,
    );
  }

  /** The order that ate it is forgotten. */
  forget(dishHid: string): void {
    this.dishes.delete(dishHid);
  }

  // Its guests

  /** Waiting guests take the nearest dish. */
  checkBuffetEat(): void {
    for (const guest of this.guests.allRoles.values()) {
      if (guest.state !== guestRoleState.onBuffetWait) continue;
      const seatIndex = MapTool.getSeatIndexByHid(guest.seatHid!);
      const dish = this.findCloseBuffetOrder(seatIndex);
      if (!dish) continue;
      const order = guest.eatingOrder!;
      dish.state = eating;
      order.buffetOrderHid = dish.hid;
      guest.eatBuffet();
      const news = { buffet: dish.hid, order: order.hid, seatIndex };
      this.emitCenterEvent(eEventMap.onBuffetStartEat, news);
    }
  }

  /** Of dishes equally near the latest one. */
  private findCloseBuffetOrder(seatIndex: number): BuffetOrder | undefined {
    const size = this.buffetPlaces;
    const front = buffetTableFoodDistanceMap[seatIndex + 1] ?? 1;
    let nearest = size;
    let found: BuffetOrder | undefined;
    for (const dish of this.dishes.values()) {
      if (dish.state !== waiting2Eat) continue;
      const across = Math.abs(dish.nowRiverIndex - front);
      const way = Math.min(across, size - across);
      if (way > nearest) continue;
      nearest = way;
      found = dish;
    }
    return found;
  }

  eatingOverBuffet(guestHid: string, dishHid: string): void {
    const dish = this.getBuffetOrderByHid(dishHid);
    if (dish) dish.state = eatFinish;
    const seatIndex = MapTool.getSeatIndexByHid(this.guests.getRoleByHid(guestHid)?.seatHid ?? '');
    this.emitCenterEvent(eEventMap.onBuffetFinishEat, { buffet: dishHid, seatIndex });
  }
}
