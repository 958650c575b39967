import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { RoomCave as DeskRecord } from '#protocol';
import { facilityBuffType, facilityCaveType, Place } from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { MapTool } from '../../definitions/MapTool';
import { type CaveOf, newCave } from './caveClasses';
import { MoneyCave } from './MoneyCave';
import type { RoomCave } from './RoomCave';

/** The kinds whose level says how many work or visit there; elsewhere the table of positions does. */
const growing: readonly facilityCaveType[] = [
  facilityCaveType.barTable,
  facilityCaveType.cleanTable,
  facilityCaveType.waiterTable,
  facilityCaveType.facilityItem,
  facilityCaveType.hearth_teaMake,
];

const diningTables = [
  facilityCaveType.normalTable,
  facilityCaveType.huoguoTable,
  facilityCaveType.taocanTable,
] as const;

/** Every position of the restaurant and the farm, with what its levels bring. */
export abstract class FacilitySlots extends FrameBase {
  /** The desks of a position, by ascending id: the n-th is that of level n. */
  readonly posCfgMap = new Map<number, number[]>();
  /** The desk of a position and a level, as in "10001_5". */
  readonly deskCfgMap = new Map<string, number>();
  /** By ascending position. */
  facilityMap: RoomCave[] = [];
  private cavesByPid = new Map<number, RoomCave>();

  initDeskCfgMap(): void {
    this.posCfgMap.clear();
    this.deskCfgMap.clear();
    for (const { id, position, deskLevel } of Object.values(gd.config.facility_desk)) {
      this.deskCfgMap.set(`${position}_${deskLevel || 1}`, id);
      this.posCfgMap.set(position, [...(this.posCfgMap.get(position) ?? []), id]);
    }
  }

  initRoomFacilityCave(): void {
    const rows = Object.values(gd.config.cave);
    const shown = rows.filter(({ versionControl }) => GameMacro.isShowDailyTask(versionControl));
    this.facilityMap = shown.map(({ id, type, mapType }) => this.makeCave(id, type, mapType));
    this.cavesByPid = new Map(this.facilityMap.map((cave) => [cave.pid, cave]));
  }

  private makeCave(pid: number, kind: facilityCaveType, mapType: number): RoomCave {
    const cave = newCave(kind);
    cave.init(pid, kind, mapType);
    const desk = gd.config.facility_desk[this.deskIdOf(pid, 1)];
    if (desk) cave.showType = desk.showType;
    else Logger.w('没有一级设施配置', pid);
    cave.usePoints(gd.config.facilityPoints[pid] ?? {});
    return cave;
  }

  /** Takes the server's records of facilities, all or some. */
  resetCavesDataFromServ(records: readonly DeskRecord[]): void {
    for (const record of records) this.resetCaveDataFromServ(record);
  }

  resetCaveDataFromServ(record: DeskRecord): void {
    const cave = this.findCaveByPid(record.id);
    if (cave) cave.initFromServ(record);
    else Logger.w('没有找到设施', record.id);
  }

  // Look-ups

  findCaveByPid(pid: number): RoomCave | null {
    return this.cavesByPid.get(pid) ?? null;
  }

  getDataByType<Kind extends facilityCaveType>(kinds: readonly Kind[], onlyUsable = false): CaveOf<Kind>[] {
    const wanted: readonly facilityCaveType[] = kinds;
    return this.facilityMap.filter(
      (cave) => wanted.includes(cave.ptype) && (!onlyUsable || cave.level > 0),
    ) as CaveOf<Kind>[];
  }

  getCavesByNpcId(staffId: number): RoomCave[] {
    return this.facilityMap.filter((cave) => cave.checkNpc(staffId));
  }

  /** The desk of a level; 0 if the position hasn't got that many. */
  protected deskIdOf(pid: number, level: number): number {
    return this.deskCfgMap.get(`${pid}_${level}`) ?? 0;
  }

  /** Posts for staff. */
  getCaveFaNum(pid: number): number {
    const cave = this.findCaveByPid(pid);
    if (cave && growing.includes(cave.ptype)) {
      return this.getCaveAskillNum(pid, cave.level, facilityBuffType.hireStaffCount);
    }
    return gd.config.cave[pid]?.faNum ?? 0;
  }

  /** What the levels up to this one add to an effect. */
  getCaveAskillNum(pid: number, level: number, buffType: facilityBuffType): number {
    let sum = 0;
    for (let reached = 1; reached <= level; reached++) {
      const { fa_buff } = gd.config.facility_desk[this.deskIdOf(pid, reached)] ?? {};
      for (const id of MapTool.getSingleArr(fa_buff) ?? []) {
        const buff = gd.config.facilityBuff[id];
        if (buff?.buffType === buffType) sum += buff.value;
      }
    }
    return sum;
  }

  /** Whether the position has the level that the desk stands for. */
  isPositionUnock(deskId: number): boolean {
    const desk = gd.config.facility_desk[deskId];
    return !!desk && (this.findCaveByPid(desk.position)?.level ?? 0) >= desk.deskLevel;
  }

  /** The first of the staff who can work there. */
  findStaffByPid(pid: number): number | null {
    const kind = gd.config.cave[pid]?.type;
    return Object.values(gd.config.staff).find(({ workType }) => workType === kind)?.id ?? null;
  }

  /** Whether a cleaner finds work there. */
  checkPosCanClean(pid: number): boolean {
    const cave = this.findCaveByPid(pid);
    if (!cave) return false;
    const hasMoney = cave instanceof MoneyCave && cave.checkMoneyPack();
    if (cave.ptype === facilityCaveType.facilityItem) return hasMoney;
    return cave.checkNeedClean() || hasMoney || cave.checkPropPack();
  }

  getHaveMoneyPid(): number {
    const tables = this.getDataByType(diningTables, true);
    return tables.find((table) => table.checkMoneyPack())?.pid ?? Place.firstTable;
  }

  getNeedCleanPid(): number {
    const tables = this.getDataByType(diningTables, true);
    return tables.find((table) => table.checkNeedClean())?.pid ?? Place.firstTable;
  }

  /** Above 0 once there are tables. */
  getMapTaleNums(): number {
    return 2;
  }
}
