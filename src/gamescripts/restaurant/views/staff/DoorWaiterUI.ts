/*
 * Shows the waiter at the counter taking orders against a time bar, and answering each verdict
 * with a nod or a shake of the head. The clip at the post follows from isTakingOrders, and
 * scheduleUpdate keeps the bar in step with the server's time. A verdict interrupts that clip with
 * a gesture, after which playPostClip brings back whatever fits the state by then.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { type Node, part, Sprite } from '#engine';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, dealOrderResultType, doorWaiterRoleState } from '#game/definitions/farmDefine';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import type { DoorWaiterRole } from '#game/restaurant/roles/DoorWaiterRole';
import type { Verdict } from '#game/restaurant/room/Door';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { elapsedShare } from './elapsedShare';
import { refusalFace } from './refusalFace';
import { StaffRoleUI } from './StaffRoleUI';

const { doorWaiterIdle, doorWaiterStartWork, doorWaiterYes, doorWaiterNo } = AniPlayName;

/** Seconds that the reason of a refusal stays. */
const reasonTime = 1;

/** Takes the orders at the counter, and nods or shakes the head at each guest. */
export class DoorWaiterUI extends StaffRoleUI {
  @part() timeNode!: Node;
  @part(Sprite) timePro!: Sprite;
  /** Why a guest can't come in, and that it can't. */
  @part() reactionNode!: Node;
  @part(PbResSprite) reactionFace!: PbResSprite;
  @part() forbitNode!: Node;

  declare role: DoorWaiterRole | undefined;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
  }

  override onEnable(): void {
    super.onEnable();
    // Other waiters' figures listen to this event too, so the hid must be passed on for
    // onStateFresh to sort out strangers.
    this.hear(eEventMap.waiterStateFresh, (hid) => this.onStateFresh(hid));
    this.hear(eEventMap.doorWaiterDealOrderResult, ({ res, hid }) => {
      if (hid === this.role?.hid) this.answer(res);
    });
  }

  private get isTakingOrders(): boolean {
    return this.isWorking && this.role?.state === doorWaiterRoleState.working;
  }

  protected override get postClip(): string {
    return this.isTakingOrders ? doorWaiterStartWork : doorWaiterIdle;
  }

  override scheduleUpdate(): void {
    this.timeNode.active = this.isTakingOrders;
    if (!this.isTakingOrders) return;
    const { startWorkTimer, nextWorkTimer } = this.role!;
    this.timePro.fill = elapsedShare(NetworkMgr.gateNet.serverTime, startWorkTimer, nextWorkTimer);
  }

  // The answer

  private answer(verdict: Verdict): void {
    const isWelcome = verdict.type === dealOrderResultType.succ;
    // The refusal sign is not on the timer: it lasts until a guest is welcomed or hideSigns runs,
    // while the reason goes after reasonTime.
    this.forbitNode.active = !isWelcome;
    if (!isWelcome) this.showReason(verdict);
    this.gesture(isWelcome ? doorWaiterYes : doorWaiterNo);
  }

  private showReason(verdict: Verdict): void {
    AtlasMgr.instance.setReactionFace(this.reactionFace, refusalFace(verdict));
    this.reactionNode.active = true;
    // A new refusal gets its full time: after refusals at 0 and 0.6 seconds the face goes at 1.6,
    // not at 1. Both calls take the method itself, so that cancel meets the same function that
    // after was given.
    this.cancel(this.hideReason);
    this.after(reasonTime, this.hideReason);
  }
  private hideReason(): void {
    this.reactionNode.active = false;
  }

  /** Once; then the work goes on. */
  private gesture(clip: string): void {
    const skeleton = this.aniRole?.pubspine;
    if (!skeleton?.getSpAni()) return;
    // setAnimationCall bypasses playAniByName, so the current clip's name is noted by hand.
    this.onPlayAniName = clip;
    skeleton.setAnimationCall(clip, (player) => {
      // Cleared first, or each further pass of the player would come back here.
      player.onPass = undefined;
      this.playPostClip();
    });
  }

  protected override hideSigns(): void {
    this.timeNode.active = false;
    this.reactionNode.active = false;
    this.forbitNode.active = false;
  }
}
