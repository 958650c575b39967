import type { Turn } from './turn';

/** How others on this server see a player on their rank boards. Plain JSON, shared by all accounts. */
export interface Contestant {
  nickname: string;
  headurl: string;
  stars: number;
  gold: number;
  /** Videos of the week that began at `week`. */
  videos: number;
  week: number;
  /** Best scores in the mini-games, ever and on `day`. */
  scores: Record<string, { ever: number; today: number }>;
  day: number;
  /** When this was written (server seconds). */
  noted: number;
}

/** How often a player's row is written anew (seconds). */
const notingStep = 60;
/** The boards know so many players: when there are more, the one with the fewest stars goes, the newest first. */
const mostContestants = 200;

/** Writes down how the player stands. Whoever has no name yet is on nobody else's boards. */
export function noteContestant({ account, env, now }: Turn): void {
  const { identity, player, videos, calendar, ranks } = account;
  if (!player.nickname) return;
  const standing: Contestant = {
    nickname: player.nickname,
    headurl: player.headurl,
    stars: player.stars,
    gold: player.gold,
    videos: videos.weekCount,
    week: calendar.week,
    scores: structuredClone(ranks),
    day: calendar.day,
    noted: now,
  };
  const { world } = env;
  const all = Object.entries({ ...world.contestants, [identity.uid]: standing });
  if (all.length > mostContestants) {
    const [weakest] = all.reduce((one, other) => (other[1].stars > one[1].stars ? one : other));
    if (Number(weakest) === identity.uid) return;
    delete world.contestants[Number(weakest)];
  }
  world.contestants[identity.uid] = standing;
  world.changes += 1;
}

/** The same while the player is in the game: now and then. */
export function keepNoted(turn: Turn): void {
  const noted = turn.env.world.contestants[turn.account.identity.uid]?.noted ?? 0;
  if (turn.now - noted >= notingStep) noteContestant(turn);
}

/** The other real players. */
export function otherContestants({ account, env }: Turn): Contestant[] {
  return Object.entries(env.world.contestants)
    .filter(([uid, { nickname }]) => nickname && Number(uid) !== account.identity.uid)
    .map(([, contestant]) => contestant);
}
