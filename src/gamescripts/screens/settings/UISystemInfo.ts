/*
 * Fills the settings window from the player's model, the audio manager and the language manager,
 * and passes taps back to them. What is shown is read afresh at each `playShow`; after that,
 * events renew the profile and the language marks, while the panels for head and name just change
 * the model. The pencils double as state: their visibility decides whether a tap opens a panel.
 * The tutorial's hint is set on opening and again whenever a hint has been hidden.
 */
import { AudioMgr } from '#cfw/AudioMgr';
import type { BaseNode } from '#cfw/BaseNode';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { i18nLabel } from '#cfw/i18nLabel';
import { i18nMgr } from '#cfw/i18nMgr';
import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { Button, Label, type Node, part, Sprite, Toggle } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  EventPlayerDataId,
  eEventPlayerData,
  eGameGlobalEvnet,
  GameGlobalEventId,
} from '#game/definitions/eventIds';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { windows } from '#game/interface/windows';
import { buildSettings } from '#globals/buildSettings';
import { GlobalMgr } from '#globals/GlobalMgr';
import { outlines } from '#kit';
import { PlatCore } from '#platform/PlatCore';
import { showProfileStep } from './profileSteps';
import { UIChangeHeads } from './UIChangeHeads';
import { UIChangeNickName } from './UIChangeNickName';

const headSize = 96;

/** Who the player is, and how the game sounds, speaks and zooms. */
export class UISystemInfo extends BaseTipNode {
  @part() nHeadNode!: Node;
  @part(Button) btn_head!: Button;
  /** Say that head and name can be changed. */
  @part() nHeadFlag!: Node;
  @part() nBtnChangeNM!: Node;
  @part(Button) btn_name!: Button;
  @part(Label) txtName!: Label;
  @part(Label) txtID!: Label;
  @part(Toggle) tog_audio!: Toggle;
  @part(Toggle) tog_audio_effect!: Toggle;
  @part(Toggle) tog_scale!: Toggle;
  @part() red!: Node;
  @part(Sprite) sprLangCh!: Sprite;
  @part(Sprite) sprLangTw!: Sprite;
  @part(Sprite) sprLangEn!: Sprite;
  @part(i18nLabel) txtVersion!: i18nLabel;
  @part(Label) txtChannel!: Label;
  @part() nLayoutLink!: Node;

  /**
   * The picture made by the last `freshProfile`, handed back to the loader at the next one.
   */
  private head: PbRemoteSprite | undefined;

  /**
   * Finds an inner panel by its class name, so the node in the prefab must be called exactly like
   * the class. A missing one fails here or at the caller, as nothing tests for it.
   */
  private panel<T extends BaseNode>(type: new () => T): T {
    return this.node.child(type.name)!.get(type)!;
  }

  override initialize(): void {
    super.initialize();
    this.txtVersion.setparam = GlobalMgr.localVersion;
    this.txtChannel.text = GlobalMgr.currServerName;
    this.txtID.text = `ID: ${gd.player.userId}`;
    // False only if all three hold: the mainland edition, not the test web platform, and a
    // production environment. A mainland build outside production can therefore still change both.
    const canChange = !CusNative.isMainland() || PlatCore.instance.platform.isTstWeb() || !Env.isPro;
    this.nHeadFlag.active = canChange;
    this.nBtnChangeNM.active = canChange;
    // The panels start inactive in the prefab, so they are set up here, before `openPanel` can
    // call `playShow` on them.
    for (const type of [UIChangeHeads, UIChangeNickName]) this.panel<BaseNode>(type).setupUi();
  }

  override onEnable(): void {
    super.onEnable();
    // The panels don't call back into this window: a new head or name shows here once the player's
    // model reports it.
    this.hearModel(gd.player, EventPlayerDataId, ({ code }) => {
      if (code === eEventPlayerData.ChnageHeadName) this.freshProfile();
    });
    // With one hint gone the tutorial may stand at the next step, say from the head to the name,
    // so the buttons and the arrow are worked out again.
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code === eGameGlobalEvnet.GuideStepUIHide) showProfileStep(this);
    });
    // The marks follow this event and not the tap, so they change only when the language has.
    this.hear(Define.EVENTS.LANGUAGE_TARNS, () => this.freshLanguages());
  }

  override playShow(): void {
    this.tog_audio.checked = AudioMgr.instance.isOpenMusic();
    this.tog_audio_effect.checked = AudioMgr.instance.isOpenEffect();
    this.tog_scale.checked = gd.player.isSwichMapScale();
    this.red.active = gd.syslocal.isSysMapScaleRed();
    this.nLayoutLink.active = !GlobalMgr.isJumpAgree();
    this.freshLanguages();
    this.freshProfile();
    super.playShow();
    showProfileStep(this);
  }

  private freshProfile(): void {
    // Passes in the earlier picture and keeps the result for the next call. There may be none,
    // hence the optional call that sets the size.
    this.head = NodeMgr.instance.loadHeadImage(gd.player.headurl, this.head, this.nHeadNode);
    this.head?.setSize(headSize);
    // A player without a name sees the text that is also the title of the name panel.
    this.txtName.text = gd.player.splitNickName || i18nMgr.getCfgTxt('changename_001');
  }

  // Switches

  clickToggleScale({ checked }: Toggle): void {
    this.audioClick();
    gd.player.setSwichMapScale(checked);
    gd.syslocal.addMapScaleValue();
    // Read again after both calls above, so the dot shows the state that they leave behind.
    this.red.active = gd.syslocal.isSysMapScaleRed();
  }

  clickToggleAudio({ checked }: Toggle): void {
    this.audioClick();
    AudioMgr.instance.switchMusic(checked);
  }

  clickToggleAudioEffect({ checked }: Toggle): void {
    this.audioClick();
    AudioMgr.instance.switchEffect(checked);
  }

  // Languages

  private freshLanguages(): void {
    for (const [sprite, isCurrent] of [
      [this.sprLangCh, i18nMgr.isCh()],
      [this.sprLangTw, i18nMgr.isTw()],
      [this.sprLangEn, i18nMgr.isEn()],
    ] as const) {
      // The plate and the outline of its caption change together: yellow for the current language,
      // green for the others.
      sprite.source = isCurrent ? 'theme/small_yellow' : 'theme/small_green';
      sprite.node.child('caption')!.get(Label)!.outline = isCurrent ? outlines.yellow : outlines.green;
    }
  }

  /**
   * A tap on the language already in use ends here, without a sound or a change. `change` is a
   * function so that it runs only after this test.
   */
  private speak(isCurrent: boolean, change: () => void): void {
    if (isCurrent) return;
    this.audioClick();
    change();
  }

  onClickLangCh(): void {
    this.speak(i18nMgr.isCh(), () => i18nMgr.setCh());
  }
  onClickLangTw(): void {
    this.speak(i18nMgr.isTw(), () => i18nMgr.setTw());
  }
  onClickLangEn(): void {
    this.speak(i18nMgr.isEn(), () => i18nMgr.setEn());
  }

  // Head and name

  onClickChangeHeads(): void {
    // Without the pencil the head still takes taps, but nothing opens and no sound is heard.
    if (this.nHeadFlag.active) this.openPanel(UIChangeHeads);
  }

  onClickChangeNickName(): void {
    if (this.nBtnChangeNM.active) this.openPanel(UIChangeNickName);
  }

  private openPanel(type: new () => BaseNode): void {
    this.audioClick();
    this.panel(type).playShow();
  }

  // Documents, and the testers' way out

  onClickRegister(): void {
    this.audioClick();
    CusNative.openWebUrl(buildSettings.agreementUrl);
  }

  onClickPricacy(): void {
    this.audioClick();
    CusNative.openWebUrl(GlobalMgr.versionInfo.http_pricy_weburl ?? '');
  }

  onClickHideSetDebugUI(): void {
    // The label with the server's name is a button in production too, but does nothing there.
    if (!Env.isPro) NodeMgr.instance.transDebugButton();
  }

  override onDisable(): void {
    super.onDisable();
    // A hint that points in here comes again with the next opening.
    NodeMgr.instance.mainMutex.hideUI(windows.UIGuideInfo_Will);
    NodeMgr.instance.firstMutex.destroySystemInfo();
  }
}
