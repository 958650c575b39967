/*
 * Shows where a missing item can be had: store offers at the top and a scrolling list of places
 * below. `setInfo` looks up both for one item id and keeps the offers' row ids in `pay_ids`. A tap
 * on an offer comes back with its slot's index, which `clickBuy` turns into a row id through that
 * same array, so slots and ids must stay in the same order.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import type { eJumpType } from '#game/definitions/eJumpType';
import { GameMacro } from '#game/definitions/GameMacro';
import { moneyPrice } from '#game/interface/moneyPrice';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { SourceRows } from './SourceRows';
import { sourcesOf } from './sources';

/** Heights of the list, below the store's offers and without them. */
const belowOffers = 480;
const alone = 650;

/** Something is missing: where it can be had, and what the store asks for it. */
export class UINeedRes extends BaseTipNode {
  @part() node_good_view!: Node;
  @part() node_item!: Node;
  @part() node_empty!: Node;
  @part() node_pay_view!: Node;
  @parts() node_pay_items!: Node[];

  pay_ids: number[] = [];
  private readonly rows = new SourceRows(this, () => this.node_item);

  override setInfo(itemId: number): void {
    const sells = gd.activity.showActivity(eActivityType.STORE);
    this.pay_ids = sells ? gd.store.getPayByType(itemId) : [];
    this.node_pay_view.active = this.pay_ids.length > 0;
    this.node_good_view.height = this.pay_ids.length > 0 ? belowOffers : alone;
    // Goes through the slots and not the ids: with two ids the third slot gets `undefined` and is
    // hidden, and ids beyond the last slot are not drawn.
    for (const [index, offer] of this.node_pay_items.entries()) this.drawOffer(offer, this.pay_ids[index]);
    const sources = sourcesOf(itemId);
    this.node_empty.active = sources.length === 0;
    this.rows.fill(sources);
  }

  private drawOffer(offer: Node, rowId: number | undefined): void {
    const row = rowId ? gd.config.store[rowId] : undefined;
    offer.active = !!row;
    if (!row) return;
    offer.child('img_icon')!.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(row.icon));
    offer.child('lab_value')!.get(Label)!.text = String(row.count);
    offer.find('btn_buy/lab_price')!.get(Label)!.text = moneyPrice(row.id);
  }

  clickGo(_touch: unknown, target: string): void {
    this.audioClick();
    NodeMgr.instance.firstMutex.hideMutextNode();
    NodeMgr.instance.secondMutex.hideMutextNode();
    // The target arrives as text because `SourceRows` registers it with `String(go)`, so it has to
    // become a number again.
    Navigation.inst.JumpTo(Number(target) as eJumpType);
  }

  clickBuy(_touch: unknown, index: string): void {
    this.audioClick();
    gd.fee.startPurchasePay(this.pay_ids[Number(index)]!);
  }
}
