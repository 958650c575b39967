import '#game/restaurant/MainScene.prefab';
