import type { ConfigTables } from '#game/data/config/configTables';
import type { Goods } from '#protocol';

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
