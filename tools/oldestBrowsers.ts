/**
 * The oldest browsers that the whole game plays in. The scripts are built for them and checked against what they know;
 * `tsconfig.browser.json` offers no newer calls than theirs and those that `olderBrowsers.ts` lends them.
 */
export const oldestBrowsers = { chrome: 80, firefox: 102, safari: 15.4 };
