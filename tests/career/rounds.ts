/**
 * High pieces and points of twenty rounds of Critter Match, from poor to lucky, as its rules gave them to a player who
 * follows the hints.
 */
const boards = [
  [4, 1, 0, 0, 492],
  [7, 1, 0, 0, 668],
  [9, 1, 0, 0, 864],
  [3, 2, 0, 0, 692],
  [7, 2, 0, 0, 1028],
  [8, 2, 0, 0, 996],
  [10, 2, 0, 0, 1104],
  [4, 3, 0, 0, 872],
  [7, 3, 0, 0, 996],
  [8, 3, 0, 0, 1112],
  [10, 3, 0, 0, 1460],
  [14, 3, 0, 0, 1636],
  [7, 4, 0, 0, 1484],
  [10, 4, 0, 0, 1420],
  [9, 5, 0, 0, 1924],
  [8, 7, 0, 0, 2304],
  [11, 1, 1, 0, 1928],
  [12, 2, 1, 0, 2212],
  [5, 4, 1, 0, 2268],
  [9, 6, 1, 0, 2964],
] as const;

type Report = [cmd: string, result: object];

export interface Round {
  id: number;
  name: string;
  /** Stars that open the game. */
  stars: number;
  seconds: number;
  /** How a round ends, for a random number from 0 to 1. */
  play(luck: number): Report;
}

/** Usual rounds of the mini-games. */
export const rounds: readonly Round[] = [
  {
    id: 3,
    name: 'Critter Match',
    stars: 260,
    seconds: 150,
    play(luck) {
      const [a, b, c, d, points] = boards[Math.floor(luck * boards.length)]!;
      return ['minigame_match3_result', { scores: [a, b, c, d], rank_score: points }];
    },
  },
  {
    id: 2,
    name: 'Swing Orchard',
    stars: 290,
    seconds: 240,
    play: (luck) => [
      'minigame_merge2_result',
      { landId: 1 + Math.floor(luck * 4), score: 600 + Math.floor(luck * 800), gameover: true },
    ],
  },
  {
    id: 4,
    name: 'Tile Trio',
    stars: 10_000,
    seconds: 200,
    play: (luck) => ['minigame_link4_result', { score: 3 * Math.floor(300 + luck * 200) }],
  },
];
