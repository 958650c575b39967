// A long run of what the models of player and bag ask for, with refusals, lost answers and log-outs in between.
import { expect, it, vi } from 'vitest';
import { tables } from '#content/tables/index';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Kitchen } from '#game/restaurant/room/Kitchen';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from './support/modelGame';

const { AdSceneName, RewardVideoType } = GameMacro;
const starId = 100010003;
const drumstick = 1400010001;
const adTicket = 1900010001;
const menuFragment = 2100020001;
const wheat = 300010001;

/**
 * An amount of 0 and a missing entry mean the same, and the two sides may differ in which they
 * keep. [[wheat, 0], [drumstick, 5]] becomes an object with the drumstick alone.
 */
const without0 = (amounts: (readonly [id: number, num: number])[]) =>
  Object.fromEntries(amounts.filter(([, num]) => num > 0));

const held = () => {
  const { player, bag } = gd;
  return {
    purse: [player.gold, player.diamond, player.stars, player.brush],
    record: [player.nickname, player.db_info.headurl, player.starLevel],
    goods: without0([...bag.bagDataMap_byID.keys()].map((id) => [id, bag.getItemNum(id)])),
    recipes: without0(Object.values(bag.research.researchMenusMap).map(({ id, num }) => [id, num])),
    videos: player.weekly.WeeklyADInfo?.count,
  };
};

/**
 * Purse and record are compared by position, so their order must be the same as in held(). What
 * the model calls num is copies in the server's research.
 */
const heldByServer = ({ account: { player, bag, research, videos } }: ModelGame) => ({
  purse: [player.gold, player.diamond, player.stars, player.brush],
  record: [player.nickname, player.headurl, player.starLevel],
  goods: without0(Object.entries(bag.goods).map(([id, { num }]) => [Number(id), num])),
  recipes: without0(Object.entries(research).map(([id, { copies }]) => [Number(id), copies])),
  videos: videos.weekCount,
});

it('the models hold what the server holds', () => {
  // Moves and the server's rules draw from this one seeded source, so a failing run can be
  // repeated exactly.
  random.seed(7);
  // Cooks would put ingredients aside.
  vi.spyOn(Kitchen.prototype, 'checkCookTask').mockReturnValue();
  const game = new ModelGame('full');
  game.server.env.random = () => random.next();
  // Ad tickets are for channels with a store.
  PlatCore.instance.platform.debugPay = true;

  const { player } = gd;
  // Leaves a proof for the request that follows. About one in ten is forged, which the server has
  // to refuse without the models drifting away.
  const watchVideo = (): void => {
    const isReal = random.next() < 0.9;
    gd.updata.rewardVideoTransId = isReal ? issueProof(game.account, game.server.env) : 'forged';
  };
  const anyRecipe = (): number => random.pick(tables.kobuDrink.rows).id;
  // Arguments are worked out when a move is made, from what the models hold by then. Many moves
  // are bound to be refused at times, and a refusal must change neither side.
  const moves: (() => void)[] = [
    () => player.lotteries.sendLotteryStart(),
    () => {
      watchVideo();
      player.lotteries.sendLotteryStart(2, random.pick([1, 5]));
    },
    () => {
      watchVideo();
      player.lotteries.sendLotteryConfirm(random.next() < 0.5);
    },
    () => player.weekly.sendGetPrivilegeReward(random.whole(1, 18)),
    () => player.levels.sendGetLevelReward(player.starLevel),
    () => player.look.actChangeNickName(random.pick(['Ann', 'Bo', 'much longer than a name may be'])),
    () => player.look.actChangeHeadUrl(`default:icon_morentouxiang${random.whole(0, 20)}`),
    () => gd.bag.seeds.sendUpgradeSeed(random.pick(gd.bag.seeds.getAllSeedId()), random.pick([1, 2])),
    () => gd.bag.sendUseGoods(drumstick, random.pick([1, 5000])),
    () => gd.bag.research.sendBuyResearchMenu(anyRecipe()),
    () =>
      gd.bag.research.sendExchangeResearchMenu(
        [...gd.bag.research.getHadResearch().slice(0, 2), anyRecipe()].slice(0, 2),
      ),
    () => {
      const id = gd.bag.research.getResearchFirst() ?? anyRecipe();
      const products = gd.bag.research.researchMenusMap[id]?.products ?? [];
      // Half of the tries replace the first product with wheat: [a, b, c] becomes [wheat, b, c],
      // and an empty list becomes [wheat].
      gd.bag.research.sendResearchMenu(id, random.next() < 0.5 ? products : [wheat, ...products.slice(1)]);
    },
    () =>
      NodeMgr.instance.showRewardVideo(AdSceneName.Research_Menu_tips, RewardVideoType.R21, () =>
        gd.bag.research.sendGetMatrial(anyRecipe(), 1),
      ),
    () => gd.bag.test_addItem(random.pick([menuFragment, adTicket, starId]), random.whole(1, 900)),
  ];
  for (let step = 0; step < 400; step++) {
    // Compares 80 times, at steps 0 to 395. A prize still waiting is turned down first, and run()
    // lets the open answers arrive before the two lists are asked for.
    if (step % 5 === 0) {
      if (player.lotteries.isPrizeWaiting) player.lotteries.sendLotteryConfirm(false);
      game.run();
      // The screens that show them ask for these two.
      player.weekly.sendGetADWeekly();
      gd.bag.research.sendGetResearchMenu();
      game.run(2);
      expect(held()).toEqual(heldByServer(game));
    }
    random.pick(moves)();
    // Ten times, first at step 36, the line breaks right after a move, whose answer may be lost.
    // Eight seconds are for coming back.
    if (step % 37 === 36) {
      game.breakLine();
      game.run(8);
    }
    // After steps 100, 201 and 302, so the log-out also follows straight on a move.
    if (step % 101 === 100) {
      game.logOut();
      game.logIn();
    }
  }
  expect(game.server.problems).toEqual([]);
});
