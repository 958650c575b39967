/*
 * Shows the goods and the price of one pack, with either the button for buying it or the words
 * that it is bought. All drawing is done by refreshUI, which runs when the window is filled and
 * again on FreshActivity news.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { itemPicture } from '#game/interface/itemLook';
import { moneyPrice } from '#game/interface/moneyPrice';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';
import { packGoods } from './packGoods';

const pack = eActivityType.FIRST_RECHARGE_T;

/** The thanks for a first purchase, which everybody can buy once. */
export class UIFirstRecharge extends BaseTipNode {
  @part() node_buy!: Node;
  @part(Label) lab_price!: Label;
  @part() node_bought!: Node;
  @part() pb_item!: Node;

  private readonly items = new Strip(() => this.pb_item);

  override initialize(): void {
    super.initialize();
    this.setSplashClick('hide');
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshActivity && this.refreshUI());
  }

  override setInfo(): void {
    this.refreshUI();
    // Sent after the first drawing, which uses what is already known.
    gd.activity.sendGetFirstReCharge();
  }

  private refreshUI(): void {
    // A pack missing from the list counts as not bought. The button is shown exactly when these
    // words aren't.
    this.node_bought.active = !!gd.activity.m_activityList[pack]?.complete;
    this.node_buy.active = !this.node_bought.active;
    this.lab_price.text = moneyPrice(pack);
    // The children are found by the names that the prefab gives to goods; a name changed on one
    // side only makes this fail.
    this.items.fill(packGoods(pack), (cell, { id, num }) => {
      cell.child('img_icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab_num')!.get(Label)!.text = String(num);
    });
  }

  clickBuy(): void {
    this.audioClick();
    gd.fee.startPurchasePay(pack);
  }
}
