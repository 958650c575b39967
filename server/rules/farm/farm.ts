/*
 * Sets up the four lands when an account is created and reports them all on request. Creation
 * reads the player's stars and the seeds in the bag, so both must be in the account before it
 * runs. Plots, workers and a first stock are derived from them; the reply is put together by
 * landRecord.
 */
import type { Account } from '#server/rules/account';
import type { Environment } from '#server/rules/environment';
import type { Start, Subject } from '#server/rules/subject';
import { harvestOf } from './crops';
import { landJobs } from './hands';
import { changeStore, type Land, landIds, landRecord, type Plot } from './lands';

/** What the player's seeds let grow on a plot; neighbours differ. */
function firstCrop({ bag }: Account, env: Environment, seedType: number, index: number): Plot {
  const crops = env.tables.seed.rows.filter((row) => row.seedType === seedType && row.seedId in bag.goods);
  // The caller passes the plot's place divided by three, so crops change every three plots: with
  // two seeds, plots 0 to 2 get the first, 3 to 5 the second, 6 to 8 the first again. Without a
  // matching seed the remainder is NaN, crop is undefined and the plot stays empty.
  const crop = crops[index % crops.length];
  const now = Math.floor(env.now() / 1000);
  return { seed: crop?.seedId ?? 0, planted: crop ? now : 0, ripe: crop ? now + crop.time : 0 };
}

/** A new player's land is locked; the other profiles have what their stars open, planted and staffed. */
function startingLand(land: number, { profile, env, account }: Start): Land {
  if (profile === 'new') return { workers: [0, 0], store: {}, plots: {} };
  const { stars } = account.player;
  const plots = env.tables.grid.rows
    .filter(({ block, unlockStar }) => block === land && unlockStar <= stars)
    .map(({ gridId, seedType }, index): [number, Plot] => [
      gridId,
      firstCrop(account, env, seedType, Math.floor(index / 3)),
    ]);
  // Takes the first row of the job that the stars allow. A land without open plots gets nobody.
  const hire = (job: number) => {
    const worker = env.tables.staff.rows.find((row) => row.staffType === job && row.unlockStar <= stars);
    return worker && plots.length > 0 ? worker.id : 0;
  };
  const [harvester, carrier] = landJobs[land]!;
  // The order of workers matters: harvester first, carrier second, as in landJobs.
  const state: Land = {
    workers: [hire(harvester), hire(carrier)],
    store: {},
    plots: Object.fromEntries(plots),
  };
  // The mill has something to begin with.
  for (const [, { seed }] of plots) if (seed) changeStore(state, harvestOf(account, env, seed));
  return state;
}

/** The four lands. */
export const farm: Subject = {
  create: (start) => ({
    farm: { lands: Object.fromEntries(landIds.map((land) => [land, startingLand(land, start)])) },
  }),

  rules: {
    C2s_Get_Map_OutDoor_info: ({ account, env }) => ({
      landAreaInfos: landIds.map((land) => landRecord(account, env, land)),
    }),
  },
};
