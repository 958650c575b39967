import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { facilityCaveType, type forwardEnum, mapModelType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import { PotTable } from '#game/restaurant/facilities/PotTable';
import { RestTable } from '#game/restaurant/facilities/RestTable';

/** The named points and ways of both maps, as points of their map. Views place their things by them too. */
export class MapPoints {
  /** The restaurant's entrance, and where one comes in from the farm and goes out. */
  bornPoint: Point | undefined;
  staffTrunMapPoint: Point | undefined;
  outPoint: Point | undefined;
  bornPoint_farm: Point | undefined;
  outPoint_farm: Point | undefined;
  /** The pass, where waiters fetch dishes. */
  getFoodPoint: Point | undefined;
  staffRestHomePoint: Point | undefined;
  staffHirePoint: Point | undefined;
  traderStayPoint: Point[] = [];
  traderStayForward: forwardEnum[] = [];
  /** Where the singer strolls, and the facility without which nobody goes there; 0: always. */
  actorPoint: Point[] = [];
  actorPointLinkId: number[] = [];
  actorStayForward: forwardEnum[] = [];
  /** By line, then place. */
  linePoint: Point[][] = [];
  /** By position. */
  cavePos: Record<number, Point> = {};
  /** By location or position. */
  decorateItemPos: Record<string, Point> = {};
  buffetPoint: Point | undefined;
  /** Named ways by map. */
  readonly pathData: Record<mapModelType, Record<string, Point[]>> = {
    [mapModelType.farm]: {},
    [mapModelType.room]: {},
  };

  registerPoints(): void {
    const { room, farm, facilities, decorations } = gd.config.mapPoints;
    this.bornPoint = room.born;
    this.staffTrunMapPoint = room.fromFarm;
    this.outPoint = room.out;
    this.getFoodPoint = room.pass;
    this.staffRestHomePoint = room.restHome;
    this.staffHirePoint = room.hired;
    this.traderStayPoint = room.traderStops;
    this.traderStayForward = room.traderStops.map(({ facing }) => facing);
    this.actorPoint = room.singerStops;
    this.actorPointLinkId = room.singerStops.map(({ needs }) => needs);
    this.actorStayForward = room.singerStops.map(({ facing }) => facing);
    this.linePoint = room.lines;
    this.buffetPoint = room.buffet;
    this.bornPoint_farm = farm.born;
    this.outPoint_farm = farm.out;
    this.cavePos = { ...facilities };
    this.decorateItemPos = { ...decorations };
    this.pathData[mapModelType.room] = room.paths;
    this.pathData[mapModelType.farm] = farm.paths;
  }

  // Points of the facilities

  getSeatPosByHid(seatHid: string): Point | undefined {
    const cave = gd.room.tableCave.findCaveByPid(MapTool.getTablePidByHid(seatHid));
    if (!(cave instanceof RestTable || cave instanceof PotTable)) return undefined;
    return cave.getSeatPosByIndex(MapTool.getSeatIndexByHid(seatHid)) ?? undefined;
  }

  /** Where a waiter puts the food down. */
  getTablePointByPid(pid: number): Point | undefined {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    return cave instanceof RestTable ? cave.getGiveFoodPoint() : undefined;
  }
  getGiveFoodPointBySeatId(seatHid: string): Point | undefined {
    return this.getTablePointByPid(MapTool.getTablePidByHid(seatHid));
  }

  getTableDropMoneyPointByPid(pid: number): Point | undefined {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    return cave instanceof MoneyCave ? cave.getDropMoneyPoint() : undefined;
  }

  /** Where visitors come to. */
  getPotGetPoint(pid: number): Point | undefined {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    return cave instanceof PotTable ? cave.getPoint : undefined;
  }

  getBuffetArrivePoint(): Point | undefined {
    return gd.room.tableCave.getDataByType([facilityCaveType.buffet])[0]?.poss[0];
  }
}
