import { Define } from '#cfw/Define';
import { LocalMgr } from '#cfw/LocalMgr';

interface AgreementRecord {
  /** 1: the real name has been verified. */
  status: number;
  deviceid: string;
  idcard: string;
  name: string;
  /** The user agreement was accepted. */
  agree: boolean;
}

/** What the player has agreed to and proved, as the device keeps it. */
export class UserAgreeInfo {
  _info: AgreementRecord = { status: 0, deviceid: '', idcard: '', name: '', agree: false };

  initLoad(): void {
    Object.assign(this._info, LocalMgr.instance.getLocalData(Define.LOCALKEYS.REALNAME_AUTH));
  }

  isRealAuth(): boolean {
    return this._info.status === 1;
  }

  isAgree(): boolean {
    return Boolean(this._info.agree);
  }

  isCanAutoLogin(): boolean {
    return this.isRealAuth() && this.isAgree();
  }

  /** The next time that anything is kept, this is too. */
  setRealauthStausComplete(): void {
    this._info.status = 1;
  }

  /** The name and the number were needed for the verification only: the device doesn't keep them. */
  setRealAuthInfo({ status, deviceid }: Pick<AgreementRecord, 'status' | 'deviceid'>): void {
    Object.assign(this._info, { status, deviceid, idcard: '', name: '' });
    this.save();
  }

  setAgreeInfo({ agree = false }: { agree?: boolean }): void {
    this._info.agree = agree;
    this.save();
  }

  setAgreeJump(): void {
    this.setAgreeInfo({ agree: true });
  }

  private save(): void {
    LocalMgr.instance.setLocalData(Define.LOCALKEYS.REALNAME_AUTH, this._info);
  }
}
