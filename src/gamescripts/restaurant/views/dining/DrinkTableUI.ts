/*
 * Extends the guest table with drinks, which it looks up by seat and draws again when a drink
 * event names this table.
 */
import { eEventMap } from '#game/definitions/eEventMap';
import { MapTool } from '#game/definitions/MapTool';
import type { RestTable } from '#game/restaurant/facilities/RestTable';
import { GuestTableUI } from './GuestTableUI';

/** A table on the terrace where guests drink tea after their meal. */
export class DrinkTableUI extends GuestTableUI {
  declare cave: RestTable;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.drinkOnTable, ({ table }) => this.freshIfHere(table));
    this.hear(eEventMap.drinkHideTable, ({ table }) => this.freshIfHere(table));
  }

  protected menuAt(seat: number): number | undefined {
    // The map's keys are role hids made from table and seat, not seat numbers. A null entry
    // becomes undefined, which stands for no drink.
    return this.cave.drinkSeats.get(MapTool.getDefaultRoleHid(this.cave.pid, seat)) ?? undefined;
  }
}
