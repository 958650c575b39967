/*
 * Plays random requests against a test game and checks the player's state after each one.
 * RandomClient builds a request from the blank message of its type, the tables' ids and the game's
 * current orders; the test sends it, then compares the totals held before and after with those the
 * client believes in. Totals must stay sound, may rise only through the listed paying requests,
 * and must have been told to the client. After requests that succeed, the staff's posts are
 * checked too.
 */
import { expect, test } from 'vitest';
import { type GameMessages, gameProtos } from '#protocol';
import { issueProof } from '.';
import { workPlacesAt } from './facilities';
import { seededDice, TestGame } from './fixture';
import type { RequestName } from './subject';
import { subjects } from './subjects';

/**
 * Taken from the subjects' rules, so a new rule is played without being listed here. If it can
 * raise a total, it has to join payingRequests, or the test fails.
 */
const requestNames = subjects.flatMap(({ rules }) => Object.keys(rules ?? {})) as RequestName[];

/** Requests that may make the player richer. */
const payingRequests = new Set<RequestName>([
  'C2s_Get_StarLevel_Reward',
  'C2s_Receive_mail',
  'C2s_Upgrade_seed',
  'C2s_Use_gift_code',
  'C2s_Research_menu',
  'C2s_Exchange_Research_menu',
  'C2s_Task_reward',
  'C2s_Receive_dailytask_reward',
  'C2s_Achievement_reward',
  'C2s_Store_buy',
  'C2s_Lottery_Start',
  'C2s_Lottery_Confirm',
  'C2s_Get_self_info', // pays a lottery gift that was never taken
  'C2s_Seven_sign',
  'C2s_Ad_Weekly_reward',
  'C2s_Reward_kobu_money',
  'C2s_Exchange_activity_item',
  'C2s_Guest_Order_Over',
  'C2s_Guest_Watch',
  'C2s_Guest_Drink',
  'C2s_Guest_play',
  'C2s_guest_collection_update',
  'C2s_unlock_facility',
  'C2s_unlock_menu',
  'C2s_Hire_Staff',
  'C2s_Buy_Decorate_Item',
  'C2s_Staff_Level_Up',
  'C2s_clean_desk',
  'C2s_Pickup_durmsticks',
  'C2s_Get_drumstick_day',
  'C2s_Get_Piggy_reward',
  'C2s_Get_mutual_aid',
  'C2s_Buy_Trader_Id',
  'C2s_Harvest_product',
  'C2s_Send_product',
]);

const requestCount = 3000;

/** Requests that pass the protocol's checks: most make some sense, others name anything. */
class RandomClient {
  /**
   * Fitting values by field name, whatever request the field is in. Each entry is one whole value,
   * so a repeated field needs a list of lists, as menuIds has.
   */
  private readonly known: Record<string, readonly unknown[]>;
  private readonly anyId: number[];

  constructor(
    private readonly game: TestGame,
    private readonly dice: () => number,
  ) {
    const { tables } = game.env;
    const idsOf = (table: { rows: readonly object[]; key: string }) =>
      table.rows.map((row) => (row as Record<string, number>)[table.key]!);
    const recipes = idsOf(tables.kobuDrink);
    const menus = idsOf(tables.menu_1);
    const staff = idsOf(tables.staff);
    const positions = idsOf(tables.position);
    const facilities = idsOf(tables.facility_0);
    const decorations = idsOf(tables.decoration);
    this.known = {
      seed_id: idsOf(tables.seed),
      seedId: idsOf(tables.seed),
      blockId: idsOf(tables.grid).slice(0, 12),
      role_ids: staff.map((id) => [id, 0]),
      setting: [[], [300010001], [300020002, 300010001]],
      store: [[{ landId: 1, change_store: [{ id: 300010001, num: 20 }] }]],
      menuId: [...recipes, ...menus],
      other_menus_pool: [menus],
      menuIds: recipes.map((id) => [id]),
      products: tables.kobuDrink.rows.map((row) => [row.productId_2, row.productId_1]),
      mall_id: idsOf(tables.store),
      taskId: idsOf(tables.task),
      task_id: [0, ...idsOf(tables.dailyTask)],
      good: [{ id: 1900010001, num: 1 }],
      id: [1, 2, 3, ...recipes, ...menus, ...decorations, ...idsOf(tables.Achievements)],
      type: [1, 2],
      targetType: tables.dailyTask.rows.map(({ target }) => target),
      mul: [1, 5],
      len: [1, 5, 20],
      pos_id: positions,
      posId: positions,
      pos_ids: positions.map((id) => [id]),
      cur_tids: facilities.map((id) => [id]),
      facility_id: facilities,
      staffId: staff,
      target_id: staff,
      tid: [1000010001],
      skillPros: staff.map((tid) => [{ tid, skillPrograss: 20 }]),
      caveId: idsOf(tables.location),
      decorateId: decorations,
      drink_id: menus,
      scene_name: ['Polular_Max_Ad', ...staff.map((id) => `Unlock_Npc_${id}`)],
    };
    const firstRows = Object.values(tables).flatMap((table) => idsOf(table as never).slice(0, 3));
    // Besides ids from every table, a negative number and the largest safe integer, to which
    // nothing can be added without leaving the safe range. The filter drops keys that are missing
    // or not whole numbers.
    this.anyId = [-1, 2 ** 53 - 1, ...firstRows].filter(Number.isSafeInteger);
  }

  /**
   * An empty list gives undefined, which value() relies on while there are no orders.
   */
  pick<Item>(items: readonly Item[]): Item {
    return items[Math.floor(this.dice() * items.length)]!;
  }

  request(name: RequestName): object | undefined {
    const type = gameProtos[name as keyof GameMessages];
    // Decoding no bytes gives a blank message: its entries supply the field names, and the blank
    // values tell value() which type to make up.
    const fields = Object.entries(type.decode(new Uint8Array()));
    const request = Object.fromEntries(fields.map(([field, blank]) => [field, this.value(field, blank)]));
    // verify returns null for a valid message and a text otherwise. An unfit request is dropped
    // here, and the test skips that round.
    return type.verify(request as never) === null ? request : undefined;
  }

  private value(field: string, blank: unknown): unknown {
    const { account, env } = this.game;
    if (field === 'trans_id') return this.dice() < 0.5 ? issueProof(account, env) : this.pick(['', 'old']);
    const order = this.pick(Object.keys(account.orders.byHid).slice(-20));
    // One time in ten the order is left out and the field is filled by its type, so that unknown
    // orders are asked for as well.
    if (field === 'hid' && order && this.dice() < 0.9) return order;
    if (field === 'guest' && order) return account.orders.byHid[order]!.guests[0];
    // A known number field gets a fitting value in 90% of cases, a small number in 7% (0.1 × 0.7)
    // and one of anyId in 3%.
    if (field in this.known && this.dice() < 0.9) return this.pick(this.known[field]!);
    if (typeof blank === 'number') return this.pick(this.dice() < 0.7 ? [0, 1, 2, 3, 4, 5] : this.anyId);
    if (typeof blank === 'boolean') return this.dice() < 0.5;
    if (typeof blank === 'string') return this.pick(['', 'SPRUCE', 'kitchen2027', '云杉', 'x'.repeat(40)]);
    const good = { id: this.pick(this.anyId), num: this.pick(this.anyId) };
    // The blank does not tell what a list holds, so objects and plain numbers are both tried, and
    // verify sorts out the wrong kind. The same good twice tests duplicates.
    return Array.isArray(blank)
      ? this.pick([[], [good, good], [good.id, good.num]])
      : this.pick([null, good]);
  }
}

/** Who works has one place, and no place has more people than it holds. */
function expectPostsToFit({ account, env }: TestGame, after: RequestName): void {
  // Facilities and farm lands count together, since both use the one working flag. Ids of 0 or
  // less are places without anybody.
  const posts = [
    ...Object.values(account.facilities).flatMap(({ staff }) => staff),
    ...Object.values(account.farm.lands).flatMap(({ workers }) => workers),
  ].filter((id) => id > 0);
  const working = Object.keys(account.staff).filter((id) => account.staff[Number(id)]!.working);
  // Object keys are strings, so the posts are turned into strings before both lists are sorted.
  // Somebody with two posts appears twice and makes the lists differ.
  expect(posts.map(String).sort(), after).toEqual(working.sort());
  for (const [position, { staff, level }] of Object.entries(account.facilities)) {
    expect(staff.length, `${position} after ${after}`).toBeLessThanOrEqual(
      workPlacesAt(env, Number(position), level),
    );
  }
}

test.each(['new', 'mid', 'full'] as const)(
  'thousands of random requests leave a %s player with sound totals, all of them pushed',
  (profile) => {
    // Game and client draw from the same dice, so an additional draw in either changes all the
    // requests that follow it.
    const dice = seededDice(20261222);
    const game = new TestGame(profile, { random: dice });
    const client = new RandomClient(game, dice);
    const done = new Set<RequestName>();

    for (let count = 0; count < requestCount; count += 1) {
      const name = client.pick(requestNames);
      const request = client.request(name);
      if (!request) continue;
      const before = game.held();
      const { result } = game.ask(name, request as never) as { result?: number };
      // A result of 0 and an answer without a result both count as success.
      if (!result) done.add(name);

      const after = game.held();
      for (const [id, total] of after) {
        const isSound = Number.isSafeInteger(total) && total >= 0;
        // A good that was not held before counts as 0, so a request outside the list may not bring
        // in a new one either.
        const mayRise = payingRequests.has(name) || total <= (before.get(id) ?? 0);
        if (!isSound || !mayRise) expect.fail(`${name} left ${total} of ${id}, before ${before.get(id)}`);
        if (game.believed.get(id) !== total) expect.fail(`${name} left ${total} of ${id} unsaid`);
      }
      // The loop has found each held id among the believed ones, so equal sizes mean that the
      // client believes in nothing that is gone.
      expect(game.believed.size, name).toBe(after.size);
      if (!result) expectPostsToFit(game, name);
      // Time passes after the checks, and the next round takes its totals anew, so what the wait
      // brings is not blamed on a request.
      game.pass(client.pick([0, 1, 60, 7200]));
    }
    expect(game.problems).toEqual([]);
    // Otherwise the client only rattled at closed doors.
    expect(done.size).toBeGreaterThan(requestNames.length * 0.5);
  },
);
