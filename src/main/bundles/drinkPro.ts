import '#game/screens/drink/DrinkProUI.prefab';
