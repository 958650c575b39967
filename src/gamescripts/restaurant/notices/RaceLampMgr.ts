import { i18nMgr } from '#cfw/i18nMgr';
import { FrameBase } from '#game/data/FrameBase';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages } from '#protocol';

/** One showing of an announcement. */
export interface Notice {
  /** The announcement's number. */
  id: number;
  msg: string;
  atOnce: boolean;
  /** How often it is shown, and which showing this is, from 1. */
  num: number;
  numCount: number;
  effects: number;
}

/** What the server announces, in the order in which it runs over the screen. */
export class RaceLampMgr extends FrameBase {
  /** The next announcement's number. */
  localIdPoint = 1;
  msgData: Notice[] = [];

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.S2c_Server_notice) this.receiveNotice(data);
    else if (cmd === CMD.S2c_Server_shutdown) NodeMgr.instance.alertRelogin();
  }

  private receiveNotice({ what, num, atOnce, effects }: GameMessages['S2c_Server_notice']): void {
    const msg = i18nMgr.getCfgTxt(what) || what;
    const id = this.localIdPoint++;
    for (let numCount = 1; numCount <= num; numCount++) {
      const notice = { id, msg, atOnce, num, numCount, effects };
      if (atOnce && numCount === 1) this.msgData.unshift(notice);
      else this.queue(notice);
    }
    PublicTool.showRaceLamp();
  }

  /** First showings come before second ones, older announcements before newer ones. */
  private queue(notice: Notice): void {
    const later = this.msgData.findIndex(
      ({ id, numCount }) =>
        id !== notice.id && (numCount > notice.numCount || (numCount === notice.numCount && id > notice.id)),
    );
    this.msgData.splice(later < 0 ? this.msgData.length : later, 0, notice);
  }

  getOneData(): Notice | undefined {
    return this.msgData.shift();
  }
}
