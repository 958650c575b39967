import { Label, type Node, part } from '#engine';
import { BaseNode } from './BaseNode';
import { i18nMgr } from './i18nMgr';

/** What a message box says and does. Whatever is left out has a default. */
export interface MsgBoxInfo {
  title?: string;
  content?: string;
  bShowSure?: boolean;
  bShowCancel?: boolean;
  bShowClose?: boolean;
  lblSureTitle?: string;
  lblCancelTitle?: string;
  sureCallback?: () => void;
  cancelCallback?: () => void;
  /** Without it, closing the box cancels. */
  closeCallback?: () => void;
}

/** One of the usual words; in Chinese as long as no texts are there. */
const usual = (key: string, chinese: string): string => i18nMgr.getCfgTxt(key) || chinese;

/** A box with a message that the player has to answer. */
export class UIMsgBox extends BaseNode {
  @part(Label, { optional: true }) lblTitle?: Label;
  @part(Label) lblContent!: Label;
  @part() btnSure!: Node;
  @part(Label) lblSureTitle!: Label;
  @part() btnCancel!: Node;
  @part(Label) lblCancelTitle!: Label;
  @part() btnClose!: Node;

  _cfg: MsgBoxInfo = {};

  override initialize(): void {
    super.initialize();
    this.addBlockInputEvents();
    this.resetWidget();
    this.registFileButtonClick('UIMsgBox', this.btnSure, 'onSure');
    this.registFileButtonClick('UIMsgBox', this.btnCancel, 'onCancel');
    this.registFileButtonClick('UIMsgBox', this.btnClose, 'onClose');
  }

  freshInfo(info: MsgBoxInfo): void {
    // A record of its own for each message, even if the caller uses one twice.
    this._cfg = { ...info };
    if (this.lblTitle) this.lblTitle.text = info.title || usual('drawui_001', '提示');
    this.lblContent.text = info.content ?? '';
    this.lblSureTitle.text = info.lblSureTitle || usual('drawui_004', '确定');
    this.lblCancelTitle.text = info.lblCancelTitle || usual('drawui_005', '取消');
    this.btnSure.active = info.bShowSure ?? true;
    this.btnCancel.active = info.bShowCancel ?? false;
    this.btnClose.active = info.bShowClose ?? true;
  }

  override playShow(): void {
    super.playShow();
    this._tipNodeScaleToMax();
  }

  onSure(): void {
    this.answer(this._cfg.sureCallback);
  }

  onCancel(): void {
    this.answer(this._cfg.cancelCallback);
  }

  onClose(): void {
    this.answer(this._cfg.closeCallback ?? this._cfg.cancelCallback);
  }

  /** The box goes afterwards, unless the callback has filled it with another message. */
  private answer(callback: (() => void) | undefined): void {
    const answered = this._cfg;
    callback?.();
    if (this._cfg === answered) this.hide();
  }
}
