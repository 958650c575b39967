import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { eEventMap } from '#game/definitions/eEventMap';
import { facilityCaveType } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import type { RoomCave as DeskRecord } from '#protocol';

/** Goods that wait to be picked up. */
interface PropPack {
  goods: readonly Good[];
  seatIndex: number | null;
}

/** Where nobody of the staff works. */
const workless: readonly facilityCaveType[] = [
  facilityCaveType.normalTable,
  facilityCaveType.huoguoTable,
  facilityCaveType.taocanTable,
  facilityCaveType.facilityItem,
  facilityCaveType.buffet,
  facilityCaveType.staffRestPot,
];

/** One position with what stands there, as the server's desk records describe it. */
export class RoomCave extends FrameBase {
  pid = 0;
  ptype: facilityCaveType = 0 as facilityCaveType;
  mapType = 0;
  /** Of the first level. */
  showType = 0;
  /** 0: not built. */
  level = 0;
  /** Uses since the last cleaning, and how many it takes to need one; 0: it never does. */
  used = 0;
  clean = 0;
  /** The desk whose look is shown. */
  showId = 0;
  /** Staff by post; 0: nobody. */
  npcId: number[] = [];
  /** Points of the map: where staff work by post, and where gifts lie. */
  poss: Point[] = [];
  dropPropPos: Point[] = [];
  /** By the order or guest that left them. */
  readonly propPackMap = new Map<string, PropPack>();

  init(pid: number, ptype: facilityCaveType, mapType: number): void {
    this.pid = pid;
    this.ptype = ptype;
    this.mapType = mapType;
  }

  usePoints({ posts = [], gifts = [] }: FacilityPoints): void {
    this.poss = posts;
    this.dropPropPos = gifts;
  }

  initFromServ({ level, used, clean, cur_tid, npcId }: DeskRecord): void {
    this.level = level;
    this.used = used;
    this.clean = clean;
    this.showId = cur_tid;
    this.freshNpcs(npcId);
    this.initLevelProp();
  }

  /** Runs after each record. */
  protected initLevelProp(): void {}

  checkCanUse(): boolean {
    return this.level > 0;
  }

  /** What isn't built shows only if there is a picture for it. */
  checkCanShow(): boolean {
    return this.checkCanUse() || !!gd.config.cave[this.pid]?.icon;
  }

  checkNeedClean(): boolean {
    return this.clean > 0 && this.used >= this.clean;
  }

  /** Whether a stand-in marks each empty post. */
  checkWorkFacility(kind: facilityCaveType): boolean {
    return !workless.includes(kind);
  }

  getCanUseDecorateItem(): { pid: number; id: number }[] {
    const { posCfgMap } = gd.room.tableCave.desks;
    const desks = (posCfgMap.get(this.pid) ?? []).filter(
      (id) => gd.config.facility_desk[id]!.deskLevel <= this.level,
    );
    return desks.map((id) => ({ pid: this.pid, id }));
  }

  // Staff

  get staffsNum(): number {
    return this.workNpcs.length;
  }

  get workNpcs(): number[] {
    return this.npcId.filter((id) => id !== 0);
  }

  freshNpcs(ids: readonly number[]): void {
    const posts = gd.room.tableCave.getCaveFaNum(this.pid);
    this.npcId = [...ids, ...new Array<number>(Math.max(0, posts - ids.length)).fill(0)];
  }

  checkNpc(staffId: number): boolean {
    return staffId !== 0 && this.npcId.includes(staffId);
  }

  getNpcPosIndex(staffId: number): number {
    return this.npcId.indexOf(staffId);
  }

  /** The k-th empty post, from 0; -1 if there are fewer. */
  getNoWorkPosByIndex(k: number): number {
    return this.npcId.flatMap((id, index) => (id === 0 ? [index] : []))[k] ?? -1;
  }

  // Gifts

  /** `guest`: they come from the guest of this id, not from an order. */
  addPropPackMap(hid: string, goods: readonly Good[], guest = false, seatIndex: number | null = 0): void {
    if (goods.length === 0) return;
    this.propPackMap.set(hid, { goods, seatIndex });
    gd.bag.lockPropByHid(hid, goods);
    const pack = { hid, pid: this.pid, seatIndex };
    this.emitCenterEvent(eEventMap.newPickPropPack, guest ? { ...pack, guest } : pack);
  }

  checkPropPack(): boolean {
    return this.propPackMap.size > 0;
  }

  /** On the buffet those of one seat, or all if `seat` is below 0; everywhere else all. */
  pickUpPropPack(seat = 0): void {
    const packs = this.packsAt(this.propPackMap, seat, this.isBuffet);
    if (packs.length === 0) return;
    const goods: Record<number, Good> = {};
    for (const [hid] of packs) {
      for (const { id, num } of gd.bag.unlockPropByHid(hid) ?? []) {
        goods[id] = { id, num: num + (goods[id]?.num ?? 0) };
      }
      this.propPackMap.delete(hid);
    }
    this.emitCenterEvent(eEventMap.pickPropEvent, {
      hids: packs.map(([hid]) => hid),
      wpos: this.dropPropPos[this.isBuffet ? (packs.at(-1)![1].seatIndex ?? 0) : 0],
      goods,
      maptype: this.mapType,
    });
  }

  /** Whether picking up would find anything there. */
  hasPacks(seat = 0): boolean {
    return this.packsAt(this.propPackMap, seat, this.isBuffet).length > 0;
  }

  protected get isBuffet(): boolean {
    return this.ptype === facilityCaveType.buffet;
  }

  protected packsAt<Pack extends { seatIndex: number | null }>(
    packs: ReadonlyMap<string, Pack>,
    seat: number,
    isBySeat: boolean,
  ): [hid: string, pack: Pack][] {
    return [...packs].filter(([, { seatIndex }]) => !isBySeat || seat < 0 || seatIndex === seat);
  }
}
