import type { ConfigTables } from '#game/data/config/configTables';
import type { StaffInfo } from '#protocol';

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
