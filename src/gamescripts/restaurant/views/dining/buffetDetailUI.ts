/*
 * Fills a fixed set of places with the dishes of one order, ticking the cooked ones. DishUI makes
 * the list visible and passes in the order; the content is read at that moment and doesn't follow
 * later changes. Closing goes back through an event with the order's hid, so that the dish can
 * hide the list and restore its button.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { BaseMapNode } from '#game/maps/BaseMapNode';
import type { Order } from '#game/restaurant/orders/Order';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';

/** A dish of an order, with a tick once it is cooked, or an empty place. */
export class buffetDetailDishUI extends BaseMapNode {
  @part(PbResSprite) showPlant!: PbResSprite;
  @part() compelteIcon!: Node;
  @part() circle!: Node;

  freshDisplayBySubOrder({ menuId, isCooked }: SubOrder): void {
    this.display(true, isCooked);
    AtlasMgr.instance.setDishIcon(this.showPlant, menuId);
  }

  showEmpty(): void {
    this.display(false, false);
  }

  /**
   * The circle marks an empty place, so it is on exactly when the icon is off.
   */
  private display(hasDish: boolean, isDone: boolean): void {
    this.showPlant.node.active = hasDish;
    this.compelteIcon.active = isDone;
    this.circle.active = !hasDish;
  }
}

/** Lists the dishes of an order. */
export class buffetDetailUI extends BaseMapNode {
  @parts(buffetDetailDishUI) buffetDishs!: buffetDetailDishUI[];

  @part(UICusTouch) closeBtn!: UICusTouch;

  private orderHid = '';

  override initialize(): void {
    super.initialize();
    this.closeBtn.endListener = () => this.onClickCloseDetail();
  }

  freshDisplayByOrder({ hid, subOrders }: Order): void {
    this.orderHid = hid;
    // Goes by the places, not by the dishes: with three dishes, the fourth place and those after
    // it are shown empty, which also clears what an earlier order left there.
    this.buffetDishs.forEach((place, index) => {
      const dish = gd.room.orders.getSubOrderByHid(subOrders[index] ?? '');
      if (dish) place.freshDisplayBySubOrder(dish);
      else place.showEmpty();
    });
  }

  onClickCloseDetail(): void {
    this.emitCenterEvent(eEventMap.closeBuffetDetail, this.orderHid);
  }
}
