/*
 * Asks the player to confirm one store row: setInfo draws its icon, count and price, clickSure
 * sends the purchase, and the news of the result closes the popup. The OpenRequest ties these
 * steps together. The click begins it, and the answer or the closing of the popup ends it.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { OpenRequest } from '#game/data/OpenRequest';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Asks once more before diamonds are spent. */
export class UIStoreSure extends BaseTipNode {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_count!: Label;
  @part(Label) lab_price!: Label;

  private id = 0;
  private readonly purchase = new OpenRequest();

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // News that comes while no purchase of this popup is open is not its answer and is passed
      // over.
      if (news.code === eEventMapBag.FreshStoreRes && this.purchase.isOpen) this.answered(!!news.data);
    });
    // It may have gone through. Whoever looks at the purse can decide anew.
    this.hear('NetLoginSuccess', () => this.purchase.isLost && this.hide());
  }

  /** Nobody hears the answer any more, and the next purchase needn't wait for it. */
  override onDisable(): void {
    super.onDisable();
    this.purchase.answered();
  }

  private get row() {
    return gd.config.store[this.id]!;
  }

  override setInfo(id: number): void {
    this.id = id;
    const { icon, count, price } = this.row;
    this.img_icon.freshRes(GameMacro.resIconUrl(icon));
    this.lab_count.text = String(count);
    this.lab_price.text = String(price);
  }

  clickSure(): void {
    this.audioClick();
    // Having exactly the price is enough: 200 diamonds pay for a row that costs 200.
    if (gd.player.diamond >= this.row.price) {
      // Handed over as a function, so that a second tap before the answer needn't send again.
      this.purchase.begin(() => gd.store.sendBuy(this.id));
      return;
    }
    PublicTool.showStoreTips('storeui_001');
    NodeMgr.instance.secondMutex.showNeedRes(eCurrencyId.Diamond);
  }

  private answered(isBought: boolean): void {
    // Ended first, so that further news fails the isOpen check and isn't reported twice.
    this.purchase.answered();
    const { storeID, price } = this.row;
    gd.trackEvent.store(isBought ? 2 : 3, storeID, 1, price);
    this.hide();
  }
}
