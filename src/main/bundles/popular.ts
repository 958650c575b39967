import '#game/screens/popular/PopularView.prefab';
