/*
 * Draws the list of orders under three tabs. A tap on a tab and a change of the orders both end in
 * freshUI, which takes the states and the selection of the chosen page, drops orders without a
 * menu and refills the strip. The events themselves draw nothing: they raise a flag that update
 * reads.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { Strip } from '#kit';
import { PbOrderItem } from './PbOrderItem';
import { pages, waiting } from './pages';

/** What the guests of the running restaurant have ordered. */
export class UIOrder extends BaseTipNode {
  @part() btn_tab!: Node;
  @part() node_order!: Node;
  @part() node_none!: Node;

  private readonly tabs = new Tabs(this, () => this.btn_tab, 'clickType');
  private readonly items = new Strip(() => this.node_order);
  /**
   * Handed to the cells on each fill, so what it holds outlives a redraw; setInfo empties it.
   */
  private readonly unfolded = new Set<string>();
  /** Orders have changed since they were drawn. */
  private isStale = false;

  override onEnable(): void {
    super.onEnable();
    const outdate = (): void => {
      this.isStale = true;
    };
    this.hear(eEventMap.OrderStateUpdate2UI, outdate);
    this.hear(eEventMap.playerCancelOrder, outdate);
  }

  override setInfo(): void {
    this.tabs.fill(pages.map(({ caption }, key) => ({ key, text: i18nMgr.getCfgTxt(caption) })));
    this.unfolded.clear();
    this.selectType(waiting);
  }

  clickType(_touch: unknown, page: string): void {
    this.audioClick();
    // The page arrives as text: '0' becomes 0 before it is compared. A tap on the chosen tab draws
    // nothing anew.
    if (Number(page) !== this.tabs.chosen) this.selectType(Number(page));
  }

  private selectType(page: number): void {
    this.tabs.choose(page);
    this.freshUI();
  }

  /** In a rush hour much changes within a frame: all of it is drawn at once. */
  override update(seconds: number): void {
    super.update(seconds);
    // Without a chosen tab freshUI would find no page; the flag then stays up until there is one.
    if (this.isStale && this.tabs.chosen !== undefined) this.freshUI();
  }

  private freshUI(): void {
    this.isStale = false;
    const { states, select } = pages[this.tabs.chosen!]!;
    // Guests of the buffet order nothing.
    const orders = select(gd.room.orders.getOrderByStats(states)).filter(({ menuId }) => menuId);
    this.node_none.active = orders.length === 0;
    this.items.fill(orders, (cell, order) => cell.get(PbOrderItem)!.setItem(order, this.unfolded));
  }
}
