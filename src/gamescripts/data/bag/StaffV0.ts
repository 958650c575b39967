import type { StaffInfo } from '#protocol';
import type { ConfigTables } from '../config/configTables';

/** A member of the staff in the form of a bag's item. Nothing uses it. */
export class StaffV0 {
  readonly id: number;

  constructor(
    readonly base_info: ConfigTables['staff'][number],
    public staff_data: StaffInfo,
  ) {
    this.id = base_info.id;
  }
}
