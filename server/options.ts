import type { Profile } from './rules';

/** Every setting of the server. */
export interface ServerOptions {
  /** 0 takes any free port. */
  port: number;
  /** Which address to listen at; 0.0.0.0 lets other machines in. */
  host: string;
  /** How players reach the server: https when a proxy in front of it speaks TLS. Sockets follow. */
  publicScheme: 'http' | 'https';
  /** Three digits that the build and the server share. */
  loginPass: string;
  /** Where accounts are kept. Two servers on one folder would mix them up. */
  dataFolder: string;
  /** The built game. */
  pageFolder: string;
  /** Hot updates in folders such as "v1.0.1", and the application package "game.apk". */
  updateFolder: string;
  /** Players' own pictures are shown to others from these hosts only: their screens ask there. */
  headHosts: readonly string[];
  /** Where players meet outside the game, as the gift-code window tells it; empty: nowhere. */
  playerGroup: string;
  /** How far new accounts have come. */
  profile: Profile;
  /** Lets the debug commands through. */
  development: boolean;
  /** Bytes of the disk that are kept for those who have an account: with less room no new ones are made. */
  reservedSpace: number;
  /** Closed for maintenance: nobody comes in. */
  closed: boolean;
  /** The client versions allowed, both ends included. */
  minClientVersion: string;
  maxClientVersion: string;
  /** Milliseconds since 1970. */
  now: () => number;
  random: () => number;
  log: (line: string) => void;
}

type Variables = Record<string, string | undefined>;

/** The settings as the environment gives them, or their defaults. */
export function optionsFrom(variables: Variables): ServerOptions {
  const pick = <Choice extends string>(name: string, choices: readonly Choice[]): Choice => {
    const value = variables[name] || choices[0]!;
    const choice = choices.find((candidate) => candidate === value);
    if (!choice) throw new Error(`${name} must be one of: ${choices.join(', ')}`);
    return choice;
  };
  const version = (name: string, usual: string): string => {
    const value = variables[name] || usual;
    if (!/^\d+(\.\d+)*$/.test(value)) throw new Error(`${name} must be a version such as 1.0.0`);
    return value;
  };
  const port = Number(variables.PORT || 8080);
  if (!Number.isInteger(port) || port < 0 || port > 65535) throw new Error('PORT must be a port number');
  return {
    port,
    host: variables.HOST || '127.0.0.1',
    publicScheme: pick('PUBLIC_SCHEME', ['http', 'https']),
    loginPass: variables.LOGIN_PASS || '100',
    dataFolder: variables.DATA_FOLDER || 'data',
    pageFolder: variables.PAGE_FOLDER || 'dist',
    updateFolder: variables.UPDATE_FOLDER || 'data/updates',
    headHosts: (variables.HEAD_HOSTS || '').match(/[^\s,]+/g) ?? [],
    playerGroup: variables.PLAYER_GROUP || '',
    profile: pick('START_PROFILE', ['new', 'mid', 'full']),
    development: pick('DEVELOPMENT', ['0', '1']) === '1',
    reservedSpace: 1e9,
    closed: pick('CLOSED', ['0', '1']) === '1',
    minClientVersion: version('MIN_CLIENT_VERSION', '0.0.0'),
    maxClientVersion: version('MAX_CLIENT_VERSION', '999.999.999'),
    now: Date.now,
    random: Math.random,
    log: console.log,
  };
}
