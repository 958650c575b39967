import { Logger } from '#cfw/Logger';
import { random } from '#engine';
import { ModelPart } from '#game/data/ModelPart';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type GameMessages } from '#protocol';
import { defaultHeads } from './defaultHeads';
import type { PlayerData } from './PlayerData';

/** `result` of a refused head picture. */
const headRefused = 3;

/** Name and head picture; an empty one stays as it is. */
interface Look {
  nickname: string;
  headurl: string;
}

/** How the player comes to a name and a head picture, and changes them. */
export class PlayerLook extends ModelPart {
  /** What the server was asked for and hasn't answered yet, the oldest first. */
  private sent: Look[] = [];

  constructor(private readonly player: Pick<PlayerData, 'db_info' | 'nickname' | 'headurl'>) {
    super();
  }

  /**
   * Takes name and head picture from the platform. At the entry they only fill what the player doesn't have yet;
   * `isChosen` says that the player has just allowed the platform to give them.
   */
  sendChangeNickNameHeadUrl(isChosen = false): void {
    const { nickName = '', avatarUrl = '' } = PlatCore.instance.platform.userInfo;
    const nickname = isChosen || !this.player.nickname ? nickName : '';
    const headurl = isChosen || !this.player.headurl ? headOf(avatarUrl) : '';
    if (nickname || headurl) this._sendUpdateNicknameHeadUrl(nickname, headurl);
  }

  actChangeHeadUrl(url: string): void {
    if (url && url !== this.player.headurl) this._sendUpdateNicknameHeadUrl('', url);
  }

  actChangeNickName(name: string): void {
    this._sendUpdateNicknameHeadUrl(name, '');
  }

  /** Sends only what changes: the answer to an earlier change may still be on its way. */
  _sendUpdateNicknameHeadUrl(nickname: string, headurl: string): void {
    this.sent.push({ nickname, headurl });
    this.network.sendCmdData(CMD.C2s_Change_nickname_headimgurl, { nickname, headurl, changeType: 0 });
  }

  /** A new record has come: what is still open was lost with the line, or is in it. */
  forgetSent(): void {
    this.sent = [];
  }

  /** Gives whether the player's record has changed. */
  receiveLook(answer: GameMessages['C2s_Rsp_Change_nickname_headimgurl']): boolean {
    const sent = this.sent.shift();
    if (answer.result === headRefused) {
      Logger.e('_recvChangeNickNameHeadUrl 头像上传设置有误!', answer);
    }
    if (answer.result !== 0) return false;
    const record = this.player.db_info;
    record.nickname = answer.nickname || sent?.nickname || this.player.nickname;
    record.headurl = answer.headurl || sent?.headurl || record.headurl;
    return true;
  }
}

/** The platform's picture, or one of ours if that is no picture from the web. */
function headOf(avatarUrl: string): string {
  return avatarUrl.includes('http') ? avatarUrl : random.pick(defaultHeads);
}
