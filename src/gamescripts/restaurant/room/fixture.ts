/*
 * Sets up a full ModelGame for tests, switches the room and its staff off by their enabled flags,
 * and catches outgoing messages in sent. A test makes a group with record, brings it in with
 * letIn, answers as the server through hear, and lets time go by with pass. All of it works on the
 * shared gd, so a fresh QuietRoom belongs at the start of each test.
 */
import { vi } from 'vitest';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { guestGroupType } from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type orderInfo } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';

/** A furnished restaurant that takes only the steps of the test, which also speaks for the server. */
export class QuietRoom {
  /** What the restaurant has told the server. */
  readonly sent: [command: CMD, message: Record<string, unknown>][] = [];
  private groups = 0;

  constructor() {
    new ModelGame('full');
    gd.room.enabled = false;
    gd.room.staffs.enabled = false;
    gd.room.arrivals.openDoor = true;
    // Nothing reaches the network. The message is copied at its top level, so fields that the
    // sender sets later do not change the record.
    vi.spyOn(NetworkMgr.gateNet, 'sendCmdData').mockImplementation((command, message) => {
      this.sent.push([command, { ...message }]);
    });
  }

  said(command: CMD): Record<string, unknown>[] {
    return this.sent.filter(([cmd]) => cmd === command).map(([, message]) => message);
  }

  hear<Name extends keyof GameMessages & keyof typeof CMD>(
    name: Name,
    data: Partial<GameMessages[Name]>,
  ): void {
    // Takes the room's own way for messages. The data is partial and cast, so a test must supply
    // each field that the handler reads.
    gd.room.cnetDealBufferMessage({ cmd: CMD[name], data } as unknown as ServerMessage);
  }

  record(kind: guestGroupType, members: number, menuId: number): orderInfo {
    // Counted up first, so the first group is order1 with guests order1guest0, order1guest1 and so
    // on.
    this.groups += 1;
    const hid = `order${this.groups}`;
    const { id } = Object.values(gd.config.guest).find(({ mType }) => mType === kind)!;
    const guests = Array.from({ length: members }, (_, index) => ({ id, hid: `${hid}guest${index}` }));
    return { hid, guestInfId: id, guests, menuId, new_guestIds: [], orderTime: 0 };
  }

  /** A group comes in, and waits in a line. */
  letIn(record: orderInfo): Order {
    this.hear('C2s_Rsp_Get_Order_Line', { orders: [record] });
    // The door is checked once in each of 60 simulated seconds, to give the group time to come in.
    this.pass(60, () => gd.room.arrivals.onCheckGuest());
    return gd.room.orders.getOrderByHid(record.hid)!;
  }

  /** Seconds in which the restaurant moves, and does `step` in each. */
  pass(seconds: number, step: () => void = () => {}): void {
    for (let second = 0; second < seconds; second++) {
      for (let frame = 0; frame < 30; frame++) {
        // The clock counts milliseconds and scheduleFrame seconds, so both move by the same
        // thirtieth. pass(2) makes 60 frames and calls `step` twice, each time after a full
        // second.
        clock.advance(1000 / 30);
        gd.room.scheduleFrame(1 / 30);
      }
      step();
    }
  }
}
