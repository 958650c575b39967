/** What the mini-games know about their pictures. */

export const tileSize: [width: number, height: number] = [92, 100];

/** Names of the fruit game's lands, in their order. */
export const landNames = ['shucai', 'shuiguo', 'yutang', 'muchang'] as const;

/** How far below the middle of the screen fruit come to rest. */
export const deskDepth = 520;
