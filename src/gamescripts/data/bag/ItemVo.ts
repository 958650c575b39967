import type { Goods } from '#protocol';
import type { ConfigTables } from '../config/configTables';

/** An item in the bag. */
export class ItemVo {
  readonly id: number;

  constructor(
    readonly info: ConfigTables['package'][number],
    /** How much of it there is, and a seed's levels, as the server says. */
    public data: Goods,
  ) {
    this.id = info.id;
  }
}
