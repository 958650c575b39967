import type { Identity } from './account';

// Which build of the game a player uses, as far as the login tells: by the host's SDK name, and by its channel name
// where one SDK serves two builds.

const developmentKind = 'test';
const mainlandSdks = [developmentKind, 'taptap', 'haoyoukuaibao', 'qemb', 'wechat'];
/** Those with rows of their own market. */
const homeSdks = [developmentKind, 'taptap', 'qemb'];
const abroadSdks = [developmentKind, 'tarko', 'velmo', 'google'];
/** Those without a video for the television. */
const withoutTelevision = ['wechat', 'preview'];
const googlePlay = 'GooglePlay';

/** The game as a plain page, for its developers. */
export const isTestPage = ({ sdk }: Identity): boolean => sdk === developmentKind;

export function isMainland({ sdk, channel }: Identity): boolean {
  return mainlandSdks.includes(sdk) && channel !== googlePlay;
}

export const hasTelevision = ({ sdk }: Identity): boolean => !withoutTelevision.includes(sdk);

const Shown = { home: 1, abroad: 2, everywhere: 3 } as const;

/** Whether a row of the tables is meant for the player's build. */
export function isOffered(identity: Identity, { versionControl }: { versionControl: number }): boolean {
  const { sdk, channel } = identity;
  if (versionControl === Shown.home) return homeSdks.includes(sdk) && channel !== googlePlay;
  if (versionControl === Shown.abroad) return abroadSdks.includes(sdk) && channel !== googlePlay;
  return versionControl === Shown.everywhere;
}
