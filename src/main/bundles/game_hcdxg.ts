import '#game/minigames/fruit/UIGameHCDXG.prefab';
