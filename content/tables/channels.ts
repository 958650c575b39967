/** The builds that a row is meant for: its `versionControl`. */
export const channel = { nowhere: 0, home: 1, abroad: 2, everywhere: 3 } as const;
