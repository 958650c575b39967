/** Heads for players whose platform has no picture of them. The server keeps the key: an address changes. */
export const defaultHeads: readonly string[] = Array.from(
  { length: 15 },
  (_, index) => `default:img_toux${11 + index}`,
);

/** Where a build puts the picture. */
export const defaultHeadPath = (head: string): string => `defaulthead/${head.replace('default:', '')}.jpg`;
