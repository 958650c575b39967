import '#game/screens/trader/TraderViewUI.prefab';
