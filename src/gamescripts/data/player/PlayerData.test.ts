/*
 * Checks the player's model together with a simulated server: purse, levels, VIP time, stars, name
 * and picture, weekly videos and prizes. The tests call the models through `gd`, let the messages
 * travel with game.run, and then compare the model, the server's account or the requests that were
 * heard. What needs an answer shows its effect only after game.run.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Component, engine, Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventPlayerDataId } from '#game/definitions/eventIds';
import { PublicTool } from '#game/interface/PublicTool';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { defaultHeads } from './defaultHeads';

let game: ModelGame;

// Spies are removed before the new game is built, so calls counted in one test don't reach the
// next.
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
});

/** What the server has heard since the last look. */
const heard = (): string[] => game.heard.splice(0);

it('hides the money that still lies on the tables', () => {
  const { player } = gd;
  player.purse.changeGold(100, false);
  player.purse.lockGoldByHid('20001_0', 30);
  player.purse.lockGoldByHid('20002_1', 90);
  // 100 - 30 - 90 would be -20; the player is shown 0 instead.
  expect(player.gold).toBe(0);
  // The second unlock of the same key finds nothing and gives 0, so money can't be released twice.
  // With only 30 still locked, 70 show.
  expect([player.purse.unlockGoldByHid('20002_1'), player.purse.unlockGoldByHid('20002_1')]).toEqual([90, 0]);
  expect(player.gold).toBe(70);
  game.logOut();
  // Logging out drops the remaining lock, and the full 100 show again.
  expect(player.gold).toBe(100);
});

it('knows level and VIP time', () => {
  const { player } = gd;
  const { levels } = player;
  // The values lie on both sides of each limit: level 2 begins at exactly 100 stars and the last
  // level, 8, at 15,000, while stars themselves are full only at 100,000.
  const reached = [0, 99, 100, 14_999, 15_000, 99_999, 100_000].map((stars) => {
    player.db_info.stars = stars;
    return [levels.getLevel(), levels.isLevelMax(), levels.isStarMax()];
  });
  expect(reached).toEqual([
    [1, false, false],
    [1, false, false],
    [2, false, false],
    [7, false, false],
    [8, true, false],
    [8, true, false],
    [8, true, true],
  ]);

  const now = player.network.serverTime;
  // An end of 0 means no VIP and -1 VIP without end. An end equal to the server's time still
  // counts, with 0 seconds left.
  const vip = [0, -1, now - 1, now, now + 60].map((end) => {
    player.updataVipEndTime(end);
    return [player.checkVip(), player.getVipLeftTime()];
  });
  expect(vip).toEqual([
    [false, 0],
    [true, -1],
    [false, 0],
    [true, 0],
    [true, 60],
  ]);
});

it('tells of new stars, and opens what they open', () => {
  const view = new Node('view');
  engine.root.append(view);
  const news: object[] = [];
  gd.player.addEvent(
    EventPlayerDataId,
    (record) => news.push(record),
    view.add(class View extends Component {}),
  );
  const buyable = vi.spyOn(gd.room.menus, 'updataMenuState');
  const functions = vi.spyOn(gd.room.records, 'checkFuncDynamicOpen');
  gd.player.updateStars(1200);
  // Setting the total isn't a gain: it is announced with an upValue of 0 and opens no functions.
  // Only the 25 stars added next do that, which is why the counts below are 2 and 1.
  expect(functions).not.toHaveBeenCalled();
  gd.bag.test_addItem(100010003, 25);
  game.run();
  expect(news).toEqual([
    { code: 3, oriValue: 1200, upValue: 0 },
    { code: 3, oriValue: 1200, upValue: 25 },
  ]);
  expect([buyable.mock.calls.length, functions.mock.calls.length]).toEqual([2, 1]);
  view.destroy();
});

it('takes name and picture from the platform only where the player has none', () => {
  const { player } = gd;
  const { platform } = PlatCore.instance;
  platform.setNickName('Ann');
  // Without a connection it is lost, and sent again on the next one.
  game.breakLine();
  player.look.sendChangeNickNameHeadUrl();
  // Nothing is taken over in advance: the name stays empty until the server has it.
  expect(player.nickname).toBe('');
  game.run(8);
  expect(player.nickname).toBe('Ann');
  // The server keeps the key, the game shows the address.
  expect(defaultHeads).toContain(game.account.player.headurl);
  expect(player.headurl).toMatch(/^https?:.+\/defaulthead\/img_toux\d+\.jpg$/);

  // Empties the list, so that the empty one expected below speaks for the second call alone.
  heard();
  platform.setNickName('Bo');
  platform.setAvatar('https://pictures/bo.png');
  player.look.sendChangeNickNameHeadUrl();
  game.run();
  expect([player.nickname, heard()]).toEqual(['Ann', []]);
  // With `true` the platform's name and picture replace those the player has.
  player.look.sendChangeNickNameHeadUrl(true);
  game.run();
  expect([player.nickname, player.headurl]).toEqual(['Bo', 'https://pictures/bo.png']);
});

it('keeps the old name when the new one is refused', () => {
  const { player } = gd;
  player.look.actChangeNickName('Ann');
  player.look.actChangeHeadUrl('no picture');
  player.look.actChangeNickName('a name that is much too long');
  player.look.actChangeHeadUrl('default:icon_morentouxiang7');
  game.run();
  // Each refused value leaves the one accepted before it, and a refusal doesn't stop the requests
  // that follow.
  expect([player.nickname, player.headurl]).toEqual(['Ann', 'default:icon_morentouxiang7']);
  heard();
  // Choosing the picture that is already set sends nothing.
  player.look.actChangeHeadUrl('default:icon_morentouxiang7');
  game.run();
  expect(heard()).toEqual([]);
});

it('asks once for the week’s videos, however many screens want to know', () => {
  const { weekly } = gd.player;
  const request = ['C2s_Get_Ad_Weekly'];
  heard();
  for (let i = 0; i < 5; i++) weekly.sendGetADWeekly();
  game.run();
  expect(heard()).toEqual(request);
  // This request loses its answer with the connection. It has to go out once more on the next one,
  // but not twice.
  weekly.sendGetADWeekly();
  game.breakLine();
  expect(heard()).toEqual(request);
  game.run(8);
  // Only this name is counted, because a new connection brings other requests with it.
  expect(heard().filter((name) => name === request[0])).toEqual(request);

  // In these rows the first result is the index of the first entry that isn't 2, or the length if
  // there is none; the second counts the entries above 0, the third those equal to 1. So [2, 2, 1,
  // 0] gives 2, 3 and 1.
  const shown = ([] as number[][]).concat([[2, 2, 1, 0]], [[2, 2]], [[2, 0, 0]]).map((status) => {
    weekly.WeeklyADInfo!.status = status;
    return [weekly.GetPrivilegeRewardIndex(), weekly.getCanGetPrivilage(), weekly.CanGetPrivilegeReward()];
  });
  expect(shown).toEqual([
    [2, 3, 1],
    [2, 2, 0],
    [1, 1, 0],
  ]);
});

it('lets the player decide about a prize also after a lost connection', () => {
  const { player } = gd;
  // The first prize of the wheel is money.
  game.server.draws = [0];
  player.lotteries.sendLotteryStart();
  game.run();
  expect(player.lotteries.isPrizeWaiting).toBe(true);
  // Taken after the draw, while the prize is still undecided, so the comparison after reconnecting
  // shows that nothing was paid meanwhile.
  const { gold, diamond } = player;
  game.breakLine();
  game.run(8);
  expect([player.gold, player.diamond]).toEqual([gold, diamond]);

  gd.updata.rewardVideoTransId = 'forged';
  player.lotteries.sendLotteryConfirm();
  game.run();
  // A video that doesn't count costs the player nothing: the prize goes on waiting and can be
  // claimed again.
  expect([player.lotteries.isPrizeWaiting, player.gold, player.diamond]).toEqual([true, gold, diamond]);
  expect(PublicTool.showGameToast).toHaveBeenCalledWith('adrewarderr');
  gd.updata.rewardVideoTransId = issueProof(game.account, game.server.env);
  player.lotteries.sendLotteryConfirm();
  game.run();
  expect(player.lotteries.isPrizeWaiting).toBe(false);
  // The sum grows whichever of the two currencies the prize was in.
  expect(player.gold + player.diamond).toBeGreaterThan(gold + diamond);
});
