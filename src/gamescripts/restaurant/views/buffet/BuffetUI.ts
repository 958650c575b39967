import { call, clamp, Node, type Point, part, sequence, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  buffetOrderState,
  farmDefine,
  mapModelType,
  mapNodePoolKey,
  orderStateType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { mapNodePool } from '#game/maps/mapNodePool';
import type { RestTable } from '#game/restaurant/facilities/RestTable';
import { setOut } from '#game/restaurant/views/dining/setOut';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { BuffetDishUI } from './BuffetDishUI';
import { plate } from './plate.prefab';

const { buffetDishTable } = mapNodePoolKey;
const { waiting2Eat, eating, sending } = buffetOrderState;

/** Seconds between two looks whether the belt has moved on. */
const lookTime = 0.1;

/** The belt of the buffet: plates ride around it as the restaurant says, and new dishes come in at its end. */
export class BuffetUI extends FacilityUI {
  /** The places that plates pass, in their order. */
  @part() dishPoint!: Node;
  @part() bornFoodPoint!: Node;
  @part() arriveFoodNode!: Node;
  /** Holds the plates. */
  @part() driftNode!: Node;
  /** Holds a place for a dish before each guest. */
  @part() tableFoodNode!: Node;

  declare cave: RestTable;
  /** The plate numbered n of the restaurant's belt is the n-th. */
  private readonly showDishTablesUI: BuffetDishUI[] = [];
  /** Dishes on their way to the belt, by their hids. */
  private readonly driftDishUI = new Map<string, Node>();
  private shownOffset = 0;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
    this.supdateValue = lookTime;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onBuffetOrderDone, (hid) => this.letIn(hid));
    this.hear(eEventMap.onBuffetOrderOnCircle, () => this.freshDishes());
    this.hear(eEventMap.onBuffetStartEat, () => this.freshDishes());
    this.hear(eEventMap.onBuffetFinishEat, () => this.freshDishes());
  }

  override born(point: Point, map = mapModelType.room): void {
    super.born(point, map);
    if (this.tableFoodNode.children.length > 0) return;
    for (const { x, y } of this.cave.foodPos) {
      const place = new Node('');
      place.active = false;
      place.place(x - point.x, y - point.y);
      this.tableFoodNode.append(place);
    }
  }

  /** The belt has a picture of its own; the looks of the row are those of its seats. */
  protected override pictureOf(showId: number): string | undefined {
    return gd.config.facility_desk[showId]?.icon;
  }

  override freshActive(): void {
    super.freshActive();
    while (this.showDishTablesUI.length < this.cave.maxSeat) {
      const node = plate.create();
      this.driftNode.append(node);
      this.showDishTablesUI.push(node.need(BuffetDishUI));
    }
    this.placePlates();
    this.freshDishes();
    for (const hid of [...this.driftDishUI.keys()]) {
      if (gd.room.buffet.getBuffetOrderByHid(hid)?.state !== sending) this.arrived(hid);
    }
  }

  // The belt

  override scheduleUpdate(): void {
    if (gd.room.buffet.buffetOffset !== this.shownOffset) this.run(farmDefine.buffetMoveTime);
  }

  /** Where the restaurant has them now. */
  private placePlates(): void {
    const { buffetMoveTime } = farmDefine;
    const { buffetOffset, buffetOffsetOverTimer: end = 0 } = gd.room.buffet;
    const left = clamp(end - NetworkMgr.gateNet.serverTime, 0, buffetMoveTime);
    const way = 1 - left / buffetMoveTime;
    this.showDishTablesUI.forEach(({ node }, index) => {
      const [from, to] = [this.placeAt(index + buffetOffset), this.placeAt(index + buffetOffset + 1)];
      node.place(from.x + (to.x - from.x) * way, from.y + (to.y - from.y) * way);
    });
    this.run(left);
  }

  private placeAt(index: number): Point {
    const places = this.dishPoint.children;
    return places[index % places.length]!.position;
  }

  /** To the next places. */
  private run(seconds: number): void {
    this.shownOffset = gd.room.buffet.buffetOffset;
    this.showDishTablesUI.forEach((plate, index) => {
      plate.ride(this.placeAt(index + this.shownOffset + 1), seconds);
    });
  }

  // Dishes

  private freshDishes(): void {
    this.showDishTablesUI.forEach((plate, index) => {
      plate.freshDishByMenuId(gd.room.buffet.getBuffetOrderByStateAndPosId(waiting2Eat, index + 1)?.menuId);
    });
    this.tableFoodNode.children.forEach((place, seat) => {
      setOut(place, this.menuAt(seat));
    });
  }

  /** What the guest there has taken off the belt. */
  private menuAt(seat: number): number | undefined {
    const seatHid = MapTool.getDefaultRoleHid(this.cave.pid, seat);
    const orders = gd.room.orders.getOrderByStats([orderStateType.eatingBuffet]);
    const order = orders.find(({ guestTableIds }) => guestTableIds.includes(seatHid));
    const dish = gd.room.buffet.getBuffetOrderByHid(order?.buffetOrderHid ?? '');
    return dish?.state === eating ? dish.menuId : undefined;
  }

  /** A new dish sets out for the belt, at some distance from the one before. */
  private letIn(hid: string): void {
    const order = gd.room.buffet.getBuffetOrderByHid(hid);
    if (!order) return;
    const node = mapNodePool.inst.getNodeByKey(buffetDishTable, plate);
    this.driftNode.append(node);
    this.driftDishUI.set(hid, node);
    const { x, y } = this.arriveFoodNode.position;
    node.position = this.bornFoodPoint.position;
    node.active = true;
    node.opacity = 0;
    node.need(BuffetDishUI).freshDishByMenuId(order.menuId);
    const delay = order.startRunTimer - NetworkMgr.gateNet.serverTime;
    const drift = sequence(
      wait(Math.max(0, delay)),
      call(() => {
        node.opacity = 255;
      }),
      to<Node>(farmDefine.buffetDriftFoodTime, { x, y }),
      call(() => this.arrived(hid)),
    );
    tween(node, drift);
  }

  private arrived(hid: string): void {
    const node = this.driftDishUI.get(hid)!;
    this.driftDishUI.delete(hid);
    node.need(BuffetDishUI).freshDishByMenuId(undefined);
    mapNodePool.inst.pushNodeByKey(buffetDishTable, node);
  }
}
