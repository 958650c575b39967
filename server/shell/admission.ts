import type { ServerOptions } from '#server/options';
import { compareVersions } from './updates';

/** The client knows both, and has a text for each. */
const closed = '503';
const otherVersion = '426';

/** Why a player with this version of the game can't come in now; nothing when nothing speaks against it. */
export function hindrance(options: ServerOptions, version = ''): string | undefined {
  if (options.closed) return closed;
  const isAllowed =
    compareVersions(version, options.minClientVersion) >= 0 &&
    compareVersions(version, options.maxClientVersion) <= 0;
  return isAllowed ? undefined : otherVersion;
}
