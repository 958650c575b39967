import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import { eEventMap } from '../../definitions/eEventMap';
import { facilityCaveType, mapEffectType, Place, taskTargetType } from '../../definitions/farmDefine';
import { FacilityLooks, type Verdict } from './FacilityLooks';
import { MoneyCave } from './MoneyCave';
import type { RoomCave } from './RoomCave';

/** The kinds that the analytics services count together; one may count twice. */
const reportGroups: readonly (readonly facilityCaveType[])[] = [
  [facilityCaveType.normalTable, facilityCaveType.huoguoTable, facilityCaveType.taocanTable],
  [
    facilityCaveType.hearth_zhu,
    facilityCaveType.hearth_kao,
    facilityCaveType.hearth_chao,
    facilityCaveType.hearth_zheng,
    facilityCaveType.hearthWash,
    facilityCaveType.hearthCut,
    facilityCaveType.hearthBowl,
  ],
  [
    facilityCaveType.barTable,
    facilityCaveType.saveMoney,
    facilityCaveType.drum,
    facilityCaveType.taocanTable,
    facilityCaveType.cleanTable,
    facilityCaveType.waiterTable,
    facilityCaveType.hearth_mian,
    facilityCaveType.frige,
  ],
  [facilityCaveType.buffet],
  [facilityCaveType.facilityItem],
];

/** What came of a wish for a decoration: `type` 1 if it was sent, and why not otherwise. */
interface DecorateVerdict {
  type: number;
  msg: string;
}

const shortOf = new Map<number, { type: number; msg: string; held: () => number }>([
  [eCurrencyId.Gold, { type: 3, msg: 'systips_004', held: () => gd.player.gold }],
  [eCurrencyId.Brush, { type: 4, msg: 'decorateui_001', held: () => gd.player.brush }],
  [eCurrencyId.Diamond, { type: 5, msg: 'storeui_001', held: () => gd.player.diamond }],
]);

/** What the restaurant is furnished with: the facility of each position, and the decorations. */
export class PositionMgr extends FacilityLooks {
  /** The player moves decorations. */
  editModel = false;

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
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
        if (data.result === 0) this.receiveDecoration(data.id);
        break;
      case CMD.C2s_Rsp_Replace_Decorate_Item:
        if (data.result !== 0 || !data.caveInfo) break;
        this.resetDecorateDataFromServ(data.caveInfo);
        this.emitCenterEvent(eEventMap.replaceDecorateItemSuc, { pid: data.caveInfo.id });
    }
  }

  // Levels

  checkUnlockFacilityById(deskId: number): Verdict {
    const { position, deskLevel, unlocktStar, buyMoney } = gd.config.facility_desk[deskId]!;
    const { stars, gold } = gd.player;
    const level = this.findCaveByPid(position)?.level ?? 0;
    if (deskLevel > level + 1) return refusal('toast_game_0015', deskLevel, level);
    if (stars < unlocktStar) return refusal('toast_game_0011', stars, unlocktStar);
    if (gold < buyMoney) return refusal('解锁失败,钱不够', gold, buyMoney);
    return { err: 0, msg: '' };
  }

  unlockFacilityById(deskId: number): void {
    const cave = this.findCaveByPid(gd.config.facility_desk[deskId]!.position);
    if (cave && cave.pid !== Place.buffet) {
      const { pid: id, mapType } = cave;
      this.emitCenterEvent(eEventMap.onMapEffectPlay, { eType: mapEffectType.facilityLevelUp, id, mapType });
    }
    this.sendunlockFacility(deskId);
  }

  sendunlockFacility(deskId: number): void {
    this.network.sendCmdData(CMD.C2s_unlock_facility, { facility_id: deskId });
  }

  private receiveUnlock({ roomData, facility_id }: GameMessages['C2s_Rsp_unlock_facility']): void {
    this.resetCavesDataFromServ(roomData);
    const cave = this.findCaveByPid(gd.config.facility_desk[facility_id]?.position ?? 0);
    if (!cave) return;
    gd.room.staffs.workPlaces.checkStaffGoCave(cave);
    gd.task.addTaskPro(taskTargetType.unlockFacilityByType, cave.showType);
    gd.task.addTaskPro(taskTargetType.unlockFacilityById, facility_id);
    this.tellChange(cave, 1);
    if (cave.level === 1) this.emitCenterEvent(eEventMap.newTableUnlock);
    if (cave.pid === Place.teaCounter) this.emitCenterEvent(eEventMap.staffDynamicUpdate, Place.teaCounter);
    gd.map.outDoor.workshop.eventTableCaveFresh(cave.pid);
    if (!cave.checkCanUse()) return;
    reportGroups.forEach((kinds, group) => {
      if (kinds.includes(cave.ptype)) gd.trackEvent.facilityUnlock(group, facility_id);
    });
  }

  private tellChange({ pid }: RoomCave, result: number): void {
    this.emitCenterEvent(eEventMap.tableShowFresh, { pid });
    tellScreens(eEventMapBag.FreshEqipmentInfo, { pid, result });
  }

  private receiveLooks({ desks }: GameMessages['C2s_Rsp_set_facility_show']): void {
    for (const desk of desks) {
      const cave = this.findCaveByPid(desk.id);
      if (!cave) continue;
      cave.initFromServ(desk);
      this.tellChange(cave, 0);
      gd.map.outDoor.workshop.eventTableCaveShow(cave.pid);
      this.emitCenterEvent(eEventMap.replaceFacilityDecorateItemSuc, { pid: cave.pid });
      if (cave.pid === Place.teaCounter) this.emitCenterEvent(eEventMap.staffDynamicUpdate, Place.teaCounter);
    }
  }

  // Cleaning and takings

  /** `staffId` names the cleaner; without one the player cleans. */
  cleanCave(pid: number, staffId: number | null = null): void {
    this.network.sendCmdData(CMD.C2s_clean_desk, staffId ? { pos_id: pid, staffId } : { pos_id: pid });
  }

  private receiveClean({ desk, staffId, gold }: GameMessages['C2s_Rsp_clean_desk']): void {
    const cave = desk && this.findCaveByPid(desk.id);
    if (!cave) return;
    cave.initFromServ(desk);
    this.emitCenterEvent(eEventMap.tableCleanFresh, cave.pid);
    if (staffId) this.emitCenterEvent(eEventMap.cleanGetMoneyHint, { id: staffId, gold });
  }

  pickMoneyByPid(pid: number): void {
    const cave = this.findCaveByPid(pid);
    if (cave instanceof MoneyCave) cave.pickUpMoneyPack(-1);
  }

  pickPropByPid(pid: number): void {
    this.findCaveByPid(pid)?.pickUpPropPack(-1);
  }

  // Decorations

  buyDecorateItem(itemId: number): DecorateVerdict {
    const { cType, price } = gd.config.decorateItems[itemId]!;
    const purse = shortOf.get(Number(cType));
    if (purse && purse.held() < price) return { type: purse.type, msg: purse.msg };
    if (this.isDecorateFreeUse(itemId)) return { type: 2, msg: '已经拥有装饰' };
    this.network.sendCmdData(CMD.C2s_Buy_Decorate_Item, { id: itemId });
    return { type: 1, msg: '' };
  }

  private receiveDecoration(itemId: number): void {
    this.updataDecorateItem(itemId);
    this.emitCenterEvent(eEventMap.buyDecorateItemSuc, itemId);
    gd.trackEvent.dressupUnlock(itemId);
  }

  changeDecorateDisplay(slotId: number, itemId: number): DecorateVerdict {
    if (this.decorateShowIdByPid(slotId) === itemId) return { type: 2, msg: '不能切换成相同装饰' };
    if (!this.isDecorateFreeUse(itemId)) return { type: 3, msg: '装饰未解锁' };
    this.network.sendCmdData(CMD.C2s_Replace_Decorate_Item, { caveId: slotId, decorateId: itemId });
    return { type: 1, msg: '替换成功' };
  }

  changeEditModel(): void {
    this.editModel = !this.editModel;
    this.emitCenterEvent(eEventMap.onEditDecorateModelChange);
  }

  enterEditModel(): void {
    if (!this.editModel) this.changeEditModel();
  }
}

function refusal(msg: string, ...figures: number[]): Verdict {
  Logger.w('解锁失败', msg, ...figures);
  return { err: 1, msg };
}
