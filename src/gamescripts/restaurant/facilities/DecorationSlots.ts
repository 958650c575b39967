/*
 * Keeps two tables: what each place shows, and the state of each decoration, which goes from
 * `lock` to `noBuy` or `freeUse`. `initDecorate` has to fill both from the config first, since the
 * server's answers only change entries that exist: an unknown place is logged, an unknown
 * decoration is passed over in silence.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import type { DecorateCave as DecorateRecord } from '#protocol';
import { decorateItemState } from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { DecorateCave } from './DecorateCave';
import { FacilitySlots } from './FacilitySlots';

/** The places for decorations, and which decorations the player has. */
export abstract class DecorationSlots extends FacilitySlots {
  /** By ascending id. */
  decorateMap: DecorateCave[] = [];
  /** The state of each decoration. */
  readonly decorateItemMap = new Map<number, decorateItemState>();

  /**
   * Starts anew: a second call drops the shown ids and puts the states back to `lock` before the
   * stars are looked at.
   */
  initDecorate(): void {
    this.decorateMap = Object.values(gd.config.decorateLocation).map((row) => {
      const cave = new DecorateCave();
      cave.init(row);
      return cave;
    });
    for (const { id } of Object.values(gd.config.decorateItems)) {
      this.decorateItemMap.set(id, decorateItemState.lock);
    }
    this.freshDecorateLockMap();
  }

  /** Opens what the player's stars reach; what costs nothing is the player's from the start. */
  freshDecorateLockMap(): void {
    for (const [id, state] of this.decorateItemMap) {
      // Only locked ones are looked at, so a later call leaves owned ones alone.
      if (state !== decorateItemState.lock) continue;
      const { cType, unlockStar } = gd.config.decorateItems[id]!;
      // With `unlockStar` 20, 19 stars leave it locked and 20 make it `noBuy`; a `cType` of 0
      // skips the stars.
      if (!cType) this.updataDecorateItem(id);
      else if (gd.player.stars >= unlockStar) this.decorateItemMap.set(id, decorateItemState.noBuy);
    }
  }

  /** Takes the ids of those that the player owns. */
  resetDecorateItemsData(owned: readonly number[]): void {
    // This only adds: an id that isn't in the list keeps its state.
    for (const id of owned) this.updataDecorateItem(id);
  }

  resetDecorateCaveDataFromServ(records: readonly DecorateRecord[]): void {
    for (const record of records) this.resetDecorateDataFromServ(record);
  }

  resetDecorateDataFromServ(record: DecorateRecord): void {
    const cave = this.findDecorateByPid(record.id);
    if (cave) cave.initFromServ(record);
    else Logger.w('没有找到装饰点', record.id);
  }

  updataDecorateItem(id: number): void {
    if (this.decorateItemMap.has(id)) this.decorateItemMap.set(id, decorateItemState.freeUse);
  }

  isDecorateFreeUse(id: number): boolean {
    return this.decorateItemMap.get(id) === decorateItemState.freeUse;
  }

  findDecorateByPid(pid: number): DecorateCave | null {
    return this.decorateMap.find((cave) => cave.pid === pid) ?? null;
  }

  decorateShowIdByPid(slotId: number): number | undefined {
    return this.findDecorateByPid(slotId)?.showId;
  }

  /**
   * Locked decorations are listed too, as the state isn't asked.
   */
  getDecorateByType(type: number): number[] {
    return Object.values(gd.config.decorateItems)
      .filter((row) => row.type === type && GameMacro.isShowDailyTask(row.versionControl))
      .map(({ id }) => id);
  }
}
