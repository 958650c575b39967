/*
 * Plays both lotteries through their requests, with chance under control: drawOf turns a wanted
 * prize into the random number that wins it, and game.draws lines such numbers up for the coming
 * draws. The wheel's tests follow a won currency from Start, where it waits in the account, to
 * Confirm, the next draw or the login, which pays it. The television tests follow the counters
 * that limit the draws. Balances are checked along the way, so a gift paid twice or lost shows up.
 */
import { describe, expect, test } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { tables } from '#content/tables/index';
import { issueProof } from '.';
import { seededDice, TestGame } from './fixture';
import { drawPrize, televisionChances, wheelChances } from './prizes';
import { subjects } from './subjects';
import { Turn } from './turn';

const wheel = { type: 1, mul: 1 };
const chances = wheelChances({ tables });
const total = chances.reduce((sum, { weight }) => sum + weight, 0);

/** The draw that wins the wheel's first prize of this item. */
function drawOf(id: number): number {
  // The id must be on the wheel: for index -1 the slice would keep all but the last prize, and the
  // draw would aim at that one.
  const index = chances.findIndex((chance) => chance.id === id);
  const before = chances.slice(0, index).reduce((sum, { weight }) => sum + weight, 0);
  // Prizes lie end to end by weight, and half a unit past the earlier ones falls inside the wanted
  // one. With weights 10, 20 and 30 the second prize gets (10 + 0.5) / 60 = 0.175, between 10/60
  // and 30/60.
  return (before + 0.5) / total;
}

/** Gives the player so many diamonds, and lets the client know. */
function setDiamonds(game: TestGame, diamond: number): void {
  game.account.player.diamond = diamond;
  game.ask('C2s_Get_bag_info');
}

const proof = ({ account, env }: TestGame) => issueProof(account, env);
/**
 * A prize that is no currency, so it is handed over at once, and one that the player can already
 * own.
 */
const aMenu = chances.find(({ id }) => tables.menu_1.get(id))!.id;

describe('the lucky wheel', () => {
  test('lets a won currency wait until it is taken, plainly or doubled, once', () => {
    const game = new TestGame();
    setDiamonds(game, 450);
    const { gold } = game.account.player;
    game.draws = [drawOf(eCurrencyId.Gold)];
    const won = game.ask('C2s_Lottery_Start', wheel);
    expect(won).toMatchObject({
      result: 0,
      type: 1,
      need_confirm: true,
      reward: [{ gid: eCurrencyId.Gold }],
    });
    const { count } = won.reward[0]!;
    // The price of 200 is gone, 450 - 200 = 250, but the gold hasn't moved: the gift only waits.
    expect(game.account.player).toMatchObject({ gold, diamond: 250 });

    // A refused proof must not cost the gift, which the next request still finds waiting.
    expect(game.ask('C2s_Lottery_Confirm', { ad_plus: true, trans_id: 'made up' }).result).toBe(10);
    const doubled = game.ask('C2s_Lottery_Confirm', { ad_plus: true, trans_id: proof(game) });
    expect(doubled).toMatchObject({ result: 0, reward: [{ gid: eCurrencyId.Gold, count: 2 * count }] });
    expect(game.ask('C2s_Lottery_Confirm').result).toBe(1);
    expect(game.account.player.gold).toBe(gold + 2 * count);

    game.draws = [drawOf(eCurrencyId.Gold)];
    game.ask('C2s_Lottery_Start', wheel);
    expect(game.ask('C2s_Lottery_Confirm').result).toBe(0);
    // Two shares from the doubled gift and one from the plain one. The 50 diamonds left don't pay
    // for a third draw.
    expect(game.account.player.gold).toBe(gold + 3 * count);
    expect(game.ask('C2s_Lottery_Start', wheel).result).toBe(1);
    expect(game.account.player).toMatchObject({ gold: gold + 3 * count, diamond: 50 });
  });

  test('pays a gift that was never taken at the next draw or login', () => {
    const game = new TestGame();
    setDiamonds(game, 1000);
    const { gold } = game.account.player;
    game.draws = [drawOf(eCurrencyId.Gold), drawOf(eCurrencyId.Gold)];
    const { count } = game.ask('C2s_Lottery_Start', wheel).reward[0]!;
    // This draw first pays the gift of the one before, then leaves its own waiting for the login
    // below.
    game.ask('C2s_Lottery_Start', wheel);
    expect(game.believed.get(eCurrencyId.Gold)).toBe(gold + count);
    expect(game.ask('C2s_Get_self_info').db_info!.gold).toBe(gold + 2 * count);
    expect(game.ask('C2s_Lottery_Confirm').result).toBe(1);
  });

  test('hands over all else at once, and something else for what the player has', () => {
    const game = new TestGame();
    setDiamonds(game, 400);
    game.draws = [drawOf(aMenu), drawOf(aMenu)];
    expect(game.ask('C2s_Lottery_Start', wheel)).toMatchObject({
      need_confirm: false,
      reward: [{ gid: aMenu, count: 1, duplicate: false }],
    });
    expect(game.account.menus.owned).toContain(aMenu);
    expect(game.ask('C2s_Lottery_Start', wheel)).toMatchObject({
      need_confirm: false,
      reward: [{ gid: aMenu, count: 150, duplicate: true }],
    });
    // 400 - 2 * 200 leaves nothing, so these 150 are what the second, duplicate menu was turned
    // into. Its gid still names the menu.
    expect(game.account.player.diamond).toBe(150);
  });

  test('draws by weight', () => {
    const game = new TestGame();
    // Seeded, so that the counts are the same in every run.
    game.env.random = seededDice(7);
    const turn = new Turn(game.account, game.env, subjects);
    const DRAWS = 20_000;
    const drawn = new Map<number, number>();
    for (let count = 0; count < DRAWS; count += 1) {
      const { gid } = drawPrize(turn, chances).info;
      drawn.set(gid, (drawn.get(gid) ?? 0) + 1);
    }
    for (const id of new Set(chances.map((chance) => chance.id))) {
      // An item may fill several places on the wheel, while drawn counts by item; its weights are
      // therefore added up.
      const weight = chances.filter((chance) => chance.id === id).reduce((sum, each) => sum + each.weight, 0);
      const expected = (weight / total) * DRAWS;
      // The square root is about one standard deviation of such a count. For 400 expected wins it
      // is 20, so up to 100 either way passes.
      const spread = 5 * Math.sqrt(expected);
      expect(Math.abs((drawn.get(id) ?? 0) - expected), `${id}`).toBeLessThan(spread);
    }
  });
});

describe('the television lottery', () => {
  test('takes a video and one of the day’s ten draws', () => {
    const game = new TestGame();
    const draw = () => game.ask('C2s_Lottery_Start', { type: 2, mul: 1, trans_id: proof(game) });
    const refused = game.ask('C2s_Lottery_Start', { type: 2, mul: 1 });
    const untouched = { id: 2, available: 10, max_num: 10 };
    // The counter is used before the video is checked, so 10 available shows that the refusal gave
    // the draw back.
    expect(refused).toMatchObject({ result: 10, type: 2, daily_time: untouched, lottery5_times: 0 });
    expect(draw()).toMatchObject({ result: 0, daily_time: { id: 2, available: 9 }, lottery5_used_times: 0 });
    for (let count = 0; count < 9; count += 1) draw();
    // One draw and nine more use up the ten; this one has a proof and is still refused.
    expect(draw()).toMatchObject({ result: 1, daily_time: { available: 0 } });
  });

  test('gives five prizes for one video when the week has earned it', () => {
    const game = new TestGame();
    const draw = () => game.ask('C2s_Lottery_Start', { type: 2, mul: 5, trans_id: proof(game) });
    expect(draw().result).toBe(1);
    // Five videos in the week earn one round of five, so afterwards none is left and one is used.
    game.account.videos.weekCount = 5;
    game.draws = [0.5, 0, 0, 0, 0, 0];
    const won = draw();
    expect(won).toMatchObject({ result: 0, need_confirm: false, daily_time: { id: 101, available: 11 } });
    expect(won).toMatchObject({ lottery5_times: 0, lottery5_used_times: 1 });
    expect(won.reward).toHaveLength(5);
    // Five prizes are granted at once, currencies too, and the client must have heard of each
    // change.
    expect(game.believed).toEqual(game.held());
    expect(draw().result).toBe(1);
    for (const mul of [0, 2, 100]) {
      expect(game.ask('C2s_Lottery_Start', { type: 2, mul, trans_id: proof(game) }).result).toBe(1);
    }
  });

  test('gives what can be had nowhere else', () => {
    const ids = televisionChances.map(({ id }) => id);
    const seeds = tables.seed.rows.filter(({ getType }) => getType === 3).map(({ seedId }) => seedId);
    // With no seeds in the list, the check below would prove nothing but the diamonds.
    expect(seeds.length).toBeGreaterThan(0);
    expect(ids).toEqual(expect.arrayContaining([...seeds, eCurrencyId.Diamond]));
  });
});
