import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { EditBox, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { OpenRequest } from '#game/data/OpenRequest';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import type { Good } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { GlobalMgr } from '#globals/GlobalMgr';

/** Why the server refuses a code, by `result`. */
const errorStr: Readonly<Record<number, string>> = {
  1: 'giftcodeui_008',
  2: 'giftcodeui_008',
  3: 'giftcodeui_011',
  4: 'giftcodeui_012',
  5: 'giftcodeui_013',
};

/** Seconds for which a refusal, or the word that something was copied, is shown. */
const noteTime = 1;

/** Unwraps the codes that are handed out outside the game, and says where players meet. */
export class UIExchangeCode extends BaseTipNode {
  @part(EditBox) edit_id!: EditBox;
  @part() node_group!: Node;
  @part(Label) lab_qq!: Label;
  @part() node_copy!: Node;
  @part() node_Error!: Node;
  @part(Label) lab_Error!: Label;

  private readonly request = new OpenRequest();

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.ResExchangeCode) this.showAnswer(news);
    });
  }

  /** Nobody hears the answer any more, and the next code needn't wait for it. */
  override onDisable(): void {
    super.onDisable();
    this.request.answered();
  }

  override setInfo(): void {
    const group = GlobalMgr.infomation();
    this.node_group.active = group !== '';
    this.lab_qq.text = group;
    this.node_copy.active = false;
    this.node_Error.active = false;
  }

  ClickSure(): void {
    this.audioClick();
    this.request.begin(() => {
      gd.bag.sendExchangeCode(this.edit_id.text);
      this.edit_id.text = '';
    });
  }

  private showAnswer({ res, goods }: { res: number; goods: readonly Good[] | null }): void {
    this.request.answered();
    if (goods) {
      NodeMgr.instance.secondMutex.showRewardView({ title: i18nMgr.getCfgTxt('giftcodeui_002'), goods });
      return;
    }
    this.lab_Error.text = i18nMgr.getCfgTxt(errorStr[res] ?? '');
    this.note(this.node_Error, this.hideError);
  }

  ClickCopy(): void {
    this.audioClick();
    Functions.webCopyString(GlobalMgr.infomation());
    this.note(this.node_copy, this.hideCopied);
  }

  private readonly hideError = (): void => {
    this.node_Error.active = false;
  };
  private readonly hideCopied = (): void => {
    this.node_copy.active = false;
  };

  /** Shows it for a moment, counted from the last time. */
  private note(node: Node, hide: () => void): void {
    node.active = true;
    this.cancel(hide);
    this.after(noteTime, hide);
  }
}
