/*
 * Leads a guest who has finished a meal through what may still happen before the way home.
 * checkOverGuest hands such guests to checkGuestNextMove, which tries one action after another
 * until one starts. Methods that end an action, such as drinkOver and guestLeaveFacility, come
 * back to checkGuestNextMove, so the chain goes on from there. Results are sent to the server, and
 * the methods for its answers hand out the gift or the money.
 */
import { Logger } from '#cfw/Logger';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  guestAfterAction,
  guestRoleState,
  guestThrowMoneyType,
  Place,
  RoleType,
  teaOrderState,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import { PotTable } from '#game/restaurant/facilities/PotTable';
import { RestTable } from '#game/restaurant/facilities/RestTable';
import type { Song } from '#game/restaurant/popularity/Song';
import type { GuestRole } from '#game/restaurant/roles/GuestRole';
import { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import { CMD, type GameMessages, type GuestInfo } from '#protocol';
import type { Guests } from './Guests';
import type { Ingredients } from './Ingredients';
import { Reports } from './Reports';
import type { Tea } from './Tea';

const infoOf = ({ id, hid }: GuestRole): GuestInfo => ({ id, hid });

/** After their meal guests thank the singer, drink tea and look at the scenery, each at most once. */
export class Visits extends ModelPart {
  /**
   * Keyed by the guest's hid: drinkOver sends under that key and dealDrinkTea closes the same one,
   * so the two must agree.
   */
  private readonly drinks = new Reports<Partial<GameMessages['C2s_Guest_Drink']>>(CMD.C2s_Guest_Drink);

  constructor(
    private readonly staffs: StaffMgr,
    private readonly tableCave: PositionMgr,
    private readonly song: Song,
    private readonly ingredients: Ingredients,
    private readonly guests: Guests,
    private readonly tea: Tea,
  ) {
    super();
  }

  checkOverGuest(): void {
    const { eatOver, buffetOver } = guestRoleState;
    for (const guest of this.guests.allRoles.values()) {
      // checkGuestNextMove has to bring the guest out of these two states, or the next call would
      // pick the same guest again.
      if (guest.state === eatOver || guest.state === buffetOver) this.checkGuestNextMove(guest);
    }
  }

  /** What the guest thinks of next, until something comes of it. */
  checkGuestNextMove(guest: GuestRole): void {
    for (let action = guest.getNextMove(); action !== undefined; action = guest.getNextMove()) {
      // Noted before the try, so a refused action is noted just like one that starts. The loop
      // ends only with a success or when getNextMove gives undefined.
      guest.addAfterAction(action);
      if (this.tryAction(guest, action)) return;
    }
    guest.goHome();
  }

  /**
   * True means the guest is on the way and the loop must stop. Whatever is neither the singer nor
   * tea counts as scenery, so a new kind of action needs its own branch here.
   */
  private tryAction(guest: GuestRole, action: guestAfterAction): boolean {
    if (action === guestAfterAction.actorReward) return this.checkGoActor(guest);
    if (action === guestAfterAction.drinkTea) return this.checkDrinkTea(guest);
    return this.checkVisit(guest);
  }

  // The singer

  private checkGoActor(guest: GuestRole): boolean {
    const { actor } = this.staffs;
    // Without a singer at work the chance is 0, and a draw of 0 or more is refused. With a chance
    // of 0.3, a draw of 0.29 sends the guest and 0.3 does not.
    const chance = actor ? StaffRole.getAskillValueById(gd.config.staff[actor.id]!.aSkill) : 0;
    const isHeard = this.song.isSpeedUp && gd.config.gameConfig.func_open_actor_tip;
    if (!isHeard || random.next() >= chance) return false;
    guest.goRewardActor();
    return true;
  }

  rewardActor(guest: GuestRole): void {
    const { hid } = guest.eatingOrder!;
    this.network.sendCmdData(CMD.C2s_Guest_Watch, { hid, guest: infoOf(guest) });
  }

  dealRewardActor({ result, good, guest_hid }: GameMessages['C2s_Rsp_Guest_Watch']): void {
    // A refusal or an answer without a gift shows nothing. If no stage is found, the pack is
    // dropped but the heart event still goes out.
    if (result !== 0 || !good) return;
    this.tableCave.findCaveByPid(Place.stage)?.addPropPackMap(guest_hid, [good], true);
    this.emitCenterEvent(eEventMap.guestOnHeart, { guests: [guest_hid] });
  }

  // Tea

  private get teaSeller(): StaffRole | undefined {
    return this.staffs.getRolesByTypeAndState(RoleType.teaSeller)[0];
  }

  private checkDrinkTea(guest: GuestRole): boolean {
    // The skill of a seller at work is added to the base: 0.2 and 0.1 make 0.3. Without one the
    // base stands alone.
    const chance = gd.config.gameConfig.kobuDrinkGuestCome + (this.teaSeller?.skillData.value3 ?? 0);
    if (!this.tea.teaCounter?.checkCanGo() || random.next() > chance) return false;
    guest.goDrinkTea();
    return true;
  }

  /** At the counter: goes to a tea that stands on a table, or on in anger. */
  checkGoDrinkTable(guest: GuestRole): void {
    const [tea] = this.tea.getTeaOrderByStates([teaOrderState.onTable]);
    if (tea) {
      // Ties the tea to this guest before the walk, because drinkOver and dealDrinkTea look it up
      // by the guest's hid.
      tea.lockGuest(guest.hid);
      guest.goDrinkTable(tea.tableHid!);
      return;
    }
    this.checkGuestNextMove(guest);
    this.emitCenterEvent(eEventMap.guestAngerEmoji, guest.hid);
  }

  drinkTea(guest: GuestRole): void {
    guest.startDrink();
  }

  /**
   * The seller learns and the guest moves on even if no tea is found; only the report and the seat
   * depend on it.
   */
  drinkOver(guest: GuestRole): void {
    const tea = this.tea.getTeaOrderByDrinkGuest(guest.hid);
    const seller = this.teaSeller;
    if (seller) this.staffs.skills.onStaffSkillProUp(seller, 1);
    if (tea) {
      const table = this.tableCave.findCaveByPid(MapTool.getTablePidByHid(tea.tableHid!));
      tea.drink();
      // The tea order is kept after this, since dealDrinkTea needs its tableHid to know where the
      // money belongs.
      this.drinks.send(guest.hid, {
        hid: guest.eatingOrder!.hid,
        guest: infoOf(guest),
        drink_id: tea.menuId,
        cookerIds: tea.cookerId === undefined ? [] : [tea.cookerId],
        staff_id: tea.sellId,
      });
      // The seat is given back at once, without waiting for the server's answer.
      if (table instanceof RestTable) table.releaseSeat(tea.tableHid!, guest.hid);
      this.emitCenterEvent(eEventMap.drinkHideTable, { table: table?.pid });
    }
    this.checkGuestNextMove(guest);
  }

  dealDrinkTea({ result, guest_hid, change_gold }: GameMessages['C2s_Rsp_Guest_Drink']): void {
    const tea = this.tea.getTeaOrderByDrinkGuest(guest_hid);
    // Closed before the tea is looked at, so an answer counts even when its tea is already gone.
    this.drinks.answered(guest_hid);
    if (!tea) return;
    // Happens whatever the result: a refusal also frees the ingredients and forgets the tea, and
    // only the money needs result 0.
    this.ingredients.unlockAllOf(tea.hid);
    const table = this.tableCave.findCaveByPid(MapTool.getTablePidByHid(tea.tableHid!));
    if (result === 0 && table instanceof RestTable)
      table.addMoneyPack(tea.hid, change_gold, null, guestThrowMoneyType.drinkOrder);
    // The map has asked by now whose money it is.
    this.tea.forget(tea);
  }

  /**
   * Covers drinks alone; the messages about the singer and the scenery go straight out through
   * sendCmdData.
   */
  repeatReports(): void {
    this.drinks.repeatAll();
  }

  // Scenery

  private checkVisit(guest: GuestRole): boolean {
    const pid = guest.getVisitFacilityId();
    const chance = gd.config.guest[guest.id]?.playPro ?? 0;
    if (!this.tableCave.isBuilt(pid) || random.next() >= chance) return false;
    guest.goVisit(pid);
    return true;
  }

  guestVisitFacility(guest: GuestRole, pid: number): void {
    const place = this.tableCave.findCaveByPid(pid);
    // The seat is taken on arrival, not when the guest sets out, so several may walk to one place.
    // Whoever finds no free seat goes home without trying another action.
    const seat = place instanceof PotTable && place.takeFreeSeat(guest.hid);
    if (seat) guest.visitFacility(seat);
    else guest.goHome();
  }

  guestLeaveFacility(guest: GuestRole, play_id: number): void {
    // Comes before the next move, so the seat is free for others wherever the guest goes.
    this.leaveVisitSeat(guest);
    const { hid } = guest.eatingOrder!;
    this.network.sendCmdData(CMD.C2s_Guest_play, { hid, guest: infoOf(guest), play_id });
    this.checkGuestNextMove(guest);
  }

  /**
   * May be called for a guest without a seat: the check on visitSeatHid then keeps anything from
   * being released, whatever the look-up finds.
   */
  leaveVisitSeat({ visitSeatHid, hid }: GuestRole): void {
    const place = this.tableCave.findCaveByPid(MapTool.getTablePidByHid(visitSeatHid ?? ''));
    if (visitSeatHid && place instanceof PotTable) place.releaseSeat(visitSeatHid, hid);
  }

  dealGuestVisitPlayRsp(answer: GameMessages['C2s_Rsp_Guest_play']): void {
    const { result, play_id, guest_hid, change_gold } = answer;
    Logger.d('参观完毕 结算钱', answer);
    const place = this.tableCave.findCaveByPid(play_id);
    if (result !== 0 || !(place instanceof PotTable)) return;
    // The guest may be gone when the answer comes; the money then lies at seat index 0 instead of
    // being lost.
    const seat = this.guests.getRoleByHid(guest_hid)?.visitSeatHid;
    place.addMoneyPack(guest_hid, change_gold, seat ? MapTool.getSeatIndexByHid(seat) : 0);
  }
}
