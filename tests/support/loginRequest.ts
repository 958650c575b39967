/** What a game tells the login server, before it is encoded. */
export const loginRequest = {
  server: 'dev_test',
  ver: '1.0.0',
  pass: '100',
  channel: 'dev_test',
  sdk: 'test',
  os: 'pc',
  user: 'somebody',
};
