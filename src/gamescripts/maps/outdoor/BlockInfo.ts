import { yieldsOf } from '#content/tables/farm/yields';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Good } from '#game/definitions/MapTool';
import type { MassifBlock } from '#protocol';

const { isSeedCommon, isSeedTree, isSeedRattan } = GameMacro;
const { Yutang, Yangzhichang } = GameMacro.LandIds;

/** Until the server has said how long a crop takes (seconds). */
const untilAnswered = 99;
/** From this kind of plot on, animals are let out where plants are planted elsewhere. */
const lastForPlants = 2;

/** One plot of a land. */
export class BlockInfo {
  /** What the worker has harvested here, until he has been seen doing it. */
  tempInfo: MassifBlock | undefined;
  /** What the server said last, while a planting waits for its answer. */
  private before: MassifBlock | undefined;

  constructor(
    public m_info: MassifBlock,
    readonly landId = 0,
  ) {}

  /** What a seed yields. */
  static getProdcuts(seedId: number): Good[] {
    const seed = gd.config.getSeed(seedId);
    return seed ? yieldsOf(seed) : [];
  }

  // What the record says

  get id(): number {
    return this.m_info.id;
  }
  /** The seed that grows here; 0 for none. */
  get cropid(): number {
    return this.m_info.cropid;
  }
  get startTime(): number {
    return this.m_info.startTm;
  }
  get endTime(): number {
    return this.m_info.endTm;
  }
  get seedType(): GameMacro.SeedType {
    return this.m_info.seedType;
  }
  get blockType(): number {
    return this.m_info.blockType;
  }
  get unlockStar(): number {
    return gd.config.getGrid(this.id)?.unlockStar ?? 0;
  }
  get cfgSeed() {
    return gd.config.getSeed(this.cropid);
  }
  get isUnlock(): boolean {
    return this.m_info.isUnlock;
  }
  get isCanUnlock(): boolean {
    return gd.player.stars >= this.unlockStar;
  }
  get isHasCrop(): boolean {
    return this.cropid > 0;
  }
  get isYuT(): boolean {
    return this.landId === Yutang;
  }
  get isYZC(): boolean {
    return this.landId === Yangzhichang;
  }
  /** What lives here moves. */
  get isMotion(): boolean {
    return this.isYuT || this.isYZC;
  }
  get isSeedCommon(): boolean {
    return isSeedCommon(this.seedType);
  }
  get isSeedTree(): boolean {
    return isSeedTree(this.seedType);
  }
  get isSeedRattan(): boolean {
    return isSeedRattan(this.seedType);
  }
  getBlockProduct(): Good[] {
    return BlockInfo.getProdcuts(this.cropid);
  }

  // Time

  get cropSurTime(): number {
    return Math.max(0, this.endTime - gd.map.outDoor.network.serverTime);
  }
  get cropProgress(): number {
    const time = this.cfgSeed?.time ?? 1;
    return (time - this.cropSurTime) / time;
  }
  get isCanHarvest(): boolean {
    return this.isHasCrop && this.cropSurTime === 0;
  }

  // Changes

  setInfo(info: MassifBlock): void {
    this.m_info = info;
    this.tempInfo = undefined;
    this.before = undefined;
  }

  setIsUnlock(): void {
    this.m_info.isUnlock = true;
  }

  /** A planting waits for its answer. */
  get advance(): boolean {
    return this.before !== undefined;
  }

  /** Shows a planting before the server has agreed. */
  setTempPlantInfo(seedId: number): void {
    const now = gd.map.outDoor.network.serverTime;
    const before = this.before ?? this.tempInfo ?? this.m_info;
    this.setInfo({ ...this.m_info, startTm: now, endTm: now + untilAnswered, cropid: seedId });
    this.before = before;
    const msg = this.blockType > lastForPlants ? 'toast_0004' : 'toast_0005';
    tellScreens(eEventMapBag.ClosePlantUI, { msg });
    if (this.isMotion) gd.map.outDoor.emitBlockFresh(this.landId, this.id);
    else gd.map.outDoor.getLandArea(this.landId)?.gainNpc.pushPlant(this.id, []);
  }

  /** The server has refused: everything is as it was. */
  recoverAdvance(): void {
    if (this.before) this.setInfo(this.before);
  }

  /** The worker has been seen: now his harvest shows. */
  fresh(): void {
    if (this.tempInfo) this.setInfo({ ...this.tempInfo });
  }

  // Requests

  netHarvestProduct(): void {
    if (!this.isUnlock || !this.isCanHarvest) return;
    gd.map.outDoor.plots.sendHarvestProduct(this.landId, this.id);
  }
  netUnlockBlock(): void {
    gd.map.outDoor.plots.sendUnlockBlock(this.landId, this.id);
  }
}
