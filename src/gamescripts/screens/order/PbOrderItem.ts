/*
 * Shows one order as a row and keeps it up to date at little cost. setItem builds a key from what
 * decides the row's look and redraws only when it differs from the last one; scheduleUpdate then
 * moves just the two fills, for patience and for cooking. The set of unfolded orders belongs to
 * the caller and is changed here on a tap, so a meal stays open when its row is handed another
 * order and back.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbResSprite } from '#cfw/PbResSprite';
import { type Node, type Picture, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { orderOverState, orderStateType } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import type { Order } from '#game/restaurant/orders/Order';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import { elapsedShare } from '#game/restaurant/views/staff/elapsedShare';
import { IngredientRow } from '#game/screens/shared/IngredientRow';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { Strip } from '#kit';
import { cookingLeft } from './cookingLeft';
import { PbSubOrderItem } from './PbSubOrderItem';

const { wait, cookingStop, cooking, cancel, delete: ended } = orderStateType;

/** Heights of a single dish and of a folded set meal. */
export const singleHeight = 140;
export const moreHeight = 190;

/** What a group has ordered, and how far it is. A set meal unfolds into its dishes. */
export class PbOrderItem extends BaseNode {
  @part() node_angry!: Node;
  @part(Sprite) img_progress!: Sprite;
  @part() node_progress!: Node;
  @part(PbResSprite) img_icon_menu!: PbResSprite;
  @part(PbResSprite) img_icon_guest!: PbResSprite;
  @part() img_success!: Node;
  @part() img_fail!: Node;
  @part() node_doing!: Node;
  @part() node_show!: Node;
  @part() node_list!: Node;
  @part() node_dish!: Node;
  @part(Sprite) img_bg!: Sprite;
  /** Behind a single dish or an unfolded meal, and behind a folded one. */
  @prop bg_types: Picture[] = [];
  @part(IngredientRow) needs!: IngredientRow;
  @part() node_cancle!: Node;
  @part(Sprite) img_mask!: Sprite;

  private order!: Order;
  /** The orders of the list whose dishes are shown, by hid. */
  private unfolded = new Set<string>();
  /** What is to be seen. */
  private drawn = '';
  private readonly dishes = new Strip(() => this.node_dish);

  setItem(order: Order, unfolded: Set<string>): void {
    this.order = order;
    this.unfolded = unfolded;
    const { hid, state, overState } = order;
    // The stock of ingredients is not part of this key. That is why an order that still waits has
    // its amounts drawn again even when the key is unchanged.
    const look = `${hid} ${state} ${overState} ${unfolded.has(hid)}`;
    // In a rush hour the list is drawn again and again, and most orders are as they were.
    if (look !== this.drawn) this.draw();
    else if (this.isWaiting) this.drawNeeds();
    this.drawn = look;
    this.scheduleUpdate();
  }

  private get isWaiting(): boolean {
    return this.order.state === wait || this.order.state === cookingStop;
  }

  private draw(): void {
    const { order } = this;
    const { room, config } = gd;
    // The group's deputy is looked up first, and the order's own id serves when that finds
    // nothing. If no guest has the resulting id, the picture is left as it is.
    const guest = config.guest[room.orders.guestHid2IdHashMap.get(order.deputyRole ?? '') ?? order.id];
    if (guest) this.img_icon_guest.freshRes(itemPicture(guest.id));
    this.img_icon_menu.freshRes(itemPicture(order.menuId!));
    this.drawState();
    this.drawNeeds();
    this.fold();
  }

  /**
   * Once an order no longer waits, its ingredients count as taken, so a need of 3 reads "3/3"
   * whatever the bag holds.
   */
  private drawNeeds(): void {
    const { isSetMeal, subMenus, menuId } = this.order;
    this.needs.show(isSetMeal ? subMenus : [menuId!], !this.isWaiting);
  }

  private drawState(): void {
    const { isWaiting } = this;
    const { state, overState } = this.order;
    const isOver = !isWaiting && state !== cooking;
    // Who once found no table free may be eating by now.
    const isLost = state === ended && overState !== undefined && overState !== orderOverState.success;
    // A cancelled order has always failed. An ended one has failed only if it carries an overState
    // other than success; without an overState it counts as served.
    const hasFailed = state === cancel || isLost;
    this.img_success.active = isOver && !hasFailed;
    this.img_fail.active = isOver && hasFailed;
    this.node_angry.active = isOver && hasFailed;
    this.node_doing.active = state === cooking;
    this.node_progress.active = !isOver;
    this.img_mask.node.active = state === cooking;
    this.node_cancle.active = isWaiting;
  }

  private get dishesOfMeal(): (SubOrder | undefined)[] {
    return this.order.subOrders.map((hid) => gd.room.orders.getSubOrderByHid(hid));
  }

  // Unfolding

  private fold(): void {
    const { isSetMeal, subOrders, hid } = this.order;
    const isOpen = isSetMeal && this.unfolded.has(hid);
    this.node_show.active = isSetMeal;
    this.node_show.child('arrow')!.angle = isOpen ? 180 : 0;
    this.img_bg.picture = this.bg_types[isSetMeal && !isOpen ? 1 : 0]!;
    // Must come before the height is worked out, which adds up the cells that this call has left.
    // A folded meal gets an empty list and so adds nothing.
    this.dishes.fill(isOpen ? subOrders : [], (cell, dish) => cell.get(PbSubOrderItem)!.setItem(dish));
    const dishesHeight = this.dishes.cells.reduce((sum, { height }) => sum + height, 0);
    // An open meal with three dishes of 96 each comes to 190 + 288 = 478.
    this.node.height = isSetMeal ? moreHeight + dishesHeight : singleHeight;
  }

  ClickListSuborder(): void {
    GameAudioMgr.playClick();
    // Set.delete tells whether the order was in the set, so one call both folds an open meal and
    // detects a closed one, which is then added.
    if (!this.unfolded.delete(this.order.hid)) this.unfolded.add(this.order.hid);
    // With the key emptied, the next setItem draws the row in full.
    this.drawn = '';
    this.fold();
  }

  onClickCancel(): void {
    gd.room.leaving.cancelOrderByPlayer(this.order.hid);
  }

  // Each second

  override scheduleUpdate(): void {
    if (this.node_progress.active) this.img_progress.fill = this.patienceGone();
    // When the work left is unknown, the shade keeps its last fill instead of jumping.
    if (this.img_mask.node.active) this.img_mask.fill = this.workLeft() ?? this.img_mask.fill;
  }

  /**
   * Without a guest or a start time the wait counts as used up. If the guest has no current time,
   * the end time stands in for it.
   */
  private patienceGone(): number {
    const guest = gd.room.guests.getRoleByHid(this.order.deputyRole ?? '');
    if (guest?.startWaitTimer === undefined) return 1;
    const { startWaitTimer: start, patientTimer: end = 0, curTimePro = end } = guest;
    return elapsedShare(curTimePro, start, end);
  }

  /**
   * A single dish follows its own cooking, while a set meal moves in steps of whole dishes: with
   * one of four cooked, 0.75 is left.
   */
  private workLeft(): number | undefined {
    const dishes = this.dishesOfMeal;
    if (!this.order.isSetMeal) return cookingLeft(dishes[0]);
    return 1 - dishes.filter((dish) => dish?.isCooked).length / dishes.length;
  }
}
