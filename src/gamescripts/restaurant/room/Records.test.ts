/*
 * Checks Records against a stubbed config, player and trade: unreadable lists, limits met exactly,
 * functions that open once, and a refused piggy bank.
 */
import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import type { Trade } from '#game/restaurant/trade/Trade';
import { Records } from './Records';

it('keeps what it has when the server refuses, or says what nobody can read', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  gd.config = { gameConfig: { match3GameLimit: 3, merge2GameLimit: 2 } } as unknown as typeof gd.config;
  gd.player = { stars: 2 } as typeof gd.player;
  gd.activity = { kobuMoney: { kobuMoneyInit: vi.fn() } } as unknown as typeof gd.activity;
  const trade = { sendGetTraderInfo: vi.fn() };
  const records = new Records(trade as unknown as Trade);
  records.dealFunc('{"trader":0,"later":99999999}');
  // The broken text keeps the first list, but the trader, open at 0 stars, is asked again: two
  // calls.
  records.dealFunc('{"trader":');
  expect(['trader', 'later', 'merge2'].map((key) => records.checkFuncOpenByKey(key))).toEqual([
    true,
    false,
    true,
  ]);
  expect(trade.sendGetTraderInfo).toHaveBeenCalledTimes(2);

  records.dealFunc('{"trader":3}');
  // With 2 stars the limit of 3 closed the trader; the third star opens it in the first check, and
  // the second check sends nothing.
  gd.player = { stars: 3 } as typeof gd.player;
  records.checkFuncDynamicOpen();
  records.checkFuncDynamicOpen();
  expect(trade.sendGetTraderInfo).toHaveBeenCalledTimes(3);

  records.updateOffLineReward(500);
  records.receivePiggyBank({ result: 1, gold: 500, redouble: false });
  expect(records.offLineReward).toBe(500);
});
