/*
 * Checks the main tasks against the tables that they draw on. The first test plays them in order
 * with a simulated player, who collects stars from guests and purchases and holds only what the
 * last task paid; it gathers the obstacles and reports them together at the end. The other two
 * compare single rows with the tutorial and with the texts. Order matters in the simulation, since
 * stars and belongings carry over from task to task.
 */
import { describe, expect, it } from 'vitest';
import { tables } from '#content/tables/index';
import { texts } from '#content/texts/text';
import { startKind } from './start';
import { taskTargetType } from './targets';
import { steps } from './tasks';

/**
 * Counts from 1, like the numbers in the tutorial: task 1 is 1010001.
 */
const taskId = (number: number) => 1010000 + number;

/** A player who does nothing but what the tasks ask for, and never gets a coin from a guest. */
class CautiousPlayer {
  stars = 0;
  /** What the last task paid; at first, what a new player has. */
  purse = tables.iniconfig.rows.find(
    ({ type, param }) => type === startKind.goods && param === 100010001,
  )!.value;
  /**
   * Ids of guests, facilities, menus and staff together, so that `take` adds the stars of each
   * just once.
   */
  private readonly owned = new Set<number>();

  /** Stars of an item of any kind, once. */
  take(id: number): void {
    if (this.owned.has(id)) return;
    this.owned.add(id);
    this.stars += itemStars(id);
  }

  /** Greets every guest who comes by now, then buys whatever is open and cheapest, until the sign shines so bright. */
  shineTo(stars: number, mayBuy: boolean): void {
    // Each round takes one new offer that is worth at least some stars, so the loop either reaches
    // the goal or runs out of offers and throws. What is open is worked out anew each time,
    // because the stars just won may unlock more. Prices only decide the order here; the purse
    // isn't touched.
    while (this.stars < stars) {
      const next = open(this.stars, mayBuy).find(({ id }) => !this.owned.has(id));
      if (!next) throw new Error(`stuck at ${this.stars} of ${stars} stars`);
      this.take(next.id);
    }
  }
}

interface Offer {
  id: number;
  price: number;
  needs: number;
  stars: number;
}

const greetings: Offer[] = tables.guest_inf.rows
  .filter(({ showType }) => showType > 0)
  .map(({ id, unlockStar, getStar }) => ({ id, price: 0, needs: unlockStar, stars: getStar }));

const forSale: Offer[] = [
  ...tables.facility_0.rows.map((row) => ({
    id: row.id,
    price: row.buyMoney,
    needs: row.unlocktStar,
    stars: row.getStar,
  })),
  ...tables.menu_1.rows
    .filter(({ getType }) => getType === 1)
    .map((row) => ({ id: row.id, price: row.expend, needs: row.unlockStar, stars: row.getStar })),
  ...tables.staff.rows
    .filter(({ getType }) => getType === 1)
    .map((row) => ({ id: row.id, price: row.hire, needs: row.unlockStar, stars: row.getStar })),
];

const offers = new Map([...greetings, ...forSale].map((offer) => [offer.id, offer]));
const itemStars = (id: number) => offers.get(id)?.stars ?? 0;

/**
 * Greetings cost 0 and so come before anything with a price. Offers without stars are left out, as
 * they would bring `shineTo` no further.
 */
const open = (stars: number, mayBuy: boolean) =>
  [...greetings, ...(mayBuy ? forSale : [])]
    .filter((offer) => offer.needs <= stars && offer.stars > 0)
    .sort((a, b) => a.price - b.price);

describe('the main tasks', () => {
  it('can be done one after another on what they themselves pay and unlock', () => {
    const player = new CautiousPlayer();
    const obstacles: string[] = [];
    for (const [i, step] of steps.entries()) {
      const name = `${i + 1} ${step.words[0]}`;
      if (step.stars > player.stars) obstacles.push(`${name} takes ${step.stars} stars, not ${player.stars}`);
      if (step.price > player.purse && i < 54)
        obstacles.push(`${name} costs ${step.price}, not ${player.purse}`);
      // Up to the 14th task only greetings may supply the missing stars; from the 15th on,
      // purchases may too.
      if (step.target === taskTargetType.stars) player.shineTo(step.value, i > 13);
      if (step.id) player.take(step.id);
      if (i === 1) player.take(600030101);
      // The pay replaces the purse instead of adding to it, so savings never hide a task that pays
      // too little for the next. The price was compared above, before this line.
      player.purse = Number(/100010001,(\d+)/.exec(tables.task.get(taskId(i + 1))!.reward)?.[1]);
    }
    expect(obstacles).toEqual([]);
  });

  it('stand where the tutorial looks for them', () => {
    const asked = (step: number) => tables.guide.get(step)!.param;
    const lines: [task: number, target: number, param: string][] = [
      [1, taskTargetType.facilities, '600030001'],
      [2, taskTargetType.pickOrderMoney, ''],
      [7, taskTargetType.staff, asked(501)],
      [10, taskTargetType.staff, asked(601)],
      [13, taskTargetType.playDrum, ''],
      [15, taskTargetType.menus, asked(801)],
      [18, taskTargetType.plant, asked(903)],
      [20, taskTargetType.harvest, '200010001'],
      [27, taskTargetType.openStoreUI, ''],
      [31, taskTargetType.staffLevels, asked(1401)],
      [36, taskTargetType.setWorkshop, '300010001'],
      [39, taskTargetType.plots, '800010201'],
      [49, taskTargetType.playGame, '3'],
      [54, taskTargetType.playGame, '2'],
    ];
    const found = lines.map(([task]) => tables.task.get(taskId(task))!);
    expect(found.map(({ target, mParam }) => [target, mParam])).toEqual(lines.map(([, ...aim]) => aim));
  });

  it('name what they are about, and pay no more than the panel shows', () => {
    for (const { targetDes, label, reward } of tables.task.rows) {
      const { zh, en } = texts.get(targetDes)!;
      const named = [zh.includes('%d'), en.includes('%d')];
      // A row without a label must have no %d in either language. One with a label may name it in
      // both or in neither, but not in just one.
      expect([[false, false], ...(label > 0 ? [[true, true]] : [])], targetDes).toContainEqual(named);
      expect(reward.split('|').length).toBeLessThanOrEqual(2);
    }
  });
});
