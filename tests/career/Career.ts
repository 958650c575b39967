import { tables } from '#content/tables/index';
import { taskTargetType } from '#content/tables/progress/targets';
import { engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EGuestState, mainTaskItemState } from '#game/definitions/farmDefine';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { issueProof, playMiniGame } from '#server/rules/index';
import { type Beginning, RestaurantDay } from '#tests/support/restaurantDay';
import { Board, wheelPrice, wheelTask } from './Board';
import { Farmer } from './Farmer';
import { offers } from './offers';

export interface Habits {
  /** Takes the rewards of achievements and star levels. */
  claims?: boolean;
  /** Changes diamonds into gold. */
  exchanges?: boolean;
  /** Watches every video that brings something. */
  videos?: boolean;
}

/** Where the player was at the end of a minute. */
export interface Moment {
  minute: number;
  stars: number;
  /** What the guests have paid by then. */
  earned: number;
  /** Minutes since something was bought. */
  waited: number;
}

/** What came in besides the guests' money. */
export interface Gain {
  source: string;
  /** The player's, when it came. */
  stars: number;
  gold: number;
  diamonds: number;
}

/** The first gold was taken from a table: the tutorial has no more to say on seating guests. */
const lastOfSeating = 1010002;

/** Gold for diamonds, the best rate first. */
const exchanges = tables.store.rows.filter(({ id }) => [101, 102, 103].includes(id)).reverse();

/** Seconds between two looks at everything. */
const pause = 10;
/** Until a reward is found, claimed and read. */
const secondsOfAClaim = 3;
/** Among the shortest that phones show. */
const secondsOfAVideo = 15;

/** The whole game of a player who is always there, from the first guest on. */
export class Career extends RestaurantDay {
  readonly log: Moment[] = [];
  readonly gains: Gain[] = [];
  protected seconds = 0;
  private readonly farmer = new Farmer();
  private readonly board = new Board(this);
  private lastPurchase = 0;

  constructor(
    protected readonly habits: Habits = {},
    beginning: Beginning = {},
  ) {
    super('new', beginning);
    this.beginVisit();
  }

  protected beginVisit(): void {
    GlobalMgr.isOnLoad = true;
    gd.map.outDoor.startWorkState();
    gd.task.achievements.sendGetAchievement();
    gd.task.daily.sendGetDailytask();
  }

  /** Until the player has so many stars. */
  playTo(stars: number): void {
    while (gd.player.stars < stars) this.playMinute();
  }

  protected playMinute(): void {
    for (let second = 0; second < 60; second += pause) {
      this.play(pause);
      this.seconds += pause;
      gd.guide.closeGuide = gd.task.main.checkTaskRecved(lastOfSeating);
      this.clean();
      this.greetGuests();
      this.board.follow();
      if (this.habits.claims) this.claim();
      if (this.habits.exchanges) this.exchange();
      this.buy();
    }
    this.endMinute();
  }

  /** The restaurant goes on while the player is busy elsewhere. */
  leaveAlone(seconds: number): void {
    this.run(seconds);
    this.seconds += seconds;
  }

  private endMinute(): void {
    // Nobody reads that here, and a career is long.
    this.told.length = 0;
    this.farmer.tend();
    this.fillBuffet();
    this.log.push({
      minute: this.seconds / 60,
      stars: gd.player.stars,
      earned: this.account.tally.ever[taskTargetType.pickOrderMoneyFromNumber] ?? 0,
      waited: (this.seconds - this.lastPurchase) / 60,
    });
  }

  // The restaurant

  private clean(): void {
    const { tableCave } = gd.room;
    for (const cave of tableCave.facilityMap) if (cave.checkNeedClean()) tableCave.cleanCave(cave.pid);
  }

  /** Every new guest brings some stars along. */
  private greetGuests(): void {
    const { records } = gd.room;
    for (const [id, state] of records.unlockGuests) {
      if (state === EGuestState.unlock) records.sendUpdataGuest(id, EGuestState.rewardOver);
    }
  }

  private fillBuffet(): void {
    const { buffetMenus } = gd.room;
    const open = tables.unlockBuffet.rows.filter(({ unlockStar }) => unlockStar <= gd.player.stars);
    const free = open.find(({ buffetId }) => !buffetMenus.showMenus.get(buffetId)?.menuId);
    const [dish] = buffetMenus.getMineMap();
    if (free && dish) buffetMenus.setMenuBySingleItem(dish.menuId, free.buffetId);
  }

  // Rewards and purchases

  /** Claims something, and notes what it brought. */
  from(source: string, claim: () => void): void {
    this.leaveAlone(secondsOfAClaim);
    this.settle();
    const { gold, diamond } = this.account.player;
    claim();
    this.settle();
    const { player } = this.account;
    const gain = { gold: player.gold - gold, diamonds: player.diamond - diamond };
    if (gain.gold > 0 || gain.diamonds > 0) this.gains.push({ source, stars: player.stars, ...gain });
  }

  /** No time passes until everything that was asked has left, and is answered. */
  private settle(): void {
    do {
      engine.tick(0);
      this.serve();
    } while (NetworkMgr.gameNet._socket?._sendlist.length);
  }

  /** The same for what a video doubles, if the player watches any. */
  withVideo(source: string, claim: (withVideo: boolean) => void): void {
    if (!this.habits.videos) {
      this.from(source, () => claim(false));
      return;
    }
    this.watchVideo();
    this.from(`${source}, with a video`, () => claim(true));
  }

  /** Gives its proof, which the next request names by itself. */
  watchVideo(): string {
    this.leaveAlone(secondsOfAVideo);
    const proof = issueProof(this.account, this.server.env);
    gd.updata.rewardVideoTransId = proof;
    return proof;
  }

  private claim(): void {
    const { achievements } = gd.task;
    for (const { id, status } of achievements.getAchievement_list()) {
      if (status !== mainTaskItemState.TASK_STATUS_COMPLETE) continue;
      this.withVideo('achievements', (withVideo) => achievements.sendAchievementReward(id, withVideo));
    }
    const { starLevel, stars, levels } = gd.player;
    const level = tables.kobuLevel.get(starLevel);
    if (level && stars >= level.star) {
      this.from('star levels', () => levels.sendGetLevelReward(starLevel));
    }
  }

  private exchange(): void {
    const kept = gd.task.main.checkTaskRecved(wheelTask) ? 0 : wheelPrice;
    const best = exchanges.find(({ price }) => price <= gd.player.diamond - kept);
    if (best) this.from('exchange', () => gd.store.sendBuy(best.id));
  }

  /** What the board wants, else what is cheapest. Tells whether the gold was enough. */
  protected buy(): boolean {
    const all = offers();
    const offer = all.find(({ id }) => id === this.board.wanted) ?? all[0];
    if (!offer || offer.price > gd.player.gold) return false;
    offer.buy();
    this.lastPurchase = this.seconds;
    return true;
  }

  playMiniGame(cmd: string, args: object): void {
    this.send(playMiniGame(this.account, { cmd, args: { ...args } }, this.server.env).pushes);
  }
}
