import { gives } from '#content/tables/farm/yields';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type Goods } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eBagItemType } from '../../definitions/eBagItemType';
import { gd } from '../DataDrive';
import { OpenRequest } from '../OpenRequest';
import { tellScreens } from '../tellScreens';
import { BagGoods, groupBy } from './BagGoods';
import type { ItemVo } from './ItemVo';
import { type SeedTrack, seedLevel } from './seedLevels';

/** What makes a seed better: `type` of the request. */
enum Upgrade {
  /** It grows faster. */
  sunshine = 1,
  /** It yields more. */
  water = 2,
}

/** The seeds among the player's goods, and their levels. */
export abstract class BagSeeds extends BagGoods {
  _allSeed_byType: Record<number, number[]> | undefined;
  private readonly upgrade = new OpenRequest();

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

  private get heldSeeds(): ItemVo[] {
    return Object.values(this.bagDataMap_bySeed).flat();
  }

  override setItems(goods: readonly Goods[]): void {
    super.setItems(goods);
    tellScreens(eEventMapBag.FreshSeedBtnStatus);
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
    return (
      canReach(id, 'pLevel_', data.pLv + 1, this.propWaterCount) ||
      canReach(id, 'tLevel_', data.tLv + 1, this.propSunCount)
    );
  }

  /** One level at a time: the next one has another price. */
  sendUpgradeSeed(seed_id: number, type: number): void {
    this.upgrade.begin(() => {
      if (type === Upgrade.sunshine) gd.trackEvent.propSunshineUseTimes();
      else if (type === Upgrade.water) gd.trackEvent.propRainUseTimes();
      this.network.sendCmdData(CMD.C2s_Upgrade_seed, { seed_id, type });
    });
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    if (cmd !== CMD.C2s_Rsp_Upgrade_seed) return;
    this.upgrade.answered();
    if (data.result !== 0 || !data.seed) return;
    const held = this.getItemVOById(data.seed.id);
    if (held) held.data = data.seed;
    tellScreens(eEventMapBag.FreshSeedUpgrade);
    tellScreens(eEventMapBag.FreshSeedBtnStatus);
  }
}

function canReach(seedId: number, track: SeedTrack, level: number, means: number): boolean {
  const next = seedLevel(seedId, track, level);
  return !!next && means >= next.cost && gd.player.stars >= next.stars;
}
