import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { GameMacro } from '#game/definitions/GameMacro';
import { gd } from './DataDrive';

const { LOCALKEYS } = GameMacro;

/** What the map-zoom hint counts: the button of the top bar, the settings button and the switch itself. */
const zoomHintEnd = 3;

/** From so many stars on the player knows all buttons. */
const experiencedStars = 320;

const topButtons: readonly (string | undefined)[] = [
  LOCALKEYS.GuestTimec,
  LOCALKEYS.SeedTimec,
  LOCALKEYS.CDTimec,
  LOCALKEYS.RankTimec,
  LOCALKEYS.AchieveTimec,
  LOCALKEYS.SignTimec,
  LOCALKEYS.ActivityTimec,
  LOCALKEYS.PrivilageTimec,
];

const bottomButtons: readonly (string | undefined)[] = [
  LOCALKEYS.QuickMoveTimec,
  LOCALKEYS.StaffTimec,
  LOCALKEYS.MenuTimec,
  LOCALKEYS.SheshiTimec,
  LOCALKEYS.BagTimec,
  undefined, // the targets are never new
  LOCALKEYS.DecorateTimec,
];

const chests = [
  LOCALKEYS.DailyTaskStartsNumZ,
  LOCALKEYS.DailyTaskStartsNumO,
  LOCALKEYS.DailyTaskStartsNumT,
] as const;

const levelKey = (id: number): string => `Local_tips_${id}`;
const seedKey = (id: number): string => `Local_seed_${id}`;

/** What the player has seen already. The device remembers it, for all who play on it; the server never hears of it. */
export class SysLocalData extends BaseNoOnLoadMgr {
  private count(key: string): number {
    return this.cmtLocalMgr.getLocalData<number>(key) ?? 0;
  }

  private set(key: string, count: number): void {
    this.cmtLocalMgr.setLocalData(key, count);
  }

  private add(key: string): void {
    this.cmtLocalMgr.setAddLocalData(key);
  }

  private isNew(key: string): boolean {
    return this.count(key) < 1;
  }

  // The hint that the map can be zoomed leads through three places, one after another

  /** The main scene starts: a hint that wasn't followed to its end begins anew. */
  initcheck(): void {
    if (this.isSysMapScaleRed()) this.set(LOCALKEYS.MapScaleValues, 0);
  }
  localMapScaleValue(): number {
    return this.count(LOCALKEYS.MapScaleValues);
  }
  addMapScaleValue(): void {
    this.add(LOCALKEYS.MapScaleValues);
  }
  isSysUITopScaleRed(): boolean {
    return this.isZoomHintBelow(1);
  }
  isSysUIScaleRed(): boolean {
    return this.isZoomHintBelow(2);
  }
  isSysMapScaleRed(): boolean {
    return this.isZoomHintBelow(zoomHintEnd);
  }
  private isZoomHintBelow(place: number): boolean {
    return this.localMapScaleValue() < place && gd.guide.isOver();
  }

  // Hints that are shown once

  localDrawState(): number {
    return this.count(LOCALKEYS.UIDurmFirst);
  }
  setlocalDrawState(): void {
    this.add(LOCALKEYS.UIDurmFirst);
  }
  isUIDrawFirst(): boolean {
    return this.isNew(LOCALKEYS.UIDurmFirst);
  }
  localStaffCardNum(): number {
    return this.count(LOCALKEYS.StaffCardTimec);
  }
  setlocalStaffCardNum(): void {
    this.add(LOCALKEYS.StaffCardTimec);
  }
  isShowStaffTimecTips(): boolean {
    return this.isNew(LOCALKEYS.StaffCardTimec);
  }
  localRecommendTips(): number {
    return this.count(LOCALKEYS.RecommendTips);
  }
  setlocalRecommendTips(): void {
    this.add(LOCALKEYS.RecommendTips);
  }
  isShowRecommendTips(): boolean {
    return this.isNew(LOCALKEYS.RecommendTips);
  }
  localRecommendUse(): number {
    return this.count(LOCALKEYS.RecommendUse);
  }
  setlocalRecommendUse(): void {
    this.add(LOCALKEYS.RecommendUse);
  }
  isShowRecommendUse(): boolean {
    return this.isNew(LOCALKEYS.RecommendUse);
  }

  // Unlocked blocks of the four lands that the player has seen, and how many are news

  localCDUnlockNum(): number {
    return this.count(LOCALKEYS.CDUnlockNum);
  }
  localGYUnlockNum(): number {
    return this.count(LOCALKEYS.GYUnlockNum);
  }
  localYTUnlockNum(): number {
    return this.count(LOCALKEYS.YTUnlockNum);
  }
  localMCUnlockNum(): number {
    return this.count(LOCALKEYS.MCUnlockNum);
  }
  setlocalCDUnlockNum(count: number): void {
    this.set(LOCALKEYS.CDUnlockNum, count);
  }
  setlocalGYUnlockNum(count: number): void {
    this.set(LOCALKEYS.GYUnlockNum, count);
  }
  setlocalYTUnlockNum(count: number): void {
    this.set(LOCALKEYS.YTUnlockNum, count);
  }
  setlocalMCUnlockNum(count: number): void {
    this.set(LOCALKEYS.MCUnlockNum, count);
  }
  getshowCDNum(): number {
    return unlocked(1) - this.localCDUnlockNum();
  }
  getshowGYNum(): number {
    return unlocked(2) - this.localGYUnlockNum();
  }
  getshowYTNum(): number {
    return unlocked(3) - this.localYTUnlockNum();
  }
  getshowMCNum(): number {
    return unlocked(4) - this.localMCUnlockNum();
  }
  getCanShowTips(): boolean {
    return Math.max(this.getshowCDNum(), this.getshowGYNum(), this.getshowYTNum(), this.getshowMCNum()) > 0;
  }
  /** The player looks at the lands: everything is seen. */
  setLocalNum(): void {
    this.setlocalCDUnlockNum(unlocked(1));
    this.setlocalGYUnlockNum(unlocked(2));
    this.setlocalYTUnlockNum(unlocked(3));
    this.setlocalMCUnlockNum(unlocked(4));
  }

  // The buttons of the two bars are new until they are first opened

  localTopBtnShowNum(index: number): number | undefined {
    return this.opened(topButtons[index]);
  }
  setlocalTopBtnShowNum(index: number): void {
    this.open(topButtons[index]);
  }
  isShowTopBtnShow(index: number): boolean {
    return this.isNewButton(topButtons[index]);
  }
  localBottomBtnShowNum(index: number): number | undefined {
    return this.opened(bottomButtons[index]);
  }
  setlocalBottomBtnShowNum(index: number): void {
    this.open(bottomButtons[index]);
  }
  isShowBottomBtnShow(index: number): boolean {
    return this.isNewButton(bottomButtons[index]);
  }
  private opened(key: string | undefined): number | undefined {
    return key === undefined ? undefined : this.count(key);
  }
  private open(key: string | undefined): void {
    if (key) this.add(key);
  }
  private isNewButton(key: string | undefined): boolean {
    return key !== undefined && this.isNew(key) && gd.player.stars < experiencedStars;
  }

  // The player's stars when a chest of the daily tasks was opened

  getlocalTaskStarsNum(chest: 0 | 1 | 2): number {
    return this.count(chests[chest]);
  }
  setTaskStarsNum(chest: 0 | 1 | 2): void {
    this.set(chests[chest], gd.player.stars);
  }

  // Entries of the level screens and seeds are new until they are first shown

  localLevelTips(id: number): number {
    return this.count(levelKey(id));
  }
  setlocalLevelTips(id: number): void {
    this.add(levelKey(id));
  }
  isShowLevelTips(id: number): boolean {
    return this.isNew(levelKey(id));
  }
  localSeedTips(id: number): number {
    return this.count(seedKey(id));
  }
  setlocalSeedTips(id: number): void {
    this.add(seedKey(id));
  }
  isShowSeedTips(id: number): boolean {
    return this.isNew(seedKey(id));
  }
  isShowSeedRed(ids: readonly number[]): boolean {
    return ids.some((id) => this.isShowSeedTips(id));
  }
}

const unlocked = (land: number): number => gd.map.outDoor.getLandArea(land)?.unlockBlockCount ?? 0;
