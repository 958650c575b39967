import { MutexNode, type ShowOptions } from '#cfw/MutexNode';
import type { WindowRecord } from '#cfw/windowRecord';
import type { BaseTipNode } from '#game/interface/popups/BaseTipNode';

type InfoOf<T extends BaseTipNode> = Parameters<T['setInfo']>;

/** A layer of popups, of which one is open at a time. */
export abstract class PopupLayer extends MutexNode {
  /** Opens a window that gets its data when it has appeared. */
  protected open<T extends BaseTipNode>(type: WindowRecord<T>, ...info: InfoOf<T>): void {
    this.openWindow({ type, laterShowFunc: (window) => window.setInfo(...info) });
  }

  /** Opens a window that knows what it is about before it appears. */
  protected openFilled<T extends BaseTipNode>(type: WindowRecord<T>, ...info: InfoOf<T>): void {
    this.openWindow({ type, afterShowFunc: (window) => window.setInfo(...info) });
  }

  protected openWindow<T extends BaseTipNode>(options: ShowOptions<T>): void {
    this.m_waitMuteList = this.m_waitMuteList.filter(({ classType }) => classType !== options.type);
    this.showUI({ mutex: true, uiLayer: true, ...options });
  }

  protected close(type: WindowRecord): void {
    this.hideUI(type, true);
  }

  /** What the game opens by itself doesn't come again while it is open or waits. */
  override pushMutexNode(type: WindowRecord, data?: unknown): void {
    const isWaiting = this.m_waitMuteList.some(({ classType }) => classType === type);
    if (!isWaiting && this.currUIName !== type.uiName) super.pushMutexNode(type, data);
  }
}
