/*
 * Holds the facility of each position and turns server answers into changes of it. Setup goes from
 * config to server: the desk table has to be filled first, then initRoomFacilityCave builds the
 * facilities, then records are laid over them by position. Requests such as unlocking and cleaning
 * only send a command; the answer comes back through cnetDealBufferMessage, which loads the new
 * record and then emits events for maps, staff and screens. The looks part shares the position map
 * with this class, while decorations keep their own state and get their answers passed on from
 * here.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  facilityBuffType,
  facilityCaveType,
  mapEffectType,
  Place,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type RoomCave as DeskRecord, type GameMessages } from '#protocol';
import { type CaveOf, newCave } from './caveClasses';
import { Decorations } from './Decorations';
import { Desks } from './Desks';
import { FacilityLooks, type Verdict } from './FacilityLooks';
import { MoneyCave } from './MoneyCave';
import type { RoomCave } from './RoomCave';
import { reportNewLevel } from './reportNewLevel';

/** The kinds whose level says how many work or visit there; elsewhere the table of positions does. */
const growing: readonly facilityCaveType[] = [
  facilityCaveType.barTable,
  facilityCaveType.cleanTable,
  facilityCaveType.waiterTable,
  facilityCaveType.facilityItem,
  facilityCaveType.hearth_teaMake,
];

/**
 * The constant tuple keeps the exact kinds, so getDataByType can return classes that are known to
 * have the money and cleaning checks.
 */
const diningTables = [
  facilityCaveType.normalTable,
  facilityCaveType.huoguoTable,
  facilityCaveType.taocanTable,
] as const;

/** What the restaurant and the farm are furnished with: the facility of each position. */
export class PositionMgr extends FrameBase {
  /** By ascending position. */
  facilityMap: RoomCave[] = [];
  /**
   * Handed by reference to the looks part, so it has to be declared before that field and be
   * refilled in place. A new Map here would leave the looks with the old facilities.
   */
  private readonly caves = new Map<number, RoomCave>();

  /** What stands at each position on each level, by the tables. */
  readonly desks = new Desks();
  /** Any level reached can be shown. */
  readonly looks = new FacilityLooks(this.caves, this.desks);
  readonly decorations = new Decorations();

  /** `onNewLevel`: a facility was built, or has a new level. */
  constructor(private readonly onNewLevel: (cave: RoomCave) => void) {
    super();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    // An answer counts only with result 0; after any other result the state stays as it was, with
    // no event from here.
    switch (cmd) {
      case CMD.C2s_Rsp_unlock_facility:
        if (data.result === 0) this.receiveUnlock(data);
        break;
      case CMD.C2s_Rsp_set_facility_show:
        if (data.result === 0) this.receiveLooks(data);
        break;
      case CMD.C2s_Rsp_clean_desk:
        if (data.result === 0) this.receiveClean(data);
        break;
      case CMD.C2s_Rsp_Buy_Decorate_Item:
        if (data.result === 0) this.decorations.receiveDecoration(data.id);
        break;
      case CMD.C2s_Rsp_Replace_Decorate_Item:
        // The place record can be absent even on success, and then there is nothing to update.
        if (data.result === 0 && data.caveInfo) this.decorations.receivePlace(data.caveInfo);
    }
  }

  initRoomFacilityCave(): void {
    const rows = Object.values(gd.config.cave);
    // Positions that the version check hides get no facility at all, so look-ups for them give
    // null and their server records are only logged.
    const shown = rows.filter(({ versionControl }) => GameMacro.isShowDailyTask(versionControl));
    this.facilityMap = shown.map(({ id, type, mapType }) => this.makeCave(id, type, mapType));
    // Empties the shared map first, so that positions from an earlier build don't linger.
    this.caves.clear();
    for (const cave of this.facilityMap) this.caves.set(cave.pid, cave);
  }

  private makeCave(pid: number, kind: facilityCaveType, mapType: number): RoomCave {
    const cave = newCave(kind);
    cave.init(pid, kind, mapType);
    // The look type is taken from the desk of level 1, before any server record. If the desk table
    // is still empty, deskIdOf gives 0 and the type stays unset.
    const desk = gd.config.facility_desk[this.desks.deskIdOf(pid, 1)];
    if (desk) cave.showType = desk.showType;
    else Logger.w('没有一级设施配置', pid);
    // A position without points gets an empty set, so the lists read from it become empty rather
    // than undefined.
    cave.usePoints(gd.config.facilityPoints[pid] ?? {});
    return cave;
  }

  /** Takes the server's records of facilities, all or some. */
  resetCavesDataFromServ(records: readonly DeskRecord[]): void {
    // Positions not among the records keep their present state, so a partial list is fine.
    for (const record of records) this.resetCaveDataFromServ(record);
  }

  resetCaveDataFromServ(record: DeskRecord): void {
    const cave = this.findCaveByPid(record.id);
    if (cave) cave.initFromServ(record);
    else Logger.w('没有找到设施', record.id);
  }

  // Look-ups

  findCaveByPid(pid: number): RoomCave | null {
    return this.caves.get(pid) ?? null;
  }

  getDataByType<Kind extends facilityCaveType>(kinds: readonly Kind[], onlyUsable = false): CaveOf<Kind>[] {
    const wanted: readonly facilityCaveType[] = kinds;
    // Keeps the ascending order of facilityMap, which is why a find on the result gives the lowest
    // position. The cast relies on newCave making the class that belongs to each kind.
    return this.facilityMap.filter(
      (cave) => wanted.includes(cave.ptype) && (!onlyUsable || cave.level > 0),
    ) as CaveOf<Kind>[];
  }

  isBuilt(pid: number): boolean {
    return this.findCaveByPid(pid)?.checkCanUse() ?? false;
  }

  getCavesByNpcId(staffId: number): RoomCave[] {
    return this.facilityMap.filter((cave) => cave.checkNpc(staffId));
  }

  /** Posts for staff. */
  getCaveFaNum(pid: number): number {
    const cave = this.findCaveByPid(pid);
    // For these kinds the posts are summed over the levels reached: if level 1 brings 1 and level
    // 3 brings 1 more, a facility at level 2 has 1 post and at level 3 has 2. At level 0 the sum
    // is 0.
    if (cave && growing.includes(cave.ptype)) {
      return this.desks.getCaveAskillNum(pid, cave.level, facilityBuffType.hireStaffCount);
    }
    return gd.config.cave[pid]?.faNum ?? 0;
  }

  /** Whether the position has the level that the desk stands for. */
  isPositionUnock(deskId: number): boolean {
    const desk = gd.config.facility_desk[deskId];
    // A position without a facility counts as level 0. With the position at level 2, the desk of
    // level 2 gives true and that of level 3 false.
    return !!desk && (this.findCaveByPid(desk.position)?.level ?? 0) >= desk.deskLevel;
  }

  /** The first of the staff who can work there. */
  findStaffByPid(pid: number): number | null {
    const kind = gd.config.cave[pid]?.type;
    return Object.values(gd.config.staff).find(({ workType }) => workType === kind)?.id ?? null;
  }

  /** Above 0 once there are tables. */
  getMapTaleNums(): number {
    return 2;
  }

  // Levels

  checkUnlockFacilityById(deskId: number): Verdict {
    // Tests level, then stars, then gold, and the first failure decides the message. The desk id
    // has to be in the config, as a missing row throws here.
    const { position, deskLevel, unlocktStar, buyMoney } = gd.config.facility_desk[deskId]!;
    const { stars, gold } = gd.player;
    const level = this.findCaveByPid(position)?.level ?? 0;
    // Levels can't be skipped: from level 2 the desk of level 3 passes, while that of level 4 is
    // refused.
    if (deskLevel > level + 1) return refusal('toast_game_0015', deskLevel, level);
    if (stars < unlocktStar) return refusal('toast_game_0011', stars, unlocktStar);
    if (gold < buyMoney) return refusal('解锁失败,钱不够', gold, buyMoney);
    return { err: 0, msg: '' };
  }

  unlockFacilityById(deskId: number): void {
    const cave = this.findCaveByPid(gd.config.facility_desk[deskId]!.position);
    // The effect starts before the server has answered. The buffet goes without it, but its
    // request is still sent below.
    if (cave && cave.pid !== Place.buffet) {
      const { pid: id, mapType } = cave;
      this.emitCenterEvent(eEventMap.onMapEffectPlay, { eType: mapEffectType.facilityLevelUp, id, mapType });
    }
    this.sendunlockFacility(deskId);
  }

  sendunlockFacility(deskId: number): void {
    gd.guide.purchases.ask(CMD.C2s_unlock_facility);
    this.network.sendCmdData(CMD.C2s_unlock_facility, { facility_id: deskId });
  }

  private receiveUnlock({ roomData, facility_id }: GameMessages['C2s_Rsp_unlock_facility']): void {
    // Loaded first, because openLevel and the usability check below read the level from the
    // facility itself.
    this.resetCavesDataFromServ(roomData);
    const cave = this.findCaveByPid(gd.config.facility_desk[facility_id]?.position ?? 0);
    if (!cave) return;
    gd.task.addTaskPro(taskTargetType.unlockFacilityByType, cave.showType);
    gd.task.addTaskPro(taskTargetType.unlockFacilityById, facility_id);
    this.openLevel(cave, 1);
    if (cave.checkCanUse()) reportNewLevel(cave.ptype, facility_id);
  }

  /** What the records say on a level that nobody has heard of: it was bought as the connection broke. */
  findNewLevels(records: readonly DeskRecord[]): RoomCave[] {
    // Has to run before the records are loaded, or the levels would already be equal. Held level 2
    // against a record of 3 counts as raised; an unknown position is compared with its own level
    // and so drops out, which makes the non-null mark below hold.
    const raised = records.filter(({ id, level }) => level > (this.findCaveByPid(id)?.level ?? level));
    return raised.map(({ id }) => this.findCaveByPid(id)!);
  }

  /** Staff and maps take up what was built or raised. */
  openLevel(cave: RoomCave, result = 0): void {
    // Expects the facility to carry its new level already. `result` is passed on to the screens: 1
    // after an unlock answer, 0 by default.
    this.onNewLevel(cave);
    this.tellChange(cave, result);
    // Level 1 means newly built; higher levels are upgrades and don't emit this.
    if (cave.level === 1) this.emitCenterEvent(eEventMap.newTableUnlock);
    if (cave.pid === Place.teaCounter) this.emitCenterEvent(eEventMap.staffDynamicUpdate, Place.teaCounter);
    gd.map.outDoor.workshop.eventTableCaveFresh(cave.pid);
  }

  private tellChange({ pid }: RoomCave, result: number): void {
    this.emitCenterEvent(eEventMap.tableShowFresh, { pid });
    tellScreens(eEventMapBag.FreshEqipmentInfo, { pid, result });
  }

  private receiveLooks({ desks }: GameMessages['C2s_Rsp_set_facility_show']): void {
    for (const desk of desks) {
      const cave = this.findCaveByPid(desk.id);
      if (!cave) continue;
      // The record goes in before the events, so that whoever redraws finds the new look.
      cave.initFromServ(desk);
      this.tellChange(cave, 0);
      gd.map.outDoor.workshop.eventTableCaveShow(cave.pid);
      this.emitCenterEvent(eEventMap.replaceFacilityDecorateItemSuc, { pid: cave.pid });
      if (cave.pid === Place.teaCounter) this.emitCenterEvent(eEventMap.staffDynamicUpdate, Place.teaCounter);
    }
  }

  // Cleaning and takings

  /** Whether a cleaner finds work there. */
  checkPosCanClean(pid: number): boolean {
    const cave = this.findCaveByPid(pid);
    if (!cave) return false;
    const hasMoney = this.hasMoney(pid);
    // For this kind only money counts, so dirt and props are not asked about.
    if (cave.ptype === facilityCaveType.facilityItem) return hasMoney;
    return cave.checkNeedClean() || hasMoney || cave.checkPropPack();
  }

  hasMoney(pid: number): boolean {
    const cave = this.findCaveByPid(pid);
    // Other facilities have no money packs, and a missing one fails the class test too, so both
    // give false.
    return cave instanceof MoneyCave && cave.checkMoneyPack();
  }

  getHaveMoneyPid(): number {
    const tables = this.getDataByType(diningTables, true);
    // Falls back to the first table when no usable table has money, so the result alone doesn't
    // prove that there is some.
    return tables.find((table) => table.checkMoneyPack())?.pid ?? Place.firstTable;
  }

  getNeedCleanPid(): number {
    const tables = this.getDataByType(diningTables, true);
    return tables.find((table) => table.checkNeedClean())?.pid ?? Place.firstTable;
  }

  /** `staffId` names the cleaner; without one the player cleans. */
  cleanCave(pid: number, staffId: number | null = null): void {
    // A staff id of 0 counts as none, just like null.
    this.network.sendCmdData(CMD.C2s_clean_desk, staffId ? { pos_id: pid, staffId } : { pos_id: pid });
  }

  private receiveClean({ desk, staffId, gold }: GameMessages['C2s_Rsp_clean_desk']): void {
    const cave = desk && this.findCaveByPid(desk.id);
    // An answer without a desk, or for an unknown position, is ignored.
    if (!cave) return;
    cave.initFromServ(desk);
    this.emitCenterEvent(eEventMap.tableCleanFresh, cave.pid);
    // The hint with the gold is for staff only; when the player cleaned, it is left out.
    if (staffId) this.emitCenterEvent(eEventMap.cleanGetMoneyHint, { id: staffId, gold });
  }

  pickMoneyByPid(pid: number): void {
    const cave = this.findCaveByPid(pid);
    // Below 0 stands for all seats, so everything lying there is collected in one go.
    if (cave instanceof MoneyCave) cave.pickUpMoneyPack(-1);
  }

  pickPropByPid(pid: number): void {
    this.findCaveByPid(pid)?.pickUpPropPack(-1);
  }
}

function refusal(msg: string, ...figures: number[]): Verdict {
  // The figures go to the log only; the caller gets the message without them.
  Logger.w('解锁失败', msg, ...figures);
  return { err: 1, msg };
}
