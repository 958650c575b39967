/*
 * Takes a name and an ID number, posts them to the address in loginServerInfo and acts on the
 * answer. A tap on complete leads through requestRealNameAuth to one of three ends: verified
 * records the result and lets the login go on, refused empties both fields, and a failed request
 * leaves the box and its input as they are, so the player can tap again. Refusals and failed
 * requests are also sent to the platform's tracking.
 */
import { CusNative } from '#cfw/CusNative';
import { EncryType, HttpEncry } from '#cfw/HttpTask';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { EditBox, part, RichText } from '#engine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { MjInitConfig } from '#globals/MjInitConfig';
import { GateBox } from '#globals/popups/GateBox';
import { runningPlatform } from '#globals/runningPlatform';

const idLength = 18;

/** Asks for the player's real name and has it verified. */
export class UIRealAuthenticate extends GateBox {
  @part(RichText) richtxt!: RichText;
  @part(EditBox) edit_id!: EditBox;
  @part(EditBox) edit_name!: EditBox;
  completeSuccessCallback: (() => void) | null = null;
  readonly m_httpEncry = new HttpEncry(EncryType.Base64);

  override playShow(): void {
    super.playShow();
    GlobalMgr.loadRealAuth((text) => {
      this.richtxt.text = text;
    });
  }

  onClickComplete(): void {
    GameAudioMgr.playClick();
    // Of the number only the length is checked here: 17 characters bring the toast and send
    // nothing, 18 of any kind are posted.
    if (!this.edit_name.text) GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('layout_realNameMissing'));
    else if (this.edit_id.text.length !== idLength) {
      GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('layout_realNumberWrong'));
    } else this.requestRealNameAuth();
  }

  requestRealNameAuth(): void {
    const { login_url = '', realname_auth_port = '' } = GlobalMgr.loginServerInfo;
    const url = MjInitConfig.http_realauth_action_url
      .replace('{0}', login_url)
      .replace('{1}', String(realname_auth_port));
    const deviceid = CusNative.getIMEI();
    const args = { idcard: this.edit_id.text, name: this.edit_name.text, dev_id: deviceid };
    GlobalMgr.showCommonLoading();
    this.cmtHttpMgr.post(
      url,
      JSON.stringify({ cmd: 'realname_auth', args }),
      (success, answer) => {
        GlobalMgr.hideCommonLoading();
        Logger.d('realname_auth', success, success ? answer?.result : answer);
        if (!success) {
          this.report(`未知认证失败(可忽略)${answer}`);
          Logger.w('realname_auth', answer);
        } else if (answer?.result === 0) this.verified(deviceid);
        else this.refused(i18nMgr.getCfgTxt(answer?.msg) || String(answer?.msg ?? ''));
      },
      undefined,
      undefined,
      this.m_httpEncry,
    );
  }

  private verified(deviceid: string): void {
    // Recorded before the callback, which can lead to LoginRoad.__onclickLogin: that asks
    // isRealAuth() and shows this box again if it isn't true.
    GlobalMgr.userAgreeInfo.setRealAuthInfo({ status: 1, deviceid });
    this.completeSuccessCallback?.();
    GlobalMgr.nativeStartApp();
    this.hide();
  }

  /**
   * An answer whose result isn't 0 ends here, even one without a result. The message is the
   * configured text for msg, else msg itself.
   */
  private refused(message: string): void {
    this.edit_id.text = '';
    this.edit_name.text = '';
    GlobalMgr.showGrayToast(message);
    this.report(message);
  }

  private report(message: string): void {
    runningPlatform()?.track.customTrackEvent({
      eventName: 'AntiAddictionUIKit',
      eventKeys: ['faild_message'],
      eventValues: [message],
    });
  }
}
