// What the bundle "gameres/ui_public" brings. Some of these files describe windows of "gameres/public", too.
import './guide/UIImportShow.prefab';
import './popups/ads/UIRewardAdQuery.prefab';
import './popups/rewards/rewards.prefab';
import './popups/tips/tips.prefab';
