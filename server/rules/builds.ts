import type { Identity } from './account';

// Which build of the game a player uses, as far as the login tells: by the host's SDK name, and by its channel name
// where one SDK serves two builds.

const DEVELOPMENT = 'test';
const mainlandSdks = [DEVELOPMENT, 'taptap', 'haoyoukuaibao', 'qemb'];
const homeSdks = [DEVELOPMENT, 'taptap', 'qemb'];
const GOOGLE_PLAY = 'GooglePlay';

export function isMainland({ sdk, channel }: Identity): boolean {
  return mainlandSdks.includes(sdk) && channel !== GOOGLE_PLAY;
}

const Shown = { home: 1, abroad: 2, everywhere: 3 } as const;

/** Whether a row of the tables is meant for the player's build. */
export function isOffered(identity: Identity, { versionControl }: { versionControl: number }): boolean {
  if (versionControl === Shown.home) return isMainland(identity) && homeSdks.includes(identity.sdk);
  if (versionControl === Shown.abroad) {
    return identity.sdk === DEVELOPMENT || !(isMainland(identity) || identity.channel === GOOGLE_PLAY);
  }
  return versionControl === Shown.everywhere;
}
