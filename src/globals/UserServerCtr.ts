/*
 * Posts the player's ids and the current server to the account centre and acts on the answer. The
 * centre's address comes from the server file in GlobalMgr, so that has to be there before
 * registUser is called. The answer may move the player to another server or give the account
 * another id; registUserComplete is called after that. A successful answer sets isRegisterUser,
 * and later calls report success without a request.
 */
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CusNative } from '#cfw/CusNative';
import { Env } from '#cfw/Env';
import { EncryType, HttpEncry } from '#cfw/HttpTask';
import { Logger } from '#cfw/Logger';
import { buildSettings } from './buildSettings';
import { GlobalMgr } from './GlobalMgr';
import { runningPlatform } from './runningPlatform';

enum Registration {
  Registered = 0,
  /** The account lives on the server that the answer names. */
  Elsewhere = 1,
}

interface Answer {
  result?: Registration;
  servername?: string;
  /** The id by which the account is known from now on. */
  openid?: string;
}

/** Registers the player's account at the account centre, once as long as the game runs. */
export class UserServerCtr extends BaseNoOnLoadMgr {
  readonly m_httpEncry = new HttpEncry(EncryType.Base64);
  isRegisterUser = false;
  /** Hears whether the account centre answered. */
  registUserComplete: ((success: boolean) => void) | null = null;

  get httpUserUrl(): string {
    return `${this.accountCentre}:${buildSettings.accountCentrePort}/serverid.action`;
  }

  private get accountCentre(): string {
    const file = GlobalMgr.serverFileVerInfo;
    // Env comes first: with isPre or isDev set, the test centre is used whatever the channel.
    const address =
      Env.isPre || Env.isDev
        ? file.account_center_test
        : CusNative.isTarko()
          ? file.account_center_en
          : CusNative.isVelmo() || CusNative.isGoogleQemb()
            ? file.account_center_hk
            : file.account_center_cn;
    return address ?? '';
  }

  registUser(): void {
    const platform = runningPlatform();
    if (!platform) return;
    if (this.isRegisterUser) {
      this.registUserComplete?.(true);
      return;
    }
    const { openid, wechatid, iosid, taptapid } = platform;
    const { server_name: servername = '', server_id: serverid = '' } = GlobalMgr.loginServerInfo;
    // Qemb goes by the device's IMEI and mainland Taptap on Android by taptapid; otherwise openid
    // is sent.
    const ownId = CusNative.isQemb()
      ? CusNative.getIMEI()
      : CusNative.isTaptapMainland() && CusNative.isAndroid()
        ? taptapid
        : openid;
    const args = {
      openid: ownId,
      wechat_id: wechatid,
      ios_id: iosid,
      taptap_id: taptapid,
      channel: platform.sdkName,
      servername,
      os: platform.serverPlatfromStr(),
      serverid,
    };
    // Neither the ids nor the answer, which may hold another one, get into the log.
    Logger.d('registUser', servername);
    this.cmtHttpMgr.post(
      this.httpUserUrl,
      JSON.stringify({ cmd: 'regist_user', args }),
      (success, answer) => {
        // A success without a body still counts as registered, but moves nobody and tracks
        // nothing. A failure leaves isRegisterUser false, so the next call posts again.
        if (success) this.registered(answer ?? {});
        else Logger.w('registUser failed', answer);
        this.registUserComplete?.(success);
      },
      undefined,
      undefined,
      this.m_httpEncry,
    );
  }

  private registered({ result, servername, openid }: Answer): void {
    this.isRegisterUser = true;
    Logger.d('registUser result', result);
    // With result 1 and servername 'VelMo' the current server becomes VelMo, provided that the
    // server list holds it.
    if (result === Registration.Elsewhere && servername) GlobalMgr.setCurrServerInfo(servername);
    const platform = runningPlatform();
    if (openid) platform?.setOpenid(openid);
    if (result === Registration.Registered)
      platform?.track.customTrackEvent({ eventName: 'openid_register' });
  }
}
