import '#game/interface/popups/rewards/UITipOfflineReward.prefab';
