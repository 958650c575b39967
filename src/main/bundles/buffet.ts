import '#game/screens/buffet/buffet.prefab';
