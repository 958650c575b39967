import '#game/interface/popups/tips/UIGameTips.prefab';
