// Ten minutes of the farm without a screen, against the server's rules: over midnight, with a line that breaks. All that
// has grown is somewhere, or was used.

import { expect, it, vi } from 'vitest';
import { yieldsOf } from '#content/tables/farm/yields';
import { tables } from '#content/tables/index';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { taskTargetType } from '#content/tables/progress/targets';
import { gd } from '#game/data/DataDrive';
import { stockOf as goodsIn } from '#server/rules/farm/lands';
import type { Account } from '#server/rules/index';
import { dishesOf } from '#server/rules/meals';
import { RestaurantDay } from './support/restaurantDay';

const beforeMidnight = new Date(2026, 2, 4, 23, 55);

/** Every menu that the kitchen has used ingredients for. */
const eaten = vi.hoisted((): number[] => []);
vi.mock(import('#server/rules/meals'), async (original) => {
  const meals = await original();
  const consume: typeof meals.consume = (turn, menu) => {
    const isDone = meals.consume(turn, menu);
    if (isDone) eaten.push(menu);
    return isDone;
  };
  return { ...meals, consume };
});

/** Amounts of goods by their id. */
class Sums extends Map<number, number> {
  add(goods: readonly { id: number; num: number }[], times = 1): this {
    for (const { id, num } of goods) this.set(id, (this.get(id) ?? 0) + num * times);
    return this;
  }
}

/** All that there is of every product. */
function stockOf({ bag, farm, workshop }: Account): Sums {
  const stock = new Sums();
  stock.add(tables.product_1.rows.map(({ productId: id }) => ({ id, num: bag.goods[id]?.num ?? 0 })));
  for (const land of Object.values(farm.lands)) stock.add(goodsIn(land));
  return stock.add(
    workshop.lines.map(({ product, ordered, complete }) => ({ id: product, num: ordered - complete })),
  );
}

/** How often each seed was harvested. */
const harvestsOf = ({ tally }: Account) =>
  new Map(
    tables.seed.rows.map(({ seedId }) => [seedId, tally.ever[`${taskTargetType.harvest}/${seedId}`] ?? 0]),
  );

/** Counts from now on the units that the mill's lines finish. */
function watchMill(day: RestaurantDay): Sums {
  const milled = new Sums();
  const seen = new Map<number, number>();
  const run = day.run.bind(day);
  day.run = (seconds = 1) => {
    for (let second = 0; second < seconds; second += 1) {
      run(Math.min(1, seconds - second));
      for (const { product, complete } of day.account.workshop.lines) {
        const before = seen.get(product) ?? 0;
        seen.set(product, complete);
        if (complete !== before)
          milled.add([{ id: product, num: complete - (complete < before ? 0 : before) }]);
      }
    }
  };
  return milled;
}

it.each(['mid', 'full'] as const)('nothing grows twice, and nothing is lost: %s', (profile) => {
  vi.spyOn(console, 'log').mockReturnValue();
  const day = new RestaurantDay(profile, { start: beforeMidnight });
  // No lucky hand, and no better mill: the sums are plain.
  day.server.env.random = () => 0.5;
  day.account.facilities[110001]!.level = 1;
  gd.map.outDoor.startWorkState();
  const expected = stockOf(day.account);
  const before = harvestsOf(day.account);
  const milled = watchMill(day);
  eaten.length = 0;

  day.play(180);
  day.breakLine();
  day.play(60);
  gd.map.outDoor.freshOutdoorBlocks();
  day.play(360);

  expect(day.account.ledger.yesterday.guests, 'midnight has passed').toBeGreaterThan(0);
  expect(day.server.problems).toEqual([]);
  for (const [seed, times] of harvestsOf(day.account)) {
    expected.add(yieldsOf(tables.seed.get(seed)!), times - before.get(seed)!);
  }
  for (const [product, units] of milled) {
    expected.add([{ id: product, num: -units }]);
    expected.add(yieldsOf(tables.product_2.get(product)!), units);
  }
  for (const dish of eaten.flatMap((menu) => dishesOf({ tables }, menu))) {
    expected.add(ingredientsIn(tables.menu_1.get(dish)), -1);
  }
  expect([eaten.length > 20, milled.size > 1]).toEqual([true, true]);
  expect(new Map(stockOf(day.account))).toEqual(new Map(expected));

  // The game knows it as the server does.
  for (const [land, { store }] of Object.entries(day.account.farm.lands)) {
    const known = gd.map.outDoor.getWareHouseData(Number(land)).map(({ id, num }) => [String(id), num]);
    expect(Object.fromEntries(known)).toEqual(store);
  }
});
