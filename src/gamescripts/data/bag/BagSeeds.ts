import { gives } from '#content/tables/farm/yields';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { OpenRequest } from '#game/data/OpenRequest';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eBagItemType } from '#game/definitions/eBagItemType';
import { CMD, type GameMessages } from '#protocol';
import type { BagData } from './BagData';
import { groupBy } from './groupBy';
import type { ItemVo } from './ItemVo';
import { type SeedTrack, seedLevel } from './seedLevels';

/** What makes a seed better: `type` of the request. */
export enum Upgrade {
  /** It grows faster. */
  sunshine = 1,
  /** It yields more. */
  water = 2,
}

/** The seeds among the player's goods, and their levels. */
export class BagSeeds extends ModelPart {
  _allSeed_byType: Record<number, number[]> | undefined;
  private readonly upgrade = new OpenRequest();

  constructor(
    private readonly bag: Pick<
      BagData,
      'bagDataMap_byID' | 'getItemVOById' | 'propSunCount' | 'propWaterCount'
    >,
  ) {
    super();
  }

  /** The ids of all seeds that there are, by farm type. */
  get allSeed_byType(): Record<number, number[]> {
    this._allSeed_byType ??= groupBy(
      Object.values(gd.config.package)
        .filter(({ itemType }) => itemType === eBagItemType.Seed)
        .map(({ id }) => id),
      (id) => gd.config.package[id]!.farmType,
    );
    return this._allSeed_byType;
  }

  /** The held seeds, by seed type. */
  get bagDataMap_bySeed(): Record<number, ItemVo[]> {
    const seeds = [...this.bag.bagDataMap_byID.values()].filter(
      ({ info }) => info.itemType === eBagItemType.Seed,
    );
    return groupBy(seeds, ({ id }) => gd.config.seed[id]!.seedType);
  }

  get heldSeeds(): ItemVo[] {
    return Object.values(this.bagDataMap_bySeed).flat();
  }

  getAllSeedId(): number[] {
    return this.heldSeeds.map(({ id }) => id);
  }

  /** The held seeds of these seed types. */
  getSeedData(seedTypes: readonly number[]): ItemVo[] {
    const seeds = this.bagDataMap_bySeed;
    return seedTypes.flatMap((type) => seeds[type] ?? []);
  }

  /** The seed that the product grows from. */
  getSeedIdByProductId(productId: number): number | null {
    return Object.values(gd.config.seed).find((seed) => gives(seed, productId))?.seedId ?? null;
  }

  checkSeedUnlock(seedId: number): boolean {
    return this.heldSeeds.some(({ id }) => id === seedId);
  }

  canUpgradeSeed(): boolean {
    return this.heldSeeds.some((seed) => this.isSeedReady(seed));
  }

  /** Whether the player has the stars and the water or sunshine to make a held seed better. */
  isSeedReady({ id, data }: ItemVo): boolean {
    const { propWaterCount, propSunCount } = this.bag;
    return (
      canReach(id, 'pLevel_', data.pLv + 1, propWaterCount) ||
      canReach(id, 'tLevel_', data.tLv + 1, propSunCount)
    );
  }

  /** One level at a time: the next one has another price. */
  sendUpgradeSeed(seed_id: number, type: Upgrade): void {
    this.upgrade.begin(() => {
      if (type === Upgrade.sunshine) gd.trackEvent.propSunshineUseTimes();
      else gd.trackEvent.propRainUseTimes();
      this.network.sendCmdData(CMD.C2s_Upgrade_seed, { seed_id, type });
    });
  }

  receiveUpgrade({ result, seed }: GameMessages['C2s_Rsp_Upgrade_seed']): void {
    this.upgrade.answered();
    if (result !== 0 || !seed) return;
    const held = this.bag.getItemVOById(seed.id);
    if (held) held.data = seed;
    tellScreens(eEventMapBag.FreshSeedUpgrade);
    tellScreens(eEventMapBag.FreshSeedBtnStatus);
  }
}

function canReach(seedId: number, track: SeedTrack, level: number, means: number): boolean {
  const next = seedLevel(seedId, track, level);
  return !!next && means >= next.cost && gd.player.stars >= next.stars;
}
