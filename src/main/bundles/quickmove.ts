import '#game/interface/popups/quickmove/UIQuickMove.prefab';
