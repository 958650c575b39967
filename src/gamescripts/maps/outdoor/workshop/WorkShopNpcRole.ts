/*
 * Sends a worker round the warehouses for the goods that the mill's lines lack. A trip starts in
 * `gotoPickUp`, which turns the factory's needs into one route and marks the last point of a leg
 * with its need. The mover hands that need back on arrival, and the goods gather by land until the
 * route is complete. Then the gathered pick-ups go to the workshop in one message and the store is
 * empty for the next trip.
 */
import { Logger } from '#cfw/Logger';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMapOutDoor } from '#game/definitions/eventIds';
import { RoleType } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import { OutDoorNpcCommon } from '#game/maps/outdoor/npcs/OutDoorNpcCommon';
import type { WorkShopFactory } from './WorkShopFactory';
import type { Need } from './WorkShpProductionLine';

/** What was taken from the warehouse of a land. */
export interface PickUp {
  landId: number;
  change_store: Good[];
}

/** Fetches what the mill's lines wait for. */
export class WorkShopNpcRole extends OutDoorNpcCommon {
  protected readonly jobs = [RoleType.factory_man];
  /** By land, in the order of the visits. */
  private readonly m_tempStore = new Map<number, PickUp>();

  constructor(private readonly factory: WorkShopFactory) {
    super();
    this.move.eventCode = eEventMapOutDoor.FactoryNpcMove;
    this.move.doEmitListener = (need: Need) => this.dotEmit(need);
    this.move.doCompleteListener = () => this.moveComplete();
  }

  get isHasGoods(): boolean {
    return this.m_tempStore.size > 0;
  }

  /** Goes round the warehouses, unless on the way already. */
  gotoPickUp(): void {
    // A trip under way keeps its route: replacing it would drop stops whose needs are still to be
    // emitted.
    if (!this.isUnlock || this.move.isMoving) return;
    const needs = this.factory.inspectNeedGoStore;
    Logger.d('gotoPickUp========>', this.roleId, needs);
    this.move.tempMoveRoute = this.routeFor(needs);
    this.move.removes();
  }

  private routeFor(needs: readonly Need[]) {
    if (needs.length === 0) return [];
    const { factory1, warehouse } = gd.config.outdoorMapData;
    const home = factory1.p_people;
    let place: Point = home;
    const route = needs.flatMap((need) => {
      const goal = warehouse[need.landId]!.p_collect;
      const way = this.move.getRoute(place, goal);
      place = goal;
      // The arrival point is copied with its need, so the point from the route stays unmarked. A
      // way of A, B, C becomes A, B, C plus `emitData`, and only C triggers `dotEmit`.
      const arrival = way.pop();
      return arrival ? [...way, { ...arrival, emitData: need }] : [];
    });
    return [...route, ...this.move.getRoute(place, home)];
  }

  /** At a warehouse: takes as much as can be carried. */
  private dotEmit({ landId, recipe_id }: Need): void {
    // Two needs of one land share an entry, so their goods travel in one `change_store`.
    const pickUp = this.m_tempStore.get(landId) ?? { landId, change_store: [] };
    this.m_tempStore.set(landId, pickUp);
    const good = gd.map.outDoor.getLandArea(landId)?.getLackGood(recipe_id, this.factory.capacity);
    if (good) pickUp.change_store.push(good);
  }

  /** Back at the mill. */
  private moveComplete(): void {
    // The values are copied out first, because `clear` empties the map they come from.
    const pickUps = [...this.m_tempStore.values()];
    this.m_tempStore.clear();
    this.sendStaffSkillProUp();
    gd.map.outDoor.workshop.sendNpcFactory(pickUps);
  }
}
