import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD, type GameMessages } from '#protocol';
import type { ActivityData } from './ActivityData';

/** A day that can be signed. */
const open = 1;

/** The seven-day sign-in: goods for every day on which the player comes. */
export class SevenSign extends ModelPart {
  _sevensignData: GameMessages['C2s_Rsp_Seven_sign_data'] | null = null;
  /** The login popups wait for the record. */
  private awaitsSign = false;

  constructor(private readonly activity: Pick<ActivityData, 'askFor'>) {
    super();
  }

  get sevensignData(): GameMessages['C2s_Rsp_Seven_sign_data'] | null {
    return this._sevensignData;
  }

  /** A countdown that has run out asks in every second: one question at a time is enough. */
  sendGetSevenSign(): void {
    if (this.awaitsSign) return;
    this.activity.askFor(CMD.C2s_Seven_sign_data);
    if (NetworkMgr.gameNet.isClosed()) return;
    this.awaitsSign = true;
    gd.other.enterRequestAdd();
  }

  receiveSign(record: GameMessages['C2s_Rsp_Seven_sign_data']): void {
    this._sevensignData = record;
    NetworkMgr.gameNet.dayBegan(record.day_time);
    tellScreens(eEventMapBag.FreshSevenSign);
    if (!this.awaitsSign) return;
    this.awaitsSign = false;
    gd.other.enterRequestSub();
  }

  /** Whether there is a day to sign, or to make up. */
  canSgin(): boolean {
    const { status = [], day = 0 } = this._sevensignData ?? {};
    return status.slice(0, day).includes(open);
  }

  /** Whether the window opens by itself: today isn't signed, and it isn't the player's first day. */
  needTan(): boolean {
    const { status = [], day = 0 } = this._sevensignData ?? {};
    return status[day - 1] === open && gd.room.records.todayAccountData?.days !== 1;
  }

  /** Signs today, with `ad_plus` for more goods, or makes up an earlier day. */
  sendSign(ad_plus = false, supplement_day?: number): void {
    const trans_id = gd.updata.rewardVideoTransId;
    this.network.sendCmdData(CMD.C2s_Seven_sign, { ad_plus, supplement_day, trans_id });
  }

  signed({ result, status, goods }: GameMessages['C2s_Rsp_Seven_sign']): void {
    if (!isAccepted(result)) return;
    if (this._sevensignData) this._sevensignData.status = status;
    tellScreens(eEventMapBag.FreshSevenSign, { info: goods });
  }
}
