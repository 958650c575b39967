/*
 * These tests play the land and mill rules through requests to a TestGame and check both the
 * replies and the account behind them. In the replies tested here, result 0 means done and 1
 * refused. The plot and worker tests mostly start from beginner, with one open plot, and the mill
 * tests from miller, whose field store holds exactly 60 grain. Time moves only through pass and
 * tick, so the order of those calls and the requests decides what is ripe or milled.
 */
import { describe, expect, test } from 'vitest';
import { taskTargetType } from '#content/tables/progress/targets';
import { TestGame } from '#server/rules/fixture';

const [field, orchard] = [1, 2];
const [firstPlot, vinePlot] = [800010001, 800010201];
const [wheat, carrots, appleTree] = [200010001, 200010002, 200020002];
const [wheatGrain, carrot, flour] = [300010001, 300010002, 300050001];
const harvester = 400030001;

/** A player with one open plot. */
function beginner(): TestGame {
  const game = new TestGame();
  game.account.player.stars = 60;
  // The plot is opened by request and not written into the state, so this helper also depends on
  // the unlock rule accepting a player with 60 stars.
  game.ask('C2s_Map_Unlock_Block', { landId: field, id: firstPlot });
  return game;
}
const plant = (game: TestGame, seedId: number, blockId = firstPlot) =>
  game.ask('C2s_Plant_seed', { landId: field, blockId, seedId });
const harvest = (game: TestGame) => game.ask('C2s_Harvest_product', { landId: field, blockId: firstPlot });

describe('a plot', () => {
  test('opens once, for those who have its stars', () => {
    const game = beginner();
    const unlock = (landId: number, id: number) => game.ask('C2s_Map_Unlock_Block', { landId, id }).result;
    // The first plot is refused because beginner has opened it already. The last is a plot of the
    // field asked for under the orchard; the same id opens below once the land is right.
    expect([unlock(field, firstPlot), unlock(field, vinePlot), unlock(orchard, 800010002)]).toEqual([
      1, 1, 1,
    ]);
    expect(unlock(field, 800010002)).toBe(0);
  });

  test('gives its harvest when it is ripe, again and again', () => {
    const game = beginner();
    const { blockInfo } = plant(game, wheat);
    expect(blockInfo).toMatchObject({
      cropid: wheat,
      startTm: game.time / 1000,
      endTm: game.time / 1000 + 14,
    });
    // Planted at t, wheat is ripe at t + 14: refused after 13 seconds, cut after one more. Cutting
    // sows it again from that moment, so the second round has the same timing, and the store's
    // total goes from 4 to 8.
    for (const round of [1, 2]) {
      game.pass(13);
      expect(harvest(game).result).toBe(1);
      game.pass(1);
      expect(harvest(game)).toMatchObject({
        blockInfo: { cropid: wheat, endTm: game.time / 1000 + 14 },
        update_store: [{ id: wheatGrain, num: 4 * round }],
      });
    }
    // Nothing is used up, and what the mill can't take goes to the kitchen.
    const before = game.account.bag.goods[carrot]?.num ?? 0;
    // The second cut has just sown wheat again, so the carrots replace a growing crop, which
    // overlay reports.
    expect(plant(game, carrots).overlay).toBe(true);
    game.pass(18);
    expect(harvest(game).update_store).toEqual([]);
    expect(game.believed.get(carrot)).toBe(before + 4);
    // Two plantings are counted, wheat and carrots. The regrowth after each cut goes through sow
    // without a request and doesn't count.
    expect(game.account.tally.ever).toMatchObject({
      [taskTargetType.plant]: 2,
      [`${taskTargetType.harvest}/${wheat}`]: 2,
    });
  });

  test('follows the levels of its seed', () => {
    const game = beginner();
    // pLv adds to the yield and tLv shortens the growth: 4 grain become 6, and 7 seconds are
    // enough instead of 14.
    Object.assign(game.account.bag.goods[wheat]!, { pLv: 2, tLv: 5 });
    plant(game, wheat);
    game.pass(7);
    expect(harvest(game).update_store).toEqual([expect.objectContaining({ id: wheatGrain, num: 6 })]);
  });

  test('keeps its crop when a planting is refused, and says so', () => {
    const game = beginner();
    plant(game, wheat);
    // With the apple tree in the bag, its refusal can't come from the player not owning the seed.
    game.account.bag.goods[appleTree] = { num: 1 };
    for (const seed of [wheat, appleTree, 200010006, 7]) {
      expect(plant(game, seed)).toMatchObject({
        result: 1,
        landId: field,
        msg: 'server_notPlanted',
        blockInfo: { id: firstPlot, cropid: wheat },
      });
    }
    expect(game.ask('C2s_Reset_block', { landId: field, blockId: firstPlot }).blockInfo!.cropid).toBe(wheat);
  });
});

describe('the workers of a land', () => {
  test('have the places of their jobs, one each', () => {
    const game = beginner();
    const { staff } = game.account;
    const place = (...role_ids: number[]) => game.ask('C2s_Set_area_npc', { landId: field, role_ids });
    // Nobody is hired yet, so the harvester has no staff entry and is refused. The reply still
    // carries the land's unchanged places.
    expect(place(harvester, 0)).toMatchObject({ result: 1, landArea: { role_ids: [0, 0], landAreaType: 1 } });
    for (const id of [harvester, 400030002]) {
      staff[id] = { hired: 0, working: false, skillLevel: 0, experience: 0 };
    }
    // Both are hired and free by now, so only the job can fail: the first isn't this land's
    // harvester, and the harvester can't take the carrier's place.
    expect(place(400030002, 0).result).toBe(1);
    expect(place(0, harvester).result).toBe(1);
    // The carrier's place stays 0, which is no change, so the reply lists the harvester alone.
    expect(place(harvester, 0)).toMatchObject({ result: 0, staff: [{ tid: harvester, state: 1 }] });
    expect(staff[harvester]!.working).toBe(true);
  });

  test('bring in all that is ripe, some of it twice', () => {
    const game = new TestGame('mid');
    const bring = () => game.ask('C2s_Harvest_product_npc', { landId: field });
    expect(bring()).toMatchObject({ result: 0, blockInfos: [], store: [] });
    // The mid profile starts with one harvest of each planted plot in the store. Emptying it
    // leaves only what this round brings in.
    game.account.farm.lands[field]!.store = {};
    game.pass(14);
    // Luck is drawn once per ripe plot, and a 0 is below any talent above 0. The first plot
    // therefore counts twice: three wheat plots would give 4 * (3 + 1) = 16 grain.
    game.draws = [0];
    const { blockInfos, store } = bring();
    const wheatPlots = blockInfos.filter(({ cropid }) => cropid === wheat).length;
    expect(blockInfos.length).toBeGreaterThan(1);
    expect(store).toEqual([expect.objectContaining({ id: wheatGrain, num: 4 * (wheatPlots + 1) })]);
  });

  test('leave the mill a load and the kitchen no more than it has room for', () => {
    const game = new TestGame('mid');
    const land = game.account.farm.lands[field]!;
    const send = (b_atuo: boolean) => game.ask('C2s_Send_product', { landId: field, b_atuo }).store;
    const { capacity } = game.ask('C2s_Get_factory').factory!;
    land.store = { [wheatGrain]: capacity + 5, [carrot]: 5000 };
    // This is 799, so 5000 - 799 = 4201 carrots stay on the land. The 500 are the carrots the
    // player has already.
    const room = 999 + 300 - 500;
    expect(send(true)).toMatchObject([
      { id: wheatGrain, num: capacity },
      { id: carrot, num: 5000 - room },
    ]);
    // A second automatic round still leaves both goods: the mill's load is kept back and the
    // kitchen is full. Without b_atuo neither limit holds, the store empties, and the carrots
    // reach 500 + 5000 = 5500.
    expect(send(true)).toHaveLength(2);
    expect(send(false)).toEqual([]);
    expect(game.believed.get(carrot)).toBe(5500);
  });
});

describe('the mill', () => {
  const fetch = (game: TestGame, num: number) =>
    game.ask('C2s_Npc_factory', { store: [{ landId: field, change_store: [{ id: wheatGrain, num }] }] });
  const firstLine = (game: TestGame) => game.ask('C2s_Get_factory').factory!.lines[0]!;

  function miller(): TestGame {
    const game = new TestGame('mid');
    game.ask('C2s_Set_factory', { setting: [wheatGrain] });
    // Replaces the starting stock, so the amounts below can be counted from 60.
    game.account.farm.lands[field]!.store = { [wheatGrain]: 60 };
    return game;
  }

  test('turns what is there into ingredients, shows the full line once, and waits for more', () => {
    const game = miller();
    const before = game.believed.get(flour)!;
    expect(fetch(game, 3)).toMatchObject({
      store: [{ landId: field, update_store: [{ id: wheatGrain, num: 57 }] }],
    });
    // The line is busy.
    expect(fetch(game, 9).store).toMatchObject([{ update_store: [{ num: 57 }] }]);
    // One grain takes one duration and gives 2 flour. Nothing may be sent a second before that,
    // and the first grain is announced on the second itself.
    const { duration } = firstLine(game);
    game.tick(duration - 1);
    expect(game.messages).toEqual([]);
    game.tick(1);
    expect(game.pushed('S2c_Sync_factory')).toMatchObject([
      {
        factory: { lines: [{ order_num: 3, complete: 1, update_time: 0 }] },
        change_goods: [{ id: flour, num: 2 }],
      },
    ]);
    // This is time enough for the other two grains. The finished line still reads 3 of 3 here and
    // is cleared only by the next tick, so the client gets to see it full. In all, 3 grains make 6
    // flour.
    game.tick(100);
    expect(firstLine(game)).toMatchObject({ order_num: 3, complete: 3 });
    game.tick(1);
    expect(firstLine(game)).toMatchObject({ order_num: 0, complete: 0 });
    expect(game.believed.get(flour)).toBe(before + 6);
  });

  test('brings no more than is there and can be carried', () => {
    const game = miller();
    const { capacity } = game.ask('C2s_Get_factory').factory!;
    // Keeps the request of 99 above both limits, the 60 in store and the capacity; otherwise the
    // smaller of the two wouldn't be what decides.
    expect(capacity).toBeLessThan(99);
    fetch(game, 99);
    expect(firstLine(game).order_num).toBe(Math.min(60, capacity));
    expect(game.ask('C2s_Npc_factory', { store: [{ landId: 9, change_store: [] }] }).store).toEqual([]);
  });

  test('goes on while the player is away', () => {
    const game = miller();
    fetch(game, 5);
    const before = game.account.bag.goods[flour]!.num;
    game.pass(7200);
    // A new game over the same account, with the clock 7200 seconds on, has to credit the time
    // away: 5 grains make 10 flour.
    expect(new TestGame('mid', { now: () => game.time }, game.account).believed.get(flour)).toBe(before + 10);
  });

  test('gives back what lies on a line that is given up', () => {
    const game = miller();
    fetch(game, 10);
    // Two of the 10 grains are milled by now. The other 8 go back to the 50 left in the store,
    // which makes 58.
    game.tick(firstLine(game).duration * 2);
    expect(game.ask('C2s_Set_factory', { setting: [] }).store).toMatchObject([
      { landId: field, update_store: [{ id: wheatGrain, num: 58 }] },
    ]);
    const set = (...setting: number[]) => game.ask('C2s_Set_factory', { setting }).result;
    // Refused are the same good on two lines, carrots, and 300010030; a single line of wheat grain
    // is accepted.
    expect([set(wheatGrain, wheatGrain), set(carrot), set(300010030), set(wheatGrain)]).toEqual([1, 1, 1, 0]);
  });

  test('works faster with hammers for a while, or after a video, a few times a day', () => {
    const game = miller();
    const hammers = game.believed.get(1800010001)!;
    const speedUp = (type: number) => game.ask('C2s_Use_fac_hammer', { index: 1, type, trans_id: '' });
    fetch(game, 50);
    const { duration } = firstLine(game);
    expect(speedUp(2).result).toBe(10);
    game.pass(duration - 1);
    expect(speedUp(1).factory!.lines[0]).toMatchObject({ hammer_duration: duration / 2 });
    // A second hammer is refused while the first still works, and it costs nothing: only 5 hammers
    // are gone.
    expect(speedUp(1).result).toBe(1);
    expect(game.believed.get(1800010001)).toBe(hammers - 5);
    game.tick(1);
    // The first grain ends with the tick before. Ten half durations then finish ten more, 11 in
    // all.
    game.tick((duration / 2) * 10);
    expect(firstLine(game).complete).toBe(11);
    // Type 2 answered 10 above; after this change it is accepted, five times in a day.
    game.account.player.vipEnd = -1;
    for (const left of [4, 3, 2, 1, 0]) {
      game.pass(600);
      expect(speedUp(2).factory!.ads_day_times).toBe(left);
    }
    // The same wait was enough between the five before, so this refusal comes from the day's count
    // and not from a speed-up still running.
    game.pass(600);
    expect(speedUp(2).result).toBe(1);
  });
});
