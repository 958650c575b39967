/*
 * Shows the price, the goods and the count left of one activity's pack, and starts its purchase. A
 * tap draws nothing by itself: clickBuy starts the payment, and later FreshActivity news makes
 * freshViewInfo read the state again. The other two events are heard for all activities but acted
 * on for this pack alone.
 */
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { eEventMap } from '#game/definitions/eEventMap';
import { moneyPrice } from '#game/interface/moneyPrice';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { RewardItemUI } from '#game/interface/popups/rewards/RewardItemUI';
import { Strip } from '#kit';
import { packGoods } from './packGoods';

const pack = eActivityType.BIG_GIFT_PACK;

/** The head chef's pack, which everybody can buy once. */
export class BigPackUI extends BaseTipNode {
  @part(Label) lblLeftCount!: Label;
  @part(Label) lblPayMoney!: Label;
  @part() itemPrefab!: Node;

  private readonly itemNodes = new Strip(() => this.itemPrefab);

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshActivity && this.freshViewInfo());
    this.hear(eEventMap.CloseActivityMulUI, (activity) => activity === pack && this.clickBlank());
    this.hear(eEventMap.StorePayFresh, (paid) => {
      // Payments for other packs leave here unmarked; this pack's is marked as shown before its
      // rewards are.
      if (paid.mail_id !== pack) return;
      paid.isShown = true;
      NodeMgr.instance.firstMutex.showMulRewards({ goods: paid.good, activity: pack });
    });
  }

  override setInfo(): void {
    this.freshViewInfo();
  }

  /**
   * A pack missing from the activity list counts as not bought, so the count then reads 1.
   */
  private get isBought(): boolean {
    return !!gd.activity.m_activityList[pack]?.complete;
  }

  private freshViewInfo(): void {
    this.lblPayMoney.text = moneyPrice(pack);
    this.lblLeftCount.text = this.isBought ? '0' : '1';
    this.itemNodes.fill(packGoods(pack), (cell, good) => cell.get(RewardItemUI)!.setItem(good));
  }

  clickBuy(): void {
    this.audioClick();
    // Once the pack is bought a tap still sounds, but starts no second payment.
    if (!this.isBought) gd.fee.startPurchasePay(pack);
  }
}
