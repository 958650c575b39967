import type { LandAreaInfo, MassifBlock } from '#protocol';
import type { Start, Subject } from './subject';

export interface FarmState {
  /** The lands by id: 1 vegetable field, 2 orchard, 3 fish pond, 4 pasture. */
  lands: Record<number, Land>;
}

export interface Land {
  /** Who harvests and who carries, 0 for nobody. */
  workers: [number, number];
  /** The land's warehouse, by item. */
  store: Record<number, number>;
  /** The plots that are unlocked, by id. */
  plots: Record<number, Plot>;
}

export interface Plot {
  /** The seed planted, 0 for none. */
  seed: number;
  planted: number;
  ripe: number;
}

const landIds = [1, 2, 3, 4];

/** The jobs of a land's two workers, as kinds of staff. */
const harvesters: Record<number, number> = { 1: 12, 2: 13, 3: 14, 4: 15 };
const carriers: Record<number, number> = { 1: 21, 2: 22, 3: 23, 4: 24 };

/** A new player's land is locked; the other profiles have what their stars open, planted and staffed. */
function startingLand(land: number, { profile, env, account }: Start): Land {
  if (profile === 'new') return { workers: [0, 0], store: {}, plots: {} };
  const { stars } = account.player;
  const now = Math.floor(env.now() / 1000);
  const plots = env.tables.grid.rows
    .filter(({ block, unlockStar }) => block === land && unlockStar <= stars)
    .map(({ gridId, seedType }): [number, Plot] => {
      const crop = env.tables.seed.rows.find(
        (row) => row.seedType === seedType && row.seedId in account.bag.goods,
      );
      return [gridId, { seed: crop?.seedId ?? 0, planted: crop ? now : 0, ripe: crop ? now + crop.time : 0 }];
    });
  const hire = (job: number) => {
    const worker = env.tables.staff.rows.find((row) => row.staffType === job && row.unlockStar <= stars);
    return worker && plots.length > 0 ? worker.id : 0;
  };
  return {
    workers: [hire(harvesters[land]!), hire(carriers[land]!)],
    store: {},
    plots: Object.fromEntries(plots),
  };
}

export const farm: Subject = {
  create: (start) => ({
    farm: { lands: Object.fromEntries(landIds.map((land) => [land, startingLand(land, start)])) },
  }),

  rules: {
    C2s_Get_Map_OutDoor_info({ account, env }) {
      const landAreaInfos = landIds.map((land): LandAreaInfo => {
        const { workers, store, plots } = account.farm.lands[land]!;
        const blocks = env.tables.grid.rows
          .filter(({ block }) => block === land)
          .map(({ gridId, seedType }): MassifBlock => {
            const plot = plots[gridId];
            return {
              id: gridId,
              seedType,
              isUnlock: plot !== undefined,
              blockType: land,
              startTm: plot?.planted ?? 0,
              endTm: plot?.ripe ?? 0,
              cropid: plot?.seed ?? 0,
            };
          });
        const goods = Object.entries(store).map(([id, num]) => ({ id: Number(id), num }));
        return {
          id: land,
          role_ids: workers,
          store: goods as LandAreaInfo['store'],
          blocks,
          landAreaType: land,
        };
      });
      return { landAreaInfos };
    },
  },
};
