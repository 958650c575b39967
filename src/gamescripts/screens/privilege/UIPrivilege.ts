/*
 * Switches between the week's gifts and the ranking, one of them shown at a time. setInfo fills
 * the tabs and opens on the gifts, a later tap comes in through onClickShow, and both end in
 * showPart, which marks the tab and swaps the parts.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { type Node, part } from '#engine';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { PbPrivilegePart } from './PbPrivilegePart';
import { UIPrivilegeRnak } from './UIPrivilegeRnak';

const [gifts, ranks] = [0, 1];

/** What the week's videos bring, and who has watched the most. */
export class UIPrivilege extends BaseTipNode {
  @part() btn_tab!: Node;
  @part(PbPrivilegePart) pb_privilege!: PbPrivilegePart;
  @part(UIPrivilegeRnak) pb_rank!: UIPrivilegeRnak;

  private readonly tabs = new Tabs(this, () => this.btn_tab, 'onClickShow');

  override initialize(): void {
    super.initialize();
    this.pb_privilege.setupUi();
    this.pb_rank.setupUi();
  }

  override setInfo(): void {
    this.tabs.fill([
      { key: gifts, text: i18nMgr.getCfgTxt('bar_privileges') },
      { key: ranks, text: i18nMgr.getCfgTxt('privilegeui_015') },
    ]);
    this.showPart(gifts);
  }

  onClickShow(_touch: unknown, tab: string): void {
    this.audioClick();
    this.showPart(Number(tab));
  }

  /**
   * The part is filled last, after it is shown, and again at each choice of its tab, so choosing
   * the ranks sends a new request. Any key other than 0 leads to the ranks.
   */
  private showPart(tab: number): void {
    this.tabs.choose(tab);
    const [shown, other] =
      tab === gifts ? [this.pb_privilege, this.pb_rank] : [this.pb_rank, this.pb_privilege];
    other.playHide();
    shown.playShow();
    shown.setInfo();
  }
}
