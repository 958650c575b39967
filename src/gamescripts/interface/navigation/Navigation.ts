import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { eJumpType } from '#game/definitions/eJumpType';
import { mapModelType, RoleType, traderState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { RewardAdQueryParam } from '#game/interface/popups/ads/UIRewardAdQuery';
import type { Role } from '#game/restaurant/roles/Role';
import type { Alert } from '#game/restaurant/room/Alerts';
import { remedies, toPlaceOf } from './alertJumps';
import { jumps } from './jumps';
import { pointer } from './pointer';
import { type Arrival, toFacility, toPoint } from './travel';

/** Whom the camera finds at the trader's. */
const visiting: readonly traderState[] = [traderState.walk2Point, traderState.selling, traderState.go_out];

/** Land by who gathers there, and by who carries from there. */
const gatherers = [RoleType.farm_man, RoleType.fruit_man, RoleType.fish_man, RoleType.breading_man];
const carriers = [
  RoleType.farm_send_man,
  RoleType.fruit_send_man,
  RoleType.fish_send_man,
  RoleType.breading_send_man,
];

/** Leads to any screen and any place. */
export class Navigation {
  static _inst: Navigation | undefined;

  static get inst(): Navigation {
    Navigation._inst ??= new Navigation();
    return Navigation._inst;
  }

  /** Follows a `go` cell of the tables. With `pointsAt`, the screen's list points at the entry. */
  JumpTo(target: eJumpType, id?: number, pointsAt = false, then?: Arrival): void {
    if (pointsAt) pointer.importId = id ?? 0;
    jumps[target]?.(id, then);
  }

  /** A facility's place. One that is on no map is reached at once. */
  jumpTable(pid: number, then?: Arrival, owner?: unknown): void {
    toFacility(pid, bound(then, owner));
  }

  /** A place for decorations. */
  jumpDecorateLoc(locationId: number, then?: Arrival, owner?: unknown): void {
    const point = gd.mapmgr!.points.decorateItemPos[locationId];
    const location = gd.config.decorateLocation[locationId];
    if (point && location) toPoint(point, location.mapType, bound(then, owner));
  }

  /** Somebody of the staff, wherever they are. */
  jumpRole(staffId: number, then?: Arrival, owner?: unknown): void {
    const role = gd.room.staffs.getRoleById(staffId);
    if (!role) return;
    const arrived = bound(then, owner);
    const { landIdByRoleType, landIdByRoleTypeToRest } = GameMacro;
    if (landIdByRoleType(role.type) || landIdByRoleTypeToRest(role.type)) {
      toPoint(this.jumpRoleToVec(staffId), mapModelType.farm, arrived);
    } else if (role.nowGrid) toRole(role, arrived);
    else {
      // Who has a fixed post comes to stand there only when the restaurant is shown.
      const [post] = gd.room.tableCave.getCavesByNpcId(staffId);
      if (post) toFacility(post.pid, arrived);
    }
  }

  jumpTrader(then?: Arrival, owner?: unknown): void {
    const { trader } = gd.room.trade;
    if (trader && visiting.includes(trader.state)) toRole(trader, bound(then, owner));
  }

  /** Where somebody who works on the farm is found. */
  jumpRoleToVec(staffId: number): Point {
    const type = gd.room.staffs.getRoleById(staffId)?.type ?? gd.config.staff[staffId]?.staffType;
    const { gain_people, send_people, factory1 } = gd.config.outdoorMapData;
    if (type === RoleType.factory_man) return factory1.p_people;
    const gathers = gatherers.indexOf(type as RoleType) + 1;
    const carries = carriers.indexOf(type as RoleType) + 1;
    return gain_people[gathers]?.p ?? send_people[carries]?.began ?? { x: 0, y: 0 };
  }

  /** To what would have kept an alert away. */
  jumpShakeEvent(alert: Alert): void {
    remedies[alert.type]?.(alert);
  }

  /** To where an alert comes from. */
  jumpShakeEventFromUI(alert: Alert): void {
    toPlaceOf(alert);
  }

  /** Asks whether to watch a video. VIPs needn't be asked. */
  showRewardAdQuery(query: RewardAdQueryParam): void {
    if (gd.player.checkVip()) query.okListener?.();
    else NodeMgr.instance.firstMutex.showRewardAdQuery(query);
  }
}

const bound = (then: Arrival | undefined, owner: unknown): Arrival | undefined => then?.bind(owner);

function toRole({ nowGrid, inMapType }: Role, then?: Arrival): void {
  if (nowGrid) toPoint(nowGrid.getPosition(), inMapType, then);
}
