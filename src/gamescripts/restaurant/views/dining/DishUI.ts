/*
 * Shows the icon of one dish, either for a whole order at the pass or for a bare menu id before a
 * guest. Only the pass version has the button and the list for set meals, so both parts are
 * optional. orderHid ties the view to its order: FoodTableUI reads it to see which places are
 * taken, and the closing event is matched against it. The button and the open list take turns, one
 * hiding as the other appears.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import type { Order } from '#game/restaurant/orders/Order';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';
import { buffetDetailUI } from './buffetDetailUI';

/** One dish on the map. At the pass a set meal can be looked into. */
export class DishUI extends BaseMapItem {
  @part(PbResSprite) showPlant!: PbResSprite;
  @part(UICusTouch, { optional: true }) buffetMoreBtn?: UICusTouch;
  @part(buffetDetailUI, { optional: true }) buffetDetail?: buffetDetailUI;

  /** Of the order that it shows. */
  orderHid: string | undefined;

  override initialize(): void {
    super.initialize();
    if (!this.buffetMoreBtn || !this.buffetDetail) return;
    this.buffetDetail.setupUi();
    this.buffetMoreBtn.endListener = () => this.onClickBuffetDetail();
  }

  override onEnable(): void {
    super.onEnable();
    if (this.buffetDetail) this.hear(eEventMap.closeBuffetDetail, (hid) => this.closeDetail(hid));
  }

  freshDisplayByOrder(order: Order): void {
    this.orderHid = order.hid;
    this.node.active = true;
    this.freshDisplayByMenuId(order.menuId!);
    // Has to come after freshDisplayByMenuId, which hides the button for any dish.
    this.showBuffetMoreBtn(order.isSetMeal);
  }

  freshDisplayBySubOrder({ menuId }: SubOrder): void {
    this.freshDisplayByMenuId(menuId);
  }

  freshDisplayByMenuId(menuId: number): void {
    this.showBuffetMoreBtn(false);
    AtlasMgr.instance.setDishIcon(this.showPlant, menuId);
  }

  showBuffetMoreBtn(show: boolean): void {
    if (this.buffetMoreBtn) this.buffetMoreBtn.node.active = show;
  }

  /** The dish is gone. */
  onTakeAway(): void {
    this.node.active = false;
    this.hideDetail();
    // Frees the place: FoodTableUI gives a waiting order only to a dish without an orderHid.
    this.orderHid = undefined;
  }

  // What a set meal consists of

  onClickBuffetDetail(): void {
    const order = gd.room.orders.getOrderByHid(this.orderHid ?? '');
    if (!order || !this.buffetDetail) return;
    // Before the dishes beside it.
    this.node.index = this.node.parent!.children.length - 1;
    this.buffetDetail.node.active = true;
    this.showBuffetMoreBtn(false);
    this.buffetDetail.freshDisplayByOrder(order);
  }

  private closeDetail(orderHid: string): void {
    // The event reaches the other dishes at the pass too, so each checks that its own order is
    // meant. A list that is already hidden must not bring the button back.
    if (orderHid !== this.orderHid || !this.buffetDetail?.node.active) return;
    this.hideDetail();
    this.showBuffetMoreBtn(true);
  }

  private hideDetail(): void {
    if (this.buffetDetail) this.buffetDetail.node.active = false;
  }
}
