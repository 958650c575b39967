import { match3 } from '#content/tables/settings/miniGames';
import { clock, ManualClock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { askForRecords } from '#game/restaurant/requests';
import { Career, type Habits } from './Career';
import { Gifts } from './Gifts';
import { type Round, rounds } from './rounds';

export interface Visits {
  /** Hours of the day at which the player comes. */
  hours: readonly number[];
  /** How long the player stays. */
  minutes: number;
}

const hour = 3_600_000;
/** A day's, of each mini-game. */
const { normaltimes, adtimes } = match3;

/** A player with a life besides: comes at certain hours, and takes what the day offers. */
export class Regular extends Career {
  private readonly gifts = new Gifts(this);
  private end: number;

  constructor(
    habits: Habits,
    private readonly visits: Visits,
    seed = 1,
    private readonly firstDay = new Date(2026, 2, 4),
  ) {
    super(habits, { seed, start: new Date(firstDay.getTime() + visits.hours[0]! * hour) });
    this.end = visits.minutes * 60;
  }

  /** 1 on the first day. */
  get day(): number {
    return Math.ceil((clock.now() - this.firstDay.getTime()) / (24 * hour));
  }

  /** Plays on; whoever has been there long enough leaves, and comes back at the next hour. */
  override playMinute(): void {
    if (this.seconds >= this.end) this.stayAway();
    super.playMinute();
    this.gifts.take();
    if (this.habits.videos) this.gifts.watchVideos();
    if (!this.buy()) this.playRound();
  }

  private stayAway(): void {
    const { hours, minutes } = this.visits;
    const next = new Date(clock.now());
    const later = hours.find((each) => each > next.getHours());
    if (later === undefined) next.setDate(next.getDate() + 1);
    next.setHours(later ?? hours[0]!, 0, 0, 0);
    this.logOut();
    clock.use(new ManualClock(next.getTime()));
    this.logIn();
    this.beginVisit();
    askForRecords();
    this.run(1);
    gd.room.arrivals.openDoor = true;
    this.end = this.seconds + minutes * 60;
  }

  /** Of a mini-game, while nothing can be bought: one in a minute, so that the restaurant isn't forgotten. */
  private playRound(): void {
    const { player, miniGames } = this.account;
    const playsOf = (id: number) => miniGames.plays[id] ?? { free: 0, video: 0 };
    const open = rounds.filter(({ stars }) => player.stars >= stars);
    const free = open.find(({ id }) => playsOf(id).free < normaltimes);
    if (free) {
      this.playFor({ play_type: 1 }, free);
      return;
    }
    const more = this.habits.videos && open.find(({ id }) => playsOf(id).video < adtimes);
    if (more) this.playFor({ play_type: 2, trans_id: this.watchVideo() }, more);
  }

  private playFor(price: object, { id, name, seconds, play }: Round): void {
    this.playMiniGame('minigame_start', { eType: id, ...price });
    this.leaveAlone(seconds);
    this.from(name, () => this.playMiniGame(...play(this.server.env.random())));
    if (!this.habits.videos) return;
    const trans_id = this.watchVideo();
    this.from(`${name}, again for a video`, () => this.playMiniGame('minigame_reward_again', { trans_id }));
  }
}
