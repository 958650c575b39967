/*
 * Shows the mails that gd.mail holds. On opening it draws them at once if they are there;
 * otherwise it asks the server and leaves the drawing to the FreshEmail event, which also redraws
 * the box later.
 */
import { CTableView } from '#cfw/CTableView';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** The mailbox, in the server's order. */
export class UIMail extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() node_empty!: Node;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshEmail && this._updataMail());
  }

  override setInfo(): void {
    if (gd.mail.m_mailData) this._updataMail();
    else gd.mail.sendGetMail();
  }

  private _updataMail(): void {
    // setInfo tests m_mailData before it comes here, the event handler does not: the data must be
    // in place before FreshEmail is sent.
    const { mails } = gd.mail.m_mailData!;
    this.tableView.setCellData(mails);
    this.node_empty.active = mails.length === 0;
  }
}
