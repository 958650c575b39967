import '#game/screens/signin/UISevenSign.prefab';
