import { buildSettings } from '#main/buildSettings';

/** Pictures for players whose platform has none of them, where the build puts them. */
export const defaultHeadPaths: readonly string[] = Array.from(
  { length: 15 },
  (_, index) => `defaulthead/img_toux${11 + index}.jpg`,
);

/** Their addresses. */
export function defaultHeads(): string[] {
  const { scheme, homeResources } = buildSettings;
  return defaultHeadPaths.map((path) => `${scheme}://${homeResources}/${path}`);
}
