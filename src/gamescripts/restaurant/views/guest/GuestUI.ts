/*
 * Keeps a guest's figure and signs in step with its role in the model. Events that carry this
 * guest's `hid` lead to `onStateFresh`, which clears old signs, turns the figure to its seat and
 * shows what the state calls for; the patience bars are also redrawn by the scheduled update. A
 * tap on the order runs `goEat`, which asks the door and either clears the bubble or explains the
 * refusal in a toast. The tutorial's callback uses the same `goEat`.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import {
  dealOrderHandleType,
  dealOrderResultType,
  forwardEnum,
  guestRoleState,
  roleActState,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { PotTable } from '#game/restaurant/facilities/PotTable';
import { RestTable } from '#game/restaurant/facilities/RestTable';
import { type GuestRole, inLine } from '#game/restaurant/roles/GuestRole';
import { MenuProBarUI } from '#game/restaurant/views/pickups/MenuProBarUI';
import { RoleUI } from '#game/restaurant/views/RoleUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { refusalText } from './orderRefusals';

const state = guestRoleState;
const { Line_2 } = GameMacro.GuideTask;
const { L2_First, L2_Order1, L2_Order2, L2_Order3 } = GameMacro.Guide_Line2;

/** In these the tutorial has a guest served. */
const orderSteps = [L2_First, L2_Order1, L2_Order2, L2_Order3];

/** Where guests sit, and where they eat there. */
const seated: readonly guestRoleState[] = [
  state.waitEat,
  state.eating,
  state.waitOthers,
  state.waitSendFood,
  state.drinking,
  state.onBuffetWait,
  state.eatingBuffet,
];
/**
 * A subset of `seated`, which `wordOf` asks first: a state listed only here would fall back to the
 * base class's word.
 */
const eating: readonly guestRoleState[] = [state.eating, state.eatingBuffet];

/** How wide the bubble is for a dish, and for a set meal. */
const dishBubbleWidth = 86;
const setMealBubbleWidth = 108;

/** Seconds that hearts stay. */
const heartTime = 2;

/** A guest, with what it wants and how it feels over its head. A tap on its order brings it to a table. */
export class GuestUI extends RoleUI {
  /** The order, and the patience in the line below it. */
  @part() actionNode!: Node;
  @part(UICusTouch) orderTouch!: UICusTouch;
  @part(MenuProBarUI) dish!: MenuProBarUI;
  @part() bubble!: Node;
  @part(Sprite) orderWaitBar!: Sprite;
  /** The patience at the table. */
  @part() eatNode!: Node;
  @part(Sprite) eatPro!: Sprite;
  @part() reactionNode!: Node;
  @part() heartNode!: Node;
  @part() flowerNode!: Node;
  @part() musicNode!: Node;
  @part() drinkStateIcon!: Node;

  /**
   * `declare` only narrows the type of the inherited field. A plain declaration could create it
   * anew and overwrite the base class's value with undefined.
   */
  declare role: GuestRole | undefined;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
    this.orderTouch.endListener = () => this.goEat();
  }

  override setRole(role: GuestRole): void {
    this.setupUi();
    super.setRole(role);
    this.freshMusicIcon();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.roleStateFresh, (hid) => this.onStateFresh(hid));
    this.hear(eEventMap.doorWaiterDealOrderResult, ({ res, guest }) => {
      // An order can also be settled without a tap on this view, so the bubble goes when the event
      // reports success for this guest.
      if (guest === this.role?.hid && res.type === dealOrderResultType.succ) this.hideAllCloude();
    });
    this.hear(eEventMap.guestOnHeart, ({ guests }) => {
      if (guests.includes(this.role?.hid ?? '')) this.playHeartAni();
    });
    this.hear(eEventMap.switchGuestMusicIcon, () => this.freshMusicIcon());
    this.hear(eEventMap.guestAngerEmoji, (hid) => {
      if (hid === this.role?.hid) this.showAngery();
    });
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code === eGameGlobalEvnet.GuideStep) this.checkGuide();
    });
  }

  override freshActive(reposition?: boolean): void {
    super.freshActive(reposition);
    // Passing its own `hid` replays the current state as if it had just changed, so a refreshed
    // view gets its signs back.
    if (this.role) this.onStateFresh(this.role.hid);
  }

  // What it does

  onStateFresh(hid: string): void {
    const { role } = this;
    if (!role || hid !== role.hid) return;
    // In the line the bubble is left alone, as `freshCallDinner` only switches it on. This must
    // come before `showAngery` below, whose sign it would otherwise hide again.
    if (role.state !== state.lineWait) this.hideAllCloude();
    this.eatNode.active = role.state === state.waitEat && gd.room.guests.isMealDeputyRole(role);
    // Compared with undefined and not tested for truth, so that a direction with the value 0 would
    // count too.
    if (this.forwardInPlace(role) !== undefined) this.takePlace();
    if (role.state === state.lineWait) this.freshCallDinner(role);
    else if (role.state === state.patienOut) this.showAngery();
    this.freshPatience();
    this.flowerNode.active = role.state === state.visiting;
    this.drinkStateIcon.active = role.state === state.drinking;
    this.freshMusicIcon();
  }

  protected override takePlace(): void {
    // If the state gives no direction, the present one is kept.
    this.setForward(this.forwardInPlace(this.role!) ?? this.forward);
    super.takePlace();
  }

  /** Where it looks while it stays in its place; nothing on the way. */
  private forwardInPlace({ hid, state: now, seatHid, visitSeatHid }: GuestRole): forwardEnum | undefined {
    switch (now) {
      case state.lineWait:
        return forwardEnum.behind;
      case state.waitEat:
      case state.eating:
      case state.waitOthers:
      case state.waitSendFood:
      case state.onBuffetWait:
      case state.eatingBuffet:
        return this.forwardOfSeat(seatHid);
      case state.drinking:
        // A drinker sits at the table of the tea order, not at `seatHid`. If the order is not
        // found, there is no direction.
        return this.forwardOfSeat(gd.room.tea.getTeaOrderByDrinkGuest(hid)?.tableHid);
      case state.visiting:
        return this.forwardOfSeat(visitSeatHid);
    }
  }

  private forwardOfSeat(seatHid: string | undefined): forwardEnum | undefined {
    if (!seatHid) return;
    const cave = gd.room.tableCave.findCaveByPid(MapTool.getTablePidByHid(seatHid));
    // Only these two kinds are asked for a seat's direction. With another kind, or no cave at all,
    // the result is undefined and the guest goes on looking where it did.
    if (!(cave instanceof RestTable || cave instanceof PotTable)) return;
    return cave.getSeatForward(MapTool.getSeatIndexByHid(seatHid));
  }

  protected override wordOf(action: roleActState): string {
    const now = this.role!.state;
    // Only idling is replaced, and only in a seat: a guest in `drinking` idles as 'sit', one in
    // `eatingBuffet` as 'eat'.
    if (action !== roleActState.idle || !seated.includes(now)) return super.wordOf(action);
    return eating.includes(now) ? 'eat' : 'sit';
  }

  // The order

  /** Whoever is served next shows what the group wants. */
  private freshCallDinner({ hid, eatingOrder }: GuestRole): void {
    const { lines } = gd.room;
    const line = lines.getLineByRoleId(hid);
    // Places in the line count from 0: if the door deals with 2 guests of this line, those at 0
    // and 1 show their order and the one at 2 stops here.
    if (lines.getLineIndexByRoleId(hid) >= lines.getDoorDealGuestLength(line)) return;
    const order = eatingOrder!;
    this.actionNode.active = true;
    this.dish.freshDisplayByMenuId(order.menuId!);
    this.bubble.width = order.isSetMeal ? setMealBubbleWidth : dishBubbleWidth;
    // Comes last, because `checkGuide` does nothing while `actionNode` is inactive.
    this.checkGuide();
  }

  /** The player takes the order. */
  goEat(): void {
    const { role } = this;
    // The tap or the tutorial's callback may come after the guest has left the line; then nothing
    // is dealt or counted.
    if (!role || !inLine.includes(role.state)) return;
    // Read before the door deals with the order, so that the tasks below get the id whatever the
    // deal does to `eatingOrder`.
    const order = role.eatingOrder!.hid;
    const verdict = gd.room.door.dealGuestOrder(role.hid, dealOrderHandleType.playerHandle);
    gd.task.addTaskPro2Serv(taskTargetType.positiveTakeOrder, 1, order);
    gd.task.addTaskPro2Serv(taskTargetType.TakeOrderAll, 1, order);
    if (verdict.type === dealOrderResultType.succ) {
      GameAudioMgr.playClick();
      this.hideAllCloude();
    } else {
      GameAudioMgr.playOrder();
      PublicTool.showGameToast(refusalText(verdict), true, true);
    }
  }

  // Patience

  override scheduleUpdate(): void {
    this.freshPatience();
  }

  private freshPatience(): void {
    if (!this.role) return;
    // `start` has to be taken out first, since the default of `now` uses it: without a current
    // time, no patience counts as spent.
    const {
      startWaitTimer: start = 0,
      patientTimer: end = 0,
      curTimePro: now = start,
      onWaitting,
    } = this.role;
    // With start 100, end 200 and now 150 this is 0.5; past the end it is held at 0. Without an
    // end after the start it is 1, which also avoids a division by zero.
    const left = end > start ? Math.max(0, (end - now) / (end - start)) : 1;
    // The bars run opposite ways: with 0.25 left, the one in the line is filled to 0.75 and the
    // one at the table to 0.25.
    this.orderWaitBar.fill = onWaitting ? 1 - left : 0;
    this.eatPro.fill = left;
  }

  // Signs

  hideAllCloude(): void {
    this.actionNode.active = false;
    this.reactionNode.active = false;
  }

  private showAngery(): void {
    const { mainMutex } = NodeMgr.instance;
    if (orderSteps.some((step) => gd.guide.isStep(Line_2, step))) mainMutex.hideGuideInfo();
    this.reactionNode.active = true;
  }

  private playHeartAni(): void {
    // Further hearts are ignored while some show, and do not lengthen their 2 seconds.
    if (this.heartNode.active) return;
    this.heartNode.active = true;
    this.after(heartTime, this.hideHeart);
  }
  private hideHeart(): void {
    this.heartNode.active = false;
  }

  private freshMusicIcon(): void {
    this.musicNode.active = gd.room.song.isSpeedUp;
  }

  /**
   * The music note is left out, since it follows the room's song and not the guest; `setRole` sets
   * it anew.
   */
  protected override hideSigns(): void {
    this.hideAllCloude();
    this.hideHeart();
    this.dish.showPlant.clearSpr();
    for (const sign of [this.eatNode, this.flowerNode, this.drinkStateIcon]) sign.active = false;
  }

  // The tutorial

  /** Points at the order, if a guest is to be served now. */
  private checkGuide(): void {
    const { mainMutex } = NodeMgr.instance;
    const step = orderSteps.find((order) => gd.guide.isStep(Line_2, order));
    // Without the last check, each further state event could open the hint again while it is
    // showing.
    if (step === undefined || !this.actionNode.active || mainMutex.isGuideShowing()) return;
    mainMutex.showMapClickGuideInfo({
      over: this.bubble,
      // The order is dealt here as by a tap on it, then the tutorial moves on from the `step`
      // found above.
      maskcb: () => {
        this.goEat();
        gd.guide.setNextGuide(Line_2, step, true);
      },
    });
  }
}
