import { CusNative } from '#cfw/CusNative';
import { i18nMgr } from '#cfw/i18nMgr';
import { setConfig } from '#cfw/setConfig';
import { engine, part, Toggle } from '#engine';
import { buildSettings } from '#globals/buildSettings';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { GateBox } from './GateBox';

/** Seconds until the box is to be seen, whatever it lacks. */
const longestWait = 5;

/** What the player has to accept before the first login. */
@setConfig('UIAgreement', 'globals', 'res/commtips/prefabs/UIAgreement')
export class UIAgreement extends GateBox {
  @part(Toggle) agreeToggle!: Toggle;
  agreeSuccessCallback: (() => void) | null = null;

  /** Takes all touches at once, and is to be seen as soon as its pictures are there. */
  override playShow(): void {
    if (this.node.active) return;
    this.setCActive(true);
    // Nobody taps a button before it is there.
    this.nodeContent!.scale = 0;
    // From the next frame on it is known which pictures are missing.
    this.after(0, () => engine.whenComplete(longestWait, () => this._tipNodeScaleToMax()));
  }

  /** Opens the user agreement. */
  onClickRegister(): void {
    GameAudioMgr.playClick();
    CusNative.openWebUrl(buildSettings.agreementUrl);
  }

  /** Opens the privacy policy. */
  onClickPricacy(): void {
    GameAudioMgr.playClick();
    CusNative.openWebUrl(GlobalMgr.versionInfo.http_pricy_weburl ?? '');
  }

  onClickAgreeInfoToggle({ checked }: Toggle): void {
    GameAudioMgr.playClick();
    GlobalMgr.userAgreeInfo.setAgreeInfo({ agree: checked });
  }

  onClickComplete(): void {
    GameAudioMgr.playClick();
    if (!this.agreeToggle.checked) {
      GlobalMgr.showToast(i18nMgr.getCfgTxt('layout_agreeFirst'));
      return;
    }
    GlobalMgr.userAgreeInfo.setAgreeInfo({ agree: true });
    this.agreeSuccessCallback?.();
    this.playHide();
  }

  onClickCancel(): void {
    GameAudioMgr.playClick();
    CusNative.exitApp();
  }
}
