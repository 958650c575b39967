import type { Environment } from './environment';

/** An id that nobody has had before, and that nobody can guess. */
export const newId = (env: Environment): string =>
  `${env.now().toString(36)}-${Math.floor(env.random() * 2 ** 48).toString(36)}`;
