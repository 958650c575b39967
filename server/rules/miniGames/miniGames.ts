import { taskTargetType } from '#content/tables/progress/targets';
import { gameConfig } from '#content/tables/settings/game';
import { link4, match3, merge2 } from '#content/tables/settings/miniGames';
import { grant } from '#server/rules/goods';
import { noteScore, type RankedGame } from '#server/rules/ranks';
import { demand } from '#server/rules/refusal';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { payByVideo } from '#server/rules/videos';
import { type Game, gameId, type Reward } from './game';
import { boardRewards, newGifts, tileRewards } from './rewards';
import { countedScore, isBoardReachable, isScoreReachable } from './scores';

/** The mini-games' service: how often they are played, what they pay, and what scores count. */
export interface MiniGameState {
  /** Today's plays by game. */
  plays: Record<number, { free: number; video: number }>;
  /** The last game of each kind. */
  games: Record<number, Game>;
  lastRound: number;
}

type Args = Readonly<Record<string, unknown>>;
/** Checks the command, changes the account and gives the answer's fields; refuses by `demand`. */
type Command = (turn: Turn, args: Args) => object;

interface Kind {
  stars: number;
  board: RankedGame;
  plays: { normaltimes: number; adtimes: number };
}

const kinds: Record<number, Kind> = {
  [gameId.fruit]: { stars: gameConfig.merge2GameLimit, board: 'merge2', plays: merge2 },
  [gameId.board]: { stars: gameConfig.match3GameLimit, board: 'match3', plays: match3 },
  [gameId.tiles]: { stars: gameConfig.link3GameLimit, board: 'link4', plays: link4 },
};

const PlayType = { free: 1, video: 2 } as const;

/** The answer to a free start may get lost: the same start once more within this time (seconds) is the same game. */
const repeatedWithin = 30;

const lands = [1, 2, 3, 4];

/** How often a game was played today, as the client keeps it. */
function playRecord({ account }: Turn, id: number) {
  const { free, video } = account.miniGames.plays[id] ?? { free: 0, video: 0 };
  return { id, normalPlayTime: free, adPlayTime: video };
}

function start(turn: Turn, { eType, play_type, trans_id }: Args): object {
  const { account, now } = turn;
  const { miniGames } = account;
  const id = Number(eType);
  const kind = kinds[id];
  demand(kind && account.player.stars >= kind.stars);
  demand(play_type === PlayType.free || play_type === PlayType.video);
  const isPaidByVideo = play_type === PlayType.video;
  const proof = isPaidByVideo ? String(trans_id ?? '') : '';

  const last = miniGames.games[id];
  const isUnplayed = last && !last.isOver && last.score === 0;
  const isSame = isUnplayed && last.isPaidByVideo === isPaidByVideo && last.proof === proof;
  if (!isSame || (proof === '' && now > last.started + repeatedWithin)) {
    const plays = { ...(miniGames.plays[id] ?? { free: 0, video: 0 }) };
    if (isPaidByVideo) {
      demand(plays.video < kind.plays.adtimes);
      payByVideo(turn, proof);
      plays.video += 1;
    } else {
      demand(plays.free < kind.plays.normaltimes);
      plays.free += 1;
    }
    miniGames.plays[id] = plays;
  }
  miniGames.lastRound += 1;
  miniGames.games[id] = {
    round: miniGames.lastRound,
    started: now,
    isPaidByVideo,
    proof,
    score: 0,
    land: 0,
    rewards: [],
    isOver: false,
    isDoubled: false,
  };
  return { info: playRecord(turn, id), round: miniGames.lastRound };
}

/** The game that a report is about. A report that comes after the next game began is too late. */
function gameOf({ account }: Turn, id: number, { round }: Args): Game {
  const game = account.miniGames.games[id];
  demand(game && (round === undefined || game.round === round));
  return game;
}

const answerOf = (turn: Turn, id: number, { rewards }: Game) => ({
  info: playRecord(turn, id),
  reward: rewards,
});

const goodsOf = (rewards: readonly Reward[]) => rewards.map(({ gid, count }) => ({ id: gid, num: count }));

/** Pays for a finished game and enters its score: the client asks for the ranks at once. */
function finish(turn: Turn, id: number, game: Game, score: number, rewards: readonly Reward[]): void {
  Object.assign(game, { score, isOver: true, rewards: [...game.rewards, ...rewards] });
  grant(turn, goodsOf(rewards));
  noteScore(turn, kinds[id]!.board, score);
  turn.tell('progressed', taskTargetType.playGame, 1, id);
}

/** Reports come again when their answer was lost: the first one is repeated, and nothing paid twice. */
const commands: Record<string, Command> = {
  get_minigame_times(turn, { eType }) {
    const ids = eType === gameId.all ? Object.keys(kinds).map(Number) : [Number(eType)];
    demand(ids.every((id) => kinds[id]));
    return ids.map((id) => playRecord(turn, id));
  },

  minigame_start: start,

  /** Comes while the fruit game goes on, too, and gives its gifts so far. */
  minigame_merge2_result(turn, args) {
    const game = gameOf(turn, gameId.fruit, args);
    if (!game.isOver) {
      const { landId, gameover } = args;
      const score = Number(args.score);
      demand(lands.includes(landId as number));
      demand(score >= game.score && isScoreReachable(gameId.fruit, score, turn.now - game.started));
      game.land ||= landId as number;
      const gifts = newGifts(turn, game.land, score, game.rewards.length);
      if (gameover === true) {
        finish(turn, gameId.fruit, game, score, gifts);
      } else {
        Object.assign(game, { score, rewards: [...game.rewards, ...gifts] });
        grant(turn, goodsOf(gifts));
      }
    }
    return answerOf(turn, gameId.fruit, game);
  },

  minigame_match3_result(turn, args) {
    const game = gameOf(turn, gameId.board, args);
    if (!game.isOver) {
      const pieces = args.scores as number[];
      const score = Number(args.rank_score);
      demand(Array.isArray(pieces) && isBoardReachable(pieces, score, turn.now - game.started));
      finish(turn, gameId.board, game, score, boardRewards(turn, pieces));
    }
    return answerOf(turn, gameId.board, game);
  },

  minigame_link4_result(turn, args) {
    const game = gameOf(turn, gameId.tiles, args);
    if (!game.isOver) {
      const score = Number(args.score);
      demand(isScoreReachable(gameId.tiles, score, turn.now - game.started));
      finish(turn, gameId.tiles, game, score, tileRewards(turn, countedScore('link4', score)));
    }
    return answerOf(turn, gameId.tiles, game);
  },

  /** The rewards of a finished game once more, for a video. Without a round it is the last one. */
  minigame_reward_again(turn, { trans_id, round }) {
    const game = Object.values(turn.account.miniGames.games)
      .filter((each) => each.isOver && (round === undefined || each.round === round))
      .sort((one, other) => other.round - one.round)[0];
    demand(game && game.rewards.length > 0);
    if (!game.isDoubled) {
      payByVideo(turn, String(trans_id ?? ''));
      game.isDoubled = true;
      grant(turn, goodsOf(game.rewards));
    }
    return { reward: game.rewards };
  },
};

export function miniGameCommand(name: string): Command | undefined {
  return Object.hasOwn(commands, name) ? commands[name] : undefined;
}

/** What the player reads after a refusal. */
export const miniGameRefusals: Readonly<Record<string, string>> = {
  minigame_start: 'minigame_tip_005',
  minigame_merge2_result: 'minigame_tip_006',
  minigame_match3_result: 'minigame_tip_006',
  minigame_link4_result: 'minigame_tip_006',
};

export const miniGames: Subject = {
  create: () => ({ miniGames: { plays: {}, games: {}, lastRound: 0 } }),
  on: {
    dayTurned: ({ account }) => {
      account.miniGames.plays = {};
    },
  },
};
