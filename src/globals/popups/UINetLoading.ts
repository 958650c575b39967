/*
 * Shows how the connection stands by a text, a picture and a ring that turns only while
 * reconnecting. setState drops what the state before had planned and takes the new look from one
 * table. For success and failure it also plans the hiding, after which a failure is passed on to
 * faildListener.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, Sprite } from '#engine';
import { GlobalMgr } from '#globals/GlobalMgr';

export enum NetLoadingState {
  Reconnecting = 0,
  Success = 1,
  Faild = 2,
}

const looks = {
  [NetLoadingState.Reconnecting]: { text: 'DisconnectReconnect001', picture: 'icon_wangluobodong' },
  [NetLoadingState.Success]: { text: 'DisconnectReconnect002', picture: 'icon_wangluobodong1' },
  [NetLoadingState.Faild]: { text: 'DisconnectReconnect003', picture: 'icon_wangluobodong2' },
};

/** Seconds for which an outcome is shown. */
const outcomeShow = 3;

/** Tells how it stands with the connection to the game server. */
export class UINetLoading extends BaseNode {
  @part() nGray!: Node;
  @part(Sprite) sprFlag!: Sprite;
  @part(Label) txtdes!: Label;
  @part() nFaild!: Node;
  /** The turning ring. */
  @part() circle!: Node;
  m_state = NetLoadingState.Reconnecting;
  /** Hears when a failure has been shown. */
  faildListener: (() => void) | undefined;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
  }

  override onEnable(): void {
    super.onEnable();
    this.nFaild.active = false;
  }

  override onDisable(): void {
    super.onDisable();
    this.cancelAll();
  }

  setState(state: NetLoadingState): void {
    this.m_state = state;
    // A plan left from an earlier outcome would hit the newer state: Faild and then Reconnecting
    // within 3 seconds would hide the box and call the listener.
    this.cancelAll();
    const { text, picture } = looks[state];
    this.txtdes.text = i18nMgr.getCfgTxt(text);
    this.sprFlag.picture = this.getSpriteFrame(picture);
    this.nGray.active = state !== NetLoadingState.Success;
    this.circle.active = state === NetLoadingState.Reconnecting;
    if (state === NetLoadingState.Reconnecting) return;
    if (state === NetLoadingState.Success) GlobalMgr.hideMsgBox();
    this.after(outcomeShow, () => {
      // Even if hiding disables the box at once and so runs cancelAll, this callback is already
      // under way and still reaches the listener.
      this.playHide();
      if (state === NetLoadingState.Faild) this.faildListener?.();
    });
  }
}
