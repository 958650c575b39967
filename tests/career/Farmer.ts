import { yieldsOf } from '#content/tables/farm/yields';
import { tables } from '#content/tables/index';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { groupBy } from '#game/data/bag/groupBy';
import { gd } from '#game/data/DataDrive';
import { menuState } from '#game/definitions/farmDefine';
import type { BlockInfo } from '#game/maps/outdoor/BlockInfo';
import type { LandArea } from '#game/maps/outdoor/LandArea';

const lands = [1, 2, 3, 4];

/** Below this number of pieces an ingredient is short. */
const plenty = 150;

/** How many dishes' worth of a product there is: of what the mill makes of it, if it goes there. */
function stockOf(product: number): number {
  const milled = tables.product_2.get(product);
  const goods = milled ? yieldsOf(milled).map(({ id }) => id) : [product];
  return Math.min(...goods.map((id) => gd.bag.getItemNum(id)));
}

/** The products that go into what the kitchen can make, also by way of the mill. */
function wantedProducts(): Set<number> {
  const known = Object.values(gd.config.menu_1).filter(
    ({ id }) => gd.room.menus.getMenuStateById(id) === menuState.freeUse,
  );
  const goods = new Set(known.flatMap((menu) => ingredientsIn(menu).map(({ id }) => id)));
  const milled = tables.product_2.rows.filter((row) => yieldsOf(row).some(({ id }) => goods.has(id)));
  return new Set([...goods, ...milled.map(({ productId }) => productId)]);
}

/** Looks after the farm: takes new land, grows what the kitchen runs out of, and brings it there. */
export class Farmer {
  tend(): void {
    const wanted = wantedProducts();
    for (const id of lands) {
      const land = gd.map.outDoor.getLandArea(id);
      if (land) this.tendLand(land, wanted);
    }
    this.setMill();
  }

  private tendLand(land: LandArea, wanted: ReadonlySet<number>): void {
    const [harvester, carrier] = land.role_ids;
    const blocks = [...land.blocks.values()];
    for (const block of blocks) {
      if (!block.isUnlock) block.netUnlockBlock();
      else if (!harvester) block.netHarvestProduct();
    }
    if (!carrier) gd.map.outDoor.workers.sendSendProduct(land.landId, false);
    const open = groupBy(
      blocks.filter(({ isUnlock }) => isUnlock),
      ({ seedType }) => seedType,
    );
    for (const [kind, plots] of Object.entries(open)) this.plant(Number(kind), plots, wanted);
  }

  private plant(kind: number, plots: readonly BlockInfo[], wanted: ReadonlySet<number>): void {
    const seeds = gd.bag.seeds.getSeedData([kind]).map(({ id }) => {
      const needed = yieldsOf(tables.seed.get(id)!).filter((good) => wanted.has(good.id));
      return { id, stock: Math.min(...needed.map((good) => stockOf(good.id))) };
    });
    const short = seeds.filter(({ stock }) => stock < plenty);
    const chosen = short.length > 0 ? short : seeds;
    for (const [i, plot] of plots.entries()) {
      const seed = chosen[i % chosen.length]?.id;
      if (!seed || plot.cropid === seed || (plot.isHasCrop && short.length === 0)) continue;
      gd.map.outDoor.plots.sendPlatSeed(plot.landId, plot.id, seed);
    }
  }

  /** All that it can grind. */
  private setMill(): void {
    const { workshop } = gd.map.outDoor;
    const { isUnLock, setting } = workshop.factory1;
    const open = tables.product_2.rows.filter(({ unlockStar }) => unlockStar <= gd.player.stars);
    if (isUnLock && setting.length < open.length)
      workshop.sendSetFactory(open.map(({ productId }) => productId));
  }
}
