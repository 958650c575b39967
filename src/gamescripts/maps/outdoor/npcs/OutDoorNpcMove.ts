import { Logger } from '#cfw/Logger';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventMapOutDoorId, type eEventMapOutDoor } from '#game/definitions/eventIds';
import { farmMapGridType, mapModelType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';

const { Left_Top, Left_Bottom, Right_Top, Right_Bottom } = GameMacro.RoleForward;

/** One point of a way. */
export interface RoutePoint<Stop = unknown> {
  pos: Point;
  /** Seconds from the point before. */
  time: number;
  /** Something stands in front. */
  opacity: boolean;
  /** Where one looks who leaves the point. */
  oriente: GameMacro.RoleForward;
  /** Something is carried from here on. */
  work?: boolean;
  /** There is something to do here. */
  emitData?: Stop;
}

/** Where one looks who leaves a point: along the ground's axes, so towards the next point that differs in both. */
function forwardFrom(points: readonly Point[], index: number): GameMacro.RoleForward | undefined {
  const { x, y } = points[index]!;
  const next = points.slice(index + 1).find((point) => point.x !== x && point.y !== y);
  if (!next) return undefined;
  if (next.x < x) return next.y < y ? Left_Bottom : Left_Top;
  return next.y < y ? Right_Bottom : Right_Top;
}

interface Walker {
  readonly landId: number;
  readonly roleId: number;
  readonly isUnlock: boolean;
}

/** Takes somebody along a way, piece by piece, and tells the map of each piece. */
export class OutDoorNpcMove<Stop = any> {
  isMoving = false;
  /** What the map hears; without a code it hears nothing. */
  eventCode: eEventMapOutDoor.SendNpcMove | eEventMapOutDoor.FactoryNpcMove | undefined;
  tempMoveRoute: RoutePoint<Stop>[] = [];
  /** A point is reached where there is something to do. */
  doEmitListener: ((stop: Stop) => void) | undefined;
  doCompleteListener: (() => void) | undefined;
  private m_moveIndex = 0;
  /** Seconds spent on the present piece, and how long it takes. */
  private m_moveTime = 0;
  private m_moveEndTime = 0;

  constructor(private readonly walker: Walker) {}

  /** The way between two points of the farm; empty if there is none. */
  getRoute(from: Point, to: Point): RoutePoint<Stop>[] {
    const cells = gd.mapmgr!.getPathByTwoPoint(from, to, mapModelType.farm);
    const points = cells.map((cell) => cell.getPosition());
    const { npcMoveSpeed } = gd.config.gameConfig.outdoor;
    let oriente = Left_Top;
    return points.map((pos, index) => {
      const last = points[index - 1] ?? pos;
      oriente = forwardFrom(points, index) ?? oriente;
      return {
        pos,
        time: Math.hypot(pos.x - last.x, pos.y - last.y) / npcMoveSpeed,
        opacity: cells[index]!.checkType(farmMapGridType.shelter),
        oriente,
      };
    });
  }

  /** Sets out. */
  removes(): void {
    if (!this.walker.isUnlock || this.tempMoveRoute.length === 0 || this.isMoving) return;
    this.isMoving = true;
    this.m_moveIndex = -1;
    this._nextmove();
  }

  private _nextmove(): void {
    this.m_moveTime = 0;
    this.m_moveIndex += 1;
    const point = this.tempMoveRoute[this.m_moveIndex]!;
    const next = this.tempMoveRoute[this.m_moveIndex + 1];
    if (!next) {
      this.arrive(point);
      return;
    }
    this.m_moveEndTime = next.time;
    if (point.emitData !== undefined) {
      Logger.d('npc 运动分段触发点!, data = ', point.emitData);
      this.doEmitListener?.(point.emitData);
    }
    const { pos: from, opacity, work, oriente } = point;
    this.tell({ init: false, opacity, from, to: next.pos, duration: next.time, work, oriente });
  }

  private arrive({ opacity }: RoutePoint): void {
    const [{ pos: from }] = this.tempMoveRoute as [RoutePoint];
    Logger.d('npc 运动完成!, npc roleId = ', this.walker.roleId);
    this.isMoving = false;
    this.tell({ init: true, opacity, from });
    this.doCompleteListener?.();
  }

  private tell(move: Omit<NpcMove, 'landId'>): void {
    if (this.eventCode === undefined) return;
    const npc_move = { landId: this.walker.landId, ...move };
    gd.map.outDoor.emitEvent(EventMapOutDoorId, { code: this.eventCode, npc_move });
  }

  c_scheduleFrame(dt: number): void {
    if (!this.isMoving) return;
    this.m_moveTime += dt;
    if (this.m_moveTime >= this.m_moveEndTime) this._nextmove();
  }
}
