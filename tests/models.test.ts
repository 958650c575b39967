// The models of a player hold what the server holds: after purchases, refusals, a lost connection and a new login.
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { EventCenter } from '#cfw/EventCenter';
import { tables } from '#content/tables/index';
import { clock, engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import { menuState, spItemId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { PlatCore } from '#platform/PlatCore';
import { CMD } from '#protocol';
import type { RunningServer } from '#server/createServer';
import { writeOwnList } from '#tools/updates';
import { builtContent } from './support/content';
import { enterGame, startGame, until } from './support/headlessGame';
import { startServer, storedAccount } from './support/server';

const { AdSceneName, RewardVideoType } = GameMacro;
/**
 * Stands in for both ways of showing a message, so its list of calls holds the messages of the
 * whole run in their order. It isn't cleared between tests.
 */
const toast = vi.fn();
/**
 * One server and one player serve all tests here, so each test goes on from what the ones before
 * it have left.
 */
let server: RunningServer;

/** What the server has stored of the only player. */
function storedState(): object {
  // Both states must come out in the same shape. Menus and staff are sets because their order
  // means nothing, while facilities, plots and mails are compared place by place.
  const { player, bag, menus, staff, facilities, farm, mail, signIn, store } = storedAccount(server);
  const { gold, diamond, stars, brush, nickname, vipEnd, starLevel } = player;
  return {
    player: { gold, diamond, stars, brush, nickname, vipEnd, starLevel },
    bag: Object.fromEntries(Object.entries(bag.goods).map(([id, { num }]) => [id, num])),
    menus: new Set(menus.owned),
    staff: new Set(idsOf(staff)),
    facilities: Object.entries(facilities).map(([id, { level }]) => [Number(id), level]),
    plots: Object.values(farm.lands).map(({ plots }) => idsOf(plots).length),
    mails: mail.mails.map(({ id, read, received }) => [id, read, received]),
    signedDays: idsOf(signIn.signed).length,
    videoGoods: idsOf(store.taken),
  };
}

/** The same, as the models say. */
function heldState(): object {
  // The timer is renamed to vipEnd to match the server's key. Facilities of level 0 are left out,
  // and a sign-in day counts as signed when its status is above 1. Where a model has no data yet,
  // the value is undefined and the comparison fails instead of throwing.
  const { player, bag, mail, activity, store, room, map } = gd;
  const { gold, diamond, stars, brush, nickname, vipEndTimer: vipEnd, starLevel } = player;
  return {
    player: { gold, diamond, stars, brush, nickname, vipEnd, starLevel },
    bag: Object.fromEntries([...bag.bagDataMap_byID.keys()].map((id) => [id, bag.getItemNum(id)])),
    menus: new Set(
      idsOf(gd.config.menu_1).filter((id) => room.menus.getMenuStateById(id) === menuState.freeUse),
    ),
    staff: new Set(room.staffs.staffMap.keys()),
    facilities: room.tableCave.facilityMap.filter(({ level }) => level).map(({ pid, level }) => [pid, level]),
    plots: [1, 2, 3, 4].map((land) => map.outDoor.getLandArea(land)?.unlockBlockCount),
    mails: mail.m_mailData?.mails.map(({ id, have_read, received }) => [id, have_read, received]),
    signedDays: activity.sevenSign.sevensignData?.status.filter((status) => status > 1).length,
    videoGoods: Object.values(store.mall_data_map).flatMap((good) => (good?.today_buyc ? good.id : [])),
  };
}

/**
 * Keys of an object are strings, and the models use numbers. Whole-number keys come in ascending
 * order, whatever the order in which they were added.
 */
const idsOf = (record: object): number[] => Object.keys(record).map(Number);

/** Whatever the game has asked so far is answered: nobody else asks for a rank. */
async function settle(): Promise<void> {
  let isAnswered = false;
  // Listens before the request goes out, so the answer can't be missed. Once true, the flag stays
  // true whatever other messages follow.
  EventCenter.instance.on('NetDealBufferMessage', 'test', ({ cmd }: ServerMessage) => {
    isAnswered ||= cmd === CMD.C2s_Rsp_Get_rank;
  });
  // Sent after everything else, the rank serves as a marker: when its answer is here, those to
  // earlier requests have come too. This holds as long as answers keep the order of the requests.
  gd.rank.sendGetRank();
  await until(() => isAnswered);
}

async function compare(): Promise<void> {
  // Without this wait the models would be read while answers are still on their way, and would lag
  // behind the server.
  await settle();
  expect(heldState()).toEqual(storedState());
}

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(GlobalMgr, 'showToast').mockImplementation(toast);
  vi.spyOn(PublicTool, 'showStoreTips').mockImplementation(toast);
  const pageFolder = await builtContent('models');
  writeOwnList(pageFolder, '1.0.0');
  // Game and server read the same clock, so times such as vipEnd can be compared exactly.
  const now = (): number => clock.now();
  // The log of the server goes to console.error, since console.log has been silenced above.
  server = await startServer({ pageFolder, development: true, now, log: console.error });
  await startGame(pageFolder, server.port);
});
afterAll(async () => {
  NetworkMgr.gateNet.closeNetwork();
  // The server is closed only after the game's socket is gone; closing starts at gateNet, but
  // gameNet is the one to wait for.
  await until(() => NetworkMgr.gameNet._socket === null);
  await server.close();
});

it('begins with what a new player has', async () => {
  await enterGame();
  await compare();
  // Two empty states would be equal as well, so this makes sure that there is something to
  // compare.
  expect(gd.player.gold).toBeGreaterThan(0);
});

it('follows purchases, gifts and refusals', async () => {
  const { player, bag, store, activity, mail, debug } = gd;
  debug.sendTestAddStar(600);
  debug.sendAddDiamond(500);
  // The diamonds must have arrived before an offer is picked, because the price is measured
  // against the balance in the model.
  await compare();
  const offers = tables.store.rows.filter(({ currencytype }) => currencytype === 2);
  const affordable = offers.find(({ price }) => price <= player.diamond)!;
  // Taken before the purchase, as the model's own balance changes with the answer.
  const expected = player.diamond - affordable.price;
  store.sendBuy(affordable.id);
  await compare();
  expect(player.diamond).toBe(expected);

  // Costs more than what is left, so the server refuses it; this is the one message expected at
  // the end.
  store.sendBuy(offers.find(({ price }) => price > player.diamond)!.id);
  // The second use of the same code must leave models and server equal too, and adds no message to
  // the list.
  for (let uses = 0; uses < 2; uses++) bag.sendExchangeCode('SPRUCE');
  player.lotteries.sendLotteryStart();
  // The result of the draw has to be in before it can be confirmed.
  await settle();
  player.lotteries.sendLotteryConfirm(false);
  player.look.actChangeNickName('云杉');
  player.levels.sendGetLevelReward(player.starLevel);
  activity.sevenSign.sendSign();
  mail.sendMailReward(mail.m_mailData!.mails[0]!.id);
  await compare();
  // Exactly one message since the start of the file: the refused purchase. Gifts, the lottery and
  // the repeated code have shown none through these two functions.
  expect([player.nickname, toast.mock.calls]).toEqual(['云杉', [['server_notBought']]]);
});

it('pays once for a video, and for a ticket in its place', async () => {
  const { bag, activity, debug } = gd;
  // The next reward is noted first, and its change tells that the server has handed over the
  // current one. Only then are both sides compared.
  const takeGift = async (): Promise<void> => {
    const gift = activity.kobuMoney.nextReward;
    const take = (): void => activity.kobuMoney.getKobuMoneyReward();
    NodeMgr.instance.showRewardVideo(AdSceneName.Store_reward, RewardVideoType.R14, take);
    await until(() => activity.kobuMoney.nextReward !== gift);
    await compare();
  };
  expect(bag.propAdFreeCount).toBe(0);
  await takeGift();
  debug.test_addItem(spItemId.ITEM_AdTicket, 1);
  // The ticket must be in the bag before the next gift is taken, or there would be nothing to use
  // in place of the video.
  await settle();
  await takeGift();
  // The count is back at 0: the one ticket has been spent on the second gift.
  expect(bag.propAdFreeCount).toBe(0);
});

it('finds what a lost connection has taken along', async () => {
  const { gameNet } = NetworkMgr;
  const { bag, player } = gd;
  for (let losses = 0; losses < 3; losses++) {
    gd.debug.sendAddGold(100);
    player.lotteries.sendLotteryStart();
    bag.sendExchangeCode('KITCHEN2027');
    // One frame passes between asking and closing, so the three requests are under way when the
    // line goes and their answers may never arrive.
    engine.tick();
    gameNet.close();
    // Nothing here logs in again; the game has to find its way back by itself before the
    // comparison.
    await until(() => gameNet.isPlaying());
    await compare();
  }
});

it('asks for the reward of a video when the connection is back', async () => {
  const { activity } = gd;
  const { uid, subid } = NetworkMgr.loginNet;
  const body = JSON.stringify({ uid, subid, scene: AdSceneName.Store_reward });
  // Gets the proof of a watched video from the server directly, because the platform's own video
  // is replaced below.
  const proof = await fetch(`http://127.0.0.1:${server.port}/device/video`, { method: 'POST', body });
  const { transId } = (await proof.json()) as { transId: string };
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, _scene, done) => {
    // The line is closed before success is reported, so the game learns of the finished video at a
    // moment when it can't ask for anything.
    NetworkMgr.gameNet.close();
    done(RewardVideoPlayResult.Success, { transId });
  });
  const take = vi.fn(() => activity.kobuMoney.getKobuMoneyReward());
  NodeMgr.instance.showRewardVideo(AdSceneName.Store_reward, RewardVideoType.R14, take);
  // Nothing has been awaited since the video ended, so the line can't be back yet, and the reward
  // must still be held back.
  expect(take).not.toHaveBeenCalled();
  await until(() => take.mock.calls.length > 0);
  await compare();
  // Checked after compare(), whose round trip gives a second, unwanted call the time to show up.
  expect(take).toHaveBeenCalledTimes(1);
});

it('begins anew after a log-out, with the same player', async () => {
  const before = heldState();
  NodeMgr.instance.logoOutLogin();
  // The log-out must really empty the models; otherwise the equality at the end would prove
  // nothing.
  expect(heldState()).not.toEqual(before);
  await enterGame();
  await compare();
  expect(heldState()).toEqual(before);
});
