/*
 * Plays the content tables through in a simulation and checks that the pace stays within bounds.
 * Rows of several tables become one list of offers, from which a simulated player buys the
 * cheapest open one as long as the gold lasts. Stars raise the income and open further offers,
 * which is the loop under test. Each run logs one entry a minute, and most tests read their limits
 * from that log; the others check the offers and the prize chances directly.
 */
import { describe, expect, it } from 'vitest';
import { televisionPrizes } from '#content/server/televisionPrizes';
import { income } from './balance';
import { good } from './goods/reward';
import { tables } from './index';
import { taskTargetType } from './progress/targets';
import { steps } from './progress/tasks';
import { gameConfig } from './settings/game';

/**
 * `needs` is the number of stars at which it opens, `stars` what owning it adds.
 */
interface Offer {
  id: number;
  price: number;
  needs: number;
  stars: number;
}

const { facility_0, menu_1, staff, guest_inf, seed, decoration, position, grid, task } = tables;
const { Achievements, kobuLevel, store, luckyGift } = tables;

const shown = new Set(position.rows.filter((row) => row.versionControl).map(({ id }) => id));
/**
 * Facilities without a price or at a position not shown are left out, so their stars never count
 * in a run.
 */
const offers: Offer[] = [
  ...facility_0.rows
    .filter((row) => row.buyMoney && shown.has(row.position))
    .map((row) => ({ id: row.id, price: row.buyMoney, needs: row.unlocktStar, stars: row.getStar })),
  ...menu_1.rows
    .filter(({ getType }) => getType === 1)
    .map((row) => ({ id: row.id, price: row.expend, needs: row.unlockStar, stars: row.getStar })),
  ...staff.rows
    .filter(({ getType }) => getType === 1)
    .map((row) => ({ id: row.id, price: row.hire, needs: row.unlockStar, stars: row.getStar })),
  // Guests bring their stars along.
  ...guest_inf.rows
    .filter(({ showType }) => showType)
    .map((row) => ({ id: row.id, price: 0, needs: row.unlockStar, stars: row.getStar })),
];

/**
 * The id of the level below, or 0 for a first level. Levels of one position have consecutive ids.
 * Ask only for ids of facilities, as two unknown ids would compare as equal.
 */
const levelBefore = (id: number) =>
  facility_0.get(id - 1)?.position === facility_0.get(id)?.position ? id - 1 : 0;

/**
 * For id 8, "7,150|8,10" gives 10; an absent id or a count not written in digits gives 0.
 */
const amountIn = (reward: string, id: number) => Number(new RegExp(`${id},(\\d+)`).exec(reward)?.[1] ?? 0);

/** Stars with which each main task can be done. */
const starsOfTask = steps.map((_, i) =>
  Math.max(
    ...steps.slice(0, i + 1).map((step) => (step.target === taskTargetType.stars ? step.value : step.stars)),
  ),
);
const lastOfTutorial = 54;
const wheel = { task: 61, price: 200 };

/**
 * The filter makes a new array, so reversing it leaves the table's own order alone.
 */
const exchanges = store.rows.filter(({ currencytype }) => currencytype === 2).reverse();

interface Habits {
  /** Takes the rewards of achievements and star levels. */
  claims?: boolean;
  /** Changes diamonds into gold. */
  exchanges?: boolean;
}

/** Somebody who takes whatever is open and cheapest, minute by minute. */
class Player {
  stars = 0;
  minute = 0;
  waited = 0;
  private gold = 2000;
  private diamonds = 100;
  private earned = 0;
  private tasks = 0;
  private level = 1;
  /**
   * Owned from the start, without adding stars. The leading digit is the kind that `progress`
   * counts: 6 for facilities, 4 for staff, 7 for menus.
   */
  private readonly owned = new Set<number>([600010001, 600080001, 600160001, 400010001, 700010001]);
  private readonly claimed = new Set<number>();

  constructor(private readonly habits: Habits) {}

  /**
   * Income comes from the stars of the minute before. Rewards and exchanges precede buying, so
   * their gold can be spent at once, and `waited` is 0 in the log when something was bought.
   */
  live(): void {
    this.minute += 1;
    this.waited += 1;
    const taken = income(this.stars);
    this.gold += taken;
    // Counts income alone; rewards and exchanged gold don't advance the achievement for earnings.
    this.earned += taken;
    this.doTasks();
    if (this.habits.claims) this.claim();
    if (this.habits.exchanges) this.exchange();
    this.buy();
  }

  private take(reward: string): void {
    this.gold += amountIn(reward, good.gold);
    this.diamonds += amountIn(reward, good.diamonds);
  }

  /** Those of the tutorial take half a minute at first, and longer and longer later. */
  private doTasks(): void {
    // Nears 54 but slows down: about 1.8 after one minute, which opens two tasks, and 34.1 after
    // thirty, which opens 35.
    const taught = lastOfTutorial * (1 - Math.exp(-this.minute / 30));
    const isOpen = (i: number) => (i < lastOfTutorial - 1 ? i < taught : starsOfTask[i]! <= this.stars);
    // Tasks are done strictly in order, so a closed one holds back all that follow.
    while (this.tasks < steps.length && isOpen(this.tasks)) {
      this.take(task.rows[this.tasks]!.reward);
      this.tasks += 1;
      if (this.tasks === wheel.task) this.diamonds = Math.max(0, this.diamonds - wheel.price);
    }
  }

  /** How far the player is with a chain of achievements, as a career counts it. */
  private progress(chain: number): number {
    const count = (kind: number) => [...this.owned].filter((id) => Math.floor(id / 1e8) === kind).length;
    switch (chain) {
      case taskTargetType.stars:
        return this.stars;
      case taskTargetType.facilities:
        return count(6);
      case taskTargetType.staff:
        return count(4);
      case taskTargetType.menus:
        return count(7);
      case taskTargetType.plots:
        return grid.rows.filter(({ unlockStar }) => unlockStar <= this.stars).length;
      case taskTargetType.pickOrderMoneyFromNumber:
        return this.earned;
      case taskTargetType.harvest:
        // This rate and the ones below are estimates per minute played, as the simulation has no
        // fields or guests to count.
        return this.minute * 35;
      case taskTargetType.spinWheel:
        return Number(this.tasks >= wheel.task);
      case taskTargetType.takePolularFull:
        return this.minute / 15;
      case taskTargetType.serveGuests:
      case taskTargetType.makeFoodDone:
        return this.minute * 8;
      default:
        // A chain without an estimate stays at 0, so its rewards are not claimed if they ask for
        // more.
        return 0;
    }
  }

  private claim(): void {
    for (const row of Achievements.rows) {
      if (this.claimed.has(row.id) || this.progress(row.target) < row.value) continue;
      this.claimed.add(row.id);
      this.take(row.reward);
    }
    // The level rises after the reward is taken, so the reward belongs to the row just reached.
    // The table needs a row beyond the stars of the longest run, or the lookup fails.
    for (; this.stars >= kobuLevel.get(this.level)!.star; this.level++)
      this.take(kobuLevel.get(this.level)!.reward);
  }

  private exchange(): void {
    if (this.stars < gameConfig.storeExchangeGold) return;
    // Holds back the price of the wheel until its task is done.
    const kept = this.tasks < wheel.task ? wheel.price : 0;
    for (const { price, count } of exchanges) {
      // With 650 diamonds, 200 kept and a price of 100, it changes four times and leaves 250. A
      // price must be above 0 for this to end.
      for (; this.diamonds - kept >= price; this.diamonds -= price) this.gold += count;
    }
  }

  private buy(): void {
    for (;;) {
      // Searched anew after each purchase, because the stars just gained may open something
      // cheaper. A facility also needs its level below.
      const next = offers
        .filter((offer) => !this.owned.has(offer.id) && offer.needs <= this.stars)
        .filter(({ id }) => !facility_0.get(id) || !levelBefore(id) || this.owned.has(levelBefore(id)))
        .sort((a, b) => a.price - b.price)[0];
      // When the cheapest is too dear, so is everything else that is open.
      if (!next || next.price > this.gold) return;
      this.gold -= next.price;
      this.stars += next.stars;
      // Also what ends the loop for free offers such as guests, which would otherwise be taken
      // again and again.
      this.owned.add(next.id);
      this.waited = 0;
    }
  }
}

/** Plays until the player has so many stars, and tells each minute. */
function play(stars: number, habits: Habits = {}) {
  const player = new Player(habits);
  const log: { minute: number; stars: number; waited: number }[] = [];
  // There is no limit of minutes: the offers must hold enough stars to reach the goal.
  while (player.stars < stars) {
    player.live();
    log.push({ minute: player.minute, stars: player.stars, waited: player.waited });
  }
  return log;
}

describe('the pace of the game', () => {
  it('lets the stars of what is open open everything else', () => {
    // Decorations count here although the simulated player never buys them; prices play no part.
    const rest = [
      ...offers,
      ...decoration.rows.map((row) => ({ id: row.id, price: 0, needs: row.unlockStar, stars: row.addStar })),
    ];
    let stars = 0;
    for (;;) {
      const open = rest.filter(({ needs }) => needs <= stars);
      if (!open.length) break;
      // `open` is a copy, so removing from `rest` doesn't disturb the iteration.
      for (const offer of open) {
        stars += offer.stars;
        rest.splice(rest.indexOf(offer), 1);
      }
    }
    expect(rest).toEqual([]);
    expect(stars).toBeGreaterThan(Math.max(...seed.rows.map(({ unlockStar }) => unlockStar)));
  });

  it('keeps the first hours moving, without rushing through them', () => {
    const log = play(2000);
    const starsAt = (minute: number) => log[minute - 1]!.stars;
    // The first hour reaches the fields, the mill and the vines; the mini-games follow soon after.
    expect(starsAt(60)).toBeGreaterThan(120);
    expect(starsAt(60)).toBeLessThan(700);
    // Nobody waits longer than a quarter of an hour for the next star.
    for (const { minute, stars } of log.slice(0, 180)) {
      // Index `minute + 14` is the entry fifteen minutes later, since minute 1 stands at index 0.
      expect(log[minute + 14]!.stars, `after minute ${minute}`).toBeGreaterThan(stars);
    }
  });

  it('is at most twice as quick with every reward claimed, and all diamonds changed into gold', () => {
    const [plain, greedy] = [{}, { claims: true, exchanges: true }].map((habits) => play(5000, habits));
    for (const goal of [1000, 2400, 5000]) {
      // The first minute at which each run has the goal or more, as a purchase may overshoot it.
      const [minutes, least] = [plain, greedy].map((log) => log!.find(({ stars }) => stars >= goal)!.minute);
      expect(minutes! / least!, `to ${goal} stars`).toBeLessThan(2);
    }
  });

  it.each<Habits>([{}, { claims: true, exchanges: true }])(
    'always has something to buy before long: %o',
    (habits) => {
      const log = play(15_000, habits);
      // Takes in `from` but not `to`, so the final entry at 15,000 or more is not judged.
      const longestWait = (from: number, to: number) =>
        Math.max(...log.filter(({ stars }) => stars >= from && stars < to).map(({ waited }) => waited));
      expect(longestWait(0, 1000)).toBeLessThanOrEqual(12);
      expect(longestWait(1000, 15_000)).toBeLessThanOrEqual(30);
    },
  );

  it('draws of the wheel and the television bring minutes of income, and never more gold than the wheel costs', () => {
    const inStore = store.get(101)!;
    for (const chances of [luckyGift.rows, televisionPrizes]) {
      const gold = chances.filter(({ para }) => para === good.gold);
      const all = chances.reduce((sum, { weight }) => sum + weight, 0);
      // Prizes without gold count as 0 minutes: a weight of 20 in 100 with `mulStar` 10 adds 2.
      const minutes = gold.reduce((sum, { weight, mulStar }) => sum + (weight / all) * mulStar, 0);
      expect(minutes).toBeGreaterThan(1);
      expect(minutes).toBeLessThan(5);
      for (const { value, mulStar } of gold) {
        // Tested at 100,000 stars, where a minute brings 34,000 gold.
        expect(value + mulStar * income(100_000)).toBeLessThan(inStore.count);
      }
    }
  });
});
