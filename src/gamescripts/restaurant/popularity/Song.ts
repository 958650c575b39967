/*
 * Holds the flag for the speed-up and has the guests' and the staff's paces and times reckoned
 * anew when it changes. A song begins in two ways: Actor calls speedUp in its own round, or the
 * server's answer to sendSpeedUp reaches receiveSpeedUp, which sets the actor singing first. It
 * ends through noSpeedUp, which Actor calls when its singing is over or it leaves work.
 */
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { adSpeedUpdateState } from '#game/definitions/farmDefine';
import type { Guests } from '#game/restaurant/room/Guests';
import type { Records } from '#game/restaurant/room/Records';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import { CMD, type GameMessages } from '#protocol';

/** While the singer sings, everybody hurries. */
export class Song extends ModelPart {
  speedUpState = adSpeedUpdateState.noSpeedUp;

  constructor(
    private readonly staffs: StaffMgr,
    private readonly records: Records,
    private readonly guests: Guests,
  ) {
    super();
  }

  get isSpeedUp(): boolean {
    return this.speedUpState === adSpeedUpdateState.speedUp;
  }

  speedUp(): void {
    // The flag goes before the resets: CookRole.MathCookTime, for one, reads isSpeedUp, so a time
    // reckoned earlier would come out without the song.
    this.speedUpState = adSpeedUpdateState.speedUp;
    const switches = gd.config.gameConfig;
    if (switches.func_open_actor_guestMove) this.guests.resetAllRolesSpeed();
    if (switches.func_open_actor_eatTime) this.guests.resetAllRolesEat();
    if (switches.func_open_actor_cookTime) this.staffs.jobs.resetCookTime();
    if (switches.func_open_actor_orderTime) this.staffs.jobs.resetOrderTime();
    if (switches.func_open_actor_waiterMove) this.staffs.jobs.resetWaiterSpeed();
    this.emitCenterEvent(eEventMap.switchGuestMusicIcon);
  }

  /** What was begun during the song keeps its shorter time. */
  noSpeedUp(): void {
    this.speedUpState = adSpeedUpdateState.noSpeedUp;
    const { func_open_actor_guestMove, func_open_actor_waiterMove } = gd.config.gameConfig;
    if (func_open_actor_guestMove) this.guests.resetAllRolesSpeed();
    if (func_open_actor_waiterMove) this.staffs.jobs.resetWaiterSpeed();
    this.emitCenterEvent(eEventMap.switchGuestMusicIcon);
  }

  /** Asks for a song, for a rewarded video. */
  sendSpeedUp(): void {
    this.network.sendCmdData(CMD.C2s_Guest_speed, { trans_id: gd.updata.rewardVideoTransId });
  }

  receiveSpeedUp({ result, daily_time: counter }: GameMessages['C2s_Rsp_Guest_speed']): void {
    if (result !== 0) return;
    // The day's counter is taken over even if there is no actor to sing.
    if (counter) this.records.updateDailyInfo(counter);
    const { actor } = this.staffs;
    if (!actor) return;
    // The singing phase gives the speed-up its end: when it has run out, Actor.scheduleUpdate
    // calls noSpeedUp.
    actor.startSing();
    this.speedUp();
    tellScreens(eEventMapBag.FreshActorInfo);
  }
}
