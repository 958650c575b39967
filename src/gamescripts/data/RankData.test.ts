/*
 * Requests the boards one by one from a simulated game and checks that each answer fills the
 * model.
 */
import { expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { i18nMgr } from '#cfw/i18nMgr';
import { eRankType } from '#game/definitions/eRankType';
import { ModelGame } from '#tests/support/modelGame';
import { gd } from './DataDrive';

it('gets every board by its name', () => {
  Env.isDebug = false;
  const game = new ModelGame();
  // Echoes the key, so the nickname check below proves that the name went through the text lookup.
  vi.spyOn(i18nMgr, 'getCfgTxt').mockImplementation((key) => `text of ${key}`);
  for (const name of [eRankType.stars, eRankType.ad_count]) {
    // Cleared so that the previous board's answer can't satisfy the check.
    gd.rank._m_rankData = null;
    gd.rank.sendGetRank(name);
    game.run();
    expect(gd.rank.m_rankData!.my_data, name).not.toBeNull();
  }
  expect(gd.rank.m_rankData!.rank_datas[0]!.nickname).toMatch(/^text of rival_/);
  for (const name of [eRankType.match3, eRankType.merge2, eRankType.link3]) {
    gd.rank.my_daily_rank = null;
    gd.rank.sendGetGameRank(name);
    game.run();
    expect([gd.rank.all_ranks.length > 0, gd.rank.my_daily_rank], name).toEqual([true, expect.anything()]);
  }
});
