/*
 * Plays against a model of the server to check that askForRecords brings the records in spite of a
 * broken connection, and that it sets the zoom hint back to zero.
 */
import { expect, it } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { dailyID, funcKeyEnum } from '#game/definitions/farmDefine';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { askForRecords } from './requests';

it('gets the restaurant’s records also when the connection took the answers along', () => {
  const game = new ModelGame('mid');
  const { room, player, updata } = gd;
  askForRecords();
  game.breakLine();
  // The line broke before an answer was taken in, so nothing is there yet.
  expect([room.records.todayAccountData, room.records.dailyData]).toEqual([null, []]);
  game.run(8);
  expect(room.records.todayAccountData).not.toBeNull();
  expect(room.records.checkFuncOpenByKey(funcKeyEnum.match3)).toBe(true);

  const draws = () => room.records.dailyData.find(({ id }) => id === dailyID.adDailyTimes)!.available;
  const before = draws();
  updata.rewardVideoTransId = issueProof(game.account, game.server.env);
  player.lotteries.sendLotteryStart(2);
  game.breakLine();
  game.run(8);
  // The line broke right after the draw as well, yet it must count exactly once.
  expect(draws()).toBe(before - 1);
});

it('begins an unfinished zoom hint anew at each entry', () => {
  new ModelGame('full');
  gd.syslocal.addMapScaleValue();
  askForRecords();
  expect(gd.syslocal.localMapScaleValue()).toBe(0);
});
