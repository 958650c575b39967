/** The mini-games as the client numbers them. */
export const gameId = { all: 1, fruit: 2, board: 3, tiles: 4 } as const;

/** An amount of an item, as the mini-games' service writes it. */
export interface Reward {
  gid: number;
  count: number;
}

/** One game: the one that is played, or the last of its kind. */
export interface Game {
  /** Tells it from all others of the player. */
  round: number;
  /** Server seconds. */
  started: number;
  isPaidByVideo: boolean;
  /** The id of the video that paid for it, if it took one. */
  proof: string;
  /** What was reported last. */
  score: number;
  /** The land whose fruit are merged; 0 before the first report. */
  land: number;
  rewards: Reward[];
  isOver: boolean;
  isDoubled: boolean;
}
