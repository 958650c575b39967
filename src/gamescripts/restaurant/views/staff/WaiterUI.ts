/*
 * Shows a waiter and keeps the carried dish in the hands. State events decide through freshDisplay
 * whether there is a dish and which one, and placeDish fits it to the skeleton. Placing is
 * repeated whenever the skeleton, the pose or the direction may have changed, because the hands
 * move with them.
 */
import { part } from '#engine';
import { eEventMap } from '#game/definitions/eEventMap';
import { forwardEnum, roleActState, waiterRoleState } from '#game/definitions/farmDefine';
import type { WaiterRole } from '#game/restaurant/roles/WaiterRole';
import { MenuProBarUI } from '#game/restaurant/views/pickups/MenuProBarUI';
import { StaffRoleUI } from './StaffRoleUI';

/** A waiter, with the dish in the hands on the way to the guests. */
export class WaiterUI extends StaffRoleUI {
  @part(MenuProBarUI) dish!: MenuProBarUI;

  declare role: WaiterRole | undefined;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.waiterStateFresh, (hid) => this.onStateFresh(hid));
    this.hear(eEventMap.waiterRestFresh, (hid) => {
      if (hid === this.role?.hid) this.standStill();
    });
  }

  private standStill(): void {
    this.setForward(forwardEnum.forward);
    this.freshAniByForward(roleActState.idle);
  }

  protected override freshDisplay(): void {
    const { state, sendingOrder } = this.role!;
    const menuId = state === waiterRoleState.goGiveFood ? sendingOrder?.menuId : undefined;
    // Must come before placeDish, which does nothing for an inactive dish. The comparison with
    // undefined lets a menu id of 0 count as a dish.
    this.dish.node.active = this.isWorking && menuId !== undefined;
    if (menuId === undefined) return;
    this.dish.freshDisplayByMenuId(menuId);
    this.placeDish();
  }

  override freshAniByForward(state: roleActState): void {
    super.freshAniByForward(state);
    this.placeDish();
  }

  protected override onSkeleton(): void {
    this.placeDish();
  }

  /** Into the hands: before the waiter, or behind the back that one sees. */
  private placeDish(): void {
    const { node } = this.dish;
    if (!node.active) return;
    // The skeleton has one hand point for the front view and one for the back.
    const hand = this.aniRole?.getSpAni()?.worldPoint(this.isFromFront ? 'f_cai' : 'b_cai');
    const body = node.parent!;
    if (hand) node.position = body.toLocal(hand);
    // Children are drawn in order, so index 0 puts the dish behind the body and the last index, 3
    // of 4 children, puts it in front.
    node.index = this.forward === forwardEnum.behind ? 0 : body.children.length - 1;
  }

  protected override hideSigns(): void {
    this.dish.node.active = false;
  }
}
