import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, orderStateType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import type { Order } from '#game/restaurant/orders/Order';
import { GuestTableUI } from './GuestTableUI';

const { eating, waitOnTable } = orderStateType;

/** A table where groups eat. */
export class TableUI extends GuestTableUI {
  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.foodOnTable, ({ table }) => this.freshIfHere(table));
    this.hear(eEventMap.hideOnTable, ({ table }) => this.freshIfHere(table));
    // A group that has lost its patience leaves its food.
    this.hear(eEventMap.takeOrderAway, (hid) =>
      this.freshIfHere(gd.room.orders.getOrderByHid(hid)?.tablePid),
    );
  }

  /** Those whose food is on the table. */
  protected get served(): Order[] {
    const { pid } = this.cave;
    return gd.room.orders.getOrderByStats([eating, waitOnTable]).filter(({ tablePid }) => tablePid === pid);
  }

  /** The first guest of a group has its first dish. */
  protected menuAt(seat: number): number | undefined {
    const seatHid = MapTool.getDefaultRoleHid(this.cave.pid, seat);
    const order = this.served.find(({ guestTableIds }) => guestTableIds.includes(seatHid));
    const dish = order?.subOrders[order.guestTableIds.indexOf(seatHid)];
    return gd.room.orders.getSubOrderByHid(dish ?? '')?.menuId;
  }
}

/** A table whose guests share a simmering pot. */
export class HotPotTableUI extends TableUI {
  /** Where the pot stands. */
  @part() guodiNode!: Node;
  /** What is cooked in it. */
  @part() showFoodNode!: Node;

  private pot: PbAnimateRole | undefined;

  override freshActive(): void {
    super.freshActive();
    if (!this.cave.checkCanUse()) return;
    this.pot ??= animateOn(this.guodiNode);
    this.pot.setSpinePath(GameMacro.resSpineUrl(`${this.picture}_guodi`), AniPlayName.mapEftAniName);
  }

  protected override freshDishShow(): void {
    this.showFoodNode.active = this.served.length > 0;
  }
}
