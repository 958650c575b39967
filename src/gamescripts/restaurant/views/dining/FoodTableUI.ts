/*
 * Keeps the places at the pass in step with the orders that are ready to be served, and lets the
 * player send the first one by hand. Order events lead to freshActive, which assigns the places
 * and then shows or hides the send button. The button's state in turn decides whether the tutorial
 * may point at it. The list of ready orders is asked for anew each time; the only thing remembered
 * between refreshes is the orderHid in each dish.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameGlobalEventId } from '#game/definitions/eventIds';
import {
  AniPlayName,
  cameraMoveTargets,
  mapModelType,
  orderStateType,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { toPoint } from '#game/interface/navigation/travel';
import { animateOn, playOnce } from '#game/maps/views/mapFigures';
import type { Order } from '#game/restaurant/orders/Order';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { DishUI } from './DishUI';

const { Line_2 } = GameMacro.GuideTask;
const { L2_Serve } = GameMacro.Guide_Line2;
const served = GameMacro.resSpinePublicUrl('shoudongshangcai_effect_1');

/** The pass between kitchen and hall: what is cooked waits here for a waiter, or for the player. */
export class FoodTableUI extends BaseMapItem {
  @parts(DishUI) dishPoint!: DishUI[];
  @part(UICusTouch) sendFoodBtn!: UICusTouch;
  @part() eftLayer!: Node;

  override initialize(): void {
    super.initialize();
    this.sendFoodBtn.endListener = () => this.onClickQuickSendFood();
    this.sendFoodBtn.node.active = false;
    animateOn(this.sendFoodBtn.node).setSpinePath('spines/ui/send_food', AniPlayName.mapEftAniName);
    for (const dish of this.dishPoint) dish.setupUi();
    this.addSelfInMapShow();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onSubOrderDone, () => this.freshActive());
    this.hear(eEventMap.takeOrderAway, () => this.freshActive());
    this.hear(eEventMap.reconnectUpdateFoodTable, () => this.freshActive());
    this.hear(eEventMap.freshFoodTableBtnState, () => this.freshBtnSpineShow());
    // The tutorial may reach the serving step while the orders stay as they are, so global events
    // check it as well.
    this.hear(GameGlobalEventId, () => this.checkGuide());
  }

  override freshActive(): void {
    this.freshALLDish();
    this.freshBtnSpineShow();
  }

  /** In the order in which they were ordered. */
  private get ready(): Order[] {
    return gd.room.orders.getOrderByStats([orderStateType.cookDone, orderStateType.waitSend]);
  }

  /** Each order keeps its place; those for whom there is none wait in the kitchen. */
  private freshALLDish(): void {
    // An order that already has a place is struck off the map, and a dish whose order isn't ready
    // any more is cleared. With A, B, C on show and B, C, D ready, A's place is freed, B and C
    // stay, and D is left over.
    const waiting = new Map(this.ready.map((order) => [order.hid, order]));
    for (const dish of this.dishPoint) {
      if (!waiting.delete(dish.orderHid ?? '')) dish.onTakeAway();
    }
    const orders = [...waiting.values()];
    // What is left goes into the free places from the first on, so D takes the place of A. Orders
    // beyond the last free place get their chance at a later refresh.
    for (const dish of this.dishPoint) {
      const order = !dish.orderHid && orders.shift();
      if (order) dish.freshDisplayByOrder(order);
    }
  }

  private freshBtnSpineShow(): void {
    this.sendFoodBtn.node.active = this.ready.length > 0;
    // The guide looks at whether the button is active, so it is checked after the button has been
    // set.
    this.checkGuide();
  }

  /** The player carries the first order to its table. */
  onClickQuickSendFood(): void {
    const [order] = this.ready;
    if (order) {
      // Looked up before the order is sent, because a refresh after that may clear the orderHid.
      // An order without a place is sent all the same, just without the effect.
      const dish = this.dishPoint.find(({ orderHid }) => orderHid === order.hid);
      if (dish) playOnce(this.eftLayer, dish.node.position, served, AniPlayName.mapEftAniName);
      gd.room.service.quickSendOrder(order);
      gd.task.addTaskPro2Serv(taskTargetType.handleFood2Table, 1);
      GameAudioMgr.playClick();
    }
    this.freshBtnSpineShow();
  }

  private checkGuide(): void {
    const { mainMutex } = NodeMgr.instance;
    const isWanted = gd.guide.isStep(Line_2, L2_Serve) && this.sendFoodBtn.node.active;
    // Several events lead here, often for the same step, so a guide that is already showing is
    // left alone.
    if (!isWanted || mainMutex.isGuideShowing()) return;
    mainMutex.showMapClickGuideInfo({
      over: this.sendFoodBtn.node,
      maskcb: () => {
        // Comes before the sending, which ends in checkGuide and would ask for this same step
        // again.
        gd.guide.setNextGuide(Line_2, L2_Serve);
        this.onClickQuickSendFood();
        // The plate goes to the first table: the player sees it come.
        const [x, y] = cameraMoveTargets.guide_packmoney;
        toPoint({ x, y }, mapModelType.room);
      },
    });
  }
}
