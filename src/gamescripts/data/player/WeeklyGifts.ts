import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { OpenRequest } from '#game/data/OpenRequest';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { MapTool } from '#game/definitions/MapTool';
import { CMD, type GameMessages } from '#protocol';

/** A gift of the week's ladder. */
export enum Gift {
  closed = 0,
  ready = 1,
  taken = 2,
}

/** The videos that the player has watched in this week, and the gifts for them. */
export class WeeklyGifts extends ModelPart {
  /** The week's videos; `status` has an entry for each gift. */
  WeeklyADInfo: GameMessages['C2s_Rsp_Get_Ad_Weekly'] | null = null;
  /** The gift that was asked for last. */
  temp_privilageRewardID: number | null = null;
  private readonly weekly = new OpenRequest();
  private readonly gift = new OpenRequest();

  /** Several countdowns may ask at the same moment, and again in every second until the new week has come. */
  sendGetADWeekly(): void {
    this.weekly.begin(() => this.network.sendCmdData(CMD.C2s_Get_Ad_Weekly));
  }

  receiveADWeekly(record: GameMessages['C2s_Rsp_Get_Ad_Weekly']): void {
    this.weekly.answered();
    this.WeeklyADInfo = record;
    tellScreens(eEventMapBag.UpdataWeeklyData);
    tellScreens(eEventMapBag.FreshPrivilageRed);
  }

  private get gifts(): Gift[] {
    return this.WeeklyADInfo?.status ?? [];
  }

  /** The first gift to take, or else the next one to earn. */
  GetPrivilegeRewardIndex(): number {
    const ready = this.gifts.indexOf(Gift.ready);
    return ready < 0 ? this.getCanGetPrivilage() : ready;
  }

  /** The next gift to earn; behind the last one when all are earned. */
  getCanGetPrivilage(): number {
    const closed = this.gifts.indexOf(Gift.closed);
    return closed < 0 ? this.gifts.length : closed;
  }

  /** How many gifts there are to take. */
  CanGetPrivilegeReward(): number {
    return this.gifts.filter((gift) => gift === Gift.ready).length;
  }

  /** What is in a gift: pairs of item id and amount. */
  getProvilegeGift(id: number): number[][] {
    return MapTool.getMatrixArr(gd.config.kobuGift[id]?.reward) ?? [];
  }

  getSortKobuGift(): number[] {
    return Object.keys(gd.config.kobuGift).map(Number);
  }

  /** One at a time: the answer doesn't say for which gift it is. */
  sendGetPrivilegeReward(id: number): void {
    this.gift.begin(() => {
      this.temp_privilageRewardID = id;
      this.network.sendCmdData(CMD.C2s_Ad_Weekly_reward, { id });
    });
  }

  resPrivilegeReward({ result, status }: GameMessages['C2s_Rsp_Ad_Weekly_reward']): void {
    this.gift.answered();
    if (result === 0 && this.WeeklyADInfo) this.WeeklyADInfo.status = status;
    tellScreens(eEventMapBag.FreshPrivilageRed);
    tellScreens(eEventMapBag.RSPPrivilegeAward, { msg: result, id: this.temp_privilageRewardID });
  }
}
