/*
 * Keeps which decoration one place shows, first from its config row and then from the server's
 * record, and finds the owned ones that fit there.
 */
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';
import type { DecorateCave as DecorateRecord } from '#protocol';

/** A place for a decoration, with the one that is shown. */
export class DecorateCave {
  pid = 0;
  showId = 0;
  poss: Point[] = [];

  init({ id, Oid }: { id: number; Oid: number }): void {
    this.pid = id;
    // Only a 0 is replaced: an id that is already set stays.
    this.showId ||= Oid;
  }

  initFromServ({ decorateItem }: DecorateRecord): void {
    this.showId = decorateItem;
  }

  /** The player's decorations that fit here. */
  getCanUseDecorateItem(): { id: number; pid: number }[] {
    const owned = Object.values(gd.config.decorateItems).filter(({ id }) =>
      gd.room.tableCave.decorations.isDecorateFreeUse(id),
    );
    // A list without this pid adds nothing.
    return owned.flatMap(({ id, showList }) =>
      (MapTool.getSingleArr(showList) ?? []).filter((pid) => pid === this.pid).map((pid) => ({ id, pid })),
    );
  }
}
