import '#game/interface/guide/guide.prefab';
