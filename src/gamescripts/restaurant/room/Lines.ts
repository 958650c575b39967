import { gd } from '#game/data/DataDrive';
import { farmDefine, guestRoleState, Place, RoleType } from '#game/definitions/farmDefine';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { GuestRole } from '#game/restaurant/roles/GuestRole';
import { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';

/** Seconds by which everybody in a line sets off after the one before. */
const followDelay = 0.2;

/** The lines at the counter: one for each host who works there. */
export class Lines {
  /** Hosts at work. */
  private lineNum = 0;
  /** Guests by line, the first one at its head. */
  private _guestLine: GuestRole[][] = [[]];
  /** The lines were full once: the tutorial's hurry is over. */
  guideHaveFull = false;

  constructor(
    private readonly staffs: StaffMgr,
    private readonly tableCave: PositionMgr,
  ) {}

  get counter() {
    return this.tableCave.findCaveByPid(Place.counter);
  }

  /** Whether the tutorial fills the lines. */
  get guideState(): boolean {
    return gd.guide.isGuideState() && !this.guideHaveFull;
  }

  /** Somebody began or stopped working at the counter. Lines that stand stay. */
  freshLineCountNum(): void {
    this.lineNum = this.staffs.getStaffNumByTypeAndState(RoleType.doorWaiter);
    while (this._guestLine.length < this.lineNum) this._guestLine.push([]);
  }

  get lineIndex(): number {
    return this._guestLine.length;
  }

  getGuestLine(line: number): GuestRole[] | undefined {
    return this._guestLine[line];
  }

  /** The line in which a guest stands; -1: none. */
  getLineByRoleId(hid: string): number {
    return this._guestLine.findIndex((line) => line.some((guest) => guest.hid === hid));
  }

  /** The place in it. */
  getLineIndexByRoleId(hid: string): number {
    return this._guestLine[this.getLineByRoleId(hid)]?.findIndex((guest) => guest.hid === hid) ?? -1;
  }

  /** How many guests at the head of a line its host serves together. */
  getDoorDealGuestLength(line: number): number {
    const host = gd.config.staff[this.counter?.npcId[line] ?? 0];
    return Math.max(1, host ? StaffRole.getAskillValueById(host.aSkill) : 1);
  }

  get queueing(): number {
    return this._guestLine.reduce((sum, line) => sum + line.length, 0);
  }
  get linesAreFull(): boolean {
    return this.queueing >= this._guestLine.length * farmDefine.guestLineMaxNum;
  }

  /** Joins the shortest line. */
  addGuestInLine(guest: GuestRole): void {
    const shortest = Math.min(...this._guestLine.map((line) => line.length));
    this._guestLine.find((line) => line.length === shortest)!.push(guest);
  }

  /** Those behind move up. */
  leaveLine(guest: GuestRole): void {
    const line = this.getLineByRoleId(guest.hid);
    if (line < 0) return;
    this._guestLine[line] = this._guestLine[line]!.filter((other) => other !== guest);
    this.freshGuestLine(line);
  }

  private freshGuestLine(line: number): void {
    for (const [place, guest] of this._guestLine[line]!.entries()) {
      if (guest.state === guestRoleState.goLine) guest.resetLineIndex = true;
      else if (guest.state === guestRoleState.lineWait) {
        guest.state = guestRoleState.freshLine;
        guest.goLineIndex(line, place, followDelay * place);
      } else if (guest.state === guestRoleState.freshLine) guest.goLineIndex(line, place);
    }
  }

  roleResetLineIndex(guest: GuestRole): void {
    guest.goLineIndex(this.getLineByRoleId(guest.hid), this.getLineIndexByRoleId(guest.hid));
  }
}
