import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';

const sceneName = GameMacro.AdSceneName.Polular_Max_Ad;

/** Offers to fill the house at once, for a video. */
export function offerFullHouse(): void {
  if (!gd.activity.isSuportAbroadAd) return;
  if (gd.room.popular.checkRushHourTime()) {
    PublicTool.showGameToast('toast_game_0014');
    return;
  }
  Navigation.inst.showRewardAdQuery({
    sceneName,
    des: i18nMgr.getCfgTxt('adGain0017'),
    // The server pays by the report of the video.
    okListener: () => NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R17, () => {}),
  });
}
