import { Label, prop } from '#engine';
import { BaseNode } from './BaseNode';
import { Functions } from './Functions';
import { i18nMgr } from './i18nMgr';

/** Shows the text of a key in the player's language on the label beside it. */
export class i18nLabel extends BaseNode {
  @prop key = '';
  /** What takes the places "#0", "#1" … of the text, joined by commas. */
  @prop param = '';
  /** How much larger the text is in English; 0 for the game's usual difference. */
  @prop enSizeOffset = 0;
  /** What is shown without a key. */
  @prop m_content = '';
  /** The label's own font size, known from the first text on. */
  @prop m_fontSize = 0;

  get label(): Label | null {
    return this.node.get(Label);
  }

  set setkey(key: string) {
    if (key === this.key) return;
    this.key = key;
    this.fresh();
  }

  set setparam(param: string) {
    if (param === this.param) return;
    this.param = param;
    this.fresh();
  }

  override onLoad(): void {
    super.onLoad();
    i18nMgr.addLabel(this);
    this.fresh();
  }

  /** Shows a text that is in the player's language already; a key goes before it. */
  setString(text: string): void {
    this.m_content = text;
    this.fresh();
  }

  fresh(): void {
    const params = Functions.isNull(this.param) ? [] : this.param.split(',');
    this.setString_noKey(this.key ? i18nMgr.getTxt(this.key, params) : this.m_content);
  }

  /** Shows a text until the next `fresh`: a change of key, parameters or language, or the label's first appearance. */
  setString_noKey(text: string): void {
    if (this.label) this.label.text = text;
    this.freshSize();
  }

  freshSize(): void {
    const { label } = this;
    if (!label) return;
    this.m_fontSize ||= label.size;
    const larger = i18nMgr.isEn() ? this.enSizeOffset || i18nMgr.en_txt_size : 0;
    label.size = this.m_fontSize + larger;
  }

  override onDestroy(): void {
    i18nMgr.removeLabel(this.uuid);
    super.onDestroy();
  }
}
