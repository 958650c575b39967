import { describe, expect, it } from 'vitest';
import { tables } from './index';

interface Offer {
  id: number;
  price: number;
  needs: number;
  stars: number;
}

const { dailyRew2, facility_0, menu_1, staff, guest_inf, seed, decoration, position, task } = tables;

const shown = new Set(position.rows.filter((row) => row.versionControl).map(({ id }) => id));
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

const levelBefore = (id: number) =>
  facility_0.get(id - 1)?.position === facility_0.get(id)?.position ? id - 1 : 0;

/** The main tasks pay too; one takes a minute and a half at first, and longer and longer later. */
const taskGold = (minute: number): number => {
  const done = (at: number) => Math.floor(54 * (1 - Math.exp(-at / 80)));
  const rewards = task.rows.slice(done(minute - 1), done(minute)).map(({ reward }) => reward);
  return rewards.reduce((sum, reward) => sum + Number(/100010001,(\d+)/.exec(reward)?.[1] ?? 0), 0);
};

/** A player who takes whatever is open and cheapest, and has the gold of so many minutes at the tables. */
function play(minutes: number) {
  const owned = new Set<number>([600010001, 600080001, 600160001, 400010001, 700010001]);
  let gold = 2000;
  let stars = 0;
  const log: { minute: number; stars: number; income: number; waited: number }[] = [];
  let lastPurchase = 0;
  for (let minute = 1; minute <= minutes; minute++) {
    const has = (id: number) => owned.has(id);
    const tablesUp = facility_0.rows.filter(
      (row) => [3, 4, 5].includes(row.showType) && row.deskLevel === 1 && has(row.id),
    ).length;
    const cooks = staff.rows.filter((row) => row.staffType === 1 && has(row.id)).length;
    const dishes = menu_1.rows.filter((row) => row.mType === 1 && has(row.id)).map(({ price }) => price);
    // A table turns once a minute, a cook sends out four plates in that time, and six parties come.
    const meals = Math.min(tablesUp, cooks * 4, 6);
    const hall = (meals * dishes.reduce((sum, price) => sum + price, 0)) / dishes.length;
    // Later banquets, tips and tea bring more: a restaurant then earns what gifts go by.
    const usual = dailyRew2.rows.findLast(({ star }) => star <= stars)!.point1 / 5;
    const income = stars < 600 ? hall : Math.max(hall, usual);
    gold += income + taskGold(minute);
    for (;;) {
      const next = offers
        .filter((offer) => !has(offer.id) && offer.needs <= stars)
        .filter(({ id }) => !facility_0.get(id) || !levelBefore(id) || has(levelBefore(id)))
        .sort((a, b) => a.price - b.price)[0];
      if (!next || next.price > gold) break;
      gold -= next.price;
      stars += next.stars;
      owned.add(next.id);
      lastPurchase = minute;
    }
    log.push({ minute, stars, income, waited: minute - lastPurchase });
  }
  return log;
}

describe('the pace of the game', () => {
  it('lets the stars of what is open open everything else', () => {
    const rest = [
      ...offers,
      ...decoration.rows.map((row) => ({ id: row.id, price: 0, needs: row.unlockStar, stars: row.addStar })),
    ];
    let stars = 0;
    for (;;) {
      const open = rest.filter(({ needs }) => needs <= stars);
      if (!open.length) break;
      for (const offer of open) {
        stars += offer.stars;
        rest.splice(rest.indexOf(offer), 1);
      }
    }
    expect(rest).toEqual([]);
    expect(stars).toBeGreaterThan(Math.max(...seed.rows.map(({ unlockStar }) => unlockStar)));
  });

  it('keeps the first hours moving, without rushing through them', () => {
    const log = play(60 * 10);
    const starsAt = (minute: number) => log[minute - 1]!.stars;
    if (process.env.SHOW) console.table([5, 15, 30, 60, 120, 240, 360, 600].map((m) => log[m - 1]));
    // The first hour reaches the fields, the mill and the vines; the mini-games follow soon after.
    expect(starsAt(60)).toBeGreaterThan(120);
    expect(starsAt(60)).toBeLessThan(700);
    expect(starsAt(600)).toBeGreaterThan(800);
    // Nobody waits longer than a quarter of an hour for the next star.
    for (const { minute, stars } of log.slice(0, 180)) {
      expect(log[minute + 14]!.stars, `after minute ${minute}`).toBeGreaterThan(stars);
    }
  });

  it('always has something to buy before long', () => {
    const log = play(60 * 40);
    const longestWait = (from: number, to: number) =>
      Math.max(...log.filter(({ stars }) => stars >= from && stars < to).map(({ waited }) => waited));
    expect(longestWait(0, 1000)).toBeLessThanOrEqual(8);
    expect(longestWait(1000, 4000)).toBeLessThanOrEqual(12);
    expect(longestWait(4000, 8000)).toBeLessThanOrEqual(25);
  });
});
