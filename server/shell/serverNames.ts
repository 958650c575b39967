/** The servers of the list: one for development and one for each name that a build reports. All are this process. */
export const serverNames = [
  'dev_test',
  'taptap',
  'GooglePlay',
  'haoyoukuaibao',
  'stress',
  'TarKo',
  'VelMo',
  'TestPure',
  'QembPrime',
] as const;

export function isServerName(name: string): boolean {
  return (serverNames as readonly string[]).includes(name);
}
