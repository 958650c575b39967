import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { farmDefine, guestComeState, popuGrowType, taskTargetType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { PublicTool } from '#game/interface/PublicTool';
import { Sunflowers } from './Sunflowers';

/** Seconds between the warning and the rush hour. */
const warningTime = 5;

/** Seconds between guests where the tables say nothing. */
const usualInterval = 5;

/** How popular the restaurant is: at its height the guests come in crowds. */
export class PopularityMgr extends ModelPart {
  readonly flowers = new Sunflowers();
  private _popular = 0;
  maxPopu = 10000;
  /** What one beat of the drum adds. */
  sinlgeStickAdd = 1000;
  rushHourState = guestComeState.normal;
  /** The server's time at which the rush hour begins. */
  rushHourStartTimer = 0;
  /** Groups that came in during the rush hour, or during the last one. */
  guestGroupOrderIds: string[] = [];

  /** `callCrowd`: a rush hour begins. */
  constructor(private readonly callCrowd: () => void) {
    super();
  }

  /** The restaurant opens. */
  popuInit(): void {
    this._popular = 0;
    this.updateMaxProByStarChange();
    this.flowers.startFlowers();
    this.rushHourState = guestComeState.normal;
  }

  /** The player's stars decide. */
  updateMaxProByStarChange(): void {
    const rows = Object.values(gd.config.drumProTable);
    const row = rows.findLast(({ star }) => star <= gd.player.stars) ?? rows[0];
    if (!row) return;
    this.maxPopu = row.popvalue;
    this.sinlgeStickAdd = row.drumvalue;
    this.flowers.flowerGrowTime = row.time;
  }

  /** In each second. */
  scheduleUpdate(): void {
    if (!this.checkRushHourTime()) this.addPopu(this.naturalGrowth());
    this.flowers.checkFlowers();
    if (this.rushHourState === guestComeState.normal && this._popular >= this.maxPopu) {
      this._popular = 0;
      this.toMaxPopu();
    }
    const { rushHourState, rushHourStartTimer } = this;
    if (rushHourState === guestComeState.preRushHour && this.network.serverTime >= rushHourStartTimer) {
      this.startRushHour();
    }
  }

  private naturalGrowth(): number {
    return gd.config.gameConfig.polular.starGrow.findLast(({ star }) => star <= gd.player.stars)?.value ?? 0;
  }

  // The gauge

  get popular(): number {
    return this._popular;
  }

  percent(): number {
    return this._popular / this.maxPopu;
  }

  addPopu(amount: number): void {
    this._popular = Math.min(this.maxPopu, this._popular + amount);
  }

  drumGrow(amount: number): void {
    if (!this.checkRushHourTime()) this.addPopu(amount);
    this.emitCenterEvent(eEventMap.drumpProUpdate);
  }

  /** A group has paid: gives what it adds. Those of a rush hour add nothing. */
  guestGrow(guestId: number, _deputyHid: string, orderHid: string): number {
    if (this.checkRushHourTime() || this.guestGroupOrderIds.includes(orderHid)) return 0;
    const members = MapTool.getSingleArr(gd.config.guest[guestId]?.setGuest) ?? [];
    const kind = members.length > 1 ? popuGrowType.groupGuest : popuGrowType.singleGuest;
    const amount = gd.config.gameConfig.polular.baseGrow.find(({ getType }) => getType === kind)?.value ?? 0;
    this.addPopu(amount);
    return amount;
  }

  // The rush hour

  /** Whether it runs or has been announced: the gauge rests. */
  checkRushHourTime(): boolean {
    return this.rushHourState !== guestComeState.normal;
  }

  /** Warns of a rush hour. */
  toMaxPopu(): void {
    gd.task.addTaskPro2Serv(taskTargetType.takePolularFull);
    this.rushHourState = guestComeState.preRushHour;
    this.rushHourStartTimer = this.network.serverTime + warningTime;
    PublicTool.showGameToast('toast_game_0002');
    this.emitCenterEvent(eEventMap.drmpPlayerStateFresh);
  }

  private startRushHour(): void {
    PublicTool.showGameToast('toast_game_0001');
    this.callCrowd();
    this.rushHourState = guestComeState.rushHour;
    this.emitCenterEvent(eEventMap.freshPopBtnState);
    this.guestGroupOrderIds = [];
    farmDefine.guestComeInter = farmDefine.rushTimeGuestInterTime;
  }

  /** A group has come in. So many end the rush hour. */
  guestIn(orderHid: string): void {
    if (this.rushHourState !== guestComeState.rushHour) return;
    this.guestGroupOrderIds.push(orderHid);
    if (this.guestGroupOrderIds.length < farmDefine.rushTimeGuestMaxCount) return;
    this.rushHourState = guestComeState.normal;
    this.emitCenterEvent(eEventMap.freshPopBtnState);
    farmDefine.guestComeInter = this.getNextGuestInTime();
  }

  // Arrivals

  getGuestAppearSet() {
    const rows = Object.values(gd.config.guest_appear);
    const next = rows.findIndex(({ star }) => star > gd.player.stars);
    return next < 0 ? rows.at(-1) : rows[Math.max(0, next - 1)];
  }

  /** Draws the seconds until the next guest. */
  getNextGuestInTime(): number {
    const row = this.getGuestAppearSet();
    if (!row) return usualInterval;
    const { timeInt_1, timeInt_2, timeInt_3, timeInt_4, timeInt_5 } = row;
    const pairs = [timeInt_1, timeInt_2, timeInt_3, timeInt_4, timeInt_5].map(
      (cell) => MapTool.getSingleArr(cell) ?? [0, usualInterval],
    );
    const drawn = random.byWeight(pairs.map(([weight]) => weight!));
    return pairs[drawn]?.[1] ?? usualInterval;
  }
}
