import '#game/minigames/match3/UIXXLgameView.prefab';
