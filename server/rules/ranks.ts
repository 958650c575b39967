import type { Rank_Data } from '#protocol';
import { DAY } from './calendar';
import { type Neighbour, neighboursOf } from './neighbours';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** The player's highest scores in the mini-games, by the names of their boards. */
export type RankState = Record<RankedGame, { ever: number; today: number }>;
export type RankedGame = keyof typeof bestScores;

/** What the best neighbour reaches. */
const BEST_STARS = 18_000;
const BEST_VIDEOS = 150;
const bestScores = { merge2: 3200, match3: 700, link4: 2600 };
/** Of an all-time best, the best of one day. */
const SHARE_OF_A_DAY = 0.7;

const LENGTH = 50;

/** How the client knows a player without a place. */
const Unranked = { amongPlayers: -1, inGames: 0 } as const;

interface Score {
  value1: number;
  /** Gold, on the board of stars. */
  value2?: number;
}

/** A board on which the player stands among made-up neighbours; a score of 0 has no place. */
function board(
  turn: Turn,
  own: Score,
  name: string,
  scoreOf: (neighbour: Neighbour) => Score,
  unranked: number,
) {
  const { nickname, headurl } = turn.account.player;
  const mine = { nickname, headimgurl: headurl, value2: 0, ...own };
  const others = neighboursOf(name).map((neighbour) => {
    const { nickname, headimgurl } = neighbour;
    return { nickname, headimgurl, value2: 0, ...scoreOf(neighbour) };
  });
  const ranked = [mine, ...others]
    .filter(({ value1 }) => value1 > 0)
    .sort((one, other) => other.value1 - one.value1)
    .slice(0, LENGTH);
  return {
    entries: ranked.map((entry, index): Rank_Data => ({ ...entry, rank: index + 1 })),
    mine: { ...mine, rank: ranked.indexOf(mine) + 1 || unranked },
  };
}

function starBoard(turn: Turn) {
  const { stars, gold } = turn.account.player;
  const scoreOf = ({ share, moment }: Neighbour) => {
    const value1 = Math.floor(BEST_STARS * share);
    return { value1, value2: Math.floor(value1 * (500 + 5000 * moment)) };
  };
  return board(turn, { value1: stars, value2: gold }, 'stars', scoreOf, Unranked.amongPlayers);
}

/** The videos of the week, which the neighbours watch day by day. */
function videoBoard(turn: Turn) {
  const { videos, calendar } = turn.account;
  const passed = Math.min(1, (turn.now - calendar.week) / (7 * DAY));
  const scoreOf = ({ share }: Neighbour) => ({ value1: Math.floor(BEST_VIDEOS * share * passed) });
  const own = { value1: videos.weekCount };
  return board(turn, own, `videos ${calendar.week}`, scoreOf, Unranked.amongPlayers);
}

function gameBoard(turn: Turn, game: RankedGame) {
  const scoreOf = ({ share }: Neighbour) => ({ value1: Math.floor(bestScores[game] * share) });
  return board(turn, { value1: turn.account.ranks[game].ever }, game, scoreOf, Unranked.inGames);
}

/** Today's scores: each neighbour plays at a moment of the day. */
function dailyGameBoard(turn: Turn, game: RankedGame) {
  const { ranks, calendar } = turn.account;
  const best = bestScores[game] * SHARE_OF_A_DAY;
  const passed = (turn.now - calendar.day) / DAY;
  const scoreOf = ({ share, moment }: Neighbour) => ({
    value1: moment < passed ? Math.floor(best * share) : 0,
  });
  const own = { value1: ranks[game].today };
  return board(turn, own, `${game} ${calendar.day}`, scoreOf, Unranked.inGames);
}

/** Keeps a mini-game's score for its boards if it is the player's best. */
export function noteScore({ account }: Turn, game: RankedGame, score: number): void {
  const { ever, today } = account.ranks[game];
  account.ranks[game] = { ever: Math.max(ever, score), today: Math.max(today, score) };
}

const playerBoards: Record<string, typeof starBoard> = { stars: starBoard, ad_count: videoBoard };

const isGame = (name: string): name is RankedGame => Object.hasOwn(bestScores, name);

export const ranks: Subject = {
  create: () => ({
    ranks: {
      merge2: { ever: 0, today: 0 },
      match3: { ever: 0, today: 0 },
      link4: { ever: 0, today: 0 },
    },
  }),

  rules: {
    C2s_Get_rank(turn, { rank_name }) {
      const name = rank_name || 'stars';
      demand(Object.hasOwn(playerBoards, name));
      const { entries, mine } = playerBoards[name]!(turn);
      return { my_data: mine, rank_datas: entries };
    },

    C2s_Get_DailyRank(turn, { rank_name }) {
      demand(isGame(rank_name));
      const ever = gameBoard(turn, rank_name);
      const today = dailyGameBoard(turn, rank_name);
      return {
        rank_data_all: ever.entries,
        rank_data_daily: today.entries,
        my_data_all: ever.mine,
        my_data_daily: today.mine,
      };
    },
  },

  on: {
    dayTurned: ({ account }) => {
      for (const score of Object.values(account.ranks)) score.today = 0;
    },
  },
};
