import { rivals } from '#content/server/rivals';
import type { Rank_Data } from '#protocol';
import { dayLength } from './calendar';
import { type Contestant, keepNoted, noteContestant, otherContestants } from './contestants';
import { firstHead, headForOthers } from './heads';
import { countedScore } from './miniGames/scores';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

const games = ['merge2', 'match3', 'link4'] as const;
export type RankedGame = (typeof games)[number];
/** The player's highest scores in the mini-games, by the names of their boards. */
export type RankState = Record<RankedGame, { ever: number; today: number }>;

/** A made-up player on the boards. */
type Rival = (typeof rivals)[number];

/** Of an all-time best, the most that one day can bring. */
const shareOfADay = 0.7;

/** How the client knows a player without a place. */
const Unranked = { amongPlayers: -1, inGames: 0 } as const;

interface Score {
  value1: number;
  /** Gold, on the board of stars. */
  value2?: number;
}

/** The places that a board shows. */
const longestBoard = 100;

/**
 * A board on which the player stands among the others on this server and the rivals; a score of 0 has no place.
 */
function board(
  turn: Turn,
  own: Score,
  scoreOf: (rival: Rival) => Score,
  othersScore: (contestant: Contestant) => Score,
  unranked: number,
) {
  const { nickname, headurl } = turn.account.player;
  const mine = { nickname, headimgurl: headurl, value2: 0, ...own };
  const madeUp = rivals.map((rival) => ({
    nickname: `default:${rival.name}`,
    headimgurl: `${firstHead}${rival.head || ''}`,
    value2: 0,
    ...scoreOf(rival),
  }));
  const real = otherContestants(turn).map((contestant) => ({
    nickname: contestant.nickname,
    headimgurl: headForOthers(contestant.headurl, turn.env.headHosts),
    value2: 0,
    ...othersScore(contestant),
  }));
  const ranked = [mine, ...real, ...madeUp]
    .filter(({ value1 }) => value1 > 0)
    .sort((one, other) => other.value1 - one.value1);
  return {
    entries: ranked.slice(0, longestBoard).map((entry, index): Rank_Data => ({ ...entry, rank: index + 1 })),
    mine: { ...mine, rank: ranked.indexOf(mine) + 1 || unranked },
  };
}

function starBoard(turn: Turn) {
  const { stars, gold } = turn.account.player;
  const scoreOf = (other: Rival | Contestant) => ({ value1: other.stars, value2: other.gold });
  return board(turn, { value1: stars, value2: gold }, scoreOf, scoreOf, Unranked.amongPlayers);
}

/** The videos of the week, which the rivals watch day by day. */
function videoBoard(turn: Turn) {
  const { videos, calendar } = turn.account;
  const passed = Math.min(1, (turn.now - calendar.week) / (7 * dayLength));
  const scoreOf = (rival: Rival) => ({ value1: Math.floor(rival.videos * passed) });
  const othersScore = ({ week, videos }: Contestant) => ({ value1: week === calendar.week ? videos : 0 });
  return board(turn, { value1: videos.weekCount }, scoreOf, othersScore, Unranked.amongPlayers);
}

function gameBoard(turn: Turn, game: RankedGame) {
  const own = { value1: turn.account.ranks[game].ever };
  const othersScore = ({ scores }: Contestant) => ({ value1: scores[game]?.ever ?? 0 });
  return board(turn, own, (rival) => ({ value1: rival[game] }), othersScore, Unranked.inGames);
}

/** Today's scores: each rival plays at a moment of the day, and on some days better than on others. */
function dailyGameBoard(turn: Turn, game: RankedGame) {
  const { ranks, calendar } = turn.account;
  const passed = (turn.now - calendar.day) / dayLength;
  const draw = drawsFor(`${game} ${calendar.day}`);
  const scoreOf = (rival: Rival) => {
    const [moment, luck] = [draw(), draw()];
    return { value1: moment < passed ? Math.floor(rival[game] * shareOfADay * luck) : 0 };
  };
  const othersScore = ({ scores, day }: Contestant) => ({
    value1: day === calendar.day ? (scores[game]?.today ?? 0) : 0,
  });
  return board(turn, { value1: ranks[game].today }, scoreOf, othersScore, Unranked.inGames);
}

/** An endless row of draws that follows from a text. */
function drawsFor(text: string): () => number {
  let state = 0;
  for (const sign of text) state = Math.imul(state ^ sign.codePointAt(0)!, 0x01000193);
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

/** Brings scores that were stored without a limit down to what counts. */
export function cutScores(scores: Partial<RankState>): void {
  for (const game of games) {
    const best = scores[game];
    if (!best) continue;
    best.ever = countedScore(game, best.ever);
    best.today = countedScore(game, best.today);
  }
}

/** Keeps a mini-game's score for its boards if it is the player's best. */
export function noteScore(turn: Turn, game: RankedGame, score: number): void {
  const { ranks } = turn.account;
  const { ever, today } = ranks[game];
  const counted = countedScore(game, score);
  ranks[game] = { ever: Math.max(ever, counted), today: Math.max(today, counted) };
  noteContestant(turn);
}

const playerBoards: Record<string, typeof starBoard> = { stars: starBoard, ad_count: videoBoard };

const isGame = (name: string): name is RankedGame => games.includes(name as RankedGame);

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
    entered: keepNoted,
    ticked: keepNoted,
    dayTurned: ({ account }) => {
      for (const score of Object.values(account.ranks)) score.today = 0;
    },
  },
};
