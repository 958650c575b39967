import { EventCenter } from '#cfw/EventCenter';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  dealOrderHandleType,
  guestRoleState,
  orderStateType,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { askForRecords } from '#game/restaurant/requests';
import { GlobalMgr } from '#globals/GlobalMgr';
import { CMD } from '#protocol';
import { developer, TestGame } from '#server/rules/fixture';
import type { Account, Profile } from '#server/rules/index';
import { RulesGame } from './rulesGame';
import { useOwnClock } from './useOwnClock';

const resting = [orderStateType.outDoorWait, orderStateType.delete];
/** States of an order whose guests are inside. */
const moving = Object.values(orderStateType).filter(
  (state): state is orderStateType => typeof state === 'number' && !resting.includes(state),
);

export interface Beginning {
  seed?: number;
  start?: Date;
  /** Everything is built and hired that so many stars open. */
  stars?: number;
}

function accountWith(stars: number): Account {
  const { account } = new TestGame('mid', {}, undefined, developer);
  account.player.stars = stars;
  for (const section of ['facilities', 'farm', 'staff', 'menus'] as const) {
    // The server fills in what an account lacks.
    delete (account as Partial<Account>)[section];
  }
  return account;
}

/** A restaurant that runs without a screen, and a player who looks after it now and then. */
export class RestaurantDay extends RulesGame {
  /** What was told, and at which second. */
  readonly told: string[] = [];
  /** How often the server took an order for ended. */
  readonly ends = new Map<string, number>();

  /** Seconds in which an order inside didn't get any further. */
  longestStill = 0;
  private readonly since = new Map<string, [state: number, at: number]>();

  constructor(profile: Profile, { seed = 1, start, stars }: Beginning = {}) {
    random.seed(seed);
    GlobalMgr.showToast = () => {};
    super(profile, useOwnClock(start), stars === undefined ? undefined : accountWith(stars));
    this.rate = 30;
    this.server.env.random = () => random.next();
    this.listen();
    askForRecords();
    this.run(1);
    gd.room.arrivals.openDoor = true;
  }

  private listen(): void {
    const center = EventCenter.instance;
    const emit = EventCenter.prototype.emit.bind(center) as (name: string, data?: unknown) => void;
    center.emit = (name: string, data?: unknown) => {
      const who = typeof data === 'string' && /^[a-z]+\d+$/.test(data) ? data : '';
      this.told.push(`${this.server.env.now()} ${name} ${who}`);
      emit(name, data);
    };
    const { room } = gd;
    const hear = room.cnetDealBufferMessage.bind(room);
    room.cnetDealBufferMessage = (message) => {
      const { cmd, data } = message;
      if (cmd === CMD.C2s_Rsp_Guest_Order_Over && data.result === 0) {
        this.ends.set(data.hid, (this.ends.get(data.hid) ?? 0) + 1);
      }
      hear(message);
    };
  }

  /** Seconds in which the player does something every ten. */
  play(seconds: number): void {
    for (let second = 0; second < seconds; second += 10) {
      this.run(10);
      this.watch();
      this.pickUp();
      this.serveByHand();
    }
  }

  private watch(): void {
    const now = this.server.env.now() / 1000;
    for (const { hid, state } of gd.room.orders.getOrderByStats(moving)) {
      const [last, at] = this.since.get(hid) ?? [];
      if (last !== state) this.since.set(hid, [state, now]);
      else this.longestStill = Math.max(this.longestStill, now - at!);
    }
  }

  pickUp(): void {
    for (const { pid } of gd.room.tableCave.facilityMap) {
      gd.room.tableCave.pickMoneyByPid(pid);
      gd.room.tableCave.pickPropByPid(pid);
    }
  }

  private serveByHand(): void {
    const [first] = gd.room.lines.getGuestLine(0) ?? [];
    if (first?.state === guestRoleState.lineWait) {
      gd.room.door.dealGuestOrder(first.hid, dealOrderHandleType.playerHandle);
      gd.task.addTaskPro2Serv(taskTargetType.positiveTakeOrder, 1, first.eatingOrder!.hid);
    }
    const [cooked] = gd.room.orders.getOrderByStats([orderStateType.cookDone]);
    if (!cooked) return;
    gd.room.service.quickSendOrder(cooked);
    gd.task.addTaskPro2Serv(taskTargetType.handleFood2Table);
  }

  /** Beats the drum until the rush hour is announced. */
  drum(): void {
    const { popular } = gd.room;
    while (!popular.checkRushHourTime()) {
      popular.drumGrow(popular.sinlgeStickAdd);
      this.run(1);
    }
  }

  /** Nobody comes in any more; until the last one has left. */
  close(): number {
    gd.room.arrivals.openDoor = false;
    let seconds = 0;
    while (this.guestsInside > 0 && seconds < 900) {
      this.play(10);
      seconds += 10;
    }
    this.play(10);
    return seconds;
  }

  get guestsInside(): number {
    const guests = [...gd.room.guests.allRoles.values()];
    return guests.filter(({ state }) => state !== guestRoleState.outDoorWait).length;
  }
}
