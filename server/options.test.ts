/*
 * Checks that a malformed setting stops the start with a message naming its variable, instead of
 * quietly giving way to the default.
 */
import { expect, test } from 'vitest';
import { optionsFrom } from './options';

test.each([
  [{ PORT: '80a' }, 'PORT must be a port number'],
  [{ START_PROFILE: 'half' }, 'START_PROFILE must be one of: new, mid, full'],
  // It would let nobody in.
  [{ MIN_CLIENT_VERSION: 'v1.0.0' }, 'MIN_CLIENT_VERSION must be a version such as 1.0.0'],
])('the server does not start with %o', (variables, problem) => {
  expect(() => optionsFrom(variables)).toThrow(problem);
});
