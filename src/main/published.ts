import type { gd } from '#game/data/DataDrive';
import type { NetworkMgr } from '#loading/network/NetworkMgr';
import type { PlatCore } from '#platform/PlatCore';

/** The globals by which code that is there from the start reaches the services of bundles that come later. */
export const published = globalThis as unknown as {
  /** Comes with the bundle "aplatform". */
  w_cpt?: { PlatCore: typeof PlatCore };
  /** These two come with the bundle "gamescripts". */
  w_gd?: typeof gd;
  w_net?: typeof NetworkMgr;
};

/** The channel's platform adapter; nothing before the loading screen has made it. */
export const runningPlatform = () => published.w_cpt?.PlatCore.instance.platform;
