// Some of these files describe windows of "gameres/public", too.
import '#game/interface/guide/UIImportShow.prefab';
import '#game/interface/popups/ads/UIRewardAdQuery.prefab';
import '#game/interface/popups/rewards/rewards.prefab';
import '#game/interface/popups/tips/tips.prefab';
