/*
 * Walks from the land's starting point to the cart and back, and reports the delivery on the way.
 * An update sets out once the worker is known, stands still and has rested; the move then calls
 * dotEmit at the one point that carries emitData. The rest counts from the cart, so the way back
 * is already part of it.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { eEventMapOutDoor } from '#game/definitions/eventIds';
import { RoleType } from '#game/definitions/farmDefine';
import { OutDoorNpcCommon } from './OutDoorNpcCommon';
import type { RoutePoint } from './OutDoorNpcMove';

/** Carries a land's goods to the cart for the restaurant, and comes back. */
export class SendNpcRole extends OutDoorNpcCommon {
  protected readonly jobs = [
    RoleType.farm_send_man,
    RoleType.fruit_send_man,
    RoleType.fish_send_man,
    RoleType.breading_send_man,
  ];

  constructor() {
    super();
    this.move.eventCode = eEventMapOutDoor.SendNpcMove;
    this.move.doEmitListener = () => this.dotEmit();
  }

  private _getMoveRoute(): RoutePoint[] {
    const place = gd.config.outdoorMapData.send_people[this.landId];
    if (!place) return [];
    const out = this.move.getRoute(place.began, place.end);
    // The cart's point is taken out to carry emitData, which may be empty since only undefined
    // means nothing to do. Four points each way give 3 + 1 + 4 = 8.
    const arrival = out.pop();
    if (!arrival) return [];
    const back = this.move.getRoute(place.end, place.began);
    return [...out.map((point) => ({ ...point, work: true })), { ...arrival, emitData: {} }, ...back];
  }

  private setOut(): void {
    // Worked out once and kept; while it is empty, each attempt looks for a way again.
    if (this.move.tempMoveRoute.length === 0) this.move.tempMoveRoute = this._getMoveRoute();
    this.move.removes();
  }

  /** The game begins: the first way needs no rest. */
  startWork(): void {
    this.setOut();
    if (this.move.tempMoveRoute.length === 0) {
      Logger.e('这里有个隐藏错误送货npc不会工作: ', this.landId);
    }
  }

  override c_scheduleUpdate(): void {
    super.c_scheduleUpdate();
    if (this.isKnown && !this.move.isMoving && this.skill.surCDTime === 0) this.setOut();
  }

  /** At the cart. */
  private dotEmit(): void {
    this.sendStaffSkillProUp();
    gd.map.outDoor.workers.sendSendProduct(this.landId);
    this.skill.begin();
  }
}
