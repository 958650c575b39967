import type { Identity } from './account';

// Which build of the game a player uses, as far as the login tells: by the host's SDK name, and by its channel name
// where one SDK serves two builds.

const developmentKind = 'test';
const mainlandSdks = [developmentKind, 'taptap', 'haoyoukuaibao', 'qemb'];
const homeSdks = [developmentKind, 'taptap', 'qemb'];
const googlePlay = 'GooglePlay';

/** The game as a plain page, for its developers. */
export const isTestPage = ({ sdk }: Identity): boolean => sdk === developmentKind;

export function isMainland({ sdk, channel }: Identity): boolean {
  return mainlandSdks.includes(sdk) && channel !== googlePlay;
}

const Shown = { home: 1, abroad: 2, everywhere: 3 } as const;

/** Whether a row of the tables is meant for the player's build. */
export function isOffered(identity: Identity, { versionControl }: { versionControl: number }): boolean {
  if (versionControl === Shown.home) return isMainland(identity) && homeSdks.includes(identity.sdk);
  if (versionControl === Shown.abroad) {
    return identity.sdk === developmentKind || !(isMainland(identity) || identity.channel === googlePlay);
  }
  return versionControl === Shown.everywhere;
}
