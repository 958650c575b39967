import { BaseNode } from '#cfw/BaseNode';
import { type Node, part, prop } from '#engine';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Seconds in which the tap that opened a popup can't close it. */
const deafTime = 0.3;

/** The base of popups: a backdrop, a close button, and a word when it closes. */
export class BaseTipNode extends BaseNode {
  /** Tells that it closed, so that waiting popups can come. */
  @prop closeEmit = true;
  /** The close button, wherever the window's frame has it. */
  @part({ optional: true }) icon_gb?: Node;

  /** A tap beside the window closes it. */
  protected readonly closesOutside: boolean = true;

  private m_delayBlank = false;

  override onEnable(): void {
    super.onEnable();
    this.m_delayBlank = false;
    this.after(deafTime, this.listen);
  }

  private readonly listen = (): void => {
    this.m_delayBlank = true;
  };

  override onDisable(): void {
    super.onDisable();
    const { TipMutexClose: code } = eGameGlobalEvnet;
    if (this.closeEmit) this.emitCenterEvent(GameGlobalEventId, { code, uiName: this.name });
  }

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
    this.registButtonClick(this.icon_gb, 'clickBlank');
    if (this.closesOutside) this.setSplashClick('clickBlank');
  }

  /** It is open long enough for a tap to be meant for it. */
  protected get isListening(): boolean {
    return this.m_delayBlank;
  }

  clickBlank(): void {
    if (!this.isListening) return;
    this.audioClick();
    this.hide();
  }

  audioClick(): void {
    GameAudioMgr.playClick();
  }

  scaleTipMaxAct(then?: () => void): void {
    this._tipNodeScaleToMax(then);
  }

  override playShow(): void {
    super.playShow();
    this.scaleTipMaxAct();
  }

  /** Takes what the window is about. */
  setInfo(_data?: any): void {}
}
