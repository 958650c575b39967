import { vi } from 'vitest';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { ModelGame } from '#tests/support/modelGame';
import type { Role } from './Role';

/** Members in a record's place: what stands in for the restaurant, for these tests alone. */
export function standIn<Stubs extends object>(target: object, stubs: Stubs): Stubs {
  for (const [name, value] of Object.entries(stubs)) {
    Object.defineProperty(target, name, { value, configurable: true, writable: true });
  }
  return stubs;
}

/** A furnished restaurant in which nothing happens but what the test lets happen. */
export class Stage {
  /** The server's time. */
  now = 1000;
  readonly praised = vi.fn();

  constructor() {
    new ModelGame('full');
    gd.room.enabled = false;
    gd.room.staffs.enabled = false;
    vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockImplementation(() => this.now);
    standIn(gd.room.song, { isSpeedUp: false });
    const { staffMap, skills, workPlaces } = gd.room.staffs;
    staffMap.clear();
    standIn(skills, { onStaffSkillProUp: this.praised });
    standIn(workPlaces, { checkWorkPosForIdelStaff: () => false });
  }

  /** Seconds of a role's life, until something is true if that is asked. Gives how many there were. */
  live(role: Role, seconds: number, until: () => boolean = () => false): number {
    for (let second = 1; second <= seconds; second++) {
      for (let frame = 0; frame < 30; frame++) {
        clock.advance(1000 / 30);
        role.scheduleFrame(1 / 30);
      }
      this.now += 1;
      role.scheduleUpdate();
      if (until()) return second;
    }
    return seconds;
  }
}
