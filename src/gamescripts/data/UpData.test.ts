/*
 * Plays rewarded videos through `gd.updata` against a model server, to show which scenes send a
 * report, when the proof is dropped and what an accepted report sets off.
 */
import { expect, it, vi } from 'vitest';
import { GameMacro } from '#game/definitions/GameMacro';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { gd } from './DataDrive';

const { AdSceneName } = GameMacro;

it('reports the videos that pay by their report', () => {
  const game = new ModelGame();
  const rushHour = vi.spyOn(gd.room.popular, 'toMaxPopu').mockImplementation(() => {});
  const watch = (scene: string, transId?: string): string[] => {
    game.heard.length = 0;
    gd.updata.rewardVideoTransId = transId;
    gd.updata.sceneWatched(scene);
    gd.updata.scenePaid(scene);
    game.run();
    return game.heard;
  };
  // A function, because a proof pays once: each video that is to pay needs a fresh one.
  const proof = () => issueProof(game.account, game.server.env);
  expect(watch(AdSceneName.Polular_Max_Ad, proof())).toEqual(['C2s_Video_ad_report']);
  expect(rushHour).toHaveBeenCalledOnce();
  // The proof of the last video is gone.
  watch(AdSceneName.Polular_Max_Ad);
  expect(rushHour).toHaveBeenCalledOnce();
  // The scene's name goes on after `Unlock_Npc`, so `sceneWatched` has to match a part of it, not
  // the whole.
  expect(watch(`${AdSceneName.Unlock_Npc}400010009`, proof())).toEqual(['C2s_Video_ad_report']);
  expect(watch(AdSceneName.Lotter_AD, 'for the draw')).toEqual([]);
  expect(gd.updata.rewardVideoTransId).toBe('for the draw');
});
