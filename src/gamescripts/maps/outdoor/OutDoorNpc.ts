import { gd } from '#game/data/DataDrive';

/** Somebody who works on the farm. */
export class OutDoorNpc {
  readonly skill = { surCDProgress: 0 };
  readonly move = { isMoving: false };
  readonly isNone = true;
  readonly isHasGoods = false;

  constructor(readonly roleId: number) {}

  get isUnlock(): boolean {
    return this.roleId > 0;
  }

  get cfgStaff() {
    return gd.config.getStaffInfo(this.roleId);
  }

  /** Takes over the harvest of a plot that waits for the worker. Tells whether there was one. */
  clearTask(_blockId: number): boolean {
    return false;
  }
}
