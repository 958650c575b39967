import { tables } from '#content/tables/index';
import { taskTargetType as target } from '#content/tables/progress/targets';
import { gd } from '#game/data/DataDrive';
import { EGuestState, mainTaskItemState } from '#game/definitions/farmDefine';
import { playMiniGame } from '#server/rules/index';
import { RestaurantDay } from '#tests/support/restaurantDay';
import { Board, wheelPrice, wheelTask } from './Board';
import { Farmer } from './Farmer';
import { offers } from './offers';

export interface Habits {
  /** Takes the rewards of achievements and star levels. */
  claims?: boolean;
  /** Changes diamonds into gold. */
  exchanges?: boolean;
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

/** Gold for diamonds, the best rate first. */
const exchanges = tables.store.rows.filter(({ id }) => [101, 102, 103].includes(id)).reverse();

/** Seconds between two looks at everything. */
const pause = 10;

/** The whole game of a player who is always there, from the first guest on. */
export class Career extends RestaurantDay {
  readonly log: Moment[] = [];
  private readonly farmer = new Farmer();
  private readonly board = new Board((cmd, args) => this.playMiniGame(cmd, args));
  private seconds = 0;
  private lastPurchase = 0;

  constructor(private readonly habits: Habits = {}) {
    super('new');
    gd.map.outDoor.startWorkState();
    gd.task.achievements.sendGetAchievement();
    gd.task.daily.sendGetDailytask();
  }

  /** Until the player has so many stars. */
  playTo(stars: number): void {
    while (gd.player.stars < stars) {
      this.play(pause);
      this.seconds += pause;
      this.clean();
      this.greetGuests();
      this.board.follow();
      if (this.habits.claims) this.claim();
      if (this.habits.exchanges) this.exchange();
      this.buy();
      if (this.seconds % 60 === 0) this.endMinute();
    }
  }

  private endMinute(): void {
    // Nobody reads that here, and a career is long.
    this.told.length = 0;
    this.farmer.tend();
    this.fillBuffet();
    this.log.push({
      minute: this.seconds / 60,
      stars: gd.player.stars,
      earned: this.account.tally.ever[target.pickOrderMoneyFromNumber] ?? 0,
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

  private claim(): void {
    const { achievements } = gd.task;
    for (const { id, status } of achievements.getAchievement_list()) {
      if (status === mainTaskItemState.TASK_STATUS_COMPLETE) achievements.sendAchievementReward(id);
    }
    const { starLevel, stars, levels } = gd.player;
    const level = tables.kobuLevel.get(starLevel);
    if (level && stars >= level.star) levels.sendGetLevelReward(starLevel);
  }

  private exchange(): void {
    const kept = gd.task.main.checkTaskRecved(wheelTask) ? 0 : wheelPrice;
    const best = exchanges.find(({ price }) => price <= gd.player.diamond - kept);
    if (best) gd.store.sendBuy(best.id);
  }

  /** What the board wants, else what is cheapest. */
  private buy(): void {
    const all = offers();
    const offer = all.find(({ id }) => id === this.board.wanted) ?? all[0];
    if (!offer || offer.price > gd.player.gold) return;
    offer.buy();
    this.lastPurchase = this.seconds;
  }

  private playMiniGame(cmd: string, args: object): void {
    this.send(playMiniGame(this.account, { cmd, args: { ...args } }, this.server.env).pushes);
  }
}
